import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { claimByMail, sendMail } from '#server/core/mailBook';
import type { Post, Standing, WarRoom } from '#server/core/warRoom';
import type { Warrior } from '#server/core/warriors';
import type { Player } from '#server/Player';
import { sectOf, sectOfFolk } from '../../../sect/state/sample/sects.ts';
import { sectWarOver } from '../../../sect/state/world.ts';
import {
  boxScores,
  DayReward,
  HARRY_PREVIEW,
  NodeType,
  nextWave,
  Preview,
  placePreview,
  Side,
} from '../rules.ts';
import { crown, type Fighter, nextWar, own, tellBoxes, tellReign } from './reign.ts';
import { Letter } from './templates.ts';

const { HarryMsgProxy: Tell } = Incoming;

/** What each deed brings. */
const WORTH = { kill: 20, help: 8, blow: 2, taken: 60 } as const;
const TOP = 10;
/** Places of the ranking that bring something. */
const PRIZED = 20;
/** Whoever comes to a war that is on, and over within so many seconds, may fight another one. */
const LATE = 60;

/** Blows that they stand, each of a sect's fighters striking now and then. */
const LIVES = { [NodeType.BANNER]: 90, [NodeType.GATE]: 280, [NodeType.GUARD]: 620 };

/** What stands between the attackers and the throne. */
export const posts = (): Post[] => [
  tower('War Banner', 'relic_banners', NodeType.BANNER, Side.ATTACK),
  tower('Sect Gate', 'relic_gate', NodeType.GATE, Side.DEFEND),
  tower('Throne Hall', 'relic_pagoda', NodeType.GUARD, Side.DEFEND),
];

const tower = (name: string, model: string, nodeType: keyof typeof LIVES, side: number): Post => ({
  name,
  model,
  nodeType,
  side,
  tower: true,
  attr: { hp: LIVES[nodeType] },
});

const postOf = (war: WarRoom, kind: number) => war.posts.find(({ nodeType }) => nodeType === kind);
const sectOfWarrior = ({ player, id }: Warrior) => (player ? sectOf(player) : sectOfFolk({ id }));

/** Seconds until the next wave. Attackers who have lost their banner miss every other one. */
export function revival(war: WarRoom, { side }: Warrior): number {
  const next = nextWave(war.opensAt, war.now) - war.now;
  const isLost = side === Side.ATTACK && postOf(war, NodeType.BANNER)?.side === Side.DEFEND;
  return next + (isLost ? StaticData.HARRY_RELIVE_TIME : 0);
}

export const earn = (one: Warrior, deed: keyof typeof WORTH): void => {
  one.score += WORTH[deed];
};

function fighters(war: WarRoom): Fighter[] {
  return [...war.warriors.values()]
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.id - b.id)
    .map((one) => ({ uid: one.id, name: one.name, fid: sectOfWarrior(one), score: one.score }));
}

function sectScores(list: readonly Fighter[]): Record<number, number> {
  const scores = Object.fromEntries(StaticData.MARTIALART_LIST.map((sect) => [sect, 0]));
  for (const { fid, score } of list) scores[fid] += score;
  return scores;
}

/** How it stands, for all who are there. */
export function tellScores(war: WarRoom): void {
  const list = fighters(war);
  const common = { sects: sectScores(list), end: war.endsAt, top: list.slice(0, TOP) };
  for (const player of war.players) {
    const { score = 0 } = war.warriors.get(player.id) ?? {};
    own(player).score = score;
    player.send(Tell.scoreData, { tsc: score, ...common });
  }
}

/** The first second of the hours in which each war began. */
const hours = new WeakMap<WarRoom, number>();

/** Somebody comes, or comes back: what he has reached in this war is still his. */
export function welcome(war: WarRoom, player: Player): void {
  const book = own(player);
  const start = hours.get(war) ?? nextWar(player).start;
  hours.set(war, start);
  if (book.war !== start)
    Object.assign(book, { war: start, since: war.isOpen ? war.now : 0, score: 0, boxes: 0 });
  const warrior = war.warriors.get(player.id);
  if (warrior) warrior.score = Math.max(warrior.score, book.score);
  if (book.day === DayReward.NONE) book.day = DayReward.WAITS;
  player.send(Tell.relive, { lsecs: war.opensAt });
  if (war.isOpen) player.send(Tell.harryBattleStart);
  tellBoxes(player);
  tellReign(player);
  tellScores(war);
}

export function taken(war: WarRoom, { nodeType = 0 }: Standing, by: Warrior | undefined): void {
  if (!by) return;
  earn(by, 'taken');
  war.tell(Tell.harryPlateNotice, { name: by.name, fid: sectOfWarrior(by), nodeType });
  // Whoever takes the throne ends the war.
  if (nodeType === NodeType.GUARD) war.endsAt = war.now;
}

/** Of the attackers the sect wins that has done more. Without the throne they have all lost. */
function winnerOf(war: WarRoom, scores: Record<number, number>, defender: number): number {
  if (postOf(war, NodeType.GUARD)?.side !== Side.ATTACK) return defender;
  const attackers = StaticData.MARTIALART_LIST.filter((sect) => sect !== defender);
  return attackers.sort((a, b) => scores[b] - scores[a])[0];
}

export const goodsOf = (id: number) => amountsOf(TemplateManager.getPreviewByTypeId(HARRY_PREVIEW, id) ?? '');

/** Opens the box of a score that was reached in the war. */
export function claimBox(player: Player, score: number): void {
  const index = boxScores().indexOf(score);
  const book = own(player);
  if (index < 0 || book.score < score || hasBit(book.boxes, index)) return;
  book.boxes = withBits(book.boxes, [index]);
  give(player, goodsOf(score), { show: true });
  tellBoxes(player);
}

export function finish(war: WarRoom, defender: number): void {
  const [someone] = war.fighters;
  tellScores(war);
  const list = fighters(war);
  const scores = sectScores(list);
  const fid = winnerOf(war, scores, defender);
  for (const player of war.fighters)
    if (war.now - own(player).since >= LATE) own(player).fought = hours.get(war) ?? 0;
  const winner = crown(someone, fid, list);
  sectWarOver(someone.realm, fid, war.fighters, hours.get(war));
  const ranked = Object.entries(scores).map(([sect, score]) => ({ fid: Number(sect), score }));
  ranked.sort((a, b) => Number(b.fid === fid) - Number(a.fid === fid) || b.score - a.score);
  const present = war.players;
  for (const player of war.fighters) {
    const place = list.findIndex(({ uid }) => uid === player.id) + 1;
    const won = sectOf(player) === fid;
    // Its map is the only place where they open.
    claimByMail(player, () => {
      for (const target of boxScores()) claimBox(player, target);
    });
    if (won) deed(player, Deed.THRONE);
    const preview = (id: number) => TemplateManager.getPreviewByTypeId(HARRY_PREVIEW, id);
    sendMail(player, {
      ...(won ? Letter.won : Letter.lost),
      goods: preview(won ? Preview.WON : Preview.LOST),
    });
    if (place && place <= PRIZED)
      sendMail(player, { ...Letter.place, params: [place], goods: preview(placePreview(place)) });
    if (winner?.uid === player.id) sendMail(player, { ...Letter.throne, goods: preview(Preview.TITLE) });
    const { score = 0 } = war.warriors.get(player.id) ?? {};
    if (present.includes(player)) player.send(Tell.results, { fid, list: ranked, tsc: score, place });
  }
}
