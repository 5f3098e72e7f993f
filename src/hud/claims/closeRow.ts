import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { clock, Events, List, motion, now, Tween } from '#engine';
import { ClaimRow } from '#widgets/goals/ClaimRow';
import { ClosedRow } from './ClosedRow.ts';

/** An answer that takes longer isn't one to the tap. */
const PATIENCE = 2000;
/** How high a closed row rests, and how long its steps take. */
const LOW = 38;
const SHRINKS = 160;
const RESTS = 500;
const CLOSES = 220;
/** Between two rows. */
const GAP = 8;

/**
 * Closes a row whose reward was claimed, once its list says so: it shrinks, shows a tick for a moment, and the rows
 * below it move up. The list itself is as it wants to be all the while; this only shows.
 */
export function closeRow(row: ClaimRow): void {
  const list = row.parent;
  if (!motion.isSeen || !(list instanceof List)) return;
  const claimed = {
    index: row.itemIndex,
    title: row.titleLab.text,
    y: row.y,
    width: row.width,
    height: row.height,
  };
  const begun = now();
  const look = () => {
    const there = list.getRendererAt(claimed.index);
    const isSame = there instanceof ClaimRow && there.titleLab.text === claimed.title;
    if (isSame && there.canUpgrade && now() - begun < PATIENCE && list.stage) return;
    clock.offFrame(look);
    if (list.stage && !(isSame && there.canUpgrade)) play(list, claimed, !isSame);
  };
  clock.onFrame(look);
}

interface Claimed {
  index: number;
  title: string;
  y: number;
  width: number;
  height: number;
}

/** `isGone`: the rows below have moved up already, and are shown where they were. */
function play(list: List, { index, title, y, width, height }: Claimed, isGone: boolean): void {
  const strip = GObj.create(ClosedRow);
  strip.titleLab.text = title;
  App.layer.toolsLayer.addChild(strip);
  const fold = { height: height - GAP, alpha: 1 };
  const end = () => {
    Tween.removeTweens(fold);
    strip.dispose();
  };
  const show = () => {
    if (!list.stage) return end();
    const place = list.localToGlobal(0, y);
    Object.assign(strip, { x: place.x, y: place.y, width, height: fold.height, alpha: fold.alpha });
    const shift = fold.height > 0 ? fold.height + GAP * Math.min(1, fold.height / LOW) : 0;
    if (isGone) for (const row of list.children) row.glance.y = rowIndex(row) >= index ? shift : 0;
  };
  show();
  // The list may scroll, or close.
  strip.addEventListener(Events.ENTER_FRAME, show);
  Tween.get(fold)
    .to({ height: LOW }, SHRINKS)
    .wait(RESTS)
    .to({ height: 0, alpha: 0 }, CLOSES)
    .call(show)
    .call(end);
}

const rowIndex = (row: object) => (row as { itemIndex: number }).itemIndex;
