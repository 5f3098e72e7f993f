import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { pay } from '#server/core/bag';
import type { Standing, WarRoom } from '#server/core/warRoom';
import { far, type Warrior } from '#server/core/warriors';
import type { Player } from '#server/Player';
import { cheer } from '../../../social/comments/streaks.ts';
import type { MatchMessage } from '../FairylandMsgProxy.ts';
import { type MatchInfo, matchRules, type StandingVO, scorePrizes, skills } from '../rules.ts';

/** What each deed brings: to the own score, to the camp, and in battle points. */
const WORTH = {
  kill: { score: 30, camp: 8, points: 5 },
  help: { score: 10, camp: 0, points: 2 },
  blow: { score: 1, camp: 0, points: 0 },
  tower: { score: 40, camp: 0, points: 5 },
} as const;

/** So many in a row are worth a word. */
const STREAK = 5;

/** Seconds that skills last, how far the net reaches, and how much of a blow goes through stone. */
const LASTS = 10;
const HELD = 3;
const NET = 260;
const STONE = 0.7;
const Skill = { GALE: 1, STONE: 2, NET: 3 } as const;

export const News = { FIRST: 1, STREAK: 2 } as const;

/** What a match counts beside what every war does. */
interface Tally {
  camps: [red: number, blue: number];
  points: Map<number, number>;
  /** Whose numbers have changed since they were told. */
  changed: Set<number>;
  hasFallen: boolean;
}

const tallies = new WeakMap<WarRoom, Tally>();

function tallyOf(war: WarRoom): Tally {
  const known = tallies.get(war) ?? {
    camps: [0, 0],
    points: new Map(),
    changed: new Set(),
    hasFallen: false,
  };
  tallies.set(war, known);
  return known;
}

const tell = (war: WarRoom, message: MatchMessage) =>
  war.tell(Incoming.FairylandMsgProxy.fairylandBattleInfoUpdate, message);

export function earn(war: WarRoom, one: Warrior, deed: keyof typeof WORTH): void {
  const { camps, points, changed } = tallyOf(war);
  const worth = WORTH[deed];
  one.score += worth.score;
  camps[one.side - 1] += worth.camp;
  points.set(one.id, (points.get(one.id) ?? 0) + worth.points);
  changed.add(one.id);
}

/** Everybody's numbers, the leader first. */
export function standings(war: WarRoom): StandingVO[] {
  const { points } = tallyOf(war);
  return [...war.warriors.values()]
    .sort((a, b) => b.score - a.score || b.kills - a.kills || b.helps - a.helps || a.id - b.id)
    .map(({ id: uid, name, side: camp, score, kills: kc, helps: hc, killer: lk }, index) => ({
      uid,
      name,
      camp,
      score,
      kc,
      hc,
      lk,
      rank: index + 1,
      an: points.get(uid) ?? 0,
    }));
}

const byUid = (list: readonly StandingVO[]) => Object.fromEntries(list.map((one) => [one.uid, one]));

const towersOf = ({ posts }: WarRoom): MatchInfo =>
  Object.fromEntries(posts.map(({ id, side }) => [`npc_${id}`, side]));

/** All that somebody has to know who comes, or comes back. */
export function welcome(war: WarRoom, player: Player): void {
  const [redScore, blueScore] = tallyOf(war).camps;
  const message: MatchMessage = {
    clear: 1,
    camp: war.warriors.get(player.id)?.side,
    fairylandInfo: { startTime: war.opensAt, ...towersOf(war) },
    redScore,
    blueScore,
    users: byUid(standings(war)),
  };
  player.send(Incoming.FairylandMsgProxy.fairylandBattleInfoUpdate, message);
}

/** Towers pay their camps, and all hear what has changed. */
export function second(war: WarRoom): void {
  const { camps, changed } = tallyOf(war);
  for (const { side } of war.posts) if (side) camps[side - 1]++;
  // Nobody need wait for the end of a match that is won.
  if (Math.max(...camps) >= matchRules().fullScore) war.endsAt = war.now;
  const users = byUid(standings(war).filter(({ uid }) => changed.has(Number(uid))));
  changed.clear();
  tell(war, { redScore: camps[0], blueScore: camps[1], users });
}

export function fell(war: WarRoom, victim: Warrior, by: Warrior | undefined, helpers: readonly Warrior[]) {
  const tally = tallyOf(war);
  tally.changed.add(victim.id);
  for (const helper of helpers) earn(war, helper, 'help');
  if (!by) return;
  earn(war, by, 'kill');
  cheer(war, by);
  if (!tally.hasFallen) tell(war, { news: { uid: by.id, kind: News.FIRST } });
  else if (by.streak === STREAK) tell(war, { news: { uid: by.id, kind: News.STREAK } });
  tally.hasFallen = true;
}

export function taken(war: WarRoom, by: Warrior): void {
  earn(war, by, 'tower');
  tell(war, { fairylandInfo: towersOf(war) });
}

export const isPost = (one: Warrior | Standing): one is Standing => 'owner' in one;

// The end

/** What each camp has won so far. */
export const pointsOf = (war: WarRoom): readonly [red: number, blue: number] => tallyOf(war).camps;

/** Tells how it has ended, and pays the players. Answers those who have fought, with their scores. */
export function finish(war: WarRoom, kind: number): { player: Player; warrior: Warrior; won: boolean }[] {
  const [red, blue] = tallyOf(war).camps;
  const win = red === blue ? 0 : red > blue ? 1 : 2;
  const list = standings(war);
  const [mvp] = list;
  const [hvp] = [...list].sort((a, b) => b.hc - a.hc);
  const users = byUid(
    list.map((one) => ({ ...one, mvp: one === mvp ? 1 : 0, hvp: one === hvp && one.hc ? 1 : 0 })),
  );
  // Whoever has lost the connection has fought, too.
  return war.fighters.map((player) => {
    const warrior = war.warriors.get(player.id)!;
    const won = warrior.side === win;
    const victory = won ? amountsOf(TemplateManager.getPreviewByKey(`592_${kind}`) ?? '') : [];
    const goods: Amount[] = [...victory, ...scorePrizes(kind, warrior.score)];
    war.reward(player, goods);
    const message: MatchMessage = { redScore: red, blueScore: blue, users, over: { win, goods } };
    player.send(Incoming.FairylandMsgProxy.fairylandBattleInfoUpdate, message);
    return { player, warrior, won };
  });
}

// Skills

/** Uses the skill at a place of the list, from 1 on, if the player can pay for it. */
export function castSkill(war: WarRoom, player: Player, place: number): void {
  const own = war.warriors.get(player.id);
  const skill = skills()[place - 1];
  if (!own || own.life <= 0 || !war.isOpen || !skill) return;
  const on = skill.id === Skill.NET ? enemiesAround(war, own) : [own];
  if (!on.length) {
    player.notice('fairyland_nobody_near');
    return;
  }
  const { points, changed } = tallyOf(war);
  const held = points.get(player.id) ?? 0;
  if (skill.itemId === StaticData.FAIRYLAND_ITEM_NC) {
    if (held < skill.count) {
      player.notice('skill069');
      return;
    }
    points.set(player.id, held - skill.count);
    changed.add(player.id);
  } else if (!pay(player, { tid: skill.itemId, count: skill.count })) {
    player.notice('moneyType6');
    return;
  }
  const until = war.now + (skill.id === Skill.NET ? HELD : LASTS);
  if (skill.id === Skill.STONE) own.guard = { until, share: STONE };
  if (skill.id === Skill.NET) for (const one of on) one.heldUntil = until;
  tell(war, { skill: { uid: player.id, id: skill.id, until, on: on.map(({ id }) => id) } });
}

function enemiesAround(war: WarRoom, own: Warrior): Warrior[] {
  return [...war.warriors.values()].filter((one) => war.mayStrike(own, one) && far(own, one) < NET);
}
