import type { DisplayObject } from '../display/index.ts';
import { Ease, type EaseFunction, Tween } from '../tween/index.ts';

/** How something looks as it comes or goes, against how it stands: pixels, a scale, an opacity. */
export interface Look {
  x?: number;
  y?: number;
  scale?: number;
  alpha?: number;
}

export interface Pace {
  ms: number;
  delay?: number;
  ease?: EaseFunction;
}

const REST = { x: 0, y: 0, scale: 1, alpha: 1 };
const PRESSED = 0.94;
const GIVE = 80;

const less = typeof document === 'undefined' ? undefined : matchMedia('(prefers-reduced-motion: reduce)');

/**
 * Movements for the eye alone: they show by an object's `glance`, so nothing waits for them and everything can be
 * tapped at once. There are none for players who ask their system for less motion, nor where nobody looks.
 */
export const motion = {
  /** Somebody looks: what tells something may move. On Node nobody does. */
  isSeen: !!less,
  isWanted: !!less && !less.matches,

  /** Comes to where it is from another look. Before the delay is over it is not seen, if it fades in at all. */
  come(object: DisplayObject, from: Look, { ms, delay = 0, ease = Ease.cubicOut }: Pace): void {
    if (!motion.isSeen || (!motion.isWanted && !delay)) return;
    const { glance } = object;
    Tween.removeTweens(glance);
    Object.assign(glance, REST, from);
    Tween.get(glance)
      .wait(delay)
      .to(REST, motion.isWanted ? ms : 0, ease);
  },

  /** Changes its look and comes back: a swell, a dip. */
  pulse(object: DisplayObject, look: Look, { ms, delay = 0, ease = Ease.sineInOut }: Pace): void {
    if (!motion.isWanted) return;
    const { glance } = object;
    Tween.removeTweens(glance);
    Object.assign(glance, REST);
    Tween.get(glance)
      .wait(delay)
      .to({ ...look }, ms / 2, ease)
      .to(REST, ms / 2, ease);
  },

  /** What a finger presses gives way, and comes back when it is let go. */
  give(object: DisplayObject, isPressed: boolean): void {
    if (!motion.isWanted) return;
    const { glance } = object;
    Tween.removeTweens(glance);
    const way = Tween.get(glance);
    // A tap may be shorter than the way: it is seen all the same.
    if (!isPressed && glance.scale > PRESSED) way.to({ scale: PRESSED }, GIVE / 2);
    way.to(isPressed ? { scale: PRESSED } : REST, GIVE, Ease.sineOut);
  },
};

less?.addEventListener?.('change', () => {
  motion.isWanted = !less.matches;
});
