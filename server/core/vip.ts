import { upgradeId } from '#content/define';
import { parseNotation } from '#core/data/notation';
import { MasterType } from '#core/tables/MasterType';
import { Incoming } from '#core/tables/messages';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import { role } from './records.ts';
import { templates } from './templates.ts';

declare module '../defineWorld.ts' {
  interface WorldFeature {
    /** Runs after a player has got VIP points, whether he has paid for them or not. */
    vipEarned?: (player: Player) => void;
  }
}

/** The highest VIP grade. */
export const VIP_GRADES = 20;

/** The first recharge, and the days whose gifts were taken. */
export const firstCharge = slice('firstCharge', () => ({
  hasFirstCharge: false,
  firsrtChargeState: 0,
  firstChargeTime: 0,
}));

/** What the player's grade has of a privilege; 0 for nothing. */
export const vipPrivilege = (player: Player, type: number): number =>
  privilegeAt(role(player).vipGrade, type);

/** The same for any grade. Those of the gold and the point card are 101 and 102. */
export function privilegeAt(grade: number, type: number): number {
  const template = templates.upgradetemp?.[upgradeId(MasterType.VIP_GRADE, 1, grade)];
  return parseNotation(template?.p5, 'table')[type] ?? 0;
}

/** Tells the client its VIP state, as a log-in does. */
export function tellVip(player: Player): void {
  const { vipGrade, vipGp, vipaward } = role(player);
  player.send(Incoming.PlayerMsgProxy.vipInfo, { vipGrade, vipGp, vipaward, ...firstCharge(player) });
}

/** Counts what the player has paid. A unit of money is a point. */
export function earnVip(player: Player, money: number): void {
  addVipPoints(player, money);
  const state = firstCharge(player);
  if (!state.hasFirstCharge) {
    Object.assign(state, { hasFirstCharge: true, firstChargeTime: player.game.clock.second() });
  }
  tellVip(player);
}

/** Gives points that nobody has paid for. */
export function giveVipPoints(player: Player, points: number): void {
  addVipPoints(player, points);
  tellVip(player);
}

function addVipPoints(player: Player, points: number): void {
  const own = role(player);
  own.vipGp += points;
  while (own.vipGrade < VIP_GRADES && own.vipGp >= pointsFor(own.vipGrade + 1)) own.vipGrade++;
  for (const hear of player.game.contributions('vipEarned')) hear(player);
}

/** Gives a player the grade, and all that had to be paid for it. */
export function reachVip(player: Player, grade: number): void {
  const paid = grade && pointsFor(grade);
  role.change(player, { vipGrade: grade, vipGp: paid, charge: paid, allcharge: paid });
  if (paid) Object.assign(firstCharge(player), { hasFirstCharge: true, firstChargeTime: player.opened });
}

function pointsFor(grade: number): number {
  const template = templates.upgradetemp?.[upgradeId(MasterType.VIP_GRADE, 1, grade)];
  return Number(template?.cost ?? Number.POSITIVE_INFINITY);
}
