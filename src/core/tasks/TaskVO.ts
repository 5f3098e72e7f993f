import type { TaskTemp } from '../tables/templates.ts';

/** Stands in for the template of a task that has none, or of no task. */
const NO_TEMPLATE: TaskTemp = { tid: 0, title: '', taskType: 0, type: 0, maxValue: 0 };

/** One task, as far as the player has come with it. */
export class TaskVO {
  tid = 0;
  pro = 0;
  /** The partner's progress, in tasks that a couple shares. */
  proAnother = 0;
  /** 1 once the reward has been claimed. */
  isComp = 0;
  /** 1 when each of a couple has to reach the goal, and not both together. */
  both = 0;
  /** How often a repeatable task has been done. */
  repeat = 0;
  start = 0;
  cd = 0;
  taskTemplate: TaskTemp = NO_TEMPLATE;

  get hasTemplate(): boolean {
    return this.taskTemplate !== NO_TEMPLATE;
  }

  /** The goal is reached, whether claimed or not. */
  get taskOver(): boolean {
    return this.hasTemplate && this.pro >= this.taskTemplate.maxValue;
  }
}

/** What the server tells of a task: its id, and what has changed. */
export type TaskRecord = Pick<TaskVO, 'tid'> &
  Partial<Pick<TaskVO, 'pro' | 'proAnother' | 'isComp' | 'both' | 'repeat' | 'start' | 'cd'>>;
