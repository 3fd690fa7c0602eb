/** The sign-in of the instant-game kit, which has tokens of its own. */
interface GameKitSession {
  login(token: string, failed: (status?: string, body?: string) => void, done: () => void): void;
  logout(): void;
  onAccessTokenReady(take: (token: string) => void): void;
}

declare global {
  /** Put here by the kit's client. */
  var zorbl: { oauth?: Partial<Record<GameKitSessionName, GameKitSession>> } | undefined;
}

/** One for each of the two kinds of game server. */
export type GameKitSessionName = 'session' | 'RGSsession';

/** Answers at once, with no token, while the app has no kit. */
const noKit: GameKitSession = {
  login: (_token, _failed, done) => done(),
  logout: () => undefined,
  onAccessTokenReady: (take) => take(''),
};

export const gameKitSession = (name: GameKitSessionName): GameKitSession => globalThis.zorbl?.oauth?.[name] ?? noKit;
