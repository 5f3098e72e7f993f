import { standing } from '#core/gates/standing';
import { instanceOf } from '#core/services';
import { InsideChargeType } from '#core/tables/InsideChargeType';
import type { InsideChargeTemp } from '#core/tables/templates';
import { chargeLevels, type InsideCharge } from './InsideChargeManager.ts';

export const DRAWN = 2;

/** The player's turn, and which of its prizes are drawn. */
class FightDrawVo {
  id: number = InsideChargeType.FIGHT_DRAW;
  p2 = 1;
  levelList: { id: number; status: number }[] = [];
}

/** Draws that the player's power opens, in turns of several prizes. */
export class FightDrawManager {
  readonly data = new FightDrawVo();
  /** What was drawn last, and whether that was the last prize of the turn before. */
  lastItemId: number | null = null;
  isNextTurn = false;

  static get instance(): FightDrawManager {
    return instanceOf(FightDrawManager);
  }

  /** Each prize with its count and state, as a text. */
  getAllItem(): string[] {
    return this.data.levelList.map(({ id, status }) => `${this.getTidAndCount(id) ?? ''},${status}`);
  }

  getTidAndCount(id: number): string | undefined {
    return templates().find(({ tid }) => Number(tid) === id)?.p5;
  }

  getTurnAllBagLevel(turn: number): InsideChargeTemp[] {
    return chargeLevels(InsideChargeType.FIGHT_DRAW, turn);
  }

  /** The power that opens the next draw. */
  getNearCap(): number | undefined {
    return templates().find(({ p4 }) => p4 > standing.power())?.p4;
  }

  getItemById(id: number): FightDrawVo['levelList'][number] | undefined {
    return this.data.levelList.find((prize) => prize.id === id);
  }

  /** Its place on the board; −1 for none. */
  getLastRewardIndex(): number {
    return (templates().find(({ tid }) => Number(tid) === this.lastItemId)?.level ?? 0) - 1;
  }

  /** How many more draws the player's power opens in this turn. */
  get drawsLeft(): number {
    const opened = this.getTurnAllBagLevel(this.data.p2).filter(({ p4 }) => p4 <= standing.power()).length;
    return Math.max(0, opened - this.data.levelList.filter(({ status }) => status === DRAWN).length);
  }

  /** Finds out what a change has drawn, before it is taken. */
  saveLastReward({ p2: turn = 1, levelList = [] }: InsideCharge): void {
    const drawn = levelList.filter(({ status }) => status === DRAWN);
    const fresh = drawn.find(({ id }) => this.getItemById(id)?.status === 0);
    this.isNextTurn = !fresh && !drawn.length && turn > 1;
    const last = this.isNextTurn ? this.getTurnAllBagLevel(turn - 1).filter(({ level }) => level === 1) : [];
    this.lastItemId = fresh?.id ?? (last.length ? Math.max(...last.map(({ tid }) => Number(tid))) : null);
  }
}

/** By their ids. */
const templates = () =>
  chargeLevels(InsideChargeType.FIGHT_DRAW).sort((a, b) => Number(a.tid) - Number(b.tid));
