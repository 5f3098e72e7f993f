import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { TextKey } from '#core/text/TextTable';
import { type Entry, entriesOf } from '../base/entries.ts';
import { GROUPS } from '../base/families.ts';
import { TopToolsBtnGroupBtn } from './TopToolsBtnGroupBtn.ts';

/** They are lit until the player has looked inside. */
const LIT_AT_FIRST: readonly string[] = [TopButtonType.WANBA_ALL, TopButtonType.ZHIGOU_ALL];

/** Groups follow the buttons that have a place of their own. */
const FIRST_GROUP = 10_000;

type Groups = typeof StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation;

/** The groups by the types in them. Every event asks for many of them. */
const byType = new WeakMap<Groups, ReadonlyMap<string, string>>();

/** The group that a type of button stands in, if any. */
export function groupOf(type: string): string | undefined {
  const { matchRelation: groups } = StaticData.TOPTOOL_BAR_BTN_GROUP;
  let known = byType.get(groups);
  if (!known) {
    known = new Map(Object.entries(groups).flatMap(([group, types]) => types.map((one) => [one, group])));
    byType.set(groups, known);
  }
  return known.get(type);
}

/** All that the grid may show: what features bring, and a button for each group of them. */
export function gridEntries(): Entry[] {
  const entries = entriesOf('top').map(fromItsChapter);
  return [...entries, ...Object.keys(StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation).map(groupEntry)];
}

function fromItsChapter(entry: Entry): Entry {
  const hasCome = () => standing.chapter() >= (StaticData.TOPTOOL_BAR_CONF[entry.type]?.chapter ?? 0);
  return { ...entry, show: () => hasCome() && (entry.show?.() ?? true) };
}

/** It is there while one of its buttons is, which the bar sees to. */
function groupEntry(type: string): Entry {
  const place = Object.keys(GROUPS).indexOf(type);
  return {
    bar: 'top',
    type,
    place: place < 0 ? undefined : FIRST_GROUP + place,
    label: `top_${type}` as TextKey,
    open: () => {
      // The open popup ends with this very tap.
      if (App.topToolsBar.popup?.groupType !== type) SwitchHelps.openBtnGroup(type);
    },
    show: () => App.topToolsBar.hasInside(type),
    litAtFirst: LIT_AT_FIRST.includes(type),
    effect: type === TopButtonType.HOLIDAY_VIP_ALL,
    button: TopToolsBtnGroupBtn,
  };
}
