import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { monthNumber } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { madeUpPlayers } from '#server/core/madeUpPlayers';
import { role } from '#server/core/records';
import type { Player } from '#server/Player';
import { Roll } from './scene.ts';

const WEEKS = 2;
/** The VIP grade that the second prize takes. */
const VIP = 8;
const RIVALS = 3;
const DICE = 100;

/** By which the prizes of a month are chosen. */
export const weekOf = ({ game }: Player) => 1 + (monthNumber(game.clock.second()) % WEEKS);

/** The player rolls with others for two prizes, which go to the highest points. Answers what he has won. */
export function roll(player: Player): Amount[] {
  const dice = () => 1 + Math.floor(Math.random() * DICE);
  const others = madeUpPlayers(player.realm, RIVALS);
  const isVip = role(player).vipGrade >= VIP;
  const [uroll, uviproll] = [dice(), isVip ? dice() : 0];
  const won: Amount[] = [];
  const play = (points: number, type: number) => {
    const [best] = others.map(({ name }) => ({ name, points: dice() })).sort((a, b) => b.points - a.points);
    if (points <= best.points) return best.name;
    won.push(...amountsOf(TemplateManager.getPreviewByTypeId(type, weekOf(player)) ?? ''));
    return player.name;
  };
  const name_roll = play(uroll, Roll.NORMAL);
  const vip_name_roll = play(uviproll, Roll.VIP);
  give(player, won);
  player.send(Incoming.CampaignMsgProxy.luckRewardV8, { uroll, uviproll, name_roll, vip_name_roll });
  return won;
}
