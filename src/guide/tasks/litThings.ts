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
  let row: DisplayObject | null = object;
  while (row && !(row instanceof ItemRenderer)) row = row.parent;
  // Outside a list a row's own screen says what that means.
  return row?.parent instanceof List && !!row.selected && !(object instanceof Button);
}

const [SMALL, CHOICE, PAGE] = [10, 20, 30];

/** What does most comes first, then smaller buttons, what can be chosen, and other pages last. */
function rankOf(object: DisplayObject): number {
  if (object instanceof ToggleButton) return PAGE;
  if (!(object instanceof Button)) return CHOICE;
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
