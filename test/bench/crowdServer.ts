import { createHash } from 'node:crypto';
import { appendFileSync } from 'node:fs';
import { ShopType } from '#core/shop/rules';
import type { ShopTemp } from '#core/tables/templates';
import { templates } from '#server/core/templates';
import { GameServer } from '#server/GameServer';
import { startWorld } from '#server/World';

/** How far they have come, in turn. */
const CHAPTERS = [1, 5, 20, 60, 120, 200, 300];
const REALM = 130;
/** Where all the others take long, a guest says nothing meanwhile. */
const SILENCE_MS = 600_000;
const SECRET = 'the secret of everybody here';
const FIRST = 200_001;

/** What the bench hears of its server. */
export interface ServerNews {
  port: number;
  /** Login keys of all roles, with their chapters. */
  roles: { id: number; key: string; chapter: number }[];
  /** Goods that anybody can buy, again and again. */
  ware: { id: number; tid: number };
}

/** A world with so many new roles, as it stands after a start. Answers each message with the megabytes that it takes. */
export async function main(file: string, count: string): Promise<void> {
  const roles = Number(count) ? fill(file, Number(count)) : [];
  const { port } = await startWorld({ port: 0, dataFile: file, silenceMs: SILENCE_MS });
  process.on('message', () => process.send!(process.memoryUsage().rss / 2 ** 20));
  process.on('disconnect', () => process.exit());
  const { tid, itemid } = Object.values(templates.shoptemp ?? {}).find(isAlwaysSold)!;
  process.send!({ port, roles, ware: { id: tid, tid: Number(itemid) } } satisfies ServerNews);
}

const isAlwaysSold = ({ type, smbc, dmbc, wmbc }: ShopTemp) =>
  type === ShopType.PROPS && !smbc && !dmbc && !wmbc;

/** To make each role would take minutes, so they are copies of a few. */
export function fill(file: string, count: number): ServerNews['roles'] {
  const game = new GameServer();
  const originals = CHAPTERS.map((chapter, index) =>
    game.createRole(REALM, `Original${index}`, 1, chapter > 1 ? { chapter, day: 1 + 4 * index } : ''),
  ).map((player) => {
    // All of them have played.
    game.connect(game.players.issueKey(player), { send() {}, close() {} });
    return JSON.parse(player.text);
  });
  game.stop();
  const key = createHash('sha256').update(SECRET).digest('hex');
  const keyUntil = Math.floor(Date.now() / 1000) + 86_400;
  return Array.from({ length: count }, (_, index) => {
    const at = index % CHAPTERS.length;
    const { slices, ...head } = originals[at];
    const id = FIRST + index;
    const own = { ...head, id, name: `Guest_${index}`, key, keyUntil };
    appendFileSync(file, `${JSON.stringify({ [`player/${id}`]: { '': own, ...slices } })}\n`);
    return { id, key: `${id}.${SECRET}`, chapter: CHAPTERS[at] };
  });
}
