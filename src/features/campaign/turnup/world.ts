/*
 * Keeps the server's side of the turn-up bosses: who may challenge which boss, what a fight costs
 * and brings, and when a fallen boss is back. Requests and rooms check their conditions first,
 * then change the player's slice through `change`, which also sends the new state to the client. A
 * victory runs through `fought`, `won` and `fall`, a defeat through `fought` alone. Falls are
 * stored as end times for each player, and an alarm tells the client when one has passed. Damage
 * is kept as the day's greatest and pays out in stages.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import type { Ranking } from '#core/ranks/world';
import { Incoming, Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { dayStart } from '#core/time/dayStart';
import { give, pay } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { cards, counters, rebirth } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { maySweep, rankingOf, roomOf } from '#server/core/rooms';
import { templates } from '#server/core/templates';
import { defineWorld, slice } from '#server/defineWorld';
import type { GameServer } from '#server/GameServer';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import { TurnupBossInfo } from '../state/records/TurnupBossInfo.ts';
import { isAwayToday, isGathering, isGatheringToTheEnd, untilReturn } from './hours.ts';
import { strengthOf } from './sample.ts';
import { DAMAGE_BOX, placePrize, REBORN_DAMAGE, stagePrize, TURNUP_MAP } from './scene.ts';

/**
 * Both tables are named from the client's side: what goes out there is asked here, and what comes
 * in there is told from here.
 */
const { CampaignMsgProxy: Ask } = Outgoing;
const { CampaignMsgProxy: Tell } = Incoming;

const JADE = 101201601;
/** Challenges of a day. */
const FREE = 3;
/** Whoever was beaten rests for so many seconds. */
const REST = 60;
const COMPANY = 3;
const RECORDS = 8;
/**
 * A counter with one bit for each stage: with stages 0 and 2 claimed it holds 5.
 */
const CLAIMS = `seg_${DAMAGE_BOX}`;

/**
 * Only read here, for prices, limits, hours and stage shares. It is one object for all players, so
 * nothing of a single player may be written into it.
 */
const rules = new TurnupBossInfo();

/**
 * `rbac` are the challenges left, `rbec` those bought today, `rbkt` the second until which a
 * beaten player rests, and `rbhac` the greatest damage of today.
 */
const own = slice('turnupBoss', () => ({ rbac: FREE, rbec: 0, rbkt: 0, rbhac: 0 }));
/** Who has beaten which of them, the newest first. */
const victories = slice('turnupVictories', () => ({ records: [] as { name: string; boss: number }[] }));
/** Until when each boss has fallen, for whoever has beaten it: nobody takes it from somebody who comes later. */
const fallen = slice('turnupFallen', () => ({}) as Record<number, number>);

/**
 * The order matters: places in this list select the strength and the prizes in sample.ts.
 */
const bosses = () => Object.values(templates.turnupboss ?? {});
/**
 * Gives -1 for a map without a boss; looking that up in the list yields undefined, which callers
 * have to check.
 */
const bossAt = (mapId: number) => bosses().findIndex(({ mapid }) => mapid === mapId);

/**
 * An entry needs no clearing: once its second has come, the boss counts as standing again.
 */
const isDead = (player: Player, { tid }: BossTemp) => (fallen(player)[tid] ?? 0) > player.game.clock.second();

/** The greatest one that the player's rebirth allows. */
const dueFor = (player: Player) =>
  bosses().findLast(({ conval = 0 }) => rebirth(player)[1] >= conval) ?? bosses()[0];

/** The boss that each client knows to be the one to fight. */
const told = new WeakMap<Player, BossTemp>();

/**
 * Sends the whole state and remembers the due boss in `told`, by which a later rebirth can see
 * whether the client is out of date.
 */
function tell(player: Player): void {
  const due = dueFor(player);
  told.set(player, due);
  const boss = bosses().map((one) => ({
    bid: one.tid,
    rban: Number(one === due),
    die: Number(isDead(player, one)),
  }));
  player.send(Tell.turnupBossInfo, { ...own(player), boss });
}

/**
 * Changes to the slice should go through here, or the client keeps showing the old numbers.
 */
function change(player: Player, fields: Partial<ReturnType<typeof own>>): void {
  Object.assign(own(player), fields);
  tell(player);
}

const secondOfDay = (game: GameServer) => game.clock.second() - dayStart(game.clock.second());

/** A boss falls for those who have fought it, and returns with its hour. */
function fall(player: Player, { tid }: BossTemp): void {
  const { game } = player;
  // Beaten at 14:35:20 within the hours, a boss is stored as down for 1480 seconds, until 15:00.
  fallen(player)[tid] = game.clock.second() + untilReturn(secondOfDay(game), rules);
  awaitBosses(player);
  tell(player);
}

/**
 * Runs at login as well, so that falls stored earlier get their alarm too.
 */
function awaitBosses(player: Player): void {
  for (const [boss, at] of Object.entries(fallen.seen(player)))
    ringAt(player, `turn-up boss ${boss}`, at, () => {
      tell(player);
      // The call to fight goes out only for the boss that is due, and only if a challenge is left;
      // the state above is sent in either case.
      if (dueFor(player).tid === Number(boss) && own(player).rbac > 0)
        player.send(Tell.bossRelive, Number(boss));
    });
}

const spoilsOf = ({ pre = '' }: BossTemp) => amountsOf(TemplateManager.getPreviewByKey(String(pre)) ?? '');

/** The player's fight against one of them. Other maps have rooms, too. */
function fightOf(player: Player) {
  const room = roomOf(player);
  // Without the check on the type, damage done in any other room would count for the stages.
  return room?.map.type === TURNUP_MAP ? room : undefined;
}

/** Of each player's last fight against one of them. It goes on being shown. */
const rankings = new WeakMap<Player, Ranking>();

/** What the player has done to a boss today, also in the fight that still goes on. */
const damageOf = (player: Player) => Math.max(own(player).rbhac, fightOf(player)?.ranking(player).score ?? 0);

/**
 * Books one used challenge, whether won, lost or swept. Callers must have made sure that one is
 * left, for nothing stops `rbac` at 0 here.
 */
function fought(player: Player, rest = 0, ranking?: Ranking): void {
  const { rbac, rbhac } = own(player);
  if (ranking) rankings.set(player, ranking);
  // With a rest of 0 this stays 0 and sets no lock, which also ends an earlier one.
  const rbkt = rest && player.game.clock.second() + rest;
  // A sweep brings no ranking, so the greatest damage stays as it was.
  change(player, { rbac: rbac - 1, rbkt, rbhac: Math.max(rbhac, ranking?.score ?? 0) });
  deed(player, Deed.BOSS);
}

function won(player: Player, { tid }: BossTemp): void {
  const { records } = victories(player.realm);
  records.unshift({ name: player.name, boss: tid });
  // Cuts everything from the ninth record on; the list belongs to the realm, not to the player.
  records.splice(RECORDS);
  player.send(Tell.vipBossCrossRecorInfo, records);
}

// What damage brings

const placeOf = (player: Player) => Math.max(0, bosses().indexOf(dueFor(player)));

/**
 * Gives the reason against a claim, or undefined if it may go ahead. With a share of 100 and a
 * life of 2,000,000 the need is 200,000. An unknown stage needs Infinity and is refused.
 */
function refusalOf(player: Player, stage: number): TextKey | undefined {
  const need = Math.floor(((rules.stageScore[stage] ?? Infinity) * strengthOf(placeOf(player)).hp) / 1000);
  if (hasBit(counters(player)[CLAIMS] ?? 0, stage)) return 'turnupboss08';
  return damageOf(player) < need ? '406' : undefined;
}

/**
 * Checks nothing itself: ask refusalOf first, or a stage could be paid twice.
 */
function claimStage(player: Player, stage: number): void {
  counters.change(player, { [CLAIMS]: withBits(counters(player)[CLAIMS] ?? 0, [stage]) });
  give(player, TemplateManager.getPreviewByKey(stagePrize(placeOf(player), stage)), { show: true });
}

export default defineWorld({
  login: {
    counters: (player) => {
      awaitBosses(player);
      tell(player);
    },
  },
  lapses: {
    turnupBoss: {
      name: 'turnup_tab',
      // Pays each stage that was reached but not claimed. It relies on the damage and the claim
      // bits that newDay resets, so it has to come before that.
      claim: (player) => {
        for (const stage of rules.stageScore.keys()) if (!refusalOf(player, stage)) claimStage(player, stage);
      },
    },
  },
  // Five challenges left stay five, while one left becomes three.
  newDay: (player) => {
    // Challenges that were bought stay.
    change(player, { rbac: Math.max(FREE, own(player).rbac), rbec: 0, rbhac: 0 });
    // Has to go together with the damage: old bits would refuse the new day's stages as claimed.
    counters.change(player, { [CLAIMS]: 0 });
  },

  rankings: {
    // The running fight comes first, then the last one, then an empty ranking. The last one is
    // held in memory only and is gone after a restart of the server.
    [REBORN_DAMAGE]: (player) =>
      fightOf(player)?.ranking(player) ?? rankings.get(player) ?? { list: [], place: 0, score: 0 },
  },

  requests: {
    // With 1 the player pays for a revival and gets the price back if it doesn't come about.
    // Otherwise a challenge is bought, and payment comes last, after every refusal. A boss that is
    // away for the day rules out buying, except for holders of the card, who can still sweep it.
    [Ask.sendTurnupBossBuy]: (player, op) => {
      const { rbac, rbec } = own(player);
      if (op === 1) {
        if (!fightOf(player)) player.notice('turnupboss03');
        else if (!pay(player, { tid: JADE, count: rules.revivelPoint })) player.notice('moneyType6');
        else if (!fightOf(player)?.revive(player)) give(player, { tid: JADE, count: rules.revivelPoint });
      } else if (
        isDead(player, dueFor(player)) &&
        !cards(player).o3 &&
        isAwayToday(secondOfDay(player.game), rules)
      )
        player.notice('turnupboss03');
      else if (!isDead(player, dueFor(player)) && isGatheringToTheEnd(secondOfDay(player.game)))
        player.notice('turnup_late');
      else if (rbac >= rules.maxCount) player.notice('turnupboss05');
      else if (rbec >= rules.maxBuyNum) player.notice('304');
      else if (!pay(player, { tid: StaticData.TID_POINT_ID, count: rules.price }))
        player.notice('moneyType6');
      else change(player, { rbac: rbac + 1, rbec: rbec + 1 });
    },

    [Ask.sendAskVipBossCrossRecorInfo]: (player) => {
      player.send(Tell.vipBossCrossRecorInfo, victories(player.realm).records);
    },

    /** Holders of the card win once more against a boss that has fallen. */
    [Ask.sendTurnupBossCelerityCombat]: (player, mapId) => {
      // The number comes from the client; a map without a boss ends in the refusal for `!boss`
      // below.
      const boss = bosses()[bossAt(whole(mapId))];
      const { rbac } = own(player);
      if (!cards(player).o3) player.notice('406');
      else if (!boss || rebirth(player)[1] < (boss.conval ?? 0)) player.notice('turnupboss11');
      else if (rbac <= 0) player.notice('arena9');
      else if (!isDead(player, boss)) player.notice('turnupboss15');
      else if (maySweep(player)) {
        // The boss is already down, so its time of return isn't touched.
        fought(player);
        won(player, boss);
        give(player, spoilsOf(boss), { show: true });
      }
    },
  },

  // Another rebirth may bring another boss.
  deeds: (player, kind) => {
    // Compares the templates themselves, so a rise that leaves the same boss due sends nothing.
    if (kind === Deed.RISE && told.has(player) && told.get(player) !== dueFor(player)) tell(player);
  },

  stageBoxes: {
    [DAMAGE_BOX]: (player, stage) => {
      const refusal = refusalOf(player, stage);
      if (refusal) player.notice(refusal);
      else claimStage(player, stage);
    },
  },

  rooms: {
    [TURNUP_MAP]: {
      shared: true,
      company: COMPANY,
      revival: rules.revivalTime,
      // Undefined lets the player in. The tests run on the server's own state, whatever the client
      // has checked before.
      refusal: (player, { mapId }) => {
        const boss = bosses()[bossAt(mapId)];
        if (!boss || rebirth(player)[1] < (boss.conval ?? 0)) return 'turnupboss11';
        if (own(player).rbac <= 0) return 'arena9';
        if (isDead(player, boss)) return 'turnupboss03';
        return isGathering(secondOfDay(player.game)) ? 'turnupboss04' : undefined;
      },
      // The same strengthOf sets the targets in refusalOf, so the shares refer to the life that is
      // really fought.
      foes: (_player, { mapId }) => {
        const index = bossAt(mapId);
        return [{ ...foeOf(bosses()[index], 1), attr: strengthOf(index) }];
      },
      // Without a place there are only the spoils of victory. First place against the second boss
      // adds the prize `52_11`.
      reward: (_player, { mapId }, place) => {
        const index = bossAt(mapId);
        const prize = place ? TemplateManager.getPreviewByKey(placePrize(index, place)) : '';
        return amountsOf([...spoilsOf(bosses()[index]), ...amountsOf(prize ?? '')]);
      },
      won: (player, { mapId }) => {
        fought(player, 0, rankingOf(player));
        const boss = bosses()[bossAt(mapId)];
        won(player, boss);
        // A boss that is already down for this player keeps its time of return.
        if (!isDead(player, boss)) fall(player, boss);
      },
      // The damage counts in defeat too, and the boss stays up for another try after the rest.
      lost: (player) => fought(player, REST, rankingOf(player)),
    },
  },
});
