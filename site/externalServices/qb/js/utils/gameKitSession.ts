/** The sign-in of the instant-game kit, which has tokens of its own. */
export interface GameKitSession {
  /** Signs in with a one-time token of the player, or with "anonymous". One of the two is always called. */
  login(token: string | undefined, failed: (status?: string, body?: string) => void, done: () => void): void;
  /** Forgets the tokens; a sign-in that is under way fails. */
  logout(): void;
  /** Now, or as soon as the next sign-in has succeeded. */
  onAccessTokenReady(take: (token: string) => void): void;
  /** The last token has run out, and could not be renewed. */
  hasExpired(): boolean;
}

declare global {
  /** Shared with the games: the kit looks for its sign-in here. */
  var zorbl:
    | {
        oauth?: Partial<Record<GameKitSessionName, GameKitSession>> & {
          initialize?: (host: string, siteId: string, onTokenChange?: (token: string) => void) => GameKitSession;
        };
      }
    | undefined;
}

/** One for each of the two kinds of game server. */
export type GameKitSessionName = 'session' | 'RGSsession';

/** Made at the start, where the deployment has instant games. */
export const gameKitSession = (name: GameKitSessionName) => globalThis.zorbl?.oauth?.[name];
