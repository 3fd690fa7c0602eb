/*
 * Makes the groups that the group mock starts with: twenty-five public ones and four for the
 * player Demo. Both lists write short plans, which `groupOf` fills up to whole records, with a
 * wager from `wagerFor` for the group and for each member who has joined. Creation dates and
 * deadlines are reckoned from the moment of the call, so the groups look current whenever the mock
 * starts.
 */
import { nextDraw, slotOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import type { GroupAttributes, GroupMember } from 'site/externalServices/qb/js/models/GroupModel';

interface Member extends GroupMember {
  /** To whom the mail went, and when. The platform tells nobody. */
  invitation?: { address: string; time: number };
}

/**
 * Makes the id, the syndicate and the members required, so that the handlers can read them without
 * checking.
 */
export interface Group extends GroupAttributes {
  id: string;
  drawSyndicate: NonNullable<GroupAttributes['drawSyndicate']>;
  members: Member[];
}

const avatar = (name: string) => `content/dam/groupplay/avatars/${name}.svg`;

const hour = 3_600_000;
const day = 24 * hour;

/**
 * Each call draws a new id, so the same name in two groups is two members. Whoever looks for a
 * player across groups has to go by the name.
 */
export const memberNamed = (name: string): Member => ({
  id: crypto.randomUUID(),
  name,
  hasAccepted: true,
  hasDeclined: false,
  invited: false,
  acceptedTermsAndConditionsDate: Date.now(),
});

/**
 * Has no name yet. When the invitation is accepted, this same record is filled in and keeps its
 * id.
 */
export const invited = (address: string): Member => ({
  id: crypto.randomUUID(),
  hasAccepted: false,
  hasDeclined: false,
  invited: true,
  invitation: { address, time: Date.now() },
});

interface Plan extends Partial<Omit<GroupAttributes, 'id'>> {
  number: number;
  name: string;
  game: string;
  play?: Parameters<typeof wagerFor>[1];
  /** The first is the captain. */
  members: Member[];
  /**
   * An amount above zero is counted as a single win.
   */
  won?: number;
}

/** Everybody who has joined has a share in its plays. */
const groupOf = ({ number, game, play, members, won = 0, ...plan }: Plan): Group => {
  // Number 50 gives the group id '50-1', while its syndicate has the id '50'.
  const id = `${number}-1`;
  // A function, so that the group and each member get a wager object of their own.
  const share = () => ({ ...wagerFor(game, play), groupId: id });
  // The rest of the plan is spread last and so replaces the defaults above it, such as
  // `maxMembers`, `available` or the deadline. Members who declined or haven't answered get no
  // share.
  return {
    id,
    leaderId: members[0]?.id ?? null,
    activity: game,
    type: 'PUBLIC',
    available: true,
    drawSyndicate: {
      id: String(number),
      type: 'GROUP_PLAY',
      wager: share(),
      groupWagers: members
        .filter(({ hasAccepted }) => hasAccepted)
        .map((member) => ({ ...share(), groupMemberId: member.id })),
      totalWins: won ? 1 : 0,
      totalWinningAmount: won,
    },
    creationDate: Date.now() - 3 * day,
    deadlineToJoin: Date.now() + day,
    minMembers: 1,
    maxMembers: 10,
    members,
    location: { zipCode: '66425' },
    avatarId: '',
    coverPhotoId: '',
    ...plan,
  };
};

/** Room for a hundred groups a day: those that a player has joined stay beside the new ones. */
const numberOf = (index: number) => 100 * Math.floor(Date.now() / day) + index;

/**
 * Five places times five crowds give the indexes 0 to 24, well within the hundred numbers that a
 * day has.
 */
const places = ['Prairie', 'Riverside', 'Corner Store', 'Sunset', 'Harvest'];
const crowds = ['Friends', 'Night Shift', 'Neighbors', 'Book Club', 'Dreamers'];
const games = ['pwrb', 'mega', 'loto'];

/** Groups of other people, which anyone may join. */
export const publicGroups = () =>
  places.flatMap((place, row) =>
    crowds.map((crowd, column) => {
      // The index sets everything that varies. Row 1, column 2 gives 7: 'Riverside Neighbors'
      // plays 'mega' with 4 plays and the multiplier, has 2 of at most 5 members, and closes in 90
      // hours.
      const index = row * crowds.length + column;
      const game = games[index % games.length] as string;
      // Uses the first word of each part, so 'Corner Store' and 'Night Shift' make 'corner.night'.
      // This invented member is first and therefore the captain.
      const names = [`${place.split(' ')[0]}.${crowd.split(' ')[0]}`.toLowerCase(), 'sam.rivers', 'joan.field'];
      return groupOf({
        number: numberOf(index),
        name: `${place} ${crowd}`,
        game,
        play: { plays: 1 + (index % 4), multiplier: game !== 'loto' && index % 2 === 1 },
        members: names.slice(0, 1 + (index % 3)).map(memberNamed),
        // One of them is full.
        maxMembers: index === 2 ? 3 : 5 + (index % 7),
        deadlineToJoin: Date.now() + (6 + 12 * index) * hour,
      });
    }),
  );

/** What Demo is in when a demonstration begins. */
export const demoGroups = (me: string) => {
  // Makes new members for each group; shared records would carry a change in one group over to the
  // others.
  const others = () => [memberNamed('sam.rivers'), memberNamed('joan.field')];
  // The draw before the next one. 'Office Pool' closes an hour ahead of it, so its deadline is
  // over.
  const lastDraw = slotOf('mega', nextDraw('mega').number - 1);
  // Demo is first in 50 and 53, and so their captain, but an ordinary member of 51 and 52. These
  // low numbers can't meet those of `numberOf`, which grow by a hundred each day.
  return [
    groupOf({
      number: 50,
      name: 'Sunday Brunch',
      avatarId: avatar('sun'),
      game: 'pwrb',
      play: { plays: 2 },
      members: [
        memberNamed(me),
        memberNamed('sam.rivers'),
        { ...memberNamed('joan.field'), hasAccepted: false, hasDeclined: true, invited: true },
        invited('ann@example.com'),
      ],
    }),
    groupOf({
      number: 51,
      name: 'Office Pool',
      avatarId: avatar('rocket'),
      game: 'mega',
      play: { duration: 3 },
      members: [...others(), memberNamed(me)],
      deadlineToJoin: lastDraw.time - hour,
      won: 1200,
    }),
    groupOf({ number: 52, name: 'Lake House', game: 'loto', members: [...others(), memberNamed(me)] }),
    groupOf({
      number: 53,
      name: 'Last Summer',
      game: 'loto',
      members: [memberNamed(me), ...others()],
      available: false,
      deadlineToJoin: Date.now() - 30 * day,
    }),
  ];
};
