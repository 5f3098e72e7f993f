import { neighbour } from '#core/neighbours';

/** Screens report to the tutorial where the player is. A lesson that runs may point at what it is given. */
export const guide = neighbour('guide', {
  execute: (_type: string, _step?: number, ..._targets: unknown[]): unknown => undefined,
  do: (_lesson: number): void => {},
  isNoviceing: false,
});
