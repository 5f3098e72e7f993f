/*
 * Runs the server's side of the league: the weekly tower with its shared boss, and the court with
 * its treasures, bags, title and weapon. Requests check the player's right, change his record and
 * then tell him the new state. A fight goes through the room: `came` takes a try and opens an
 * entry in `fights`, `struck` wears down the boss that all share, and `fell` and `reward` use the
 * entry to settle storey and goods. The end of the week serves as the mark by which fights,
 * treasures and the weapon are tied to their week. Login and a new day call settle before anything
 * is told.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { rankingOf } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { StaticData } from '#core/tables/StaticData';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { role, tellAttributes } from '#server/core/records';
import { inTongueOf } from '#server/core/tongue';
import { defineWorld } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { text, whole } from '#server/values';
import { nameFault } from '../../family/state/rules.ts';
import { FOLK_WATER, pick, tellPool, water } from '../pool/sample.ts';
import {
  BLOWS,
  BOSSES,
  challengePrice,
  LEAGUE_CHAPTER,
  LEAGUE_WEAPON,
  PEACHES,
  PoolOp,
  RIPE,
  tower,
  WUSHEN_MAP,
} from './rules.ts';
import {
  climbOf,
  fall,
  leagueRanking,
  mayClaim,
  mayFight,
  race,
  records,
  settle,
  tellTower,
  tellTowerToAll,
  towerOf,
  WEEK,
  WINDOW,
  weekOf,
} from './sample/climb.ts';
import {
  bagsOf,
  bannersGive,
  court,
  GIVERS,
  goldIn,
  isMaster,
  luck,
  mayTake,
  mayTakeWeapon,
  member,
  seatsOf,
  tellBanners,
  tellPavilion,
  tellSeats,
} from './sample/court.ts';
import { fightGoods, storeyGoods, TREASURE_KINDS, treasureGoods } from './sample.ts';

/**
 * Both tables are named from the client's side: what is outgoing there arrives here as a request,
 * and what is incoming there is sent from here.
 */
const { WulinLeagueMsgProxy: Ask } = Outgoing;
const { WulinLeagueMsgProxy: Tell } = Incoming;

/** Seconds of a fight against the boss, which has the life of so many others. All tries in a row are soon over. */
const LASTS = 20;
const LIVES = 2;
const COMPANY = 3;
/** What a whole boss counts in the ranking. */
const POINTS = 1000;
/**
 * So many claims of treasures are kept for a realm.
 */
const CLAIMS = 20;

/**
 * The league opens with a chapter; bonuses and the gathering of leftovers stay shut before it.
 */
const isReached = (player: Player) => role(player).chapter >= LEAGUE_CHAPTER;

function tellAll(player: Player): void {
  tellSeats(player);
  tellTower(player);
  tellPavilion(player);
  tellBanners(player);
  tellPool(player);
}

const others = (player: Player) => player.game.players.online(player.realm.id);

// The tower

/**
 * The storey on which each player fights, the week whose tower it belongs to, by its end, whether its boss fell, and
 * whether he has been paid.
 */
const fights = new WeakMap<Player, { storey: number; end: number; isBeaten: boolean; isPaid?: boolean }>();

/** Whoever fights on into the next week finds another tower there. */
const isThisWeeks = (player: Player) => fights.get(player)?.end === weekOf(player).end;

/**
 * The storey goes up first, so the goods are those of the storey just gained: from 4 he gets
 * storeyGoods(5). Reaching the top also refreshes the pavilion, as it earns a treasure.
 */
function claimStorey(player: Player): void {
  if (!mayClaim(player)) return;
  const { own } = climbOf(player);
  own.storey++;
  give(player, storeyGoods(own.storey));
  tellTower(player);
  if (own.storey === tower.storeys) tellPavilion(player);
}

function buyChallenge(player: Player): void {
  const { own } = climbOf(player);
  // Refusals come before the payment, since pay is both the last check and the step that takes the
  // price. A tower beaten to the top, full tries or spent purchases therefore cost nothing.
  if (towerOf(player).storey > tower.storeys) player.notice('public035');
  else if (own.tries >= tower.tries) player.notice('arena7');
  else if (own.bought >= tower.purchases) player.notice('demonsuptower12');
  else if (!pay(player, challengePrice)) player.notice('moneyType6');
  else {
    own.tries++;
    own.bought++;
    tellTower(player);
  }
}

// The court

function claimTreasure(player: Player, kind: number): void {
  if (!mayTake(player, kind)) return;
  // Marks the treasure with this week's end, so that a mark from an earlier week can be told from
  // a present one without being wiped.
  member(player).treasures[kind] = weekOf(player).end;
  const book = court(player.realm);
  // The newest claim stands first; when a 21st comes in, the oldest drops out.
  book.claims = [{ uid: player.id, kind }, ...book.claims].slice(0, CLAIMS);
  give(player, treasureGoods(kind), { show: true });
  tellPavilion(player);
}

function openBag(player: Player, seat: number): void {
  const own = member(player);
  // Seats count from 1 while the list counts from 0, so seat 3 is entry 2. The seat must be one
  // that gives, not yet opened by this player today, and taken by somebody.
  if (!GIVERS.includes(seat) || own.bags.includes(seat) || !seatsOf(player)[seat - 1]) return;
  const gold = goldIn(player, seat, player.id);
  // Noted for the player, so that a second request for this seat stops at the check above; newDay
  // empties the list.
  own.bags.push(seat);
  bagsOf(player, seat).unshift({ name: player.name, gold });
  give(player, { tid: StaticData.TID_POINT_ID, count: gold }, { show: true });
  tellSeats(player);
}

function rename(player: Player, name: string): void {
  if (!isMaster(player)) return;
  const fault = nameFault(name);
  if (fault) {
    player.notice(fault);
    return;
  }
  court(player.realm).title = { uid: player.id, text: name };
  // Everybody online in the realm gets fresh seats and the message in his own language, with the
  // name put in after translation.
  for (const one of others(player)) {
    tellSeats(one);
    const msg = inTongueOf(one, 'The master of the league is called {} now').replace('{}', name);
    one.send(Tell.zhenManagerRename, { msg });
  }
}

function takeWeapon(player: Player): void {
  if (!mayTakeWeapon(player)) return;
  member(player).weapon = weekOf(player).end;
  give(player, { tid: LEAGUE_WEAPON, count: 1 }, { show: true });
  tellSeats(player);
}

/** All that the week has brought: the weapon, treasures, and storeys that others have cleared. */
function claimAll(player: Player): void {
  if (!isReached(player)) return;
  takeWeapon(player);
  // Goes up one storey at a time, so each gives its own goods: from storey 3 he gets those of 4,
  // then of 5, until mayClaim refuses.
  while (mayClaim(player)) claimStorey(player);
  // The top of the tower earns one.
  for (let kind = 1; kind <= TREASURE_KINDS; kind++) claimTreasure(player, kind);
}

export default defineWorld({
  windows: (game) => ({
    [WINDOW]: { days: WEEK, every: WEEK },
    // By then a made-up master has watered the pool.
    peach_pool: {
      openTime: FOLK_WATER,
      endTime: RIPE,
      // Tells everybody online, whatever the realm, when the window opens.
      opens: () => game.players.online().forEach(tellPool),
    },
  }),
  /** `league:1` makes somebody the master for this week. */
  powers: {
    league: (player) => {
      // Tied to the end of this week, like the other marks.
      court(player.realm).crowned = { uid: player.id, end: weekOf(player).end };
    },
  },
  login: {
    counters: (player) => {
      // Comes before tellAll, so that the player is told the settled state.
      settle(player);
      tellAll(player);
    },
  },
  lapses: { league: { name: 'league_title', until: (player) => weekOf(player).end, claim: claimAll } },
  newDay: (player) => {
    settle(player);
    // Purchases and bags start over each day. Treasures and the weapon are left alone, as they
    // carry the end of their week.
    climbOf(player).own.bought = 0;
    member(player).bags = [];
    tellAll(player);
    if (isReached(player)) tellAttributes(player);
  },
  screenData: { leaguelog: tellSeats, wst_grid: tellTower, PavilionFrame: tellPavilion },
  rankings: {
    [RankType.wushenta_personal]: (player) => race.ranking(player),
    [RankType.wushenta_league]: (player) => leagueRanking(player),
    [RankType.wulin_wushenta]: records,
    // Honour is what somebody has achieved.
    [RankType.honour]: (player) => rankingOf(player, RankType.achievement_rank),
  },
  // Adds nothing until the player has reached the league's chapter.
  enlarges: (player, sum) => (isReached(player) ? bannersGive(player, sum) : {}),
  coins: (player) => (isReached(player) ? luck(player) : 0),

  requests: {
    [Ask.receiveWuShenReward]: claimStorey,
    [Ask.buyChallenge]: buyChallenge,
    [Ask.sendPavilion]: (player, _1, _2, kind) => claimTreasure(player, whole(kind, 1, TREASURE_KINDS)),
    // Only a lower bound is given, because openBag itself checks the seat against GIVERS.
    [Ask.sendZhenwuGetRedBag]: (player, _, seat) => openBag(player, whole(seat, 1)),
    [Ask.sendZhenwuChangeName]: (player, _1, _2, _3, name) => rename(player, text(name, 50).trim()),
    [Ask.getGodReward]: takeWeapon,
    [Ask.sendYaoChiPlay]: (player, op, peach) => {
      if (op === PoolOp.WATER) water(player);
      else if (op === PoolOp.PICK) pick(player, whole(peach, 1, PEACHES));
    },
  },

  rooms: {
    [WUSHEN_MAP]: {
      // Fights with the same key share one boss, and the end of the week is that key, so a new
      // week brings a new one.
      shared: (player) => weekOf(player).end,
      company: COMPANY,
      blows: BLOWS,
      // Whatever is left of the boss in the end, the fight was worth something.
      passes: true,
      equal: true,
      lasts: () => LASTS,
      // Whoever comes to the end of somebody else's fight has paid for a whole one.
      ownTime: true,
      // Returns the key of the message that keeps the player out, or undefined to let him in.
      refusal: (player) => {
        // Others have been faster, of which the player's page may not know yet.
        if (!mayFight(player)) {
          // Refreshes the page along with the refusal, so it can offer the claim if others have
          // already cleared the storey.
          tellTower(player);
          return mayClaim(player) ? 'league_fallen' : 'public035';
        }
        return climbOf(player).own.tries > 0 ? undefined : 'arena9';
      },
      foes: (player, _map, pass) => {
        const { storey, left } = towerOf(player);
        // Bosses repeat in a cycle: storey 1 takes entry 0, and storey BOSSES + 1 takes entry 0
        // again.
        const boss = TemplateManager.getWushenBossList()[(storey - 1) % BOSSES];
        // There is a single wave, so any later pass has no foes.
        if (pass > 1 || !boss) return [];
        const foe = foeOf(boss, role(player).chapter, LIVES);
        // `left` is a share of the whole life: 0.25 of 1001 hp is 250.25 and becomes 251. Rounding
        // up gives a boss with any life left at least 1 hp.
        return [{ ...foe, left: Math.ceil(foe.attr.hp * left) }];
      },
      came: (player) => {
        const { own } = climbOf(player);
        // Has to come before the try is taken: the clock starts when a full stock is first broken,
        // and a stock already short keeps the time it has.
        if (own.tries >= tower.tries) own.since = player.game.clock.second();
        own.tries--;
        // The fight is for the storey above his own, kept here because his own may change
        // meanwhile through claims.
        fights.set(player, { storey: own.storey + 1, end: weekOf(player).end, isBeaten: false });
        tellTower(player);
      },
      // Gives back the try that `came` took.
      brokenOff: (player) => void climbOf(player).own.tries++,
      struck: (player, by, { attr }, taken) => {
        // A blow from a fight that began last week must not touch this week's tower or ranking.
        if (!isThisWeeks(player)) return;
        const own = towerOf(player);
        own.left = attr.lefthp / attr.maxhp;
        // Points follow the share of life taken: 37 of 10000 hp is 3.7 and earns 4, so even the
        // smallest hit counts for 1.
        if (by.player) race.earn(by.player, Math.ceil((POINTS * taken) / attr.maxhp));
        if (attr.lefthp <= 0) fall(own, by.id);
      },
      fell: (player) => {
        const fight = fights.get(player);
        // Whoever's time is over claims the storey that others have cleared since.
        if (!fight || fight.isPaid) return;
        // Set whatever the week, so a boss beaten across the turn of the week still pays its
        // goods, while the storey below counts only in its own week.
        fight.isBeaten = true;
        const { own } = climbOf(player);
        // Takes the higher of the two, so a player who has climbed further meanwhile does not fall
        // back.
        if (isThisWeeks(player)) own.storey = Math.max(own.storey, fight.storey);
      },
      reward: (player) => {
        const fight = fights.get(player);
        // From here on a later fall of the boss no longer counts for this fight, which keeps the
        // storey from being gained here and claimed as well.
        if (fight) fight.isPaid = true;
        // The goods of the fight are paid in any case, those of the storey only if the boss fell.
        return [...amountsOf(fightGoods), ...(fight?.isBeaten ? amountsOf(storeyGoods(fight.storey)) : [])];
      },
      won: (player) => {
        // The fall changes what others may claim or fight, so they are told too.
        tellTowerToAll(player);
        tellPavilion(player);
        deed(player, Deed.BOSS);
      },
      lost: tellTower,
    },
  },
});
