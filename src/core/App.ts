import { isClass } from './loadClass.ts';
import { instanceOf } from './services.ts';

/**
 * The members of `App`. Each feature adds its own:
 *
 *     declare module '#core/App' {
 *       interface Services { achievement: AchievementManager }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Services {}

/** A service class, of which `App` makes one instance on first use, or a function that reads the member. */
export type Service = (new () => object) | (() => unknown);

/** Every service of the game, by name. */
export const App = {} as Services;

export function provide(services: Record<string, Service>): void {
  for (const [name, service] of Object.entries(services)) {
    const get = isClass(service) ? () => instanceOf(service as new () => object) : (service as () => unknown);
    Object.defineProperty(App, name, { get, enumerable: true, configurable: true });
  }
}
