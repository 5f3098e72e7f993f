import { company, speaker, speakerOf, townsfolk } from '#core/chat/sample/people';
import type { ChatVO } from '#core/player/ChatVO';
import { freeRolls } from '#core/seededRandom';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { belongsTo } from '../../../family/state/sample/families.ts';
import { Giver } from '../flying/FlyRedBagInfo.ts';
import type { FlyingBagFields } from '../protocol.ts';
import { mayHear, remember } from './chatBags.ts';
import { BagNotice, type Line, note } from './notices.ts';
import { drawShare, type Pot } from './shares.ts';

interface FlyingBag extends Pot {
  id: string;
  type: number;
  people: Partial<ChatVO>[];
  itemId: number;
  /** The second at which it came. */
  time: number;
  level: number;
  takers: number[];
  /** For the people of one family only. */
  family?: string;
}

const SHARES = 10;
/** Seconds for which a bag is on offer. */
const STAYS = 300;
/** Seconds from one to the next of made-up people. */
const EVERY = { [Giver.CELEBRITY]: 1800, [Giver.NEWLYWEDS]: 3000 };
const GIFTS = { [Giver.CELEBRITY]: 100, [Giver.NEWLYWEDS]: 150 };
/** From so much gold on a bag is larger than others. */
const RICH = [150, 400] as const;
/** In percent: how many made-up players catch one within a moment. */
const CATCHES = 1.5;

export const luck = freeRolls();

const book = slice('flyingBags', () => ({
  lastId: 0,
  bags: [] as FlyingBag[],
  times: {} as Record<number, number>,
  lines: { [Giver.CELEBRITY]: [], [Giver.NEWLYWEDS]: [] } as Record<number, Line[]>,
}));

const MESSAGES = {
  [Giver.CELEBRITY]: Incoming.CelebrityMsgProxy.flyRedBag,
  [Giver.NEWLYWEDS]: Incoming.MarryRedBagMsgProxy.flyRedBag,
};

function seenBy(player: Player, { id, type, people, itemId, level, takers }: FlyingBag): FlyingBagFields {
  const fields = people.flatMap(({ name, head, sex, hfrm }, index) =>
    Object.entries({ name, head, sex, hfrm }).map(([field, value]) => [`${field}${index + 1}`, value]),
  );
  const get = takers.includes(player.id) ? 1 : 0;
  return { uid: id, ...Object.fromEntries(fields), level, type, itemId, get };
}

/** The bags of both kinds, and what was caught of them. Once one is empty, only those see it who have caught some. */
export function tellFlying(player: Player): void {
  if (!mayHear(player)) return;
  const { bags, lines } = book(player.realm);
  for (const type of Object.values(Giver)) {
    const rmd = bags
      .filter((bag) => bag.type === type && isFor(player.realm, bag, player.id))
      .filter(({ left, takers }) => left > 0 || takers.includes(player.id))
      .map((bag) => seenBy(player, bag));
    player.send(MESSAGES[type], { rmd, not: lines[type] });
  }
}

const isFor = (realm: Realm, { family }: FlyingBag, uid: number): boolean =>
  !family || belongsTo(realm, family, uid);

function tellRealm(realm: Realm): void {
  for (const player of realm.game.players.online(realm.id)) tellFlying(player);
}

/** Lets a bag fly: of one for whom all are glad, or of two who marry. */
export function letFly(realm: Realm, people: Partial<ChatVO>[], pot: number, itemId = 0, family = ''): void {
  const own = book(realm);
  const type = people.length > 1 ? Giver.NEWLYWEDS : Giver.CELEBRITY;
  const time = realm.game.clock.second();
  const level = 1 + RICH.filter((amount) => pot >= amount).length;
  const id = String(++own.lastId);
  own.bags.push({ id, type, people, itemId, time, level, pot, left: SHARES, takers: [], family });
  tellRealm(realm);
}

/** A player hands out red bags that he had as goods: to all, or to his family. */
export function handOut(player: Player, pot: number, itemId: number, family = ''): void {
  letFly(player.realm, [speaker(player)], pot, itemId, family);
}

/** A share is for whoever is quick enough. */
export function catchBag(player: Player, type: number, id: string): void {
  const bag = book(player.realm).bags.find(
    (one) => one.type === type && one.id === id && isFor(player.realm, one, player.id),
  );
  if (bag?.takers.includes(player.id)) player.notice('redbag18');
  else if (!bag?.left) player.notice('redbag19');
  else {
    const count = take(player.realm, bag, player);
    give(player, { tid: StaticData.TID_POINT_ID, count }, { show: true });
    const name = bag.people.map((one) => one.name).join(' & ');
    remember(player, BagNotice.OWN, { name, count });
    // It was the last share.
    if (!bag.left) tellRealm(player.realm);
  }
  tellFlying(player);
}

function take(realm: Realm, bag: FlyingBag, { id, name }: { id: number; name: string }): number {
  const count = drawShare(bag, luck);
  bag.takers.push(id);
  // All hear of the luck of players, and of nobody else's.
  if (!realm.game.players.get(id)) return count;
  const [{ name: name1 }, partner] = bag.people;
  const notice = partner ? BagNotice.WEDDING : BagNotice.CAUGHT;
  note(book(realm).lines[bag.type], notice, { name, count, name1, name2: partner?.name });
  return count;
}

/** Ends bags whose time is over, lets others catch some, and now and then a new one comes. */
export function tendFlying(realm: Realm): void {
  const now = realm.game.clock.second();
  if (book.seen(realm).bags.length && letOthersCatch(realm)) tellRealm(realm);
  for (const type of Object.values(Giver)) {
    if ((book.seen(realm).times[type] ?? 0) + EVERY[type] > now) continue;
    book(realm).times[type] = now;
    letFly(realm, giversOf(realm, type), GIFTS[type]);
  }
}

function letOthersCatch(realm: Realm): boolean {
  const own = book(realm);
  const there = own.bags.filter(({ time }) => time + STAYS > realm.game.clock.second());
  let hasChanged = there.length < own.bags.length;
  own.bags = there;
  for (const bag of there)
    for (const one of bag.family ? townsfolk(realm) : company(realm)) {
      const isOwn = bag.people.some(({ uid }) => uid === one.id);
      if (!bag.left || isOwn || bag.takers.includes(one.id) || !isFor(realm, bag, one.id)) continue;
      if (!luck.chance(CATCHES)) continue;
      take(realm, bag, one);
      hasChanged = true;
    }
  return hasChanged;
}

function giversOf(realm: Realm, type: number): Partial<ChatVO>[] {
  const [his, hers] = [1, 2].map((sex) => company(realm).filter((one) => one.sex === sex));
  const pick = (people: typeof his) => speakerOf(people[luck.index(people.length)]);
  return type === Giver.NEWLYWEDS ? [pick(his), pick(hers)] : [pick([...his, ...hers])];
}
