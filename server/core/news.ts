import { Channel, CIRCLES, PUBLIC } from '#core/chat/channels';
import { NoticeId } from '#core/chat/sample/news';
import type { Amount } from '#core/goods/enough';
import type { ChatVO } from '#core/player/ChatVO';
import { Incoming } from '#core/tables/messages';
import { slice } from '../defineWorld.ts';
import type { Player } from '../Player.ts';
import type { Realm } from '../Realm.ts';
import { goodsTemplate } from './bag.ts';
import { isCommon } from './roadDrops.ts';
import { saidTo } from './tongue.ts';

/** So many are told to whoever logs in. */
const KEPT = 10;
/** The quality of goods from which all hear of a find. */
const RARE = 7;

type Line = Partial<ChatVO>;

/**
 * What has befallen players of a realm, the oldest first. Nothing else is ever told as news: nobody is made up to have
 * been lucky, so that new players buy or draw.
 */
const book = slice('news', () => ({ lines: [] as Line[] }));

export function newsOf(realm: Realm): readonly Line[] {
  return book(realm).lines;
}

/**
 * What was said, by channel, the oldest first. A realm keeps what everybody hears, for whoever comes later; a player,
 * what was said among few.
 */
const talk = slice('talk', () => ({ lines: {} as Record<number, Line[]> }));
/** So many lines of each. */
const KEPT_TALK = 20;

/** The latest lines of players. What all have heard is no news; what few have said is, until the player looks. */
export function talkFor(player: Player): readonly Line[] {
  const lines = Object.values(talk(player.realm).lines).flat();
  const own = Object.values(talk.seen(player).lines).flat() as readonly Line[];
  return [...lines.map((line) => ({ ...line, read: true })), ...own].map((line) => ({
    ...heardBy(player, line),
  }));
}

/** The player has seen what was said in a circle. */
export function readTalk(player: Player, channel: number): void {
  for (const line of talk(player).lines[channel] ?? []) line.read = true;
}

/** Whoever leaves a circle leaves its talk behind. */
export function forgetTalk(player: Player, channel: number): void {
  delete talk(player).lines[channel];
}

const heardBy = (hearer: Player, line: Line): Line =>
  line.text ? { ...line, text: saidTo(hearer, line.uid, line.text) } : line;

function keep(keeper: Realm | Player, line: Line): void {
  const { lines } = talk(keeper);
  const channel = line.op ?? 0;
  lines[channel] = [...(lines[channel] ?? []), line].slice(-KEPT_TALK);
}

/** Lets people hear a line: all of a realm, unless told who. */
export function tellLine(
  realm: Realm,
  line: Line,
  hearers: readonly Player[] = realm.game.players.online(realm.id),
): void {
  const stamped = { ...line, rtime: realm.game.clock.second() };
  for (const hearer of hearers) hearer.send(Incoming.ChatMsgProxy.chatInfo, [heardBy(hearer, stamped)]);
  if (!line.uid) return;
  if (PUBLIC.includes(line.op ?? 0))
    for (const heardIn of new Set(hearers.map((hearer) => hearer.realm))) keep(heardIn, stamped);
  if (CIRCLES.includes(line.op ?? 0))
    for (const hearer of hearers) keep(hearer, { ...stamped, read: hearer.id === line.uid });
}

/** Tells the realm, and all who come later, what has befallen a player. What players buy is nobody's business. */
function report({ realm, name }: Player, notice: number, details: Line): void {
  const line = { op: Channel.BULLETIN, text: String(notice), name, ...details };
  const { lines } = book(realm);
  lines.push({ ...line, rtime: realm.game.clock.second() });
  lines.splice(0, lines.length - KEPT);
  tellLine(realm, line);
}

/** A player has won goods: from foes, or by luck. Those that are rare make news; `great` ones do so in any case. */
export function reportFinds(player: Player, goods: readonly Amount[], great = false): void {
  const isRare = (tid: number) => (goodsTemplate(tid)?.qua ?? 0) >= RARE && !isCommon(tid);
  const rare = goods.find(({ tid }) => great || isRare(tid));
  if (rare && !hasJustFound(player)) report(player, NoticeId.FIND, { gid: rare.tid });
}

/** Ten draws may win three great prizes at once, and somebody rich may draw without end: one a second is told. */
function hasJustFound({ realm, name }: Player): boolean {
  const second = realm.game.clock.second();
  return book(realm).lines.some((line) => line.rtime === second && line.name === name && line.gid);
}

export function reportVictory(player: Player, chapter: number): void {
  report(player, NoticeId.VICTORY, { count: chapter });
}
