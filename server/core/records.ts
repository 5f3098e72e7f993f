import { FIRST_ROBE } from '#content/looks';
import { Incoming } from '#core/tables/messages';
import { mirror, slice, type WorldFeature } from '../defineWorld.ts';
import { remembered } from '../Keeper.ts';
import type { Player } from '../Player.ts';
import { Deed, deed } from './deed.ts';

const Own = Incoming.PlayerMsgProxy;

type Grades = Record<string, number>;

/** The main record: what the bars of the game show. */
export const role = mirror('role', Own.initPlayerInfo, () => ({
  grade: 1,
  gp: 0,
  chapter: 1,
  relife: 0,
  apgrade: 1,
  vipGrade: 0,
  vipGp: 0,
  extvipgp: 0,
  gold: 0,
  point: 0,
  fjade: 0,
  fcon: 0,
  fcul: 0,
  fairyism: 0,
  charge: 0,
  allcharge: 0,
  monthcharge: 0,
  daycharge: 0,
  realcharge: 0,
  canCharge: 1,
  /** Days with a log-in, this one included. */
  days: 1,
  award: 0,
  vipaward: 0,
  /** Seconds of today, up to the last log-in. */
  onlinedaytime: 0,
  isforb: 0,
  urt: 0,
  inner: 0,
}));

/** Game masters see more, and may do more. */
export const isMaster = (player: Player): boolean => [1, 2].includes(role(player).urt);

/** Counters and flags of all features. `seg_8` holds the boxes taken of stage box 8. */
export const counters = mirror(
  'counters',
  Own.typeValueUpdate,
  (): Grades => ({ sp: 0, acvalue: 0, acbox: 0, elf_spirit: 0 }),
);

/** What others see and read of the player: title, and by their models body, mount, weapon, wings, and who follows. */
export const looks = mirror('looks', Own.playerModel, () => ({
  apid: 0,
  b: FIRST_ROBE,
  m: '',
  w: '',
  wing: '',
  /** The form that the player has taken for a while. */
  bs: '',
  fere: '',
  pet: '',
  fire: '',
  treasure: '',
  spirit: '',
  /** A cloak. */
  ring: '',
  petName: '',
  fereName: '',
  fireName: '',
  partnerName: '',
}));

/** What the player chose in the settings, by the names of the settings message. */
export const settings = mirror('settings', Incoming.ChatMsgProxy.resultinstall, () => ({
  disable_effect: 1,
  ult: 1,
  auto_agree: 0,
  option: 1,
  cstatus: 0,
  fbid: 0,
  pb200: 0,
}));

/** Owned heads, frames, bubbles and themes with their grades, and the ones in use. */
export const heads = mirror('heads', Own.themeUpdate, () => ({
  head: { 1: 1 } as Grades,
  frame: { 1: 1 } as Grades,
  chatBubble: { 1: 1 } as Grades,
  theme: {} as Grades,
  currentHead: 1,
  currentFrame: 1,
  currBubble: 1,
  curTheme: 0,
}));

/** The realm in 1, points won, rewards taken. */
export const turnup = mirror('turnup', Own.turnupInfo, () => ({ 1: 0, point_num: 0, award_num: 0, cap: 0 }));

/** The hijacking: all stages climbed so far, which other growth asks for, too, the luck after failures, and the skills. */
export const outlaws = slice('hijacking', () => ({
  serverLv: 0,
  blessing: 0,
  skills: {} as Record<number, number>,
  /** The day's draw for jade is gone. */
  hasDrawn: false,
}));

/** The grade in 1, the progress of the conditions of the next one, and 1 in `peak` for whoever set out for it. */
export const rebirth = mirror('rebirth', Own.revolveLifeInfoo, () => ({
  1: 0,
  peak: 0,
  cap: 0,
  v1: 0,
  v2: 0,
  v3: 0,
  v4: 0,
}));

/** Fairy and god seal: the grades in 1 to 6. */
export const fairy = mirror('fairy', Own.fairyInfo, (): Grades => ({ xcap: 0, scap: 0, ak: 0, dk: 0 }));

/** Grades by sub type, and the one in use. */
export const superEquipment = mirror('superEquipment', Own.superequipInfoHandker, (): Grades => ({ use: 0 }));
export const fashions = mirror('fashions', Own.fashionInfoHandker, (): Grades => ({ use: 0, cap: 0 }));
export const mounts = mirror(
  'mounts',
  Own.mountInfoHandker,
  (): Grades => ({ use: 0, mount_cap: 0, war_cap: 0 }),
);

/** Rewards of the platform, by bits. */
export const privileges = mirror('privileges', Own.privilegeReward, (): Grades => ({ rv: 0, rv1: 0 }));

/** The silver, the gold and the point card, in this order: owned (o), and their rewards taken (c). */
export const cards = mirror('supremeCards', Incoming.SupremeMsgProxy.supremeCardUpdate, () => ({
  o1: false,
  o2: false,
  o3: false,
  c1: false,
  c2: false,
  c3: false,
  /** The silver card can be tried out, until the second in `pce` once that has begun. */
  pcn: 1,
  pce: 0,
}));

/** The silver card, or its trial. */
export const hasSilverCard = (player: Player): boolean =>
  cards(player).o1 || cards(player).pce > player.game.clock.second();

/** Grades of suits and of gear that comes in groups, by the names that the player manager has for them. */
export const gearGroups = mirror('gearGroups', Own.suitUpdate, () => ({
  suitInfo: {} as Grades,
  speciaEquipInfo: {} as Grades,
  mountGroupInfo: {} as Grades,
  pinionInfo: {} as Grades,
  artifactInfo: {} as Grades,
}));

/** The player's attributes with the combat power (`cap`): the sum of what all features give. */
export const attributesOf = (player: Player): Grades => ({ ...reckoned(player) });

const reckoned = remembered(sumOf);

/** The power that the player was told last, and all attributes that he ever had. */
const standing = slice('standing', () => ({ power: 0, had: [] as string[] }));

/** The combat power that the player was told last. Others ask for it all day, and to reckon it takes long. */
export const lastPowerOf = (player: Player): number =>
  standing.seen(player).power || (attributesOf(player).cap ?? 0);

type Share = NonNullable<WorldFeature['attributes']>;
const shares = new WeakMap<Share, Share>();

/** What a feature gives, reckoned anew once something has changed that it depends on. */
function shareOf(attributes: Share): Share {
  const known = shares.get(attributes) ?? remembered(attributes);
  shares.set(attributes, known);
  return known;
}

function sumOf(player: Player): Grades {
  const sum: Grades = {};
  const add = (given: Grades) => {
    for (const name in given) sum[name] = (sum[name] ?? 0) + given[name];
  };
  for (const attributes of player.game.contributions('attributes')) add(shareOf(attributes)(player));
  for (const enlarges of player.game.contributions('enlarges')) add(enlarges(player, sum));
  return sum;
}

/** Tells the client its attributes, also those that are gone. Whatever raises the player calls this afterwards. */
export function tellAttributes(player: Player): void {
  if (player.due) {
    player.due.add(tellAttributes);
    return;
  }
  const attributes = attributesOf(player);
  const known = standing(player);
  // The client keeps what it isn't told: what a title gave would last beyond the title.
  for (const name of known.had) attributes[name] ??= 0;
  known.had = Object.keys(attributes);
  known.power = attributes.cap ?? 0;
  player.send(Own.playerAttrUpdate, attributes);
  deed(player, Deed.RISE);
}
