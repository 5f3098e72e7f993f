/*
 * Describes the fairy seats to the shared seat widgets: who sits where, who could, and how to
 * change it. It reads battleDic and items anew at each call, and sends a change to the server
 * instead of storing it.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { NumberUtil } from '#core/text/NumberUtil';
import type { Fighter, Seats } from '#widgets/growth/seats/seats';
import { FairyMsgProxy } from './FairyMsgProxy.ts';

/** The numbers of the seats, from 1 on. */
export function seatNumbers(): number[] {
  // A missing or unreadable value gives no seats instead of NaN.
  const count = Number(TemplateManager.getConfigValue(ConfigConst.GOBLIN_MAX_SEAT)) || 0;
  return Array.from({ length: count }, (_, index) => index + 1);
}

function fighterOf(id: number, goods: number, power: number): Fighter {
  const { name = '', qua, icon } = TemplateManager.getGoodsTempsById(goods) ?? {};
  const grade = power && NumberUtil.goodsCount(power);
  return { id, power, look: { name, quality: qua, grade, relic: icon ? String(icon) : null } };
}

/** What lies in battle, and what could. */
export const fairySeats: Seats = {
  sign: 'fairy',
  seats: () => seatNumbers().map((seat) => ({ who: App.fairyManager.battleDic[seat]?.id ?? 0 })),
  fighters: () => {
    const { battleDic, items } = App.fairyManager;
    // An empty seat has id 0 and adds nobody. Sorting is stable, so at equal power those in battle
    // stay ahead of those in the bag.
    return [
      ...Object.values(battleDic).flatMap(({ id, fid, cap }) => (id ? fighterOf(id, fid, Number(cap)) : [])),
      ...items.map(({ id, tid, p4 }) => fighterOf(id, tid, Number(p4) || 0)),
    ].sort((a, b) => b.power - a.power);
  },
  place: (seat, id) => FairyMsgProxy.sendBattleInfo(seat, id),
  vacates: true,
  event: [GEvent.FAIRY_BATTLE_INFO, GEvent.GOODS_UPDATE],
};
