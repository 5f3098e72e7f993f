import type { LoginState, Templates } from './records.ts';

/** Answers with what was loaded, or without `data` when there was nothing to be had. */
type Loaded = (record: { data?: unknown; dispose(): void }) => void;

/** What the loading needs of the game's code. */
export interface GameCode {
  LoginManager: {
    /** Starts the game, and calls back when its first map stands: until then the player sees the loading. */
    enterGame(templates: Templates, login: LoginState, arrived: () => void): void;
  };
  LoaderManager: {
    load(url: string, complete: Loaded, receiver?: unknown): void;
    /** Lets addresses be tried again that failed. */
    forgetFailures(): void;
  };
  EffectSheetCache?: {
    getEffectSheet(url: string, complete: () => void, receiver?: unknown): void;
  };
}

/** Empty until the game's code has run, which fills it in. */
export const gameCode: Partial<GameCode> = {};
