/** What the platform has around it. */
export interface DemoHost {
  /** Asks the player. */
  ask(title: string, text: string, yes: string): Promise<boolean>;
  /** Asks the platform's server, which tells the game's. */
  call(path: string): Promise<boolean>;
}

export function demoPlatform(host: DemoHost, answers?: Record<string, unknown>): Record<string, unknown>;
export const pageHost: DemoHost;
