import { clock, Events } from '#engine';
import { App } from '../App.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { GEvent } from '../tables/GEvent.ts';
import { OPENING_TASK } from '../tasks/opening.ts';

/** Before what is told of skills, power and the map, or after it. */
export const Invited = { FIRST: 0, LAST: 5 } as const;
type Invited = (typeof Invited)[keyof typeof Invited];

interface Invitation {
  turn: Invited;
  onMap: true;
  mayBegin(): boolean;
  begin(over: () => void): void;
}

/** A popup that has opened by itself. */
interface Uninvited {
  once(type: string, handler: () => void): void;
  dispose(): void;
}

/** Whoever has touched the screen so few milliseconds ago may be about to touch something else. */
const BUSY = 2000;
/** After so many milliseconds without a touch nobody seems to be there. */
const READS = 60_000;

const touches = neighbour('powerSaver', { untouched: Number.POSITIVE_INFINITY as number });
const guide = neighbour('guide', { isPointing: false as boolean });
const scene = neighbour('scene', { isFighting: false as boolean, isAtBoss: false as boolean });
const announcements = neighbour('announcements', {
  isHeld: false as boolean,
  add: ({ begin }: Invitation) => begin(() => {}),
});

/** The player is on his road and has nothing else before him, nor a boss: what he has tapped for can open. */
export function isRoadOpen(): boolean {
  const isCovered = App.ui.existUI || App.ui.isOpening || App.layer.topLayer.isCovered;
  const isBusy = isCovered || scene.isAtBoss || announcements.isHeld;
  return !isBusy && App.player.isShowMap() && App.task.taskVo.tid !== OPENING_TASK;
}

/** Nobody fights there either, and no hand points at anything: what he hasn't asked for can open, too. */
export const isRoadFree = (): boolean => isRoadOpen() && !guide.isPointing && !scene.isFighting;

/** What opened now would take the tap that was meant for something else. */
export const isPlayerCalm = (): boolean => touches.untouched >= BUSY;

/** He may still read what is open. */
export const isPlayerThere = (): boolean => touches.untouched < READS;

/**
 * Opens something that nobody has asked for, as soon as the road is free. The opening, whose gate and stories would hide
 * it, is over by then. `open` calls back when it has ended.
 */
export function onFreeRoad(
  open: (over: () => void) => void,
  isWanted = () => true,
  turn: Invited = Invited.LAST,
): void {
  const isCalm = () => turn === Invited.FIRST || isPlayerCalm();
  announcements.add({
    turn,
    onMap: true,
    mayBegin: () => isRoadFree() && isCalm() && isWanted(),
    begin: open,
  });
}

/** Nobody fights behind a popup that has opened by itself, as long as somebody may be reading it. */
export function holdRoad(popup: Uninvited): void {
  const { player } = App;
  player.isNewFirst = true;
  const goOn = () => {
    clock.clearTimeout(timer);
    player.isNewFirst = false;
  };
  const timer = clock.setTimeout(goOn, READS);
  popup.once(Events.REMOVED_FROM_STAGE, goOn);
}

const uninvited = new WeakSet<object>();

/** Nobody has asked for this popup, nor was he led to it. */
export const isUninvited = (popup: object): boolean => uninvited.has(popup);

/** A boss that comes wants to be seen: what has opened by itself closes, and is asked for again. */
export function giveWayToBoss(popup: Uninvited, askAgain: () => void): void {
  uninvited.add(popup);
  const close = () => {
    popup.dispose();
    askAgain();
  };
  DispatcherManager.addListener(GEvent.MAP_MAIN_BOSS, close, popup);
  popup.once(Events.REMOVED_FROM_STAGE, () =>
    DispatcherManager.removeListener(GEvent.MAP_MAIN_BOSS, close, popup),
  );
}
