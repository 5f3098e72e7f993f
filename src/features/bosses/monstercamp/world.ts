import { personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { dressOf, type Ranking, withoutAsker } from '#core/ranks/world';
import { freeRolls } from '#core/seededRandom';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { weekday } from '#core/time/dayStart';
import { pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { openHours } from '#server/core/openHours';
import { attributesOf, role } from '#server/core/records';
import { warOf } from '#server/core/rooms';
import type { Post, Standing, WarRoom, WarRow } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { extraDrop } from '../../campaign/hub/world.ts';
import { bossTeams } from '../../campaign/teams/world.ts';
import { callRelatives, familyOf, folkAround } from '../../family/state/sample/families.ts';
import { cheer, praise } from '../../social/comments/streaks.ts';
import { closeHunt, tellCounts, tellOwners } from './hunt.ts';
import type { DevilBoss } from './MonsterCampManager.ts';
import { Camp, DEVIL_RANK, devilRevival, Preview, powersFor } from './rules.ts';
import { devils, inner, mapOf, mapOfLair, outer } from './sample.ts';

const { MonsterCampMsgProxy: Ask } = Outgoing;
const { MonsterCampMsgProxy: Tell } = Incoming;
const { MONSTER_CAMP_OPEN_CHARTER: FIRST_CHAPTER, TID_GOLD_ID: GOLD, TID_JADE_ID: JADE } = StaticData;

/** So many lucky bosses bring somebody something in a day. */
const LUCK = 5;
/** Of the bosses that come back so many are lucky ones, in percent. */
const LUCKY = 35;
/** Seconds until a fallen boss comes back. */
const RETURNS = 90;
/** What those have who only helped somebody else to his boss. */
const THANKS: Amount = { tid: GOLD, count: 1000 };
/** Relatives who come when they are called. */
const COMING = 4;

const rolls = freeRolls();
const own = slice('monsterCamp', () => ({ luck: LUCK }));
/** The second at which each boss of the realm that has fallen comes back. */
const fallen = slice('campBosses', () => ({ backAt: {} as Record<number, number> }));

// The mountains

const lairs = [...inner, ...outer];
const lairOf = (map: number) => lairs.find((lair) => mapOfLair(lair) === map);

function placeOf(map: number): { isOut: boolean; layer: number } {
  const lair = lairOf(map)!;
  const isOut = outer.includes(lair);
  return { isOut, layer: (isOut ? outer : inner).indexOf(lair) + 1 };
}

const lucky = new WeakSet<Standing>();

/** Somebody who has luck left hears of a boss that brings it. */
function mayBeLucky(war: WarRoom, post: Standing): void {
  if (!rolls.chance(LUCKY)) return;
  lucky.add(post);
  for (const player of war.players)
    if (own(player).luck > 0) player.send(Tell.monscampBossUpdate, { lucky: post.id });
}

function share(war: WarRoom, post: Standing, owner: Warrior | undefined): void {
  const { mapId, type } = war.map;
  const { isOut, layer } = placeOf(mapId);
  const spoils = amountsOf(
    TemplateManager.getPreviewByTypeId(isOut ? Preview.OUTER : Preview.INNER, layer) ?? '',
  );
  for (const { realm } of war.players) fallen(realm).backAt[post.id] = post.backAt;
  for (const player of war.strikersOf(post)) {
    const isWinner = type === Camp.TOGETHER || owner?.player === player;
    const won = isWinner ? [...spoils, ...findOf(player, post), ...extraDrop(player, type)] : [THANKS];
    const goods = amountsOf(won);
    war.reward(player, goods);
    if (isWinner) deed(player, Deed.BOSS);
    player.send(Tell.monsterCampReward, { goods, luckCount: own(player).luck });
  }
  lucky.delete(post);
  if (type === Camp.TOGETHER) praise(war);
}

/** What a lucky boss has on this day of the week. */
function findOf(player: Player, post: Standing): Amount[] {
  if (!lucky.has(post) || own(player).luck <= 0) return [];
  own(player).luck--;
  const day = weekday(player.game.clock.second());
  return amountsOf(TemplateManager.getPreviewByTypeId(Preview.DAY, day) ?? '');
}

const tellLuck = (player: Player): void =>
  player.send(Tell.monsterCampReward, { luckCount: own(player).luck });

const mountains: WarRow = {
  shared: true,
  sides: 0,
  crowd: 9,
  revival: 30,
  shelter: 3,
  refusal(player, { mapId }) {
    const { isOut, layer } = placeOf(mapId);
    const isStrong = (attributesOf(player).cap ?? 0) >= (powersFor(isOut)[layer - 1] ?? 0);
    return isStrong && role(player).chapter >= FIRST_CHAPTER ? undefined : 'camps_weak';
  },
  equal: true,
  posts: (player, { mapId }): Post[] =>
    lairOf(mapId)!.bosses.map(({ name, model: res, lives }, index) => ({
      ...foeOf({ name, res }, role(player).chapter, lives),
      returns: RETURNS,
      backAt: fallen(player.realm).backAt[mapId * 10 + index + 1],
    })),
  came(war) {
    tellOwners('bosses')(war);
    tellCounts(war);
  },
  gone: (war) => tellCounts(war),
  fell: (war, _victim, by) => {
    if (by) cheer(war, by);
  },
  taken: tellOwners('bosses'),
  returned: mayBeLucky,
  beaten: share,
};

/** Where all fight together the player's team comes along. */
const together: WarRow = {
  ...mountains,
  sides: 1,
  crowd: 4,
  revival: 10,
  came(war, player) {
    const team = bossTeams.teamOf(player)?.members ?? [];
    const mates = folkAround(player).filter(({ id }) => team.some(({ uid }) => Number(uid) === id));
    war.join(mates, player);
    tellCounts(war);
  },
};

// The devils

// Those that fell in the last hunt stand again.
const hours = openHours('devil', ConfigConst.YS_MOUNTAIN_RANGE_OPEN_TIME, 'length', tellDevils);

/** By devils: the share of its life that one has left, how often it has fallen, and the hunt in which that was last. */
const hunts = slice('campDevils', () => ({
  left: {} as Record<number, number>,
  falls: {} as Record<number, number>,
  fellIn: {} as Record<number, number>,
  /** Whose each of them was last. */
  owners: {} as Record<number, number>,
  /** The hunt that `left` belongs to. */
  start: 0,
}));

const devilOf = (map: number) => devils[map - mapOf(Camp.DEVIL, 1)];
const strengthOf = (player: Player, map: number) => {
  const { name, model: res, lives } = devilOf(map);
  return foeOf({ name, res }, role(player).chapter, lives);
};

function huntState(player: Player) {
  const state = hunts(player.realm);
  const start = hours.run(player.game)?.start ?? 0;
  if (state.start !== start) Object.assign(state, { start, left: {} });
  return state;
}

type Hunt = ReturnType<typeof huntState>;

const fellNow = ({ fellIn, start }: Hunt, map: number): boolean => start > 0 && fellIn[map] === start;

function devilFor(player: Player, map: number, hunt: Hunt): DevilBoss {
  const inithp = strengthOf(player, map).attr.hp;
  const hp = fellNow(hunt, map) ? 0 : Math.ceil(inithp * (hunt.left[map] ?? 1));
  return { hp, inithp, fnum: hunt.falls[map] ?? 0 };
}

function tellDevils(player: Player): void {
  const hunt = huntState(player);
  const maps = devils.map((_, index) => mapOf(Camp.DEVIL, index + 1));
  player.send(
    Tell.monsterDevilBoss,
    Object.fromEntries(maps.map((map) => [map, devilFor(player, map, hunt)])),
  );
}

/** Who has opened the page of the devils. */
const watchers = new WeakSet<Player>();

/** All hear of a devil that has fallen: they may be on their way. The wounds of one are for those who look at it. */
function tellDevil(hunter: Player, map: number): void {
  const hunt = huntState(hunter);
  const isNews = fellNow(hunt, map);
  for (const player of hunter.game.players.online(hunter.realm.id))
    if (isNews || watchers.has(player))
      player.send(Tell.monsterDevilBoss, { [map]: devilFor(player, map, hunt) });
}

/** Whose the devils were last; the place of one that nobody has taken yet is left out. */
function lastOwners(player: Player): Ranking {
  const { owners } = hunts(player.realm);
  const list = devils.flatMap((_, index): RankVO[] => {
    const map = mapOf(Camp.DEVIL, devils.length - index);
    const { role, madeUp } = personOf(player, owners[map] ?? 0) ?? {};
    const owner = role ?? madeUp;
    return owner ? [{ ...dressOf(owner), rank: index + 1, score: map }] : [];
  });
  return withoutAsker(list);
}

const tellHunters = (war: WarRoom, player: Player): void =>
  tellCounts(war, { falls: huntState(player).falls[war.map.mapId] ?? 0 });

const devilHunt: WarRow = {
  ...mountains,
  crowd: 12,
  lasts: ({ game }) => Math.max(1, (hours.run(game)?.end ?? 0) - game.clock.second()),
  refusal(player, { mapId }) {
    const { grade = 0 } = familyOf(player) ?? {};
    if (grade < devilOf(mapId).grade) return grade ? 'moncamp69' : 'moncamp78';
    if (!hours.run(player.game)) return 'camps_no_devil';
    return fellNow(huntState(player), mapId) ? 'boss8' : undefined;
  },
  posts: (player, { mapId }) => {
    const foe = strengthOf(player, mapId);
    return [{ ...foe, left: Math.ceil(foe.attr.hp * (huntState(player).left[mapId] ?? 1)) }];
  },
  paidRevival: (player) => {
    const isPaid = pay(player, { tid: JADE, count: devilRevival() });
    if (!isPaid) player.notice('moneyType6');
    return isPaid;
  },
  came(war, player) {
    tellOwners('devils')(war);
    tellHunters(war, player);
  },
  gone: tellHunters,
  left(war, player) {
    const [{ attr }] = war.posts;
    const { mapId } = war.map;
    const { left } = huntState(player);
    const share = attr.lefthp / attr.maxhp;
    // When many leave together, only the first brings news.
    if (share <= 0 || share === (left[mapId] ?? 1)) return;
    left[mapId] = share;
    tellDevil(player, mapId);
  },
  taken: tellOwners('devils'),
  returned: undefined,
  beaten(war, post, owner) {
    const { mapId } = war.map;
    const layer = mapId - mapOf(Camp.DEVIL, 0);
    const preview = (type: number) => TemplateManager.getPreviewByTypeId(type, layer) ?? '';
    const [someone] = war.players;
    if (someone) {
      const state = huntState(someone);
      state.fellIn[mapId] = state.start;
      state.falls[mapId] = (state.falls[mapId] ?? 0) + 1;
      if (owner) state.owners[mapId] = owner.id;
    }
    closeHunt(war, Camp.DEVIL, post, owner, {
      owner: preview(Preview.DEVIL_OWNER),
      all: preview(Preview.DEVIL_ALL),
    });
    if (someone) tellDevil(someone, mapId);
  },
  over: (war) => void closeHunt(war, Camp.DEVIL),
};

const camps = {
  [Camp.TOGETHER]: together,
  [Camp.NEAR]: mountains,
  [Camp.FAR]: mountains,
  [Camp.DEVIL]: devilHunt,
};

export default defineWorld({
  windows: hours.windows,
  /** `devil:1` opens the first hours of the day now. */
  powers: { devil: ({ game }, hour) => hours.open(game, hour) },
  login: {
    counters(player) {
      hours.tell(player);
      tellDevils(player);
      tellLuck(player);
    },
  },
  newDay(player) {
    own(player).luck = LUCK;
    tellLuck(player);
  },
  requests: {
    [Ask.getDevilBossInfo]: (player) => {
      watchers.add(player);
      tellDevils(player);
    },
    /** The family reads where to come, also to the elders. */
    [Outgoing.FamilyMsgProxy.inviteMonsterCampPve]: (player) => {
      const war = warOf(player);
      if (!war || !familyOf(player) || !Object.values(Camp).some((type) => type === war.map.type)) return;
      const place = lairOf(war.map.mapId)?.name ?? war.posts[0].name;
      callRelatives(player, { words: 'I could use a hand here: {}. Who comes?', place });
      if (!(war.map.type in camps)) return;
      war.join(folkAround(player).slice(0, COMING), player);
      if (war.map.type === Camp.DEVIL) tellHunters(war, player);
      else tellCounts(war);
    },
  },
  rankings: { [DEVIL_RANK]: lastOwners },
  wars: camps,
});
