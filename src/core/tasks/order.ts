import type { TaskVO } from './TaskVO.ts';

type Order = (a: TaskVO, b: TaskVO) => number;

const id = (task: TaskVO) => task.tid;
const weight = (task: TaskVO) => task.taskTemplate.st ?? 0;
/** The further the task, the earlier it comes. */
const remaining = (task: TaskVO) => -task.pro / task.taskTemplate.maxValue;
const claimed = (task: TaskVO) => (task.isComp ? 1 : 0);
const unfinished = (task: TaskVO) => (task.taskOver ? 0 : 1);
/** To claim, open, claimed. */
const stage = (task: TaskVO) => (task.isComp ? 2 : unfinished(task));

/** The smaller first, by the first key in which two tasks differ. */
function by(...keys: readonly ((task: TaskVO) => number)[]): Order {
  return (a, b) => {
    for (const key of keys) {
      const difference = key(a) - key(b);
      if (difference) return difference;
    }
    return 0;
  };
}

/** Of a task without a template no more is known than whether it was claimed. */
function known(order: Order): Order {
  const unknown = by(claimed, id);
  return (a, b) => (a.hasTemplate && b.hasTemplate ? order : unknown)(a, b);
}

/** The orders in which screens list their tasks. */
export const taskOrders = {
  taskCompareFun: known(by(stage, id)),
  /** Finished ones first, for lists without claimed tasks. */
  taskCompareFun2: by(unfinished, weight, remaining),
  taskCompareFun3: known(by(stage, weight, id)),
  /** The realm's main line. */
  taskCompareFun4: by(id),
  taskCompareFun6: known(by(stage, weight, (task) => (task.isComp ? 0 : id(task)))),
  taskCompareFun7: known(by(stage, weight, id)),
  taskCompareFun8: by(
    stage,
    (task) => (task.isComp ? id(task) : weight(task)),
    (task) => (task.isComp ? 0 : remaining(task)),
  ),
  taskCompareFunById: by(id),
};
