import { App } from '#core/App';
import { Button, Container, type DisplayObject, List, Scroller, type Stage, ToggleButton } from '#engine';
import { isWithinReach } from '#guide/arrow/isWithinReach';
import { NoviceArrowManager } from '#guide/arrow/NoviceArrowManager';
import { hasDot, isChosen } from '#guide/tasks/litThings';
import { ChoiceCell } from '#widgets/bodies/ChoiceCell';
import { findPart } from '../eyes.ts';

export { hasDot, isChosen };

/** All that can be seen below an object, the uppermost last. */
export function visibleIn(object: DisplayObject, found: DisplayObject[] = []): DisplayObject[] {
  if (!object.visible) return found;
  found.push(object);
  if (object instanceof Container) for (const child of object.children) visibleIn(child, found);
  return found;
}

/** Arrows beside a list only tell of a dot out of sight, which is brought into view before it is tapped. */
const isArrow = (object: DisplayObject) => /\.(left|right)Btn$/.test(nameOf(object));

/** What a dot asks to be tapped: first what does something, then what can be chosen, other pages, and ways to elsewhere. */
export function dotted(root: DisplayObject): DisplayObject[] {
  const found = visibleIn(root).filter((object) => hasDot(object) && !isChosen(object) && !isArrow(object));
  return found.sort((a, b) => rankOf(a) - rankOf(b));
}

const depthOf = (object: DisplayObject): number => (object.parent ? depthOf(object.parent) + 1 : 0);

/** Beside the tabs of a frame, and not on its page, stand the ways to other frames. */
function leadsAway(object: DisplayObject): boolean {
  const frame = screen() as { currView?: Container } | undefined;
  return !!frame?.currView && object.parent !== null && !isWithin(object, frame.currView) && !popup();
}

/** Tabs of the same page, and rows of the same list. */
export function isBeside(one: DisplayObject, other: DisplayObject): boolean {
  const isChoice = other instanceof ToggleButton || !(other instanceof Button);
  const isAlike = one.constructor === other.constructor;
  return isChoice && isAlike && (one.parent === other.parent || nameOf(one) === nameOf(other));
}

export const isWithin = (object: DisplayObject, outer: DisplayObject): boolean =>
  object === outer || (!!object.parent && isWithin(object.parent, outer));

export function rankOf(object: DisplayObject): number {
  // The pages of an open page come before those of its frame.
  if (object instanceof ToggleButton) return 4 - depthOf(object) / 100;
  if (object instanceof Button) return leadsAway(object) ? 5 : 1;
  return object instanceof ChoiceCell ? 3 : 2;
}

/** Whether a finger can get there. What a list has scrolled away is brought into view first. */
export function canReach(stage: Stage, target: DisplayObject): boolean {
  return lies(target) || (scrollTo(stage, target) && lies(target));
}

function lies(target: DisplayObject): boolean {
  return !!target.stage && target.isVisible && isWithinReach(target);
}

function scrollTo(stage: Stage, target: DisplayObject): boolean {
  let scroller = target.parent;
  while (scroller && !(scroller instanceof Scroller)) scroller = scroller.parent;
  if (!scroller) return false;
  const { x, y } = target.localToGlobal(0, 0);
  const window = scroller.localToGlobal(0, 0);
  scroller.scrollV = Math.min(Math.max(0, scroller.scrollV + y - window.y), scroller.maxScrollV);
  scroller.scrollH = Math.min(Math.max(0, scroller.scrollH + x - window.x), scroller.maxScrollH);
  stage.layoutNow();
  return true;
}

/** Turns a page further in a list that has more than it shows. */
export function lookFurther(root: DisplayObject): boolean {
  const list = visibleIn(root).find(
    (object): object is Scroller => object instanceof Scroller && object.scrollV < object.maxScrollV - 1,
  );
  if (list) list.scrollV = Math.min(list.scrollV + list.height, list.maxScrollV);
  return !!list;
}

/** What lies on top and wants an answer: a dialog, a story, a popup. */
export function popup(): Container | undefined {
  return [App.layer.stageTopLayer, App.layer.topLayer]
    .flatMap((layer) => [...layer.children].reverse())
    .find(
      (child): child is Container =>
        child instanceof Container && child.isVisible && child.numChildren > 0 && child.touchChildren,
    );
}

export function screen(): Container | undefined {
  return App.ui.getExistUIFrame() as Container | undefined;
}

/** What the hand of the tutorial shows: null is a hand in the air. */
export function pointedAt(): DisplayObject | null | undefined {
  const { arrowView } = NoviceArrowManager.instance;
  return arrowView?.stage && arrowView.isVisible ? arrowView.target : undefined;
}

/** What goes on with a question that somebody is asked, with a prize that he has seen, and with a story. */
const GO_ON = ['goOnBtn', 'yesBtn', 'okBtn'];
const STORY = 'textLab';

/** Where somebody taps who does nothing but what the game asks for. */
export function askedFor(stage: Stage): DisplayObject | undefined {
  const ways = App.story?.storyInfo.currNameId ? [...GO_ON, STORY] : GO_ON;
  return pointedAt() ?? ways.map((part) => findPart(stage, part)).find((part) => part);
}

/** As people would call it: the screen, and the part of it. */
export function nameOf(object: DisplayObject): string {
  for (let owner = object.parent; owner; owner = owner.parent) {
    const parts = owner as unknown as Record<string, unknown>;
    const field = Object.keys(parts).find((name) => parts[name] === object);
    if (field && !field.startsWith('_')) return `${owner.constructor.name}.${field}`;
  }
  // Rows of one kind may stand in two lists of a page.
  if (object.parent instanceof List) return `${nameOf(object.parent)} ${object.constructor.name}`;
  const kind = (object as { btnType?: string }).btnType;
  return kind ? `${object.constructor.name} ${kind}` : object.constructor.name;
}
