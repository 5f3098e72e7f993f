import { type Container, type DisplayObject, Ease, List, leavePicture, motion, now, Tween } from '#engine';

/** How screens move. No screen writes a movement of its own for these. */
const COMES = 160;
/** By then lists have their rows and tracks have scrolled to their place. */
const SETTLED = 50;
const GOES = 100;
const SMALL = { scale: 0.96, alpha: 0 };
const TAB = { way: 12, ms: 140, settled: 20 };
const ROW = { step: 25, ms: 140, way: 10, most: 12 };

/** A frame or popup opens. */
export function screenComes(screen: DisplayObject): void {
  motion.come(screen, SMALL, { ms: COMES, delay: SETTLED });
  rowsCome(screen, SETTLED);
}

/** The result of a fight opens: it grows more, and springs into place. */
export function screenStands(screen: DisplayObject): void {
  motion.come(screen, { scale: 0.8, alpha: 0 }, { ms: 260, delay: SETTLED, ease: Ease.backOut });
}

/** It has closed: what it looked like shrinks away on its layer. */
export function screenGoes(screen: DisplayObject, layer: Container): void {
  leavePicture(screen, layer, SMALL, { ms: GOES });
}

/** When the last shade went, in milliseconds of the clock. */
let shadeLeft = Number.NEGATIVE_INFINITY;

/** It grows dark behind a screen, unless it has been a moment ago, behind the last one. */
export function shadeComes(shade: DisplayObject): void {
  if (now() - shadeLeft > GOES) motion.come(shade, { alpha: 0 }, { ms: COMES });
}

export function shadeGoes(shade: DisplayObject, layer: Container, place: number): void {
  shadeLeft = now();
  leavePicture(shade, layer, { alpha: 0 }, { ms: GOES }, place);
}

/** The content of a tab slides in from the side on which its button stands. */
export function tabComes(view: DisplayObject, side: -1 | 1): void {
  motion.come(view, { x: side * TAB.way, alpha: 0 }, { ms: TAB.ms, delay: TAB.settled });
  rowsCome(view, TAB.settled);
}

/** The rows of all lists within come one after the other, once they are there. */
function rowsCome(view: DisplayObject, settled: number): void {
  if (!motion.isWanted) return;
  const begin = () => {
    for (const list of listsIn(view)) {
      for (const [place, row] of list.children.slice(0, ROW.most).entries())
        motion.come(row, { y: ROW.way, alpha: 0 }, { ms: ROW.ms, delay: place * ROW.step });
    }
  };
  Tween.get(view.glance).wait(settled).call(begin);
}

/** The outermost ones: goods within a row come with it. */
function listsIn(view: DisplayObject): List[] {
  if (view instanceof List) return [view];
  return ((view as Partial<Container>).children ?? []).flatMap(listsIn);
}
