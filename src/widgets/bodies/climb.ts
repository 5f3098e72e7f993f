import type { RoadStop } from './RoadCell.ts';

/**
 * The stops of a climb, for a `Road`: those behind the player, the next one, and who waits further on. The last one is
 * the boss.
 *
 *     floorList.dataProvider = new ArrayCollection(climb(20, cleared, (index) => ({ name: `${index + 1}`, beast })));
 */
export function climb(
  count: number,
  passed: number,
  stop: (index: number) => Omit<RoadStop, 'state'>,
): RoadStop[] {
  return Array.from({ length: count }, (_, index) => {
    const state =
      index < passed ? 'passed' : index === passed ? 'next' : index === count - 1 ? 'boss' : 'locked';
    return { ...stop(index), state };
  });
}
