/*
 * Decides whether the red points for bosses show. One rule looks at the player's own level and
 * chapter first and then through the lists of single, tale and sect bosses; the other looks at the
 * VIP bosses alone. Both only read the campaign's state and the player's standing.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { neighbour } from '#core/neighbours';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';

interface Boss {
  templateInfo?: { con?: number; conval?: number };
  /** Life left. */
  h: number;
  /** The second from which it can be attacked. */
  atktime: number;
  /** Attacks left. */
  atkno: number;
}

const SINGLE = 1;
const TALE = 2;
const SECT = 3;
const VIP = 5;

/** Seconds that a boss needs to gather itself. */
const PAUSE = 2;

const martialArt = neighbour('martialArt', { info: { fid: 0 } });

/**
 * The player's value for each kind of condition, by the boss's con. With con 1 and conval 45,
 * level 45 is enough and 44 isn't.
 */
const reached: Record<number, () => number> = { 1: standing.level, 2: standing.realm, 4: standing.rebirth };

function isDue({ templateInfo: { con = 0, conval = 0 } = {}, h, atktime }: Boss): boolean {
  // A kind that isn't in the table gives undefined, and that comparison is false, so such a boss
  // is never due.
  return reached[con]?.() >= conval && h > 0 && App.clock.hasCome(atktime + PAUSE);
}

export const bossRules: Partial<RedPointRules> = {
  checkBossRedPoint: (kind = 0) => {
    const inSect = martialArt.info.fid > 0;
    if (standing.level() < StaticData.SHURA_CH) return false;
    if (kind === SINGLE && standing.chapter() < StaticData.BOSS_CH) return false;
    if (kind === SECT && (!inSect || standing.chapter() < StaticData.CAMPAIGN_CH)) return false;
    // Kind 0 asks for all three kinds at once.
    const wants = (one: number) => kind === one || kind === 0;
    if (wants(SINGLE) && App.campaign.oneBossList.some((boss) => isDue(boss) && boss.atkno > 0)) return true;
    // All tales share their attacks, so the first one that waits decides for all that follow.
    if (wants(TALE) && App.campaign.taleBossList.some(isDue)) return App.campaign.taleNum > 0;
    // The sect is asked for again because the check above covers only kind 3, not kind 0.
    return wants(SECT) && inSect && App.campaign.mtcampList.some((boss) => isDue(boss) && boss.atkno > 0);
  },
  checkVipBossRedPoint: () => {
    const needed = parseNotation(TemplateManager.getConfigValue(ConfigConst.VIP_BOSS_GRADE), 'number');
    if (standing.vip() < needed) return false;
    // Life and time don't count here, only the VIP level and the attacks left.
    return App.campaign.vipBossList.some(
      ({ templateInfo: { con, conval = 0 } = {}, atkno }) =>
        con === VIP && conval <= standing.vip() && atkno > 0,
    );
  },
};
