import { powerAt } from '#content/powers';
import { type MadeUpPlayer, madeUpPlayers } from '#server/core/madeUpPlayers';
import { attributesOf, cards, heads, lastPowerOf, looks, rebirth, role, turnup } from '#server/core/records';
import { looking } from '#server/Keeper';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { onceFor } from '../../onceFor.ts';
import type { ChatVO } from '../../player/ChatVO.ts';
import type { RankVO } from '../../ranks/records.ts';
import { chapterOfRival, dressOf, rankingOf } from '../../ranks/world.ts';
import { RankType } from '../../tables/RankType.ts';
import { isBlocked } from '../world.ts';

const COMPANY = 24;
const MOST_LEVEL = 120;
/** The VIP grade from which they hold a privilege card. */
const FIRST_CARD = 3;

/** The made-up players who talk in the chat. */
export function company(realm: Realm): readonly MadeUpPlayer[] {
  return madeUpPlayers(realm, COMPANY);
}

/** How many made-up players a realm has, those of the chat among them. */
const PEOPLE = 60;
/** All made-up players of a realm: those who talk in the chat, and others who are only met in their families. */
export const townsfolk = onceFor((realm: Realm): readonly MadeUpPlayer[] => {
  const quiet = madeUpPlayers(realm, PEOPLE).slice(COMPANY);
  // `madeUpPlayers` puts the strongest first: without this, all of the quiet ones would be weak.
  const others = quiet.map((one, index) => ({ ...one, strength: 1 - (index + 0.5) / quiet.length }));
  return [...company(realm), ...others].sort((a, b) => b.strength - a.strength);
});

const byId = onceFor((realm: Realm) => new Map(townsfolk(realm).map((one) => [one.id, one])));

/** Somebody of them by his id. */
const townsman = (realm: Realm, uid: number): MadeUpPlayer | undefined => byId(realm).get(uid);

/** What a line shows of its speaker. All of it stands in the server's own books. */
export const speaker = (player: Player): Partial<ChatVO> => looking(() => faceOf(player));

function faceOf(player: Player): Partial<ChatVO> {
  const { id: uid, name, sex } = player;
  const { grade, vipGrade: vip, urt } = role(player);
  const { head, frame, currentHead, currentFrame, currBubble: bubble } = heads(player);
  const { o1, o2, o3 } = cards(player);
  return {
    uid,
    name,
    sex,
    grade,
    vip,
    card: o1 || o2 || o3 ? 1 : 0,
    urt,
    relife: rebirth(player)[1],
    apid: looks(player).apid,
    head: currentHead,
    hGrade: head[currentHead] ?? 1,
    hfrm: currentFrame,
    hfGrade: frame[currentFrame] ?? 1,
    bubble,
    // By which a game master names the account; the real one is a secret.
    openid: String(uid),
  };
}

export function speakerOf(one: MadeUpPlayer): Partial<ChatVO> {
  const { id: uid, name, sex, vip, strength } = one;
  const { head, hfrm } = dressOf(one);
  const grade = Math.ceil(strength * MOST_LEVEL);
  const card = vip >= FIRST_CARD ? 1 : 0;
  return { uid, name, sex, vip, card, grade, head, hfrm };
}

/** Somebody as another player meets him: a role, or a made-up player. */
export interface Person {
  id: number;
  name: string;
  sex: number;
  vip: number;
  /** Name, head and the like, as lines and cards show them. */
  card: Partial<ChatVO>;
  power: number;
  /** The model of the dress. */
  body: string | number;
  /** Set for a real player, `madeUp` for any other. */
  role?: Player;
  madeUp?: MadeUpPlayer;
}

/** Somebody in the eyes of a player. Nobody once the role is gone. */
export function personOf(player: Player, uid: number): Person | undefined {
  const role = player.game.players.get(uid);
  if (role) {
    const { id, name, sex } = role;
    return {
      id,
      name,
      sex,
      get vip() {
        return this.card.vip ?? 0;
      },
      get card() {
        return speaker(role);
      },
      // Only when it is asked for: it may depend on what the two share.
      get power() {
        return lastPowerOf(role);
      },
      body: looks.seen(role).b,
      role,
    };
  }
  const madeUp = townsman(player.realm, uid);
  if (!madeUp) return undefined;
  const { id, name, sex, vip } = madeUp;
  return {
    id,
    name,
    sex,
    vip,
    madeUp,
    card: speakerOf(madeUp),
    power: powerOfMadeUp(madeUp, player),
    body: dressOf(madeUp).b ?? '',
  };
}

/** Whom the player can meet: other roles of the realm, and made-up players. */
export const others = (player: Player): (Player | MadeUpPlayer)[] => [
  ...player.game.players.of(player.realm.id).filter((one) => one !== player),
  ...company(player.realm),
];

/** Those whose names begin as typed, with their server before: "S1.Li". A dot without a name finds anybody. */
export function findPeople(player: Player, typed: string): (Player | MadeUpPlayer)[] {
  const [, realm, name = ''] = /^s(\d+)\.\s*(.*)$/i.exec(typed) ?? [];
  if (Number(realm) !== player.realm.id) return [];
  return others(player).filter((one) => one.name.toLowerCase().startsWith(name.toLowerCase()));
}

/** Whom a feature looks for: members, helpers, opponents, guests. */
interface Wanted {
  count: number;
  fits?: (one: Person) => boolean;
  /** The real players to choose from: those who are there now, unless others are named. */
  played?: readonly Player[];
  /** Those who fill what real players leave: everybody of the chat, unless others are named. */
  madeUp?: readonly MadeUpPlayer[];
}

/**
 * Who could that be? Real players who are there come first, those of about the asker's chapter before the others; made-up
 * people fill what is left.
 *
 *     const helpers = whoCould(player, { count: 6, fits: ({ id }) => isKin(player, id) });
 */
export function whoCould(
  player: Player,
  {
    count,
    fits = () => true,
    played = player.game.players.online(player.realm.id),
    madeUp = company(player.realm),
  }: Wanted,
): Person[] {
  const distance = (one: Player) => Math.abs(role.seen(one).chapter - role.seen(player).chapter);
  const real = played
    .filter((one) => one !== player && !isBlocked(one, player.id) && !isBlocked(player, one.id))
    .sort((a, b) => distance(a) - distance(b));
  const found: Person[] = [];
  for (const { id } of [...real, ...madeUp]) {
    if (found.length >= count) break;
    const person = personOf(player, id);
    if (person && fits(person)) found.push(person);
  }
  return found;
}

type Card = Record<string, object>;

/** The sections in which the client keeps what it knows of another player. */
const SECTIONS = [
  ...['attr', 'equip', 'rank', 'super', 'card', 'fabao', 'nsw', 'twr', 'offspring', 'mxxx', 'xw', 'encircle'],
  ...['zbjh', 'equip_strengthen', 'equip_casting', 'equip_star', 'gem', 'eqp8'],
];

/** The rankings in which others see a player's place. */
const RANKINGS = [RankType.cap, RankType.achievement_rank, RankType.rank_main_chapter];

/** What others see of a player. A section that nobody fills is sent empty, or the client would never ask again. */
export function cardOf(player: Player, asker: Player): Card {
  const { cap, ...attr } = attributesOf(player);
  const own = {
    attr,
    player: {
      ...speaker(player),
      ...looks(player),
      theme: heads(player).curTheme,
      rgrade: turnup(player)[1],
      cap,
    },
  };
  const shown = player.game.contributions('shown').map((sections) => sections(player, asker));
  return joinCards(emptyCard(), own, placesOf(player.id, asker), ...shown);
}

/** The power of a made-up player. It grows with the days of the server that the asker has seen. */
export const powerOfMadeUp = ({ strength }: MadeUpPlayer, { day }: Player): number =>
  powerAt(chapterOfRival(strength, day));

export function cardOfMadeUp(one: MadeUpPlayer, asker: Player): Card {
  const { b, w, wing } = dressOf(one);
  const cap = powerOfMadeUp(one, asker);
  const basics = speakerOf(one);
  // A made-up player has the attributes of the asker, scaled to his own power.
  const { cap: most, ...attr } = attributesOf(asker);
  const scaled = Object.entries(attr).map(([name, value]) => [name, Math.ceil((value * cap) / most)]);
  const own = { attr: Object.fromEntries(scaled), player: { ...basics, b, w, wing, cap } };
  const shown = asker.game.contributions('shownOfMadeUp').map((of) => of(one, basics.grade ?? 1, asker));
  return joinCards(emptyCard(), own, placesOf(one.id, asker), ...shown);
}

/** Somebody who fights without being there: his looks, power and attributes. */
export function imageOf(one: Player | MadeUpPlayer, asker: Player) {
  const { player, attr } = 'realm' in one ? cardOf(one, asker) : cardOfMadeUp(one, asker);
  return { ...(player as Partial<ChatVO> & Pick<RankVO, 'uid' | 'name'> & { cap: number }), attr };
}

function entryOf(uid: number, asker: Player, type: string): RankVO | undefined {
  return rankingOf(asker, type).list.find((entry) => entry.uid === uid);
}

function placesOf(uid: number, asker: Player): Card {
  return { rank: Object.fromEntries(RANKINGS.map((type) => [type, entryOf(uid, asker, type)?.rank ?? 0])) };
}

function emptyCard(): Card {
  return { ...Object.fromEntries(SECTIONS.map((section) => [section, {}])), godwillstage: [] };
}

/** Several features may add to a section. */
function joinCards(...cards: readonly Card[]): Card {
  const joined: Card = {};
  for (const [section, content] of cards.flatMap((card) => Object.entries(card)))
    joined[section] = Array.isArray(content) ? content : { ...joined[section], ...content };
  return joined;
}
