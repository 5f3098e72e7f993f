/*
 * Picks the gates for a tab of the copies from a table of functions, so values such as the
 * campaign's opening chapter are read at the moment of asking. A tab without an entry gets an
 * empty list.
 */
import { neighbour } from '../neighbours.ts';
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import { belowVip, chapter, day, godScript, rebirth, waivable } from './gates.ts';
import { tierText } from './hijackingLevel.ts';
import { type Gate, gate, unless } from './passes.ts';
import { standing } from './standing.ts';

const campaign = neighbour('campaign', {
  fairyCamInfo: { openChapter: 0 },
  isAtkAnimal: (): boolean => false,
  /** The rebirth grade that opens the god-spirit copy. */
  openCondition: 0,
});

/** What each tab of the copies asks for. */
const tabs: Record<number, () => Gate[]> = {
  0: () => [waivable('getDemonSupTowerLevel', chapter(StaticData.DEMON_SUP_TOWER_CH))],
  1: () => [chapter(campaign.fairyCamInfo.openChapter)],
  2: () => [chapter(StaticData.CAMPAIGN_CH)],
  3: () => [chapter(StaticData.TEAMCOPY_CH)],
  // Tab 4 has no entry here; openSwordRaids brings the gates for it. Tab 5 repeats the chapter
  // threshold of the whole screen.
  5: () => [
    chapter(StaticData.FRAME_CHAPTER_CHECK[UIConst.CAMPAIGN] ?? 0),
    unless(campaign.isAtkAnimal, godScript(StaticData.GODSCRIPT_TRIAK_LV)),
  ],
  // From the VIP grade on, neither the day nor the rebirth counts.
  6: () =>
    belowVip(StaticData.YUANSHEN_MAP_VIP, day(StaticData.PS_OPEN_DAY), rebirth(campaign.openCondition)),
  7: () => [
    gate(
      () => standing.hijacking() >= StaticData.DARK_HIJACKING_LEVEL,
      'immpet30',
      tierText(StaticData.DARK_HIJACKING_LEVEL),
    ),
  ],
};

export function campaignGates(tab: number): Gate[] {
  return tabs[tab]?.() ?? [];
}
