import { Button, type DisplayObject, Label, Scroller, ToggleButton } from '#engine';
import { hasDot, nameOf, visibleIn } from '../hour/eyes.ts';

/** Times run on by themselves, and say nothing on whether a page is true. */
const TIMES =
  /\d+d(ays?)?( \d+h)?|\d+h( \d+m)?|\d+m( \d+s)?|\d+:\d\d(:\d\d)?|\b\d+ ?(s|min|sec|seconds|minutes)\b/g;

/** Others grow, too, and nobody minds when a list of them is some minutes old. */
const STRENGTH = /\b(Power|Lv\.|Level) ?[\d,]+/g;
const OTHERS = /^(FirstPlace|ApprenticeShipWallItem|TaskLeaderView\.level)|TreasureHeavenItem|Passed by/;

/** What a page tells, and how often: its words, and which buttons are lit or resting. */
export type Facts = ReadonlyMap<string, number>;

export function factsOf(view: DisplayObject): Facts {
  const facts = new Map<string, number>();
  const add = (fact: string) => {
    if (!OTHERS.test(fact)) facts.set(fact, (facts.get(fact) ?? 0) + 1);
  };
  for (const part of visibleIn(view)) {
    if (part instanceof Label && part.text)
      add(`${nameOf(part)} "${part.text.replace(TIMES, '#').replace(STRENGTH, '$1 #')}"`);
    if (!(part instanceof Button) || part instanceof ToggleButton) continue;
    if (hasDot(part)) add(`${nameOf(part)} "${part.label ?? ''}" is lit`);
    if (!part.enabled) add(`${nameOf(part)} "${part.label ?? ''}" rests`);
  }
  return facts;
}

/** What the first tells more often than the other. */
export const without = (one: Facts, other: Facts): string[] =>
  [...one].filter(([fact, count]) => count > (other.get(fact) ?? 0)).map(([fact]) => fact);

/** Some of them, for a complaint. */
export const some = (facts: readonly string[]): string => facts.slice(0, 5).join(' | ');

const NUMBERS = /\d[\d,]*/g;
const TICK = 0.02;

const scrollersIn = (view: DisplayObject) =>
  visibleIn(view).filter((part): part is Scroller => part instanceof Scroller);

/** What a page still says that one opened anew doesn't, and the other way round. Lists are brought to the same place first. */
export function differences(
  live: Facts,
  places: readonly number[],
  anew: DisplayObject,
): { old: string[]; missing: string[] } {
  scrollersIn(anew).forEach((list, index) => {
    list.scrollV = Math.min(places[index] ?? 0, list.maxScrollV);
  });
  anew.stage?.layoutNow();
  const now = factsOf(anew);
  const [old, missing] = [without(live, now), without(now, live)];
  return {
    old: old.filter((fact) => !missing.some((other) => hasTicked(fact, other))),
    missing: missing.filter((fact) => !old.some((other) => hasTicked(other, fact))),
  };
}

/** What grows all the time has grown a little until the page was open again. */
function hasTicked(before: string, after: string): boolean {
  const [one, other] = [before, after].map((fact) => fact.match(NUMBERS) ?? []);
  const isSame = before.replace(NUMBERS, '#') === after.replace(NUMBERS, '#');
  const isNear = (text: string, index: number) => {
    const [from, to] = [text, other[index]].map((number) => Number(number.replaceAll(',', '')));
    return Math.abs(to - from) <= TICK * from;
  };
  return isSame && one.every(isNear);
}

export const placesIn = (view: DisplayObject): number[] => scrollersIn(view).map(({ scrollV }) => scrollV);
