import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { sendMail } from '#server/core/mailBook';
import type { Fighter } from '#server/core/mapFighters';
import { usedToday } from '#server/core/mapRoom';
import { heads, role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { pace } from '#server/pace';
import {
  type Family,
  familiesOf,
  familyOf,
  familySlice,
  folkAround,
  isMember,
  isOfficer,
  kin,
  leaderOf,
  liveOn as letFamiliesLive,
  membersOf,
  relativesOnline,
} from '../state/sample/families.ts';
import { callPrice, configNum, qualityOf } from './rules.ts';
import { KINDS, letter } from './sample.ts';
import { cheerCost, GHOST_MAP, GhostRank, MOST_CHEERS, Preview } from './scene.ts';

const { FamilyGhostMsgProxy: Ask } = Outgoing;
const { FamilyGhostMsgProxy: Tell, RankMsgProxy: TellRank } = Incoming;

/** Seconds of a fight, and until the fallen stand up again. */
const LASTS = 60;
const REVIVAL = 8;
/** It has the life of so many ordinary bosses. */
const LIVES = 24;
const COMPANY = 4;
/** What made-up relatives take of it in an hour; the last part they leave to real ones. */
const HOUR = 3600;
const AN_HOUR = 0.02;
const REST = 0.15;
/** They have been at it for so many hours when a player first comes by. */
const BEFORE = 6;
/** Milliseconds after which a made-up leader calls the next boss, if the family has given enough. */
const QUIET = 60_000;
/** What a part of the boss's life counts in the ranking of its strikers. */
const POINTS = 100_000;
/** Milliseconds after which the family sees again how much of the boss is left. */
const NEWS = 2000;

const ghosts = familySlice('ghost', () => ({
  /** The boss that stands; 0 for none. The first one waits for whoever comes first. */
  boss: 1,
  /** How much of it is left, from 1 down to 0. */
  left: 1,
  beaten: 0,
  /** The last one that has fallen. */
  fallen: 0,
  /** What the family had gathered in all when a boss was last called. */
  gathered: 0,
  /** The second up to which made-up relatives have struck it. */
  haunted: 0,
  /** Which part of it each one has taken, by their ids. */
  hits: {} as Record<number, number>,
  /** Who has inspired the others. */
  cheers: [] as number[],
}));
const own = slice('ghost', () => ({ used: 0, bought: 0 }));

const attacksLeft = (player: Player) =>
  configNum(ConfigConst.FAMILY_BOSS_COUNT, 0) + own(player).bought - own(player).used;
const buysLeft = (player: Player) => configNum(ConfigConst.FAMILY_BOSS_COUNT, 1) - own(player).bought;
const points = (player: Player) =>
  Math.min(callPrice(), (familyOf(player)?.total ?? 0) - ghosts(player).gathered);
const bossOf = (player: Player) => TemplateManager.getfamilyGhostCampBoss(ghosts(player).boss);
const familyGoods = (boss: number) =>
  amountsOf(TemplateManager.getPreviewByTypeId(Preview.FAMILY, qualityOf(boss)) ?? '');

/** When each player's fight ends, and for which family he fights: also whoever is sent away in the middle. */
const ends = new WeakMap<Player, number>();
const sides = new WeakMap<Player, string>();

function tell(player: Player): void {
  if (!isMember(player)) return;
  const { boss, left, beaten, hits, cheers } = ghosts(player);
  player.send(Tell.familyGhostUpdate, {
    atk_count: attacksLeft(player),
    buy_count: buysLeft(player),
    player_num: Object.keys(hits).length,
    boss_id: boss,
    f_boss_hp: Math.ceil(1000 * left),
    f_boss_no: beaten,
    call_point: points(player),
    h_all: cheers.length,
    h_one: cheers.filter((uid) => uid === player.id).length,
    h_uids: cheers,
    finish: ends.get(player) ?? 0,
  });
}

const tellFamily = (player: Player, family?: string) => relativesOnline(player, family).forEach(tell);
const mayTell = pace<object>(1, NEWS);

// The boss comes, and falls

/** Calls the next boss. Whoever called it is there already. */
function call(player: Player, caller?: Player): void {
  const ghost = ghosts(player);
  Object.assign(ghost, { boss: 1 + (ghost.beaten % KINDS), left: 1, hits: {}, cheers: [] });
  Object.assign(ghost, {
    gathered: familyOf(player)?.total ?? 0,
    haunted: player.game.clock.second(),
  });
  tellFamily(player);
  const name = bossOf(player)?.name ?? '';
  for (const one of relativesOnline(player)) {
    if (one === caller || one.day < StaticData.FAMILY_GHOST_DAY) continue;
    const words = inTongueOf(one, '{} haunts the family. Come and help us!');
    one.send(Tell.message915, { content: words.replace('{}', inTongueOf(one, name)) });
  }
}

/** What a family has gathered says how many bosses it has called, while no player has seen one there. */
const calledBy = ({ total }: Family) => Math.floor(total / callPrice());

/** Lets the family live on: relatives strike, and a made-up leader calls. */
function liveOn(player: Player): void {
  const family = familyOf(player);
  if (!family) return;
  const ghost = ghosts(player);
  const now = player.game.clock.second();
  if (!ghost.boss) {
    if (!player.game.players.get(leaderOf(family)) && points(player) >= callPrice()) call(player);
    return;
  }
  if (!ghost.haunted) {
    ghost.haunted = now - BEFORE * HOUR;
    // The family is older than the player's first look at it.
    ghost.beaten = calledBy(family);
  }
  const hours = Math.floor((now - ghost.haunted) / HOUR);
  ghost.haunted += hours * HOUR;
  const taken = Math.min(hours * AN_HOUR, ghost.left - REST);
  const folk = membersOf(player, family).flatMap(({ madeUp }) => madeUp ?? []);
  if (taken <= 0 || !folk.length) return;
  ghost.left -= taken;
  const force = folk.reduce((sum, { strength }) => sum + strength, 0);
  for (const { id, strength } of folk) count(ghost, id, (taken * strength) / force);
  tellFamily(player);
}

function count({ hits }: Pick<ReturnType<typeof ghosts>, 'hits'>, uid: number, part: number): void {
  hits[uid] = (hits[uid] ?? 0) + part;
}

/** Each blow counts for the whole family. */
function struck(
  player: Player,
  { id }: Fighter,
  { lefthp, maxhp }: { lefthp: number; maxhp: number },
  taken: number,
) {
  const family = sides.get(player) ?? '';
  const ghost = ghosts(player, family);
  if (!ghost.boss) return;
  const isNew = !(id in ghost.hits);
  ghost.left = lefthp / maxhp;
  count(ghost, id, taken / maxhp);
  if (lefthp <= 0) beaten(player, family);
  else if (isNew || mayTell(ghost, player.game.clock.now())) tellFamily(player, family);
}

/** All who have struck it share. Those who still fight get it with the rest of it; whose time is over has had that. */
function beaten(player: Player, family: string): void {
  const ghost = ghosts(player, family);
  const { name = '' } = TemplateManager.getfamilyGhostCampBoss(ghost.boss) ?? {};
  const goods = familyGoods(ghost.boss);
  const room = roomOf(player);
  for (const id of Object.keys(ghost.hits)) {
    const one = player.game.players.get(Number(id));
    if (!one || (roomOf(one) === room && room?.isFighting(one))) continue;
    const { title, text } = letter;
    sendMail(one, { title: String(title), text: String(text), params: [inTongueOf(one, name)], goods });
  }
  Object.assign(ghost, { fallen: ghost.boss, boss: 0, left: 0, beaten: ghost.beaten + 1 });
  tellFamily(player, family);
  // What was given meanwhile may do for the next one.
  player.game.clock.after(QUIET, () => liveOn(player));
}

// Rankings

function tellRank(
  player: Player,
  rankType: string,
  ranked: Omit<RankVO, 'rank'>[],
  ownId: number | string,
): void {
  const list = ranked
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((one, index) => ({ ...one, rank: index + 1 }));
  const me = list.find(({ uid }) => uid === ownId);
  const standing = { myrank: me?.rank ?? 0, myscore: me?.score ?? 0 };
  player.send(TellRank.generalRankUpdate, { rankType, rank: list, ...standing });
}

function tellMembers(player: Player): void {
  const { hits } = ghosts(player);
  const members = membersOf(player).map(({ id: uid, name, sex }) => ({
    uid,
    name,
    sex,
    score: Math.round(POINTS * (hits[uid] ?? 0)),
  }));
  tellRank(player, GhostRank.MEMBERS, members, player.id);
}

function tellFamilies(player: Player): void {
  const own = familyOf(player);
  const families = Object.values(familiesOf(player.realm)).map((family) => {
    const { beaten, haunted } = ghosts(player, family.id);
    return { uid: family.id, name: family.name, score: haunted ? beaten : calledBy(family) };
  });
  tellRank(player, GhostRank.FAMILIES, families, own?.id ?? '');
}

function cheer(player: Player): void {
  const { boss, cheers } = ghosts(player);
  if (!boss || cheers.length >= MOST_CHEERS || roomOf(player)?.map.type !== GHOST_MAP) return;
  // Whoever has been sent away meanwhile would pay for nothing.
  const isTheirs = kin(player).family === sides.get(player);
  if (!isTheirs || !pay(player, cheerCost)) {
    player.notice(isTheirs ? 'moneyType6' : 'dragoncraft52');
    return;
  }
  cheers.push(player.id);
  tellFamily(player);
  const { currentHead: head, currentFrame: hfrm } = heads(player);
  for (const one of relativesOnline(player))
    if (roomOf(one) === roomOf(player))
      one.send(Tell.familyGhostInspireUpdate, { name: player.name, sex: player.sex, head, hfrm });
}

function come(player: Player): void {
  liveOn(player);
  tell(player);
}

/** Whoever looks on sees what the fight has left of the boss. */
const over = (player: Player): void => tellFamily(player, sides.get(player));

export default defineWorld({
  login: { counters: come },
  newDay: (player) => {
    Object.assign(own(player), { used: 0, bought: 0 });
    // What members have given on the day that is over counts, whoever of the family begins the new one first.
    letFamiliesLive(player);
    come(player);
  },
  familied: come,
  contributed: (player) => {
    liveOn(player);
    tellFamily(player);
  },
  screenData: { [GhostRank.MEMBERS]: tellMembers, [GhostRank.FAMILIES]: tellFamilies },

  requests: {
    [Ask.sendBuyCount]: (player) => {
      const count = configNum(ConfigConst.FAMILY_BOSS_BUY_COUNT, 1);
      if (!ghosts(player).boss) player.notice('public123');
      else if (buysLeft(player) <= 0) player.notice('martialart124');
      else if (attacksLeft(player) >= configNum(ConfigConst.FAMILY_BOSS_COUNT, 0))
        player.notice('martialart123');
      else if (!pay(player, { tid: StaticData.TID_JADE_ID, count })) player.notice('moneyType6');
      else {
        own(player).bought++;
        tell(player);
      }
    },
    [Ask.sendInspire]: cheer,
    [Ask.sendCallInfo]: (player) => {
      if (!isOfficer(player)) player.notice('familyghost38');
      else if (!ghosts(player).boss && points(player) >= callPrice()) call(player, player);
    },
  },

  rooms: {
    [GHOST_MAP]: {
      shared: (player) => familyOf(player)?.id ?? 0,
      company: (player) => folkAround(player).slice(0, COMPANY),
      equal: true,
      // Whatever is left of it after a minute, the fight was worth something.
      passes: true,
      lasts: () => LASTS,
      ownTime: true,
      revival: REVIVAL,
      refusal: (player) => {
        if (!isMember(player)) return 'dragoncraft52';
        if (!ghosts(player).boss) return 'public123';
        return attacksLeft(player) > 0 ? undefined : 'tenmount22';
      },
      foes: (player, _map, pass) => {
        const boss = bossOf(player);
        if (pass > 1 || !boss) return [];
        const foe = foeOf(boss, role(player).chapter, LIVES);
        return [{ ...foe, left: Math.ceil(foe.attr.hp * ghosts(player).left) }];
      },
      came: (player) => {
        own(player).used++;
        sides.set(player, kin(player).family);
      },
      brokenOff: (player, _map, run) => {
        own(player).used -= usedToday(player, run);
      },
      isThere: (player, _map, { until }) => {
        ends.set(player, until);
        tell(player);
      },
      struck: (player, by, { attr }, taken) => struck(player, by, attr, taken),
      reward: (player) => {
        const { boss, fallen, hits } = ghosts(player, sides.get(player));
        const part = amountsOf(TemplateManager.getPreviewByTypeId(Preview.PART, 1) ?? '');
        return [...part, ...(!boss && player.id in hits ? familyGoods(fallen) : [])];
      },
      won: (player) => {
        over(player);
        deed(player, Deed.BOSS);
      },
      lost: over,
    },
  },
});
