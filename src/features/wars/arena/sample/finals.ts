import { personOf } from '#core/chat/sample/people';
import { TemplateManager } from '#core/data/TemplateManager';
import { seededRandom } from '#core/seededRandom';
import { sendMail } from '#server/core/mailBook';
import { slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { type Finalist, type FinalsGroup, type FinalsRecord, Result, type TopPlayer } from '../protocol.ts';
import { FINALS_BOX, GROUP_SIZE, GROUPS, pairsOf, ROUNDS, supportAt } from '../rules.ts';
import type { Phase } from './period.ts';
import { climber, standings } from './season.ts';
import { Letter } from './templates.ts';

// The finals: three groups of sixteen, of whom half are left after each round.

interface Finals {
  /** In the order in which the ladder has ended. */
  order: number[];
  /** By round and player. */
  results: Record<string, Result>;
  /** Rounds that are over. */
  decided: number;
}

/** Periods whose finals somebody may still ask for. */
const KEPT = 3;
const books = slice('crossFinals', () => ({ periods: {} as Record<number, Finals> }));
const TOP = 10;
/** Power counts more than luck. */
const LUCK = 4;
/** Rewards of a group: by how far one comes, and for whoever has supported the right one. */
const SUPPORT_ROW = 6;
const ROUND_NAMES = 100;
const MOST_SUPPORT = 900;

/** The finals of a period, which begin with the ladder as it has ended. */
export function finalsOf(player: Player, period: number, rounds: number): Finals {
  const { periods } = books(player.realm);
  for (const old of Object.keys(periods).map(Number)) if (old < period - KEPT) delete periods[old];
  periods[period] ??= {
    order: standings(player, { period, share: 1 })
      .slice(0, GROUPS * GROUP_SIZE)
      .map(({ person }) => person.id),
    results: {},
    decided: 0,
  };
  const finals = periods[period];
  while (finals.decided < Math.min(rounds, ROUNDS)) decide(player, finals, ++finals.decided);
  return finals;
}

const groupOf = ({ order }: Finals, group: number) =>
  order.slice((group - 1) * GROUP_SIZE, group * GROUP_SIZE);

/** The last round that somebody has reached, and how it has ended for him. */
function standingOf({ results }: Finals, id: number): { round: number; result?: Result } {
  let round = 1;
  while (round < ROUNDS && results[`${round}_${id}`] === Result.WON) round++;
  return { round, result: results[`${round}_${id}`] };
}

/** Who fights whom in a round. */
const pairsIn = (finals: Finals, group: number, round: number): [number, number][] =>
  pairsOf(groupOf(finals, group).filter((id) => standingOf(finals, id).round >= round));

function decide(player: Player, finals: Finals, round: number): void {
  for (let group = 1; group <= GROUPS; group++)
    for (const [one, other] of pairsIn(finals, group, round)) {
      if (finals.results[`${round}_${one}`]) continue;
      const [own, their] = [one, other].map((id) => (personOf(player, id)?.power ?? 0) ** LUCK);
      const hasWon = seededRandom(one * ROUND_NAMES + round).roll(own + their) < own;
      record(finals, round, hasWon ? [one, other] : [other, one]);
    }
}

function record({ results }: Finals, round: number, [winner, loser]: readonly [number, number]): void {
  results[`${round}_${winner}`] = Result.WON;
  results[`${round}_${loser}`] = Result.LOST;
}

/** Whom the player has to fight now; nobody once that is done. */
export function rivalIn(player: Player, { period, round, isOn }: Phase): number | undefined {
  const finals = finalsOf(player, period, round - 1);
  if (!isOn || finals.results[`${round}_${player.id}`]) return undefined;
  for (let group = 1; group <= GROUPS; group++)
    for (const pair of pairsIn(finals, group, round))
      if (pair.includes(player.id)) return pair.find((id) => id !== player.id);
  return undefined;
}

/** The player has fought a round himself. Once it is over, it is decided already. */
export function endRound(player: Player, phase: Phase, rival: number, hasWon: boolean): void {
  if (rivalIn(player, phase) !== rival) return;
  const finals = finalsOf(player, phase.period, phase.round - 1);
  record(finals, phase.round, hasWon ? [player.id, rival] : [rival, player.id]);
}

export function groupsOf(player: Player, { period, round }: Phase): FinalsGroup[] {
  const finals = finalsOf(player, period, round - 1);
  return Array.from({ length: GROUPS }, (_, index) => ({
    o: groupOf(finals, index + 1).flatMap((u): Finalist | [] => {
      const person = personOf(player, u);
      if (!person) return [];
      const { round: r, result } = standingOf(finals, u);
      const { head = 1, hfrm = 1 } = person.card;
      const finalist: Finalist = { u, name: person.name, sex: person.sex, head, hfrm, cap: person.power, r };
      return { ...finalist, lost: result === Result.LOST, won: result === Result.WON };
    }),
  }));
}

/** How many stand behind those who can be supported: players, and many of other servers. */
export function supportersIn(player: Player, { period, round }: Phase): Record<number, number> {
  const finals = finalsOf(player, period, round - 1);
  const six = Array.from({ length: GROUPS }, (_, index) => pairsIn(finals, index + 1, round)[0] ?? []).flat();
  const choices = player.game.players.of(player.realm.id).map((one) => {
    const { period: last, support } = climber.seen(one);
    return last === period ? supportAt(support, round) : 0;
  });
  return Object.fromEntries(
    six.map((id, index) => {
      const ours = choices.filter((choice) => choice === index + 1).length;
      return [id, 1 + seededRandom(id + round).index(MOST_SUPPORT) + ours];
    }),
  );
}

/** The finalist whom a choice of support names, two of each group. */
const finalistOf = (finals: Finals, round: number, choice: number): number | undefined =>
  pairsIn(finals, Math.ceil(choice / 2), round)[0]?.[(choice - 1) % 2];

/** Nobody can support somebody whose fight is over. */
export function maySupport(player: Player, { period, round }: Phase, choice: number): boolean {
  const finals = finalsOf(player, period, round - 1);
  return !finals.results[`${round}_${finalistOf(finals, round, choice)}`];
}

export function recordsOf(player: Player, phase: Phase, group: number): FinalsRecord[] {
  const finals = finalsOf(player, phase.period, phase.round - 1);
  const nameOf = (id: number) => personOf(player, id)?.name ?? '';
  const records: FinalsRecord[] = [];
  for (let round = 1; round <= ROUNDS; round++)
    for (const [one, other] of pairsIn(finals, group, round)) {
      const result = finals.results[`${round}_${one}`];
      if (!result) continue;
      const [winner, loser] = result === Result.WON ? [one, other] : [other, one];
      records.unshift([1, nameOf(winner), nameOf(loser)]);
    }
  return records;
}

/** How far somebody has come in his group: 1 for its champion, 2 for whoever he has beaten, then 3 for four, and so on. */
function rowOf(finals: Finals, id: number): number {
  const { round, result } = standingOf(finals, id);
  return result === Result.WON ? 1 : ROUNDS + 2 - round;
}

const placeOf = (row: number) => (row < 3 ? row : 2 ** (row - 1));

/** Pays for the finals of a period that is over: for the own place, and for the right choices of support. */
export function settleFinals(player: Player, period: number): void {
  const finals = finalsOf(player, period, ROUNDS);
  const index = finals.order.indexOf(player.id);
  if (index >= 0) {
    const row = rowOf(finals, player.id);
    const group = Math.floor(index / GROUP_SIZE) + 1;
    const goods = TemplateManager.getPreviewByKey(`${FINALS_BOX}_${group}_${row}`);
    sendMail(player, { ...Letter.finals, params: [placeOf(row)], goods });
  }
  const { support } = climber(player);
  const right = Array.from({ length: ROUNDS }, (_, index) => index + 1).flatMap((round) => {
    const choice = supportAt(support, round);
    const id = choice && finalistOf(finals, round, choice);
    return id && finals.results[`${round}_${id}`] === Result.WON ? Math.ceil(choice / 2) : [];
  });
  const goods = right.map((group) =>
    TemplateManager.getPreviewByKey(`${FINALS_BOX}_${group}_${SUPPORT_ROW}`),
  );
  if (right.length) sendMail(player, { ...Letter.support, params: [right.length], goods: goods.join('|') });
}

/** The best of the first group of a period that is over. */
export function topOf(player: Player, period: number): TopPlayer[] {
  const finals = finalsOf(player, period, ROUNDS);
  return groupOf(finals, 1)
    .sort((one, other) => rowOf(finals, one) - rowOf(finals, other))
    .slice(0, TOP)
    .flatMap((uid, index): TopPlayer | [] => {
      const person = personOf(player, uid);
      if (!person) return [];
      const { name, sex, vip, card, power: cap, body: b } = person;
      const { head = 1, hfrm = 1, grade = 1, apid: p2 = 0 } = card;
      return { uid, name, sex, vip, b, head, hfrm, grade, cap, p2, rank: index + 1 };
    });
}
