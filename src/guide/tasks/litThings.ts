import { StaticData } from '#core/tables/StaticData';
import { Button, Container, type DisplayObject, ItemRenderer, List, ToggleButton } from '#engine';
import { isWithinReach, takesTouch } from '../arrow/isWithinReach.ts';
import { ACTS } from './fulfilment.ts';

/** The parts that draw a red dot on something that is no plain button. */
const DOTS = ['redPointImg', 'redPoint', 'redImg', 'dotImg'];

export function hasDot(object: DisplayObject): boolean {
  if (object instanceof Button && object.icon === StaticData.RED_POINT_PNG) return true;
  const parts = object as unknown as Record<string, DisplayObject | undefined>;
  return DOTS.some((name) => parts[name]?.stage && parts[name].isVisible);
}

/** The page that is open already needs no tap, nor does the row that is on show. */
export function isChosen(object: DisplayObject): boolean {
  if (object instanceof ToggleButton) return object.selected;
  const row = rowOf(object);
  // Outside a list a row's own screen says what that means.
  return row?.parent instanceof List && !!row.selected && !(object instanceof Button);
}

function rowOf(object: DisplayObject): ItemRenderer | undefined {
  let row: DisplayObject | null = object;
  while (row && !(row instanceof ItemRenderer)) row = row.parent;
  return row ?? undefined;
}

/** Of some lists one row is always on show: a tap on another one leaves it. */
function leavesTheShown(object: DisplayObject): boolean {
  const list = rowOf(object)?.parent;
  return list instanceof List && list.requireSelection;
}

const [SMALL, CHOICE, NEXT, PAGE] = [10, 20, 25, 30];

/** What does most comes first, then smaller buttons, what can be chosen, what is shown instead, and other pages last. */
function rankOf(object: DisplayObject): number {
  if (object instanceof ToggleButton) return PAGE;
  if (!(object instanceof Button)) return leavesTheShown(object) ? NEXT : CHOICE;
  const place = ACTS.indexOf(object.kind);
  return place < 0 ? SMALL : place;
}

/** What a finger can reach on a screen and a red dot lies on, in the order in which somebody goes through it. */
export function litThings(screen: DisplayObject): DisplayObject[] {
  return visibleIn(screen)
    .filter((thing) => thing !== screen && hasDot(thing) && !isChosen(thing) && isWithinReach(thing))
    .map(takerOf)
    .sort((a, b) => rankOf(a) - rankOf(b));
}

/** A picture in a row leaves the tap to the row. */
function takerOf(thing: DisplayObject): DisplayObject {
  return takesTouch(thing) || !thing.parent ? thing : takerOf(thing.parent);
}

function visibleIn(object: DisplayObject): DisplayObject[] {
  if (!object.visible) return [];
  const inner = object instanceof Container ? object.children.flatMap(visibleIn) : [];
  return [object, ...inner];
}
