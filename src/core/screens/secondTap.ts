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
  ToggleButton,
  type TouchEvent,
} from '#engine';
import { later } from '../time/later.ts';

/** Milliseconds within which a second tap at the same place is still the first one's. */
const DOUBLE = 300;
/** Milliseconds after a tap within which nobody has read what its button has come to say. */
const UNREAD = 500;
/** The same after it has come to say so, which a slow answer lets it do later, and after one more tap in vain. */
const GLANCE = 300;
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

/** What a finger has tapped. */
interface Tap {
  readonly x: number;
  readonly y: number;
  readonly at: number;
  readonly screen: DisplayObject | undefined;
  readonly meaning: string;
  /** Counts the places to which fingers have gone: taps have the same as long as nothing else is touched between them. */
  readonly stay: number;
}

/** The last one that counted, unless something else has been touched since. */
let last: Tap | undefined;
let stays = 0;

/** The tap that the game is just about to answer. */
export const lastTap = (): Tap | undefined => (last && now() - last.at < DOUBLE ? last : undefined);

/**
 * Whoever taps twice means once. The second tap would close again what the first has opened, or press whatever has come to
 * lie there: so it counts only while the same screen is in front, and the button there still says the same. Nothing else
 * that a finger does is touched: it may as well pull a list along.
 */
export function ignoreDoubleTaps(stage: Stage, screenInFront: () => DisplayObject | undefined): void {
  /** What the place of the last tap says now, and since when; from when on that can have been read. */
  let said = { meaning: '', since: 0 };
  let readFrom = 0;
  let timer = 0;
  last = undefined;
  const see = (meaning: string) => {
    if (meaning === said.meaning) return;
    said = { meaning, since: now() };
    readFrom = Math.max(readFrom, now() + GLANCE);
  };
  const lookOn = () => {
    if (!last) return;
    see(meaningOf(stage.hitTest(last.x, last.y)));
    if (now() - last.at < LOOKED_AT) timer = clock.setTimeout(lookOn, LOOK);
    else last = undefined;
  };
  const isThere = ({ stageX, stageY }: TouchEvent) =>
    !!last && Math.hypot(stageX - last.x, stageY - last.y) <= BESIDE;
  const begin = (event: TouchEvent) => {
    if (!isThere(event)) last = undefined;
  };
  const tap = (event: TouchEvent) => {
    const { stageX: x, stageY: y, target } = event;
    const before = isThere(event) ? last : undefined;
    const stay = before?.stay ?? ++stays;
    const next: Tap = { x, y, at: now(), screen: screenInFront(), meaning: meaningOf(target), stay };
    if (before && next.at > before.at) {
      see(next.meaning);
      const isUnread = next.meaning !== before.meaning && next.at < readFrom;
      if (isUnread || (isDoubleTap(before.at) && next.screen !== before.screen)) {
        readFrom = Math.max(readFrom, Math.min(next.at + GLANCE, said.since + TAPPED_ON));
        event.stop();
        return;
      }
    }
    last = next;
    said = { meaning: next.meaning, since: next.at };
    readFrom = next.at + UNREAD;
    clock.clearTimeout(timer);
    timer = clock.setTimeout(lookOn, LOOK);
  };
  stage.addEventListener(Events.TOUCH_BEGIN, begin, undefined, true);
  stage.addEventListener(Events.TOUCH_TAP, tap, undefined, true);
}

/**
 * What a button says, but for its numbers: they change with each grade. One that pays for the goods of a row means others
 * once that row has made room for the next, and a switch that is on means off.
 */
function meaningOf(target: unknown): string {
  if (!(target instanceof Button)) return '';
  const words = (target.labelDisplay?.text ?? target.label).replace(NUMBERS, '').trim();
  if (target instanceof ToggleButton) return `${words} ${target.selected}`;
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
