import { upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { role } from './records.ts';
import { templates } from './templates.ts';

/** The highest VIP grade. */
export const VIP_GRADES = 20;

const first = slice('firstCharge', () => ({
  hasFirstCharge: false,
  firsrtChargeState: 0,
  firstChargeTime: 0,
}));

/** Tells the client its VIP state, as a log-in does. */
export function tellVip(player: Player): void {
  const { vipGrade, vipGp, vipaward } = role(player);
  player.send(Incoming.PlayerMsgProxy.vipInfo, { vipGrade, vipGp, vipaward, ...first(player) });
}

/** Counts what the player has paid. A unit of money is a point. */
export function earnVip(player: Player, money: number): void {
  const own = role(player);
  own.vipGp += money;
  while (own.vipGrade < VIP_GRADES && own.vipGp >= pointsFor(own.vipGrade + 1)) own.vipGrade++;
  const state = first(player);
  if (!state.hasFirstCharge) {
    Object.assign(state, { hasFirstCharge: true, firstChargeTime: player.game.clock.second() });
  }
  tellVip(player);
}

function pointsFor(grade: number): number {
  const template = templates.upgradetemp?.[upgradeId(MasterType.VIP_GRADE, 1, grade)];
  return Number(template?.cost ?? Number.POSITIVE_INFINITY);
}
