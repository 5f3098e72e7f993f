import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTable } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { BossReport } from './Bosses.ts';

const { bossCampInfo } = Incoming.CampaignMsgProxy;

/** Bosses that every player fights alone, and how often a day. */
const ALONE: Partial<Record<BossTable, () => number>> = {
  oneboss: () => StaticData.ONE_BOSS_NUM,
  vipboss: () => StaticData.VIP_BOSS_NUM,
  mtcamp: () => StaticData.ONE_BOSS_NUM,
};

/** What differs today from an untouched boss, by its id. */
export const bossDays = slice('bosses', () => ({}) as Record<number, Partial<BossReport>>);

/** Changes what the server keeps of a boss today, and tells the player. */
export function changeBoss(player: Player, tid: number, fields: Partial<BossReport>): void {
  bossDays(player)[tid] = { ...bossDays(player)[tid], ...fields };
  player.send(bossCampInfo, [{ tid, ...fields }]);
}

export default defineWorld({
  login: {
    counters: tellBosses,
  },
  screenData: { [UIConst.BOSS]: tellBosses },

  requests: {
    [Outgoing.MonsterCampMsgProxy.sendRevival]: (player) => roomOf(player)?.buyRevival(player),
  },

  newDay: (player) => {
    const days = bossDays(player);
    for (const tid of Object.keys(days)) delete days[Number(tid)];
    tellBosses(player);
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
}
