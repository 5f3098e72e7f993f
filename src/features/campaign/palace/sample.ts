import { whoCould } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { monthNumber } from '#core/time/dayStart';
import { give } from '#server/core/bag';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import type { Player } from '#server/Player';
import { Roll } from './scene.ts';

const WEEKS = 2;
/** The VIP grade that the second prize takes. */
const VIP = 8;
/** Made-up people who roll with somebody who would be alone. They take no prize from friends. */
const COMPANY = 3;
const DICE = 100;
/** Seconds until the dice lie still. */
const ROLLS = 10;

/** By which the prizes of a month are chosen. */
export const weekOf = ({ game }: Player) => 1 + (monthNumber(game.clock.second()) % WEEKS);

/** Everybody who is on the player's map now. */
export function together(player: Player): Player[] {
  const room = roomOf(player);
  return player.game.players.online(player.realm.id).filter((other) => room && roomOf(other) === room);
}

/** What is told as soon as the dice lie still. Made-up winners have only a name. */
interface Winner {
  name: string;
  player?: Player;
  won: Amount[];
}

/** All of them roll for the same two prizes, which go to the highest points. */
export function roll(players: readonly Player[], tellWon: (winner: Winner) => void): void {
  const [first] = players;
  if (!first) return;
  const dice = () => 1 + Math.floor(Math.random() * DICE);
  const others = players.length > 1 ? [] : whoCould(first, { count: COMPANY, played: [] });
  const play = (type: number, may: (player: Player) => boolean) => {
    const rolls = [
      ...players.map((player) => ({ player, name: player.name, points: may(player) ? dice() : 0 })),
      ...others.map(({ name }) => ({ player: undefined, name, points: dice() })),
    ];
    const [best] = [...rolls].sort((a, b) => b.points - a.points);
    const isWon = best.points > 0;
    if (isWon) {
      const won = amountsOf(TemplateManager.getPreviewByTypeId(type, weekOf(first)) ?? '');
      if (best.player) give(best.player, won);
      first.game.clock.after(ROLLS * 1000, () => tellWon({ ...best, won }));
    }
    const points = new Map(rolls.map((one) => [one.player, one.points]));
    return { name: isWon ? best.name : '', points };
  };
  const all = play(Roll.NORMAL, () => true);
  const vip = play(Roll.VIP, (player) => role(player).vipGrade >= VIP);
  for (const player of players)
    player.send(Incoming.CampaignMsgProxy.luckRewardV8, {
      uroll: all.points.get(player),
      uviproll: vip.points.get(player),
      name_roll: all.name,
      vip_name_roll: vip.name,
    });
}
