import { enough } from '#core/goods/enough';
import {
  Button,
  type Container,
  type DisplayObject,
  Label,
  Rect,
  Scroller,
  type ToggleButton,
} from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import { CostLine } from '#widgets/dialogs/CostLine';
import { RaiseButton } from '#widgets/growth/RaiseButton';
import { isCut } from '../eyes.ts';
import { nameOf, visibleIn } from '../hour/eyes.ts';

/** So much of the smaller of two texts may lie on the other: lines have some air above and below their letters. */
const SHARED = 0.3;
const WHOLE = 0.99;
/** Of what is seen of a line of tabs, in pixels. */
const ROUNDING = 1;

/** What a player would see at once that is wrong with an open screen, by its parts. */
export function faultsOf(view: DisplayObject): string[] {
  const parts = seen(view, view.getBoundsIn(view.stage ?? view));
  const labels = parts.filter(({ part }) => part instanceof Label && part.text.trim());
  return [
    ...labels
      .filter(({ part }) => isCut(part as Label))
      .map(({ part }) => `"${(part as Label).text}" is cut`),
    ...labels.flatMap((one, index) =>
      labels
        .slice(index + 1)
        .filter((other) => share(one.at, other.at) > SHARED)
        .map((other) => `"${(one.part as Label).text}" lies on "${(other.part as Label).text}"`),
    ),
    ...parts.flatMap(({ part }) => (part instanceof TabFrame ? cutTabs(part) : [])),
    ...brightOverCost(parts),
    ...covered(view),
  ];
}

/** Buttons that no finger can press, since something lies over them: anything, or only parts of one kind. */
export const covered = (view: DisplayObject, by?: new () => DisplayObject): string[] =>
  visibleIn(view).flatMap((part) => (part instanceof Button ? coverOf(part, view, by) : []));

/** A finger goes for the middle of a button. Nothing else of its screen takes the tap there. */
function coverOf(button: Button, view: DisplayObject, by?: new () => DisplayObject): string[] {
  const { stage } = button;
  if (!stage || !button.touchEnabled || !button.enabled) return [];
  const middle = button.localToGlobal(button.width / 2, button.height / 2);
  for (let at = button.parent; at; at = at.parent)
    if (at instanceof Scroller && !at.getBoundsIn(stage).contains(middle.x, middle.y)) return [];
  const hit = stage.hitTest(middle.x, middle.y);
  if (by && !(hit instanceof by)) return [];
  const isFree = !hit || isWithin(hit, button) || isWithin(button, hit) || !isWithin(hit, view);
  return isFree ? [] : [`${nameOf(hit)} lies over "${button.label}"`];
}

const isWithin = (part: DisplayObject | null, outer: DisplayObject): boolean =>
  !!part && (part === outer || isWithin(part.parent, outer));

interface Seen {
  part: DisplayObject;
  at: Rect;
}

/** The parts of which a player sees something, with what there is to see. */
function seen(part: DisplayObject, window: Rect): Seen[] {
  // What is faint steps back behind something else.
  if (!part.visible || part.alpha < 1 || !part.stage) return [];
  const at = part.getBoundsIn(part.stage);
  const inside = part instanceof Scroller ? common(at, window) : window;
  const children = (part as Container).children ?? [];
  const own = part instanceof Label ? common(at, window) : at;
  // What is scrolled to the edge is cut by nature.
  const isWhole = !(part instanceof Label) || own.height * own.width >= at.height * at.width * WHOLE;
  return [...(isWhole ? [{ part, at: own }] : []), ...children.flatMap((child) => seen(child, inside))];
}

function common(one: Rect, other: Rect): Rect {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const right = Math.min(one.x + one.width, other.x + other.width);
  const bottom = Math.min(one.y + one.height, other.y + other.height);
  return new Rect(x, y, Math.max(right - x, 0), Math.max(bottom - y, 0));
}

function share(one: Rect, other: Rect): number {
  const both = common(one, other);
  return (both.width * both.height) / Math.min(one.width * one.height, other.width * other.height);
}

/** The chosen tab is whole, and no arrow covers it. */
function cutTabs({ tabScroller: line, tabGroup, leftBtn, rightBtn }: TabFrame): string[] {
  if (!line?.visible || !tabGroup?.stage) return [];
  const room = line.getBoundsIn(tabGroup.stage);
  const arrows = [leftBtn, rightBtn].filter((arrow) => arrow?.visible);
  const chosen = (tabGroup.children as ToggleButton[]).filter(({ selected, visible }) => selected && visible);
  return chosen.flatMap((tab) => {
    // Its light may reach beyond it.
    const { x, y } = tab.localToGlobal(0, 0);
    const at = new Rect(x, y, tab.width, tab.height);
    const isWhole = at.x >= room.x - ROUNDING && at.x + at.width <= room.x + room.width + ROUNDING;
    const isFree = arrows.every(
      (arrow) => !share(at, (arrow as Button).getBoundsIn(tabGroup.stage as DisplayObject)),
    );
    return isWhole && isFree ? [] : [`the tab "${tab.label}" is cut`];
  });
}

/** The one main button doesn't shine while its cost isn't covered. One that raises things knows how far the goods go. */
function brightOverCost(parts: readonly Seen[]): string[] {
  const costs = parts.flatMap(({ part }) => (part instanceof CostLine ? part : []));
  const mains = parts.flatMap(({ part }) => (part instanceof Button && part.kind === 'main' ? part : []));
  const [main] = mains;
  if (costs.length !== 1 || mains.length !== 1 || main instanceof RaiseButton) return [];
  const isCovered = enough(Reflect.get(costs[0], 'amounts').source);
  return isCovered || main.getCurrentState() !== 'up'
    ? []
    : [`"${main.label}" shines though something lacks`];
}
