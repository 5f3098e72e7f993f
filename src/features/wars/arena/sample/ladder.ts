import { type Person, personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { withBits } from '#core/hasBit';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { mirrorOf } from '#features/campaign/mirror/sample/image';
import { AvatarType } from '#scene/battle/AvatarType';
import { give, pay } from '#server/core/bag';
import { canHaveEnded } from '#server/core/duel';
import { attributesOf, counters } from '#server/core/records';
import { ringAt } from '#server/core/ringAt';
import { leaveWord } from '#server/core/word';
import type { Player } from '#server/Player';
import { type ArenaNews, Ladder, Status } from '../protocol.ts';
import {
  fightPreview,
  LAST_CALL,
  LOSS,
  numberOf,
  ROUNDS,
  stageAt,
  supportAt,
  WIN_BOX,
  WIN_STEPS,
  winSteps,
} from '../rules.ts';
import { CROSS_ARENA_MAP } from '../scene.ts';
import { endRound, groupsOf, maySupport, recordsOf, rivalIn, supportersIn, topOf } from './finals.ts';
import { FINALS_TIME, type Phase } from './period.ts';
import { phaseOf } from './phase.ts';
import { climber, type Standing, standings } from './season.ts';

// What players do on the ladder and in its finals.

const { ArenaMsgProxy: Tell, MapMsgProxy: OnMap } = Incoming;

/** Somebody with about the same score and power is found among so many. */
const NEAR = 8;
/** So many points count as much as to be nearly three times as strong. */
const POINTS = 600;
/** What a victory brings, and more of it against somebody who stands higher. */
const GAIN = 30;
const MOST_GAIN = 60;
const LOGGED = 20;
/** Seconds in which a client notices that the answer to its request was lost. Until then it may ask once more. */
const UNHEARD = 20;

const claimedOf = (player: Player): number => counters(player)[`seg_${WIN_STEPS}`] ?? 0;
const news = (player: Player, told: ArenaNews) => player.send(Tell.message31059, told);

/** Tells how the ladder stands, and again when that changes with the hour. */
export function tellLadder(player: Player): void {
  const phase = phaseOf(player);
  const own = climber(player);
  const { period, status, tt, time, round, isOn } = phase;
  player.send(Tell.crossArenaInfo, {
    period,
    status,
    tt,
    time: time - own.shift,
    round,
    isOn,
    finals_time: FINALS_TIME,
    stage: stageAt(own.score),
    cro1v1_score: own.score,
    count: own.tries,
    buy: own.bought,
    victory: own.victory,
    support: own.support,
    log: own.log.map(({ u, n, ...line }) => ({ ...line, n: personOf(player, u ?? 0)?.name ?? n })),
    click_like: own.likes,
    ...(status === Status.FINALS && {
      group: groupsOf(player, phase),
      mstand: supportersIn(player, phase),
    }),
  });
  ringAt(player, 'the ladder', time - own.shift, () => {
    if (player.session) tellLadder(player);
  });
}

/** A page that was lost on the map never told how that fight has ended. Nobody gets another try by that. */
function endForsakenFight(player: Player, round: number): void {
  const { fight } = climber(player);
  if (!fight.begun || fight.round !== round) return;
  endFight(player, false);
  player.notice('fight_over_meanwhile');
}

export function search(player: Player): void {
  endForsakenFight(player, 0);
  const phase = phaseOf(player);
  const own = climber(player);
  if (phase.tt !== Ladder.OPEN || own.tries <= 0) {
    tellLadder(player);
    return;
  }
  const power = attributesOf(player).cap;
  const far = ({ person, score }: Standing) =>
    Math.abs(score - own.score) / POINTS + Math.abs(Math.log(person.power / power));
  const near = standings(player, phase)
    .filter(({ person }) => person.id !== player.id)
    .map((one) => ({ ...one, far: far(one) }))
    .sort((one, other) => one.far - other.far)
    .slice(0, NEAR);
  const { person } = near[Math.floor(Math.random() * near.length)];
  own.fight = { uid: person.id, round: 0, from: 0, begun: false };
  const { name, sex, card } = person;
  news(player, { found: { name, sex, head: card.head, hfrm: card.hfrm } });
}

/** The player stands on the map. Whoever has nobody to fight there is led home. */
export function enterFight(player: Player, isFinal: boolean): void {
  const own = climber(player);
  const phase = phaseOf(player);
  const round = isFinal ? phase.round : 0;
  const now = player.game.clock.second();
  const { begun, from } = own.fight;
  const isAgain = begun && own.fight.round === round && now - from < UNHEARD;
  if (isFinal && !isAgain) meetFinalist(player, phase);
  const rival = own.fight.round === round ? personOf(player, own.fight.uid) : undefined;
  if (!rival || (own.fight.begun && !isAgain) || (!isFinal && !isAgain && own.tries <= 0)) {
    player.send(OnMap.mapResult, { win: 1 });
    return;
  }
  if (!isFinal && !isAgain) own.tries--;
  Object.assign(own.fight, { from: isAgain ? from : now, begun: true });
  player.send(OnMap.mapEnterOver, { mapid: CROSS_ARENA_MAP });
  player.send(OnMap.mapAddRole, [mirrorOnMap(rival, player)]);
  tellLadder(player);
}

/** Whom the player has to fight in this round, if there is still time for it. */
function meetFinalist(player: Player, phase: Phase): void {
  const { round, time } = phase;
  endForsakenFight(player, round);
  const own = climber(player);
  const isLate = player.game.clock.hasCome(time - own.shift - LAST_CALL);
  const uid = isLate ? 0 : (rivalIn(player, phase) ?? 0);
  own.fight = { uid, round, from: 0, begun: false };
}

const mirrorOnMap = (rival: Person, player: Player) => ({
  ...mirrorOf(rival, player),
  id: rival.id,
  head: rival.card.head,
  type: AvatarType.ROBOT,
});

/** Whoever would have fought the same fight hears how it has ended. If he is at it, he is led home. */
function tellRival(player: Player, uid: number, hasWon: boolean): void {
  const rival = player.game.players.get(uid);
  if (!rival) return;
  leaveWord(rival, hasWon ? 'ladder_decided_lost' : 'ladder_decided_won', player.name);
  if (!rival.session) return;
  const { fight } = climber(rival);
  if (fight.begun && fight.round) {
    climber(rival).fight = { uid: 0, round: 0, from: 0, begun: false };
    rival.send(OnMap.mapResult, { win: hasWon ? 0 : 1 });
  }
  tellLadder(rival);
}

/** Each fight ends once. */
export function endFight(player: Player, hasWon: boolean, isFinal?: boolean): void {
  const own = climber(player);
  const { uid, round, from, begun } = own.fight;
  if (!begun || (isFinal !== undefined && isFinal !== round > 0)) return;
  own.fight = { uid: 0, round: 0, from: 0, begun: false };
  const phase = phaseOf(player);
  const rival = personOf(player, uid);
  const won = hasWon && canHaveEnded(player, { from, rival: rival?.power ?? 0 }, true);
  if (round) {
    endRound(player, phase, uid, won);
    tellRival(player, uid, won);
  } else if (rival && phase.status === Status.LADDER) {
    const theirs = standings(player, phase).find(({ person }) => person.id === uid)?.score ?? own.score;
    const gain = Math.round(Math.min(MOST_GAIN, Math.max(GAIN, GAIN + (theirs - own.score) / 10)));
    own.fights++;
    own.score += won ? gain : -LOSS;
    if (won) own.victory++;
    own.log.unshift({ r: won ? 1 : 0, u: uid, n: rival.name, a: won ? gain : LOSS });
    own.log.splice(LOGGED);
  }
  give(player, amountsOf(TemplateManager.getPreviewByKey(fightPreview(won))));
  tellLadder(player);
}

/** Whoever runs away has lost. The way out of the map before may be told a moment late. */
export function leaveFight(player: Player): void {
  const { begun, from } = climber(player).fight;
  if (begun && canHaveEnded(player, { from, rival: 0 }, false)) endFight(player, false);
}

export function buyTry(player: Player): void {
  const own = climber(player);
  const price = { tid: StaticData.TID_JADE_ID, count: numberOf(ConfigConst.CROSS_ARENA_BUYPOINT) };
  if (phaseOf(player).tt !== Ladder.OPEN) player.notice('teamcopy11');
  else if (own.tries >= numberOf(ConfigConst.CROSS_ARENA_MAXCOUNT)) player.notice('arena7');
  else if (own.bought >= numberOf(ConfigConst.CROSS_ARENA_MAXBUY)) player.notice('arena8');
  else if (!pay(player, price)) player.notice('moneyType6');
  else {
    own.tries++;
    own.bought++;
  }
  tellLadder(player);
}

/** One choice a round. */
export function support(player: Player, choice: number): void {
  const phase = phaseOf(player);
  const { status, round } = phase;
  const own = climber(player);
  const isOpen = status === Status.FINALS && round <= ROUNDS && !supportAt(own.support, round);
  if (isOpen && maySupport(player, phase, choice)) own.support += choice * 10 ** (round - 1);
  tellLadder(player);
}

export function claimWins(player: Player, index: number): void {
  const claimed = claimedOf(player);
  if (!winSteps(climber(player).victory, claimed).claimable.includes(index)) return;
  counters.change(player, { [`seg_${WIN_STEPS}`]: withBits(claimed, [index]) });
  give(player, amountsOf(TemplateManager.getPreviewByTypeId(WIN_BOX, index + 1)), { show: true });
}

/** What the day's victories have opened, before they are counted anew. */
export function claimAllWins(player: Player): void {
  for (const index of winSteps(climber.seen(player).victory, claimedOf(player)).claimable)
    claimWins(player, index);
}

export function tellRecords(player: Player, group: number): void {
  const phase = phaseOf(player);
  news(player, { records: { group, list: phase.round ? recordsOf(player, phase, group) : [] } });
}

/** The best of the period that has ended last; nobody while there was none. */
export function tellTop(player: Player): void {
  const { period, status } = phaseOf(player);
  const last = status === Status.OVER ? period : period - 1;
  news(player, { top: last > 0 ? topOf(player, last) : [] });
}

export function like(player: Player, uid: number): void {
  const { likes } = climber(player);
  if (!likes.includes(uid)) likes.push(uid);
  tellLadder(player);
}

export function beginDay(player: Player): void {
  const tries = numberOf(ConfigConst.CROSS_ARENA_MAXCOUNT);
  Object.assign(climber(player), { tries, bought: 0, victory: 0 });
  counters.change(player, { [`seg_${WIN_STEPS}`]: 0 });
}
