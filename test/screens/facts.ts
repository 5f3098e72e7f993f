import { Button, Container, type DisplayObject, ItemRenderer, Label, Scroller, ToggleButton } from '#engine';
import { hasDot, nameOf, visibleIn } from '../hour/eyes.ts';

/** Times run on by themselves, and say nothing on whether a page is true. In brackets a button counts down to its own tap. */
const TIMES =
  /\(\d+\)$|\d+d(ays?)?( \d+h)?|\d+h( \d+m)?|\d+m( \d+s)?|\d+:\d\d(:\d\d)?|\b\d+ ?(s|min|sec|seconds|minutes|hours?)\b/g;

/** Others grow, too, and nobody minds when a list of them is some minutes old. News pass one after the other. */
const STRENGTH = /\b(Power|Lv\.|Level) ?[\d,]+/g;
const OTHERS =
  /^(FirstPlace|ApprenticeShipWallItem|IntoDiscipleItem|FamilySelectItem|MartialArtWealthItem|TaskLeaderView\.level)|TreasureHeavenItem|Passed by|CommonNoitceBar/;

/** What a page tells, and how often: its words, and which buttons are lit or resting. */
export type Facts = ReadonlyMap<string, number>;

/** Less of a row at the edge of its list says nothing, in pixels. */
const GLIMPSE = 10;

/** Lists keep a row or two beyond what they show. */
function isScrolledAway(row: DisplayObject): boolean {
  if (!(row instanceof ItemRenderer)) return false;
  let window = row.parent;
  while (window && !(window instanceof Scroller)) window = window.parent;
  const { stage } = row;
  if (!window || !stage) return false;
  const seen = row.getBoundsIn(stage).intersection(window.getBoundsIn(stage));
  return seen.width < GLIMPSE || seen.height < GLIMPSE;
}

function seenIn(part: DisplayObject): DisplayObject[] {
  if (!part.visible || isScrolledAway(part)) return [];
  return [part, ...(part instanceof Container ? part.children.flatMap(seenIn) : [])];
}

export function factsOf(view: DisplayObject, parts = visibleIn(view)): Facts {
  const facts = new Map<string, number>();
  const add = (fact: string) => {
    if (!OTHERS.test(fact)) facts.set(fact, (facts.get(fact) ?? 0) + 1);
  };
  for (const part of parts) {
    if (part instanceof Label && part.text)
      add(`${nameOf(part)} "${part.text.replace(TIMES, '#').replace(STRENGTH, '$1 #')}"`);
    if (!(part instanceof Button) || part instanceof ToggleButton) continue;
    const button = `${nameOf(part)} "${(part.label ?? '').replace(TIMES, '#')}"`;
    if (hasDot(part)) add(`${button} is lit`);
    if (!part.enabled) add(`${button} rests`);
  }
  return facts;
}

/** What the first tells more often than the other. */
export const without = (one: Facts, other: Facts): string[] =>
  [...one].filter(([fact, count]) => count > (other.get(fact) ?? 0)).map(([fact]) => fact);

/** Some of them, for a complaint. */
export const some = (facts: readonly string[]): string => facts.slice(0, 5).join(' | ');

const NUMBERS = /\d[\d,]*(\.\d+)?[KMB]?/g;
/** Numbers that find little room are written shorter. */
const SHORT: Readonly<Record<string, number>> = { K: 1e3, M: 1e6, B: 1e9 };
const amountIn = (number: string) =>
  Number(number.replace(/[,KMB]/g, '')) * (SHORT[number.at(-1) ?? ''] ?? 1);
const TICK = 0.05;

const scrollersIn = (view: DisplayObject) =>
  visibleIn(view).filter((part): part is Scroller => part instanceof Scroller);

/** A page as it stood. */
export interface Look {
  all: Facts;
  /** Without what its lists have scrolled away. */
  seen: Facts;
  /** Where its lists stand. */
  places: readonly (readonly [across: number, down: number])[];
}

export const lookAt = (view: DisplayObject): Look => ({
  all: factsOf(view),
  seen: factsOf(view, seenIn(view)),
  places: scrollersIn(view).map(({ scrollH, scrollV }) => [scrollH, scrollV]),
});

/** What a page still says that one opened anew doesn't, and the other way round. Lists are brought to the same place first. */
export function differences(live: Look, anew: DisplayObject): { old: string[]; missing: string[] } {
  scrollersIn(anew).forEach((list, index) => {
    const [across, down] = live.places[index] ?? [0, 0];
    list.scrollH = Math.min(across, list.maxScrollH);
    list.scrollV = Math.min(down, list.maxScrollV);
  });
  anew.stage?.layoutNow();
  const now = lookAt(anew);
  const [old, missing] = [without(live.seen, now.all), without(now.seen, live.all)];
  return {
    old: old.filter((fact) => !missing.some((other) => hasTicked(fact, other))),
    missing: missing.filter((fact) => !old.some((other) => hasTicked(other, fact))),
  };
}

/** Pages open with what can be done now: then it is another thing that they show, from the scene on. */
export const showsOther = (old: readonly string[], missing: readonly string[]): boolean =>
  [old, missing].every((facts) => facts.some((fact) => fact.startsWith('SceneView.nameLab')));

/** What grows all the time has grown a little until the page was open again. */
function hasTicked(before: string, after: string): boolean {
  const [one, other] = [before, after].map((fact) => fact.match(NUMBERS) ?? []);
  const isSame = before.replace(NUMBERS, '#') === after.replace(NUMBERS, '#');
  const isNear = (text: string, index: number) => {
    const [from, to] = [text, other[index]].map(amountIn);
    return Math.abs(to - from) <= TICK * from;
  };
  return isSame && one.every(isNear);
}
