import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { GEvent } from '../tables/GEvent.ts';
import { KsEvent } from '../tables/KsEvent.ts';
import { DateUtil } from '../text/DateUtil.ts';
import { type Gate, gate, unless } from './passes.ts';
import { standing, turnOf } from './standing.ts';
import { isopen, refuseClosed } from './switches.ts';
import { type Waiver, waivers } from './waivers.ts';

/** The gates of the game by what they ask for. Each takes the need, and compares at the moment of the test. */

/** After these another gate may stand open. */
export const GATE_EVENTS = [
  GEvent.CHAPTER_CHANGE,
  GEvent.LEVEL_CHANGE,
  GEvent.SWITCH_CHANGE,
  GEvent.VIP_INFO_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.REVOLVELIFE_UPDATE,
  KsEvent.UPDATE_HOUR24,
  // Which activities there are. At midnight that comes after the new day.
  GEvent.FUNNY_TEMP_UPDATE,
];

const family = neighbour('family', { info: { isJoin: false } });

export const chapter = (need: number, text: 'public044' | '502' | 'public065' = 'public044'): Gate =>
  gate(() => standing.chapter() >= need, text, need);

export const level = (need: number): Gate => gate(() => standing.level() >= need, 'public026', need);

export const vip = (need: number): Gate => gate(() => standing.vip() >= need, '507', need);

/** A day in the server's life. */
export const day = (need: number): Gate => gate(() => DateUtil.getDayNumber2() >= need, 'public082', need);

export const godScript = (need: number): Gate =>
  gate(() => standing.godScript() >= need, 'godscript_25', need);

/** A rebirth grade; the player reads its turn. */
export const rebirth = (need: number): Gate => gate(() => standing.rebirth() >= need, '412', turnOf(need));

export const rebirthTurn = (need: number): Gate =>
  gate(() => turnOf(standing.rebirth()) >= need, '412', need);

export const inFamily: Gate = gate(() => family.info.isJoin, 'dragoncraft52');

/** A function that the server has switched on. */
export const switchOn = (id: number, text?: 'public066' | 'public032'): Gate => ({
  test: () => isopen(id),
  refuse: () => refuseClosed(text),
});

/** An event that runs. */
export const running = (event: { isExist?: boolean } | null | undefined): Gate =>
  gate(() => !!event?.isExist, 'public035');

/** The entries of an event that turns out to be over are drawn anew. */
export const redrawing = ({ test, refuse }: Gate): Gate => ({
  test,
  refuse: () => {
    DispatcherManager.dispatch(GEvent.FUNNY_USER_UPDATE);
    refuse?.();
  },
});

/** A gate that a test of `App.compatible` may waive. */
export const waivable = (waiver: Waiver, closed: Gate): Gate => unless(waivers[waiver], closed);

/** Gates that only count below a VIP grade. */
export const belowVip = (grade: number, ...closed: Gate[]): Gate[] =>
  closed.map((one) => unless(() => standing.vip() >= grade, one));
