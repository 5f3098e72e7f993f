import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { MonterRecordBtnVo } from './MonterRecordBtnVo.ts';

const SWITCH = 1078;
/** So many tasks make up a stage. */
export const STAGE_TASKS = 10;

/** Monsters to hunt, stage by stage: ten tasks each, and a prize for all of them. */
export class MonterRecordManager {
  private monterRecordInfo = new MonterRecordBtnVo();

  get MonterRecordInfo(): MonterRecordBtnVo {
    return this.monterRecordInfo;
  }

  set MonterRecordInfo(record: MonterRecordBtnVo) {
    this.monterRecordInfo = record;
  }

  get Stage(): number {
    return this.monterRecordInfo.stage;
  }

  get taskOkList(): MonterRecordBtnVo['taskOkList'] {
    return this.monterRecordInfo.taskOkList;
  }

  /** The finished tasks of a stage, counted from 1. */
  taskOkListByID(stage: number): readonly number[] | undefined {
    return this.taskOkList?.[stage];
  }

  /** Not 0 once the prize of a stage, counted from 0, is claimed. */
  PrizeStatus(stage: number): number {
    return this.monterRecordInfo.awardStatus & (1 << stage);
  }

  /** The ids of a stage's tasks, counted from 0; none beyond the last one. */
  tasksOf(stage: number): readonly number[] {
    return parseNotation(TemplateManager.getConfigValue(ConfigConst.MONTER_RECORD + (stage + 1)), 'numbers');
  }

  /** How many stages there are. */
  get stages(): number {
    let count = 0;
    while (this.tasksOf(count).length) count++;
    return count;
  }

  /** A task of the present stage is done, and its reward waits. */
  checkTask(): boolean {
    return this.tasksOf(this.Stage).some((tid) => {
      const task = App.task.monterRecordTaskDict[tid];
      return !!task?.taskOver && !task.isComp;
    });
  }

  /** All tasks of the present stage are done, and its prize waits. */
  get isPrizeWaiting(): boolean {
    return !this.PrizeStatus(this.Stage) && this.taskOkListByID(this.Stage + 1)?.length === STAGE_TASKS;
  }

  get isOpen(): boolean {
    return isopen(SWITCH) && standing.chapter() >= StaticData.MONTERRECORD_OPEN_CHARTER;
  }

  checkMonterRecord(): boolean {
    if (!this.taskOkList || !this.isOpen || this.PrizeStatus(this.Stage)) return false;
    return this.isPrizeWaiting || this.checkTask();
  }
}
