import { randomBytes } from 'node:crypto';
import { Incoming } from '#core/tables/messages';
import { Deed, deed } from '../core/deed.ts';
import { role } from '../core/records.ts';
import { earnVip } from '../core/vip.ts';
import { slice } from '../defineWorld.ts';
import type { GameServer } from '../GameServer.ts';
import type { Player } from '../Player.ts';

/** Something that is sold for real money. */
export interface Sale {
  name: string;
  /** Whether this is what an order names, where several features sell under one subject. */
  sells?(id: number | string): boolean;
  /** In currency units; nothing when the player can't buy it, or not now. */
  price(player: Player, id: number | string): number | undefined;
  /** Hands it over. Runs once for each payment. */
  deliver(player: Player, id: number | string, price: number): void;
}

declare module '#server/defineWorld' {
  interface WorldFeature {
    /** What the feature sells for real money, by the subject of its orders. */
    sales?: Record<number, Sale>;
  }
}

interface Order {
  subject: number;
  id: number | string;
  price: number;
}

/** Orders that nobody pays for are forgotten in time. */
const MOST_OPEN = 20;

const orders = slice('orders', () => ({ open: {} as Record<string, Order> }));

/** What the platform needs to take the money, or nothing when there is no such thing at this price. */
export function makeOrder(
  player: Player,
  subject: number,
  id: number | string,
  cents: number,
): object | undefined {
  const sale = saleOf(player.game, subject, id);
  const price = sale?.price(player, id);
  if (!sale || !price || Math.round(price * 100) !== cents) return undefined;
  const { open } = orders(player);
  const number = `${player.id}.${randomBytes(12).toString('base64url')}`;
  for (const old of Object.keys(open).slice(0, -MOST_OPEN + 1)) delete open[old];
  open[number] = { subject, id, price };
  return {
    cp_orderno: number,
    prepayId: number,
    total_fee: cents,
    starCurrency: price * 10,
    object_id: String(id),
    object_name: sale.name,
    object_desc: sale.name,
    timestamp: player.game.clock.second(),
  };
}

/** The order that the player has made last, at this price if one is named, for platforms that don't hear its number. */
export const lastOrder = (player: Player, cents?: number): string | undefined =>
  Object.entries(orders(player).open).findLast(
    ([, { price }]) => !cents || Math.round(price * 100) === cents,
  )?.[0];

/** A platform with a purse for its players: there is too little in it, so that it asks for the money. */
const PURSE_TOO_EMPTY = 2;

/** The same as an answer to the client, which goes on to the payment. */
export function answerOrder(player: Player, subject: number, id: number | string, cents: number): void {
  const payment = makeOrder(player, subject, id, cents);
  const purse = { result: PURSE_TOO_EMPTY, total_fee: cents };
  player.send(Incoming.ChargeMsgProxy.chargeReply, payment ? { c: 1, p: payment, ...purse } : { c: 0 });
}

/** The platform has taken the money. An order is paid out once, however often it says so. */
export function payOut(game: GameServer, number: string): boolean {
  const player = game.players.get(Number.parseInt(number, 10));
  if (!player) return false;
  const { open } = orders(player);
  const order = Object.hasOwn(open, number) ? open[number] : undefined;
  const sale = order && saleOf(game, order.subject, order.id);
  if (!sale) return false;
  delete open[number];
  const { charge, allcharge, monthcharge, daycharge, realcharge } = role(player);
  const { id, price } = order;
  role.change(player, {
    charge: charge + price,
    allcharge: allcharge + price,
    monthcharge: monthcharge + price,
    daycharge: daycharge + price,
    realcharge: realcharge + price,
  });
  earnVip(player, price);
  sale.deliver(player, id, price);
  deed(player, Deed.CHARGE, price);
  return true;
}

function saleOf(game: GameServer, subject: number, id: number | string): Sale | undefined {
  const sales = game
    .contributions('sales')
    .flatMap((all) => (Object.hasOwn(all, subject) ? all[subject] : []));
  return sales.find(({ sells }) => !sells || sells(id));
}
