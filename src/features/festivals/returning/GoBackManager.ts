import { App } from '#core/App';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import type { TaskVO } from '#core/tasks/TaskVO';
import { GoBackVO } from './GoBackVO.ts';

/** What awaits a player who was away for long. */
export class GoBackManager {
  readonly gobackVo = new GoBackVO();
  /** The boxes of the tasks, by the player's level. */
  readonly preciewDict: Readonly<Record<number, number | undefined>> = { 1: 539, 2: 540, 3: 541, 4: 542 };

  static get instance(): GoBackManager {
    return instanceOf(GoBackManager);
  }

  /** The tasks have two generations, of which the first is in use. */
  isUseNewConf(): boolean {
    return false;
  }

  /** How many days and how many amounts are rewarded. */
  get getGoBackConfig(): readonly number[] {
    return App.config.getDataByName(ConfigConst.GOBACK_CONFIG) ?? [];
  }

  /** For each box of the tasks: its number, and how many have to be turned in. */
  get getGoBackTaskConfig(): readonly (readonly number[])[] {
    return App.config.getDataByName(ConfigConst.GOBACK_TASK) ?? [];
  }

  /** Amounts to recharge, each with the number of its reward. */
  get getGoBackCharge(): readonly (readonly number[])[] {
    return App.config.getDataByName(ConfigConst.GOBACK_RECHARGE) ?? [];
  }

  /** Packs: number, price, and the tag of what they save. */
  get getGoBackBuy(): readonly (readonly number[])[] {
    return App.config.getDataByName(ConfigConst.OLD_PLAYERS_RETURN) ?? [];
  }

  getPreViewType(): number | undefined {
    return this.preciewDict[this.gobackVo.level];
  }

  /** Of each kind the first task that isn't turned in. */
  get gobackTask(): TaskVO[] {
    const generation = Number(this.isUseNewConf());
    const open: TaskVO[] = [];
    for (const task of Object.values(App.task.gobackTaskDict)) {
      if (!task?.hasTemplate || task.isComp) continue;
      const { p1, p2, type } = task.taskTemplate;
      if (Number(p1) !== this.gobackVo.level || (Number(p2) || 0) !== generation) continue;
      if (!open.some(({ taskTemplate }) => taskTemplate.type === type)) open.push(task);
    }
    return open;
  }
}
