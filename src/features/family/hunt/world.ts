import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { DAY_SECONDS, dayStart } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { fightWins } from '#server/core/fightWins';
import { foeOf } from '#server/core/foes';
import { sendMail } from '#server/core/mailBook';
import { type Foe, usedToday } from '#server/core/mapRoom';
import { role } from '#server/core/records';
import { roomOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import {
  type Family,
  familiesOf,
  familyOf,
  familySlice,
  folkAround,
  isMember,
  kin,
  leaderOf,
  membersOf,
  WEEK_DAYS,
  weekOf,
  weekResults,
} from '../state/sample/families.ts';
import { quarry, rebirthCost, rebirthSeconds } from './quarry.ts';
import { letter } from './sample.ts';
import { HUNT_BOX, HUNT_LASTS, HUNT_MAP, HUNT_PLACES, PAID_RIDES, secondOf } from './scene.ts';

const { FamilyMsgProxy: Tell } = Incoming;

const WINDOW = 'family_hunt';
/** Seconds until a fallen beast is back, and its life in ordinary bosses. */
const RETURNS = 20;
const LIVES = [0.8, 1.6, 3];
const COMPANY = 5;
/** One for each day, in turn: pets, partners, flames, the hero's own blows. */
const THEMES = [47, 43, 91, 124];
/** What made-up members bring home in a day, by strength. */
const A_DAY = 60;

const hunts = familySlice('hunt', () => ({ score: 0 }));
/** The week of the server that counts now. */
const weeks = slice('family_hunts', () => ({ week: 0 }));
const past = weekResults('hunt');
const own = slice('family_hunt', () => ({ week: 0, rides: 0 }));

// The hours, which the configuration writes as 1230

const timeOf = (second: number) => Math.floor(second / 3600) * 100 + Math.floor((second % 3600) / 60);
const hours = () => parseNotation(TemplateManager.getConfigValue(ConfigConst.FAMILYHUNT_OPEN_TIME), 'rows');
const isOn = ({ calendar }: GameServer) => calendar.isOpen(WINDOW);

/** How long somebody rides who sets out now: no longer than the hunt of the day. */
const rideLasts = ({ calendar, clock }: GameServer) =>
  Math.max(1, Math.min(HUNT_LASTS, calendar.run(WINDOW).end - clock.second()));

/** A hunt that was opened out of turn takes the place of the usual one. */
function tellHours(player: Player): void {
  const { start, end } = player.game.calendar.run(WINDOW);
  const [, ...later] = hours();
  const from = start - dayStart(start);
  const today = [timeOf(from), timeOf(from + end - start)];
  const value = [today, ...later].map((times) => times.join(',')).join('|');
  player.send(Incoming.CommonMsgProxy.configTemp, { [ConfigConst.FAMILYHUNT_OPEN_TIME]: value });
}

function tellTheme(player: Player): void {
  if (isMember(player))
    player.send(Tell.familyInfoUpdate, {
      familyhunt_theme: THEMES[player.day % THEMES.length],
      familyhunt_rides: own(player).rides,
    });
}

// The week

/** The score of a family after so many days of the week. */
function scoreOf(player: Player, family: Family, days: number): number {
  const folk = membersOf(player, family).flatMap(({ madeUp }) => madeUp ?? []);
  const force = folk.reduce((sum, { strength }) => sum + strength, 0);
  return Math.round(hunts(player, family.id).score + A_DAY * days * force);
}

/** Today counts as far as the hunt has come. */
function daysHunted(player: Player): number {
  const now = player.game.clock.second();
  const [[start, end] = [0, 0]] = hours().map((times) => times.map(secondOf));
  const today = (now - dayStart(now) - start) / Math.max(1, end - start);
  return ((player.day - 1) % WEEK_DAYS) + Math.min(1, Math.max(0, today));
}

const ranked = (player: Player, days: number) =>
  Object.values(familiesOf(player.realm))
    .map((family) => ({ family, score: scoreOf(player, family, days) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);

/** With a new week all begin anew, and each member finds the prize of the last one in the mail. */
function turnWeek(player: Player): void {
  const week = weekOf(player);
  const book = weeks(player.realm);
  if (book.week !== week) {
    const results = ranked(player, WEEK_DAYS).map(({ family, score }, index) => [
      family.id,
      { place: index + 1, score },
    ]);
    if (book.week) past.note(player.realm, book.week, Object.fromEntries(results));
    book.week = week;
    for (const id of Object.keys(familiesOf(player.realm))) hunts(player, id).score = 0;
  }
  const before = own(player).week;
  own(player).week = week;
  const { place = 0 } = past.of(player, before) ?? {};
  const goods = place ? TemplateManager.getPreviewByTypeId(HUNT_BOX, place) : undefined;
  const { title, text } = letter;
  if (goods) sendMail(player, { title: String(title), text: String(text), params: [place], goods });
}

function tellRanking(player: Player): void {
  const all = ranked(player, daysHunted(player));
  const family = familyOf(player);
  const me = all.findIndex((one) => one.family === family);
  const left = WEEK_DAYS - ((player.day - 1) % WEEK_DAYS);
  player.send(Tell.familyHuntRank, {
    rtime: 1000 * (dayStart(player.game.clock.second()) + left * DAY_SECONDS),
    myRank: me + 1,
    myScore: all[me]?.score ?? 0,
    rank: all.slice(0, HUNT_PLACES).map(({ family: one, score }) => {
      const leader = membersOf(player, one).find(({ id }) => id === leaderOf(one));
      return {
        key: String(leader?.id ?? ''),
        familyName: one.name,
        score,
        familyBossName: leader?.name ?? '',
        familyBossSex: leader?.sex ?? 0,
        familyBossHead: leader?.card.head ?? 1,
        familyBossHrmf: leader?.card.hfrm ?? 1,
      };
    }),
  });
}

const beastOf = ({ model }: Foe) => quarry().find(({ res }) => res === model);

function come(player: Player): void {
  turnWeek(player);
  tellTheme(player);
}

/** What a ride has brought so far stands beside the hunt. */
const wins = fightWins((player, list) => player.send(Tell.familyHuntReward, { list }));

export default defineWorld({
  windows: (game) => {
    const [[openTime, endTime]] = hours().map((times) => times.map(secondOf));
    return { [WINDOW]: { openTime, endTime, opens: () => game.players.online().forEach(tellHours) } };
  },
  /** `hunt:1` opens it now. */
  powers: { hunt: ({ game }) => game.calendar.openNow(WINDOW) },
  login: {
    counters: (player) => {
      tellHours(player);
      come(player);
    },
    tasks: wins.isBack,
  },
  newDay: (player) => {
    own(player).rides = 0;
    come(player);
  },
  familied: tellTheme,
  rankPages: { [RankType.FAMILY_HUNT]: tellRanking },

  requests: {
    /** Whoever pays needn't wait until he stands up again. */
    [Outgoing.FamilyMsgProxy.requestReborn]: (player) => {
      const room = roomOf(player);
      if (room?.map.type !== HUNT_MAP) player.notice('406');
      else if (!pay(player, rebirthCost())) player.notice('moneyType6');
      else if (!room.revive(player)) give(player, rebirthCost());
    },
  },

  rooms: {
    [HUNT_MAP]: {
      shared: (player) => kin(player).family,
      company: (player) => folkAround(player).slice(0, COMPANY),
      get revival() {
        return rebirthSeconds();
      },
      lasts: ({ game }) => rideLasts(game),
      ownTime: true,
      refusal: (player) => {
        if (!isMember(player)) return 'dragoncraft52';
        return isOn(player.game) ? undefined : 'hunt_closed';
      },
      equal: true,
      foes: (player) =>
        quarry().map(({ name, res }, index) => ({
          ...foeOf({ name, res }, role(player).chapter, LIVES[index]),
          returns: RETURNS,
        })),
      struck: (player, by, foe, taken) => {
        const worth = beastOf(foe)?.grade ?? 0;
        // Made-up players have their share of each day anyway.
        if (by.player) hunts(player).score += (worth * taken) / foe.attr.maxhp;
      },
      came: (player) => {
        own(player).rides++;
        player.send(Tell.familyInfoUpdate, { familyhunt_rides: own(player).rides });
      },
      brokenOff: (player, _map, run) => {
        own(player).rides -= usedToday(player, run);
      },
      isThere: (player, _map, { until }) => player.send(Tell.familyInfoUpdate, { familyhunt_end: until }),
      fell: (player, foe) => {
        // Others hunt on when his ride is over.
        if (own(player).rides > PAID_RIDES || !roomOf(player)?.isFighting(player)) return;
        const list = amountsOf(String(beastOf(foe)?.pre ?? ''));
        give(player, list);
        wins.tell(player, list);
      },
      reward: () => [],
    },
  },
});
