import { templates } from '#server/core/templates';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import type { ChatVO } from '../../player/ChatVO.ts';
import { seededRandom } from '../../seededRandom.ts';
import { Incoming } from '../../tables/messages.ts';
import { Channel } from '../channels.ts';
import { news, noticeId, SAYINGS } from './news.ts';
import { company, speakerOf } from './people.ts';

const NEWS_EVERY = 150_000;
const WORD_EVERY = 45_000;
/** At a time, so that they are seen to wait for each other. */
const AT_ONCE = 2;
const RARE = 5;
const MOST_CHAPTER = 60;

/** Lets the world be heard: news for all, and the talk of those who are played by nobody. */
export function beginTalk(game: GameServer): void {
  let next = 0;
  game.clock.every(NEWS_EVERY, () => {
    for (let count = 0; count < AT_ONCE; count++) {
      const index = next++ % news.length;
      for (const realm of busyRealms(game)) tell(realm, newsLine(realm, index));
    }
  });
  game.clock.every(WORD_EVERY, () => {
    for (const realm of busyRealms(game)) tell(realm, smallTalk(realm));
  });
}

function busyRealms(game: GameServer): Set<Realm> {
  return new Set(game.players.online().map(({ realm }) => realm));
}

/** Lets people hear a line: all of a realm, unless told who. */
export function tell(
  realm: Realm,
  line: Partial<ChatVO>,
  hearers: readonly Player[] = realm.game.players.online(realm.id),
): void {
  const stamped = { ...line, rtime: realm.game.clock.second() };
  for (const hearer of hearers) hearer.send(Incoming.ChatMsgProxy.chatInfo, [stamped]);
}

function newsLine(realm: Realm, index: number): Partial<ChatVO> {
  const { pick, rolls } = dice(realm, index);
  const { name } = pick(company(realm));
  const treasures = Object.values(templates.itemtemp ?? {}).filter(({ qua = 1 }) => qua >= RARE);
  return {
    op: news[index].channel,
    text: String(noticeId(index)),
    name,
    gid: pick(treasures)?.tid ?? 0,
    params: [name, 1 + rolls.index(MOST_CHAPTER)],
  };
}

function smallTalk(realm: Realm): Partial<ChatVO> {
  const { pick } = dice(realm);
  return { ...speakerOf(pick(company(realm))), op: Channel.WORLD, text: pick(SAYINGS) };
}

/** The same second always brings the same, though not the same to two lines. */
function dice({ id, game }: Realm, line = 0) {
  const rolls = seededRandom(game.clock.second() + id + 7919 * line);
  return { rolls, pick: <Item>(items: readonly Item[]): Item => items[rolls.index(items.length)] };
}
