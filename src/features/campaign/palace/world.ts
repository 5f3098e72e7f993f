import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give, held, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { fightWins } from '#server/core/fightWins';
import { foeOf } from '#server/core/foes';
import { openHours } from '#server/core/openHours';
import { role } from '#server/core/records';
import { roomOf, warOf } from '#server/core/rooms';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import type { Realm } from '#server/Realm';
import { DropPlace } from '../hub/activity.ts';
import { extraDrop } from '../hub/world.ts';
import { COMPANY, meeting } from '../teams/world.ts';
import { roll, together, weekOf } from './sample.ts';
import { PALACE_MAP, REVIVAL_PRICE } from './scene.ts';

const { CampaignMsgProxy: Tell } = Incoming;
const { KILL_BOSS_TOKEN, PALACEBOSS_CH, TID_POINT_ID } = StaticData;

const JADE = 101201601;
/** Tokens that everybody finds each day, and those to buy. */
const FREE = 2;
const FOR_SALE = 5;
const HEROES = 3;
/** Seconds until the fallen stand up again, and fallen bosses. */
const REVIVAL = 20;
const RETURNS = 45;
const BOSSES = [
  { name: 'Gate Guardian', res: 'golem_5', lives: 2 },
  { name: 'Silk Regent', res: 'boss_phoenix_2', lives: 3 },
  { name: 'Jade Emperor', res: 'boss_qilin_3', lives: 5 },
];

/** Today's purchases, and how many of all tokens that were bought are left: those found are used up first. */
const own = slice('palace', () => ({ bought: 0, supplied: false, rolled: 0, kept: 0 }));

/** Whom the dice have favoured last. */
const heroes = slice('palaceHeroes', () => ({ names: [] as string[] }));

// The hours

const hours = openHours('palace', ConfigConst.PALACE_BOSS_OPEN_TIME, 'length');

// What players have and win

/** The week's prizes, the heroes, and how many tokens are left to buy. */
function tell(player: Player): void {
  player.send(Tell.bossNotice, {
    week: weekOf(player),
    bigNames: heroes(player.realm).names,
    can_buy_count: FOR_SALE - own(player).bought,
  });
}

function supply(player: Player): void {
  if (own(player).supplied || role(player).chapter < PALACEBOSS_CH) return;
  const left = held(player, KILL_BOSS_TOKEN);
  const kept = Math.min(own(player).kept, left);
  Object.assign(own(player), { supplied: true, kept });
  const lacks = FREE + kept - left;
  if (lacks > 0) give(player, { tid: KILL_BOSS_TOKEN, count: lacks });
}

function tellCount(player: Player): void {
  const there = together(player);
  for (const other of there) other.send(Incoming.TeamMsgProxy.palateCount, { count: there.length + COMPANY });
}

/** A fallen boss leaves something to those who hold a token for it. */
function claim(player: Player): void {
  if (!pay(player, { tid: KILL_BOSS_TOKEN, count: 1 })) return;
  const usual = amountsOf(TemplateManager.getPreviewByTypeId(49, 1) ?? '');
  const won = amountsOf([...usual, ...extraDrop(player, DropPlace.PALACE)]);
  give(player, won);
  wins.tell(player, won);
  deed(player, Deed.BOSS);
}

/** What the palace has brought so far is listed on its map. */
const wins = fightWins((player, won) =>
  player.send(Tell.palateReward, [Object.fromEntries(won.map(({ tid, count }) => [tid, count]))]),
);

/** Everybody on the map rolls, once while the palace is open. */
function mayRoll(player: Player): void {
  const start = hours.run(player.game)?.start ?? 0;
  const due = together(player).filter((one) => own(one).rolled !== start);
  for (const one of due) own(one).rolled = start;
  roll(due, ({ name, player: winner, won }) => {
    honour(player.realm, name);
    if (winner) wins.tell(winner, won);
  });
}

function honour(realm: Realm, name: string): void {
  const others = heroes(realm).names.filter((one) => one !== name);
  heroes(realm).names = [name, ...others].slice(0, HEROES);
  for (const one of realm.game.players.online(realm.id)) tell(one);
}

export default defineWorld({
  windows: hours.windows,

  login: {
    counters: (player) => {
      hours.tell(player);
      tell(player);
    },
    tasks: wins.isBack,
  },
  newDay: (player) => {
    Object.assign(own(player), { bought: 0, supplied: false });
    supply(player);
    tell(player);
  },
  grown: supply,
  /** `palace:1` opens the first hours of the day now. */
  powers: { palace: ({ game }, hour) => hours.open(game, hour) },
  deeds: (player, kind) => {
    if (kind === Deed.CHAPTER_BOSS) supply(player);
  },

  /** The client asks while it is still on its way. */
  screenData: { PalaceBossUIView: (player) => void player.game.clock.after(1000, () => tellCount(player)) },

  requests: {
    [Outgoing.CommonMsgProxy.sendPalaceBuy]: (player) => {
      const { bought } = own(player);
      const price = Number(TemplateManager.getConfigValue(ConfigConst.KILL_BOSS_TOKEN_POINT));
      if (bought >= FOR_SALE) player.notice('arena8');
      else if (!pay(player, { tid: TID_POINT_ID, count: price })) player.notice('moneyType6');
      else {
        own(player).bought = bought + 1;
        own(player).kept = Math.min(own(player).kept, held(player, KILL_BOSS_TOKEN)) + 1;
        give(player, { tid: KILL_BOSS_TOKEN, count: 1 });
        player.send(Tell.killBossPoint, { can_buy_count: FOR_SALE - bought - 1 });
      }
    },

    /** Whoever pays needn't wait until he stands up again. */
    [Outgoing.FairylandMsgProxy.sendFairylandResurgence]: (player) => {
      // Other maps have their own answer.
      if (warOf(player)) return;
      if (roomOf(player)?.map.type !== PALACE_MAP) player.notice('406');
      else if (!pay(player, { tid: JADE, count: REVIVAL_PRICE })) player.notice('moneyType6');
      else if (!roomOf(player)?.revive(player)) give(player, { tid: JADE, count: REVIVAL_PRICE });
    },
  },

  rooms: {
    [PALACE_MAP]: {
      ...meeting,
      revival: REVIVAL,
      lasts: ({ game }) => Math.max(1, (hours.run(game)?.end ?? 0) - game.clock.second()),
      refusal: (player) => {
        if (role(player).chapter < PALACEBOSS_CH) return '406';
        return hours.run(player.game) ? undefined : 'palace_closed';
      },
      equal: true,
      foes: (player) =>
        BOSSES.map(({ lives, ...boss }) => ({
          ...foeOf(boss, role(player).chapter, lives),
          returns: RETURNS,
        })),
      reward: () => [],
      fell: (player, { name }) => {
        claim(player);
        if (name === BOSSES.at(-1)?.name) mayRoll(player);
      },
    },
  },
});
