/** What the platform has around it. */
export interface DemoHost {
  /** Who plays, as the log-in server knows the account. */
  readonly player?: string;
  /** Whether nothing can be bought here. */
  isClosed?: boolean;
  /** Asks the player, who may have to look at a picture. */
  ask(title: string, text: string, yes: string, picture?: string): Promise<boolean>;
  /** Asks the platform's server, which tells the game's. */
  call(path: string): Promise<boolean>;
  /** Opens the game by another address. */
  go?(more: Record<string, string>): void;
  /** Calls whenever the player comes back to the game. */
  onReturn?(back: () => void): void;
}

export function demoPlatform(host: DemoHost, answers?: Record<string, unknown>): Record<string, unknown>;
export const links: Record<string, string>;
export function startOnPage(pretends: boolean): void;
export const pageHost: DemoHost;
