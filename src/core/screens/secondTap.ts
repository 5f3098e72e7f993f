import {
  Button,
  Container,
  clock,
  type DisplayObject,
  Events,
  ItemRenderer,
  now,
  Point,
  Shape,
  type Stage,
  type TouchEvent,
} from '#engine';
import { later } from '../time/later.ts';

/** Milliseconds within which a second tap at the same place is still the first one's. */
const DOUBLE = 300;
/** Milliseconds after a tap within which nobody has read what its button has come to say. */
const UNREAD = 500;
/** The same after it has come to say so, which a slow answer lets it do later. */
const SAID_JUST_NOW = 300;
/** Whoever taps on and on reads nothing, for so long at most. */
const TAPPED_ON = 1500;
/** How often what lies under the last tap is looked at, in milliseconds, and for how long: an answer may take seconds. */
const LOOK = 100;
const LOOKED_AT = 6000;
/** With what stands beside them: "1.2M", "¥30". */
const NUMBERS = /\S*\d\S*/g;
/** Milliseconds within which one more tap on a screen that has closed still means that screen. */
const SECOND_TAP = 1000;
/** Nobody taps the same spot twice. */
const BESIDE = 10;

/** Whether a tap now may be the second one of a player who has tapped at that time. No finger is back in the same moment. */
export const isDoubleTap = (before: number): boolean => now() > before && now() - before < DOUBLE;

/**
 * Whoever taps twice means once. The second tap would close again what the first has opened, or press whatever has come to
 * lie there: so it counts only while the same screen is in front, and the button there still says the same.
 */
export function ignoreDoubleTaps(stage: Stage, screenInFront: () => DisplayObject | undefined): void {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, screen: screenInFront(), meaning: '' };
  /** What the place of the last tap says now, and since when. */
  let said = { meaning: '', since: Number.NEGATIVE_INFINITY };
  let tappedOn = Number.NEGATIVE_INFINITY;
  let timer = 0;
  const look = (meaning = meaningOf(stage.hitTest(last.x, last.y))) => {
    if (meaning !== said.meaning) said = { meaning, since: now() };
  };
  const lookOn = () => {
    look();
    if (now() - last.at < LOOKED_AT) timer = clock.setTimeout(lookOn, LOOK);
  };
  const isThere = (event: TouchEvent) => Math.hypot(event.stageX - last.x, event.stageY - last.y) <= BESIDE;
  const isUnread = ({ target }: TouchEvent) => {
    look(meaningOf(target));
    const readFrom = Math.max(
      last.at + UNREAD,
      said.since + SAID_JUST_NOW,
      Math.min(tappedOn + UNREAD, said.since + TAPPED_ON),
    );
    return now() > last.at && now() < readFrom && said.meaning !== last.meaning;
  };
  const begin = (event: TouchEvent) => {
    const { stageX: x, stageY: y, touchId, target } = event;
    const screen = screenInFront();
    const isOther = () => (isDoubleTap(last.at) && screen !== last.screen) || isUnread(event);
    if (isThere(event) && isOther()) {
      tappedOn = now();
      event.stop();
      stage.touch('cancel', x, y, touchId);
      return;
    }
    last = { x, y, at: now(), screen, meaning: meaningOf(target) };
    said = { meaning: last.meaning, since: Number.NEGATIVE_INFINITY };
    clock.clearTimeout(timer);
    timer = clock.setTimeout(lookOn, LOOK);
  };
  // What the first tap has asked for may come while the finger is down again.
  const tap = (event: TouchEvent) => {
    if (isThere(event) && isUnread(event)) event.stop();
  };
  stage.addEventListener(Events.TOUCH_BEGIN, begin, undefined, true);
  stage.addEventListener(Events.TOUCH_TAP, tap, undefined, true);
}

/**
 * What a button says, but for its numbers: they change with each grade. One that pays for the goods of a row means others
 * once that row has made room for the next.
 */
function meaningOf(target: unknown): string {
  if (!(target instanceof Button)) return '';
  const words = (target.labelDisplay?.text ?? target.label).replace(NUMBERS, '').trim();
  return target.kind === 'gold' ? `${words} ${rowOf(target) ?? ''}` : words;
}

/** The id of what the innermost row around an object shows. */
function rowOf(object: DisplayObject): unknown {
  let up: DisplayObject | null = object;
  while (up && !(up instanceof ItemRenderer)) up = up.parent;
  const { id, tid } = (up?.data ?? {}) as { id?: unknown; tid?: unknown };
  return id ?? tid;
}

/**
 * For the place of a close button whose screen has just left its layer: whoever taps it once more, or a moment too late,
 * opens nothing of what lay below.
 */
export function secondTapShield(screen: DisplayObject): Shape | undefined {
  const { closeBtn } = screen as { closeBtn?: DisplayObject };
  if (!(screen instanceof Container) || !closeBtn?.visible || !screen.contains(closeBtn)) return undefined;
  const { x, y, right, bottom } = closeBtn.getBoundsIn(screen);
  const from = screen.toParent(new Point(x, y));
  const to = screen.toParent(new Point(right, bottom));
  const [width, height] = [to.x - from.x, to.y - from.y];
  const shield = new Shape();
  shield.fillRect(from.x - BESIDE, from.y - BESIDE, width + 2 * BESIDE, height + 2 * BESIDE, 0x000000, 0);
  later(shield, SECOND_TAP, () => shield.dispose());
  return shield;
}
