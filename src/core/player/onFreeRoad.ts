import { App } from '../App.ts';
import { neighbour } from '../neighbours.ts';
import { OPENING_TASK } from '../tasks/opening.ts';

/** After what is told of skills, power and the map. */
const TURN = 5;

interface Invitation {
  turn: typeof TURN;
  onMap: true;
  mayBegin(): boolean;
  begin(over: () => void): void;
}

const guide = neighbour('guide', { isPointing: false as boolean });
const announcements = neighbour('announcements', { add: ({ begin }: Invitation) => begin(() => {}) });

/**
 * Opens something that nobody has asked for, as soon as the player stands on his road and nothing else is going on. The
 * opening, whose gate and stories would hide it, is over by then. `open` calls back when it has ended.
 */
export function onFreeRoad(open: (over: () => void) => void, isWanted = () => true): void {
  const mayBegin = () =>
    App.player.isShowMap() && App.task.taskVo.tid !== OPENING_TASK && !guide.isPointing && isWanted();
  announcements.add({ turn: TURN, onMap: true, mayBegin, begin: open });
}
