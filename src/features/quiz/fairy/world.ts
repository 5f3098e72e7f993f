import { TemplateManager } from '#core/data/TemplateManager';
import { type Amount, amountsOf } from '#core/goods/enough';
import { hasBit, withBits } from '#core/hasBit';
import { Incoming, Outgoing } from '#core/tables/messages';
import { ChargeSubject } from '#platform/game/chargeOrder';
import { give } from '#server/core/bag';
import { Deed, deed } from '#server/core/deed';
import { foeOf } from '#server/core/foes';
import { role } from '#server/core/records';
import { defineWorld, slice } from '#server/defineWorld';
import type { Player } from '#server/Player';
import { whole } from '#server/values';
import {
  ASK_MAP,
  BOARD,
  ENCOUNTERS,
  FairyOp,
  HANDS,
  Meet,
  MOST,
  meetOf,
  OPENS,
  Outcome,
  orderOf,
  PERIOD,
  Preview,
  play,
  priceAt,
  shorterBy,
} from './rules.ts';
import { CHAPTERS } from './sample.ts';

const { AskFairyMsgProxy: Tell } = Incoming;

/** Encounters with which a chapter is over. */
const LONG = 8;
/** How much more a fight or a game brings than a talk. */
const WORTH: Record<number, number> = { [Meet.TALK]: 1, [Meet.FIGHT]: 2, [Meet.GAME]: 2 };

const met = slice('askFairy', () => ({
  board: [] as number[],
  /** The second at which the next one comes. */
  next: 0,
  used: 0,
  total: 0,
  awards: 0,
  envoys: {} as Record<number, number>,
  /** The demon was driven away, and nobody has heard of it yet. */
  hasWon: false,
}));

const isOpen = (player: Player) => role(player).chapter >= OPENS;
/** 0 for those who haven't come to the road of the fairies. */
const chapterOf = (player: Player) =>
  isOpen(player) ? Math.min(CHAPTERS, 1 + Math.trunc(met(player).total / LONG)) : 0;
/** Encounters until the next chapter begins. */
const untilNext = (player: Player) => (chapterOf(player) < CHAPTERS ? LONG - (met(player).total % LONG) : 0);
const mostOf = (player: Player) => (role(player).vipGrade >= MOST.from ? MOST.vip : MOST.usual);

/** Seconds by which the chapter's envoy shortens the wait for the next encounter. */
const savedBy = (player: Player) =>
  met(player).envoys[chapterOf(player)] ? 60 * shorterBy(role(player).vipGrade) : 0;
const periodOf = (player: Player) => PERIOD - savedBy(player);

/** Somebody who isn't there yet, and one demon at a time: whoever goes to fight meets the one that he has seen. */
function meetSomebody(board: readonly number[]): number {
  const hasDemon = board.some((id) => meetOf(id) === Meet.FIGHT);
  const others = Object.keys(ENCOUNTERS)
    .map(Number)
    .filter((id) => !board.includes(id) && !(hasDemon && meetOf(id) === Meet.FIGHT));
  return others[Math.floor(Math.random() * others.length)];
}

/** Those come whose time it is. */
function fill(player: Player): void {
  const state = met(player);
  if (!isOpen(player)) return;
  const now = player.game.clock.second();
  if (!state.next && !state.total && !state.board.length)
    for (let count = 0; count < BOARD; count++) state.board.push(meetSomebody(state.board));
  while (state.board.length < BOARD && state.next && state.next <= now) {
    state.board.push(meetSomebody(state.board));
    state.next += periodOf(player);
  }
  if (state.board.length >= BOARD) state.next = 0;
  else state.next ||= now + periodOf(player);
}

function tell(player: Player): void {
  fill(player);
  const { board, used, awards, envoys, next } = met(player);
  player.send(Tell.askFairyInfo, {
    meetList: board,
    usedCount: used,
    meetChapter: chapterOf(player),
    rev: awards,
    open: { max: mostOf(player), left: untilNext(player) },
    directCount: envoys,
    lfat: next,
  });
}

function awardOf(player: Player, id: number): Amount[] {
  const goods = amountsOf(TemplateManager.getPreviewByTypeId(Preview.CHAPTER, chapterOf(player)) ?? '');
  const found = goods[Math.floor(Math.random() * goods.length)];
  return amountsOf([found], WORTH[meetOf(id)]);
}

/** An encounter is over; `won` says whether it brings anything. */
function end(player: Player, id: number, won: boolean): void {
  const state = met(player);
  const award = won ? awardOf(player, id) : [];
  state.board = state.board.filter((other) => other !== id);
  state.used++;
  state.total++;
  give(player, award);
  if (won) player.send(Tell.fairyAwardList, award);
  if (meetOf(id) === Meet.FIGHT && won) deed(player, Deed.BOSS);
  tell(player);
}

/** Whether the player can meet somebody now, in the way that the request names. */
function mayMeet(player: Player, id: number, way: number): boolean {
  const { board, used } = met(player);
  const may = board.includes(id) && meetOf(id) === way;
  if (may && used >= mostOf(player)) player.notice('26');
  return may && used < mostOf(player);
}

function fight(player: Player, id: number, flag: number): void {
  if (!mayMeet(player, id, Meet.FIGHT)) return;
  const state = met(player);
  const isWon = flag === 1 && (state.hasWon || !!state.envoys[chapterOf(player)]);
  state.hasWon = false;
  end(player, id, isWon);
}

function guess(player: Player, id: number, hand: number): void {
  if (!mayMeet(player, id, Meet.GAME)) return;
  const rival = Math.floor(Math.random() * HANDS.length);
  const result = play(hand, rival);
  player.send(Tell.askFairyMoraInfo, { rival, result });
  if (result !== Outcome.DRAW) end(player, id, result === Outcome.WON);
}

function claim(player: Player, chapter: number): void {
  const state = met(player);
  if (!state.envoys[chapter]) player.notice('askfairy17');
  else if (hasBit(state.awards, chapter)) player.notice('askfairy6');
  else {
    state.awards = withBits(state.awards, [chapter]);
    give(player, TemplateManager.getPreviewByTypeId(Preview.AWARD, chapter), { show: true });
    tell(player);
  }
}

/** The chapter that an order names. */
const ordered = (id: number | string): number =>
  Array.from({ length: CHAPTERS }, (_, index) => index + 1).find((chapter) => orderOf(chapter) === id) ?? 0;

export default defineWorld({
  login: { counters: tell },
  newDay: (player) => {
    met(player).used = 0;
    tell(player);
  },
  screenData: { AskFairyView: tell },
  deeds: (player, kind) => {
    const { total, board } = met(player);
    if (kind === Deed.CHAPTER_BOSS && isOpen(player) && !total && !board.length) tell(player);
  },

  requests: {
    [Outgoing.AskFairyMsgProxy.sendAskFairy]: (player, op, value, flag) => {
      const id = whole(value, 1);
      if (op === FairyOp.TALK) {
        if (mayMeet(player, id, Meet.TALK)) end(player, id, true);
      } else if (op === FairyOp.FIGHT) fight(player, id, whole(flag, 0, 1));
      else if (op === FairyOp.GUESS) guess(player, id, whole(flag, 0, HANDS.length - 1));
      else if (op === FairyOp.AWARD) claim(player, whole(id, 1, CHAPTERS));
    },
  },

  sales: {
    [ChargeSubject.OFFER]: {
      name: 'Envoy of a chapter',
      sells: (id) => ordered(id) > 0,
      price: (player, id) => {
        const chapter = ordered(id);
        return chapter && !met(player).envoys[chapter] ? priceAt(chapter) : undefined;
      },
      deliver: (player, id) => {
        const chapter = ordered(id);
        const state = met(player);
        const before = savedBy(player);
        state.envoys[chapter] = 1;
        // It hurries already whoever is on his way.
        if (state.next) state.next -= savedBy(player) - before;
        give(player, TemplateManager.getPreviewByTypeId(Preview.ENVOY, chapter), { show: true });
        tell(player);
      },
    },
  },

  rooms: {
    [ASK_MAP]: {
      refusal: (player) => (met(player).used < mostOf(player) ? undefined : '26'),
      foes: (player) => {
        const demon = met(player).board.find((id) => meetOf(id) === Meet.FIGHT) ?? 20_001;
        const { beast } = ENCOUNTERS[demon];
        return [foeOf({ name: 'Demon of the Road', res: beast }, role(player).chapter)];
      },
      // The encounter brings what there is to win.
      reward: () => [],
      won: (player) => {
        met(player).hasWon = true;
      },
    },
  },
});
