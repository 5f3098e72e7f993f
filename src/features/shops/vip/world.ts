/*
 * Holds the server's side of VIP gifts and of the day's recharge activity. A request for a box of
 * the VIP kind ends in claimGrade, which checks and sets one bit per grade in vipaward. The grown
 * hook fills the same bits for a player who starts further on, so both must count grades from 0.
 */
import { upgradeId } from '#content/define';
import { hasBit, withBits } from '#core/hasBit';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { activityBook } from '#server/core/activityBook';
import { give } from '#server/core/bag';
import { Deed } from '#server/core/deed';
import { role } from '#server/core/records';
import { templates } from '#server/core/templates';
import { tellVip } from '#server/core/vip';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { todayTotal } from './activity.ts';

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;

export default defineWorld({
  boxes: { [MasterType.VIP_GRADE]: claimGrade },

  activities: [
    activityBook(todayTotal, {
      name: 'today_recharge',
      runs: { days: 1, every: 1 },
      describe: 'recharge_today_title',
      backbanner: 'gift',
      counts: [Deed.CHARGE],
      bags: [
        { need: 6, goods: `${TID_JADE_ID},30|${TID_GOODS_2},20` },
        { need: 30, goods: `${TID_JADE_ID},100|${ENCHANT_STONE},3` },
        { need: 98, goods: `${TID_JADE_ID},300|${TID_STAR_1},2` },
        { need: 328, goods: `${TID_JADE_ID},1000|${EUQIP_EVO},5` },
      ],
    }),
  ],

  /** The gift of the last grade is not taken yet. The one that welcomes newcomers is. */
  grown: (player) => {
    const { vipGrade, chapter } = role(player);
    // Grade 3 gives 0, 1 and 2, leaving the gift of 3 to be taken. Without VIP, a player past
    // chapter 1 gets just 0, and one still in it gets nothing.
    const taken = Array.from({ length: Math.max(vipGrade, Number(chapter > 1)) }, (_, grade) => grade);
    role.change(player, { vipaward: withBits(0, taken) });
  },
});

/** Hands over the gift of a VIP grade, once. */
function claimGrade(player: Player, grade: number): void {
  const { vipGrade, vipaward } = role(player);
  const gift = templates.upgradetemp?.[upgradeId(MasterType.VIP_GRADE, 1, grade)]?.p6;
  if (grade > vipGrade || !gift || hasBit(vipaward, grade)) {
    // A grade not reached has its own notice; a gift already taken and a grade without one share
    // the other.
    player.notice(grade > vipGrade ? '406' : 'public127');
    return;
  }
  // Marked before anything is handed over, so that a repeated request finds the bit set.
  role(player).vipaward = withBits(vipaward, [grade]);
  tellVip(player);
  give(player, String(gift), { show: true });
}
