import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { type Entry, entriesOf, isShown } from '../base/entries.ts';
import { TopToolsBtnGroupBtn } from './TopToolsBtnGroupBtn.ts';

/** They are lit until the player has looked inside. */
const LIT_AT_FIRST: readonly string[] = [TopButtonType.WANBA_ALL, TopButtonType.ZHIGOU_ALL];

const groups = () => Object.entries(StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation);

/** The group that a type of button stands in, if any. */
export function groupOf(type: string): string | undefined {
  return groups().find(([, inside]) => inside.includes(type))?.[0];
}

/** All that the grid may show: what features bring, and a button for each group of them. */
export function gridEntries(): Entry[] {
  const entries = entriesOf('top').map(fromItsChapter);
  const inside = (types: readonly string[]) => entries.filter(({ type }) => types.includes(type));
  return [...entries, ...groups().map(([type, types]) => groupEntry(type, inside(types)))];
}

function fromItsChapter(entry: Entry): Entry {
  const hasCome = () => standing.chapter() >= (StaticData.TOPTOOL_BAR_CONF[entry.type]?.chapter ?? 0);
  return { ...entry, show: () => hasCome() && (entry.show?.() ?? true) };
}

function groupEntry(type: string, inside: readonly Entry[]): Entry {
  return {
    bar: 'top',
    type,
    label: `top_${type}`,
    open: () => {
      // The open popup ends with this very tap.
      if (App.topToolsBar.popup?.groupType !== type) SwitchHelps.openBtnGroup(type);
    },
    show: () => inside.some(isShown),
    events: inside.flatMap(({ events = [] }) => events),
    litAtFirst: LIT_AT_FIRST.includes(type),
    effect: type === TopButtonType.HOLIDAY_VIP_ALL,
    button: TopToolsBtnGroupBtn,
  };
}
