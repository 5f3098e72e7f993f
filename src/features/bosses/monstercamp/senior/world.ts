/*
 * Runs the senior bosses on the server. Requests go through `operations`, while the war row admits
 * players, follows the fight and hands out the spoils. `peaks` holds what a realm shares, `own`
 * what belongs to one player, and the challenges left are the counter `high_count`. `fought` links
 * a running war to `bossOf`, so that onlookers read the life the boss has in the fight.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import type { RankVO } from '#core/ranks/records';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import { foeOf } from '#server/core/foes';
import { sendMail } from '#server/core/mailBook';
import { counters, rebirth, role } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { warOf } from '#server/core/rooms';
import type { Standing, WarRoom } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { closeHunt, tellCounts, tellOwners } from '../hunt.ts';
import type { SeniorBoss } from '../MonsterCampManager.ts';
import { SeniorOp } from '../MonsterCampMsgProxy.ts';
import { Camp, seniorGates, seniorLimits } from '../rules.ts';
import { mapOf } from '../sample.ts';
import { Letter } from './content.ts';
import { CHALLENGE, PLACE_BOX, SENIOR_PREVIEW } from './rules.ts';
import { seniors } from './sample.ts';

const { MonsterCampMsgProxy: Tell } = Incoming;
const { TID_JADE_ID: JADE, TID_POINT_ID: POINTS } = StaticData;

/** Seconds until a fallen elder is back. */
const RETURNS = 600;
/** The client counts this many more. */
const MARGIN = 2;
const RANKED = 10;
/** Whoever looks at the elders hears of them every few seconds. */
const NEWS = 5;

/** By layers, from 1 on: when a fallen one comes back, who has won it, and who has hurt it most. */
const peaks = slice('seniorBosses', () => ({
  backAt: {} as Record<number, number>,
  winners: {} as Record<number, string>,
  ranks: {} as Record<number, RankVO[]>,
}));

const own = slice('seniorVip', () => ({
  /** Challenges bought today, and layers that the player has paid to pass. */
  bought: 0,
  passes: [] as number[],
  /** Inspirations of this visit. */
  hurt: 0,
}));

/** The elders that are being fought, by the realms of their wars. */
const fought = new WeakMap<GameServer, Map<string, Standing>>();
/**
 * Weak, so it keeps no player in memory; it can't be iterated either, which is why `tellWatchers`
 * goes through those online.
 */
const watchers = new WeakSet<Player>();

/**
 * Layers count from 1, so `mapOf` with 0 is the base; this needs the maps of the camp to be
 * numbered without gaps.
 */
const layerOf = (map: number): number => map - mapOf(Camp.SENIOR, 0);
const foughtAt = ({ game, realm }: Player, layer: number) => fought.get(game)?.get(`${realm.id}/${layer}`);

/**
 * Strength follows the chapter of the player who asks, so two players may read different values
 * while no war is running. `layer` has to be 1 to 4, the rows of `seniors`.
 */
const strengthOf = (player: Player, layer: number) => {
  const { name, model: res, lives } = seniors[layer - 1];
  return foeOf({ name, res }, role(player).chapter, lives);
};

/**
 * With a `back` of 1600 the boss has 0 life up to second 1599 and is there at 1600. One who is
 * there keeps at least 1, since the client takes 0 for fallen. `lastBossDead` is then 1598, to
 * which the client adds its 2; a layer that hasn't fallen yet gives 0, not -2.
 */
function bossOf(player: Player, layer: number): SeniorBoss {
  const back = peaks(player.realm).backAt[layer] ?? 0;
  const totalHp = foughtAt(player, layer)?.attr.maxhp ?? strengthOf(player, layer).attr.hp;
  const curHp = foughtAt(player, layer)?.attr.lefthp ?? totalHp;
  const isAway = back > player.game.clock.second();
  return { curHp: isAway ? 0 : Math.max(1, curHp), totalHp, lastBossDead: back && back - MARGIN };
}

const tellBosses = (player: Player): void =>
  player.send(Tell.seniorVipBoss, { senior_vip_boss: seniors.map((_, index) => bossOf(player, index + 1)) });

function tellTimes(player: Player): void {
  const { bought, hurt, passes } = own(player);
  const { challenges, purchases } = seniorLimits();
  player.send(Tell.seniorVipBoss, {
    senior_vip_count: challenges,
    senior_vip_retimes: purchases - bought,
    senior_vip_bought: bought,
    senior_vip_hurt: hurt,
    senior_vip_passes: passes,
  });
}

function tellAll(player: Player): void {
  const { winners, ranks } = peaks(player.realm);
  player.send(Tell.seniorVipBoss, { senior_vip_ranks: ranks, senior_vip_winner: winners });
  tellBosses(player);
  tellTimes(player);
}

function tellWatchers(game: GameServer, tell = tellBosses): void {
  for (const player of game.players.online()) if (watchers.has(player)) tell(player);
}

const challengesOf = (player: Player): number => counters(player).high_count ?? 0;

/**
 * For prices in jade, as its callers have them; PASS costs points and so calls `pay` itself, with
 * another notice.
 */
function spend(player: Player, price: { tid: number; count: number }): boolean {
  const isPaid = pay(player, price);
  if (!isPaid) player.notice('moneyType6');
  return isPaid;
}

const operations: Record<number, (player: Player, value: number) => void> = {
  [SeniorOp.LOOK]: (player) => {
    watchers.add(player);
    tellAll(player);
  },
  [SeniorOp.LEAVE]: (player) => void watchers.delete(player),
  [SeniorOp.BUY]: (player) => {
    // Payment comes last, so a refusal costs nothing. Only a player below the daily number may
    // buy: with 3 a day and 2 left he gets back to 3.
    const { challenges, purchases } = seniorLimits();
    if (challengesOf(player) >= challenges) player.notice('arena7');
    else if (own(player).bought >= purchases) player.notice('arena8');
    else if (spend(player, { tid: JADE, count: CHALLENGE })) {
      own(player).bought++;
      counters.change(player, { high_count: challengesOf(player) + 1 });
      tellTimes(player);
    }
  },
  [SeniorOp.INSPIRE]: (player) => {
    const { inspiration, inspirations } = seniorLimits();
    // Inspirations last for one visit, as `left` sets them back to 0, so they are sold only inside
    // a senior war.
    if (warOf(player)?.map.type !== Camp.SENIOR) return;
    if (own(player).hurt >= inspirations) player.notice('snow17');
    else if (spend(player, { tid: JADE, count: inspiration })) {
      own(player).hurt++;
      tellTimes(player);
    }
  },
  [SeniorOp.REVIVE]: (player) => {
    const war = warOf(player);
    if (war?.map.type === Camp.SENIOR) war.buyRevival(player);
  },
  [SeniorOp.PASS]: (player, layer) => {
    const { passes } = own(player);
    // A layer without a gate has no price and is dropped, as is one already paid for, so nobody
    // pays twice before `newDay` clears the passes.
    const price = seniorGates()[layer - 1]?.[1];
    if (price === undefined || passes.includes(layer)) return;
    if (!pay(player, { tid: POINTS, count: price })) player.notice('8');
    else {
      passes.push(layer);
      tellTimes(player);
    }
  },
};

/** The elder is won. Whoever has struck it has used up a challenge, and the best have a letter. */
function share(war: WarRoom, post: Standing, owner: Warrior | undefined): void {
  // The return and the ranking are stored first, because the loop reads each place from
  // `state.ranks` and `tellAll` sends what is stored. With nobody in the room there is no realm to
  // store it in, and nothing is given.
  const layer = layerOf(war.map.mapId);
  const [first, ...others] = amountsOf(TemplateManager.getPreviewByTypeId(SENIOR_PREVIEW, layer) ?? '');
  const [someone] = war.players;
  if (!someone) return;
  const state = peaks(someone.realm);
  state.backAt[layer] = war.now + RETURNS;
  state.winners[layer] = owner?.name ?? '';
  state.ranks[layer] = war.ranking(someone).list.slice(0, RANKED) as RankVO[];
  for (const player of closeHunt(war, Camp.SENIOR, post, owner, { owner: first, all: others })) {
    counters.change(player, { high_count: Math.max(0, challengesOf(player) - 1) });
    // Whoever isn't among the first 10 has no place here and gets no letter.
    const place = state.ranks[layer].find(({ uid }) => uid === player.id)?.rank;
    const goods = place && TemplateManager.getPreviewByTypeId(PLACE_BOX, place);
    if (goods) sendMail(player, { title: String(Letter.TITLE), text: String(Letter.TEXT), goods });
  }
  for (const player of war.players) tellAll(player);
  // Who looks on reads who has won it.
  tellWatchers(war.game, tellAll);
  awaitBosses(someone.realm);
}

/**
 * A `backAt` of 1600 rings at 1601, when `bossOf` already shows the boss alive again.
 */
function awaitBosses(realm: Realm): void {
  for (const [layer, back] of Object.entries(peaks.seen(realm).backAt))
    ringAt(realm, `elder ${layer}`, back + 1, () => tellWatchers(realm.game));
}

export default defineWorld({
  login: {
    player: (player) => {
      // Fills only a count that has not been set; a 0 stays, so another login doesn't refill used
      // challenges.
      counters(player).high_count ??= seniorLimits().challenges;
    },
    counters: (player) => {
      awaitBosses(player.realm);
      tellAll(player);
    },
  },
  newDay(player) {
    Object.assign(own(player), { bought: 0, passes: [] });
    // The new day fills up to the limit and doesn't add to it: with a limit of 3, 1 left becomes
    // 3, while 4 would stay 4.
    counters.change(player, { high_count: Math.max(challengesOf(player), seniorLimits().challenges) });
    tellTimes(player);
  },
  requests: {
    [Outgoing.MonsterCampMsgProxy.sendSeniorVip]: (player, op, value) =>
      operations[whole(op)]?.(player, whole(value)),
  },
  wars: {
    [Camp.SENIOR]: {
      shared: true,
      sides: 0,
      strangers: true,
      crowd: 8,
      revival: 30,
      shelter: 3,
      // Returns the key of a notice, or undefined to let the player in. A paid pass stands in for
      // the layer's own grade, but not for `seniorLimits().rebirth`, which holds for every layer.
      refusal(player, { mapId }) {
        const layer = layerOf(mapId);
        const grade = rebirth(player)[1];
        const need = seniorGates()[layer - 1]?.[0] ?? 0;
        if (grade < seniorLimits().rebirth) return 'senior_closed';
        if (grade < need && !own(player).passes.includes(layer)) return 'senior_closed';
        if (challengesOf(player) <= 0) return 'boss4';
        return bossOf(player, layer).curHp > 0 ? undefined : 'senior_gone';
      },
      equal: true,
      // There is one foe, which is why `came` can take `war.posts[0]` as the boss.
      posts: (player, { mapId }) => [strengthOf(player, layerOf(mapId))],
      paidRevival: (player) => spend(player, { tid: JADE, count: seniorLimits().revival }),
      came(war, player) {
        const { game, realm } = player;
        const known = fought.get(game) ?? new Map<string, Standing>();
        fought.set(game, known.set(`${realm.id}/${layerOf(war.map.mapId)}`, war.posts[0]));
        tellOwners('bosses')(war);
        tellCounts(war);
        tellTimes(player);
      },
      gone: (war) => tellCounts(war),
      left(war, player) {
        own(player).hurt = 0;
        tellTimes(player);
        // The entry goes only with the last player; from then on `bossOf` falls back to full life
        // by the reader's own strength.
        if (war.players.length) return;
        fought.get(player.game)?.delete(`${player.realm.id}/${layerOf(war.map.mapId)}`);
      },
      taken: tellOwners('bosses'),
      beaten: share,
      second: (war) => {
        if (war.now % NEWS === 0) tellWatchers(war.game);
      },
    },
  },
});
