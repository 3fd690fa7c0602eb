interface GameIds {
  id?: number | string | null;
  versionId?: number | string | null;
}

/** Whether two records mean the same game. Ids are numbers or texts, by where they come from. */
export const sameGame = (one: GameIds, other: GameIds) =>
  Number(one.id) === Number(other.id) && Number(one.versionId) === Number(other.versionId);

/** The ids of the game that a wager is for. */
export const gameOfWager = ({
  revealId,
  revealVersionId,
}: {
  revealId?: number | '';
  revealVersionId?: number | '';
}) => ({
  id: revealId,
  versionId: revealVersionId,
});
