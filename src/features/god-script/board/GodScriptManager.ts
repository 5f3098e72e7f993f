import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import type { TaskDict } from '#core/tasks/kinds';
import type { TaskVO } from '#core/tasks/TaskVO';
import { later } from '#core/time/later';
import { linkEvents } from './links.ts';
import { isRewardWaiting } from './manualPopVo.ts';
import { isReadable, scriptGates, tellReadable } from './ways.ts';

/** What cooks in the furnace: from when until when, in seconds of the server. */
export interface Alchemy {
  at_: number;
  ae_: number;
}

/** Somebody who helps at the furnace. */
export interface FurnaceHelper {
  uid: number;
  name: string;
  sex: number;
  head: number;
  hfrm: number;
  cap: number;
  vip: number;
  /** 1 while something that they brought waits to be taken, 2 once it was. */
  get: number;
  /** 0 until the player has helped them, too. */
  set: number;
}

/** Somebody in the array of spirits. Not every server tells how strong. */
export type ArrayMember = Pick<FurnaceHelper, 'uid' | 'name' | 'sex' | 'head' | 'hfrm'> & { cap?: number };

export const [IDLE, RUNNING, FINISHED] = [0, 1, 2] as const;

/** Key of `taskRedDict` for the whole manual. */
export const MANUAL = 0;

const DOT_EVENTS = [
  GEvent.GOD_SCRIPT_UPDATE,
  GEvent.TASK_GOD_SCRIPT_UPDATE,
  GEvent.GOD_SCRIPT_BALAST_UPDATE,
  GEvent.GOD_SCRIPT_HELP_UPDATE,
  GEvent.GOD_SCRIPT_MANUAL_UPDATE,
  GEvent.TASK_MANUAL_UPDATE,
  GEvent.GOODS_UPDATE,
  GEvent.CHAPTER_CHANGE,
];

/** The script of the gods: its level, which opens other features, and what is done around it. `App.godScript` */
export class GodScriptManager {
  readonly disposed = false;
  /** The highest level that is active. */
  godLv = 0;
  /** The tasks whose reward was taken, by their keys. */
  readonly godTaskData: Record<string, number> = {};
  readonly riverModData: Record<string, number> = {};
  /** The river that the board shows. */
  godUseId = 0;
  /** By furnace foods. */
  readonly godSeatAlchemData: Record<number, Alchemy> = {};
  /** Who helps, and the food that their help is for. */
  readonly godScriptInfo = { sonType: 0, list: [] as FurnaceHelper[] };
  readonly polySpiritInfo = {
    list: [] as (ArrayMember | null | undefined)[],
    poly_count: 0,
    grade: 0,
    jade: 0,
  };
  readonly manualInfo: Record<string, number> & { g: number } = { g: 0 };
  /** Tasks done in each category of the manual. */
  readonly taskOkNumDict: Record<number, number> = {};
  /** Categories in which something waits. The task manager adds to them. */
  readonly taskRedDict: Record<number, boolean> = {};
  private forgetFurnace = () => {};

  init(): void {
    DispatcherManager.addListener(GEvent.GOD_SCRIPT_BALAST_UPDATE, this.awaitFurnace, this);
    for (const event of new Set([...DOT_EVENTS, ...linkEvents()]))
      DispatcherManager.addListener(event, this.updateDots, this);
  }

  getAlchemStatus(food: number): typeof IDLE | typeof RUNNING | typeof FINISHED {
    const end = this.godSeatAlchemData[food]?.ae_;
    if (!end) return IDLE;
    return App.clock.serverSecond < end ? RUNNING : FINISHED;
  }

  updateManualAllRed(): void {
    const categories = Object.entries<TaskDict>(App.task.manualCTaskDict);
    for (const [category, tasks] of categories) {
      this.taskRedDict[Number(category)] = Object.values(tasks).some(
        ({ taskOver, isComp }) => taskOver && !isComp,
      );
    }
    this.taskRedDict[MANUAL] =
      categories.some(([category]) => this.taskRedDict[Number(category)]) || isRewardWaiting(this.manualInfo);
  }

  /** What a category lists: of each ladder the claimed tasks and the next one. */
  updateTask(tasks: readonly TaskVO[]): TaskVO[] {
    const open = new Set<number>();
    return [...tasks]
      .filter(({ hasTemplate }) => hasTemplate)
      .sort(App.task.taskCompareFunById)
      .filter(({ isComp, taskTemplate: { type } }) => {
        if (isComp || open.has(type)) return !!isComp;
        open.add(type);
        return true;
      });
  }

  // Whether what the script opens is open to the player

  checkOpenPolySpirit(): boolean {
    return isReadable('openPolySpirit', UIConst.POLY_SPIRIT);
  }

  checkOpenBlastFurnace(): boolean {
    return isReadable('openBlastFurnace', 'BlastFurnaceFrame');
  }

  checkOpenTeacher(): boolean {
    return isReadable('openApprenticeShipframe', UIConst.APPRENTICE_SHIP);
  }

  checkOpenTotem(): boolean {
    return isReadable('openAnimalTower', UIConst.TENDONS);
  }

  checkOpenTrial(): boolean {
    return isReadable('openCampaign', UIConst.CAMPAIGN, 5);
  }

  checkOpenMagicPractic(): boolean {
    return isReadable('openMagicPractice', UIConst.MAGIC_PRACTICE);
  }

  checkOpenImmBattle(): boolean {
    return isReadable('openImmBattle', UIConst.IMM_BATTLE);
  }

  checkopenSwordRaids(): boolean {
    return isReadable('openSwordRaids', UIConst.CAMPAIGN, 4);
  }

  checkOpenChild(): boolean {
    return isReadable('openChild', UIConst.CHILD_AGE, 0, scriptGates.child);
  }

  checkOpenCP(notify = false): boolean {
    const isOpen = isReadable('openCP', UIConst.CPFRAME, 0, scriptGates.marriage);
    if (!isOpen && notify) tellReadable(UIConst.CPFRAME, scriptGates.marriage);
    return isOpen;
  }

  $delayExecute(): void {
    DispatcherManager.dispatch(GEvent.GOD_SCRIPT_RED_UPDATE);
  }

  private updateDots(): void {
    App.enterFrame.addDelay(this);
  }

  /** No message tells that something is ready. */
  private awaitFurnace(): void {
    this.forgetFurnace();
    const now = App.clock.serverSecond;
    const ends = Object.values(this.godSeatAlchemData).flatMap(({ ae_: end }) => (end > now ? [end] : []));
    if (!ends.length) return;
    this.forgetFurnace = later(this, (Math.min(...ends) - now + 1) * 1000, () => {
      this.updateDots();
      this.awaitFurnace();
    });
  }
}
