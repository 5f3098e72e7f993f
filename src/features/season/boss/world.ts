import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { SceneType } from '#scene/SceneType';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { usedToday } from '#server/core/mapRoom';
import { openHours } from '#server/core/openHours';
import { role } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { rankingOf, roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import { looking } from '#server/Keeper';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { whole } from '#server/values';
import { roll, together } from '../../campaign/palace/sample.ts';
import { meeting } from '../../campaign/teams/world.ts';
import { seasonBoss, seasonExchange } from '../core/activities.ts';
import { SeasonDeed } from '../core/deeds.ts';
import { seasonBook, seasonOf } from '../core/sample.ts';
import { throne } from '../rank/sample/books.ts';
import { TRADES } from './sample.ts';
import { beastMap } from './scene.ts';
import { prizePlace, stagePrize, stageTargets } from './stages.ts';

/** Challenges of a day, how many more there are to buy, and their price. */
const FREE = 2;
const MOST = 4;
const FOR_SALE = 3;
const PRICE = 50;
/** The life of so many players' bosses, and the seconds in which the fallen stand up. */
const LIVES = 8;
const REVIVAL = 30;
/** Seconds until the beast comes back. Many fell it in some ten, and all others wait with them. */
const AWAY = 60;

const hours = openHours('season_beast', ConfigConst.SEASON_BOSS_CONFIG);

const beast = seasonBook(seasonBoss, {
  name: 'season_boss',
  describe: 'season_boss',
  p4: [MOST, FOR_SALE, PRICE].join(','),
  own: (player) => ({ p2: beastMap(seasonOf(player)) }),
  bags: [
    {
      cost: { tid: StaticData.TID_POINT_ID, count: PRICE },
      times: FOR_SALE,
      // What nobody can use today is gone tomorrow.
      allowed: (player) => backAt(player) < hours.ends(player.game),
    },
  ],
  taken: ({ player }) =>
    beast.change(player, ({ act }) => {
      act.p1 = (act.p1 ?? 0) + 1;
      act.p3 = (act.p3 ?? 0) + 1;
    }),
});

const trade = seasonBook(seasonExchange, {
  name: 'season_trade',
  describe: 'season_trade_text',
  backbanner: 'dragon-claw',
  bags: TRADES.map(([goods, cost, times]) => {
    const [first, second] = amountsOf(cost);
    const condition = { value: 0, p1: first.count, p2: first.tid, p3: second?.count, p4: second?.tid };
    return { goods, cost, times, conditions: [condition] };
  }),
});

/** The last days on which the player had his challenges, and rolled. */
const days = slice('seasonBoss', () => ({ day: 0, rolled: 0 }));

/** When the beast is back, for those who meet there: friends wait for the same one. */
const asleep = slice('seasonBeast', () => ({ backAt: {} as Record<number, number> }));

/** The second at which the player's beast is back; 0 while it is there. */
function backAt(player: Player): number {
  const group = looking(() => meeting.shared(player));
  const second = asleep.seen(player.realm).backAt[group] ?? 0;
  return player.game.clock.hasCome(second) ? 0 : second;
}

/** Lets the player know whether his beast is there. */
function look(player: Player): void {
  if (!beast.isRunning(player)) return;
  const back = backAt(player);
  const { p2, p4 } = beast.state(player).act;
  if (back ? p2 === back && !p4 : Number(p4) > 0) return;
  beast.change(player, ({ act }) => Object.assign(act, { p2: back, p4: Number(!back) }));
}

function lookAll({ game, id }: Realm): void {
  for (const player of game.players.online(id)) look(player);
}

/** It sleeps for all who could fight it, and they hear when it is back. */
function fall(player: Player): void {
  const { game, realm } = player;
  if (backAt(player)) return;
  asleep(realm).backAt[meeting.shared(player)] = game.clock.second() + AWAY;
  lookAll(realm);
  awaitBeasts(realm);
}

function awaitBeasts(realm: Realm): void {
  for (const [group, back] of Object.entries(asleep.seen(realm).backAt))
    ringAt(realm, `beast ${group}`, back, () => lookAll(realm));
}

/** A new day brings new challenges, and its own rewards for damage. */
function beginDay(player: Player): void {
  if (!beast.isRunning(player)) return;
  if (days(player).day !== player.day) {
    days(player).day = player.day;
    beast.change(player, ({ act, taken }) => {
      Object.assign(act, { p1: Math.max(FREE, act.p1 ?? 0), p3: 0, p5: 0 });
      delete taken[0];
    });
  }
  look(player);
}

// What damage brings

const isThere = (player: Player) => roomOf(player)?.map.type === SceneType.SEASON_BOSS;

/** Hands out the stages that the player has reached in this fight, and answers what they hold. */
function takeStages(player: Player, stages: readonly number[]): Amount[] {
  const { score } = rankingOf(player);
  const claimed = Number(beast.state(player).act.p5) || 0;
  const targets = stageTargets();
  const due = stages.filter((index) => score >= targets[index] && !hasBit(claimed, index));
  if (!due.length) return [];
  beast.change(player, ({ act }) => {
    act.p5 = withBits(claimed, due);
  });
  return due.flatMap((index) => amountsOf(TemplateManager.getPreviewByKey(stagePrize(index)) ?? ''));
}

/** What the fight has brought so far is listed on its map. */
const tellWon = (player: Player, goods: Amount[]): void =>
  player.send(Incoming.MonsterCampMsgProxy.monsterCampReward, { goods });

/** Once the beast is weary, all who are there roll for what it drops, once a day. */
function mayRoll(player: Player): void {
  const due = together(player).filter((one) => days.seen(one).rolled !== one.day);
  if (!due.length) return;
  for (const one of due) days(one).rolled = one.day;
  roll(due, ({ player: winner, won }) => winner && tellWon(winner, won));
}

const allStages = () => stageTargets().map((_, index) => index);

const bossAt = (mapId: number): BossTemp =>
  Object.values(templates.seasonbosstemp ?? {}).find(({ mapid }) => mapid === mapId) as BossTemp;

function refusalOf(player: Player, mapId: number): TextKey | undefined {
  if (!beast.isRunning(player) || beastMap(seasonOf(player)) !== mapId) return 'public035';
  if (!hours.run(player.game) || backAt(player)) return 'turnupboss03';
  return (beast.state(player).act.p1 ?? 0) > 0 ? undefined : 'boss4';
}

export default defineWorld({
  windows: hours.windows,
  activities: [beast, trade],
  login: {
    counters: (player) => {
      awaitBeasts(player.realm);
      beginDay(player);
      if (beast.isRunning(player)) hours.tell(player);
    },
  },
  newDay: beginDay,
  /** `seasonBoss:1` opens its hours now. */
  powers: { seasonBoss: ({ game }, hour) => hours.open(game, hour) },
  screenData: { season_boss: look },

  requests: {
    [Outgoing.CampaignMsgProxy.senRedEnvelopesSignin]: (player, _op, stage) => {
      const won = isThere(player) ? takeStages(player, [whole(stage, 1) - 1]) : [];
      if (won.length) {
        give(player, won, { show: true });
        tellWon(player, won);
      } else player.notice('firstcharge004');
    },
  },

  rooms: {
    [SceneType.SEASON_BOSS]: {
      // Whoever fights until its hours are over is paid as if it had fallen.
      passes: true,
      ...meeting,
      revival: REVIVAL,
      lasts: ({ game }) => Math.max(1, (hours.run(game)?.end ?? 0) - game.clock.second()),
      refusal: (player, { mapId }) => refusalOf(player, mapId),
      came: (player) => {
        beast.change(player, ({ act }) => {
          act.p1 = Math.max(0, (act.p1 ?? 0) - 1);
        });
        deed(player, SeasonDeed.HUNT);
      },
      brokenOff: (player, _map, run) =>
        beast.change(player, ({ act }) => {
          act.p1 = (act.p1 ?? 0) + usedToday(player, run);
        }),
      equal: true,
      foes: (player, { mapId }, pass) =>
        pass > 1 ? [] : [foeOf(bossAt(mapId), role(player).chapter, LIVES)],
      struck: (_player, { player }, { attr }, _taken, done) => {
        if (!player) return;
        throne.earn(player, done);
        if (attr.lefthp < attr.maxhp / 2) mayRoll(player);
      },
      reward: (player, _map, place) =>
        amountsOf([
          ...amountsOf(TemplateManager.getPreviewByTypeId(1208, 1) ?? ''),
          // Without any damage there is no place.
          ...amountsOf((place && TemplateManager.getPreviewByTypeId(1210, prizePlace(place))) || ''),
          ...takeStages(player, allStages()),
        ]),
      won: (player, _map, { until }) => {
        deed(player, Deed.BOSS);
        if (player.game.clock.second() < until) fall(player);
      },
      // Whoever leaves before keeps what his blows were worth.
      lost: (player) => {
        const won = takeStages(player, allStages());
        if (won.length) give(player, won, { show: true });
      },
    },
  },
});
