import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTable } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { BossReport } from './Bosses.ts';

const { bossCampInfo, taleBossList } = Incoming.CampaignMsgProxy;

/** Bosses that every player fights alone, and how often a day. */
const ALONE: Partial<Record<BossTable, () => number>> = {
  oneboss: () => StaticData.ONE_BOSS_NUM,
  vipboss: () => StaticData.VIP_BOSS_NUM,
  mtcamp: () => StaticData.ONE_BOSS_NUM,
};

/** What differs today from an untouched boss, by its id. */
export const bossDays = slice('bosses', () => ({}) as Record<number, Partial<BossReport>>);

export default defineWorld({
  login: { counters: tellBosses },
  screenData: { [UIConst.BOSS]: tellBosses },

  newDay: (player) => {
    const days = bossDays(player);
    for (const tid of Object.keys(days)) delete days[Number(tid)];
  },
});

/** How all bosses stand for a player today. */
function tellBosses(player: Player): void {
  const report = (table: BossTable, attacks?: number): BossReport[] =>
    Object.values(templates[table] ?? {}).map(({ tid, attrid = 0, atkCo }) => ({
      tid,
      h: Number(templates.attrtemp?.[attrid]?.hp) || 1,
      atktime: 0,
      ...(attacks && { atkno: atkCo || attacks, buyno: 0, share: 0 }),
      ...bossDays(player)[tid],
    }));
  const alone = Object.entries(ALONE) as [BossTable, () => number][];
  player.send(
    bossCampInfo,
    alone.flatMap(([table, attacks]) => report(table, attacks())),
  );
  player.send(taleBossList, report('multiboss'));
}
