/*
 * Reduces the client's live state to one object of plain values, so that two snapshots can be
 * compared as a whole. It reads everything from App at the moment of the call and changes nothing
 * there.
 */
import { App } from '#core/App';
import { TASK_KINDS } from '#core/tasks/kinds';
import type { TaskVO } from '#core/tasks/TaskVO';

const OWN = [
  'grade',
  'gp',
  'chapter',
  'gold',
  'point',
  'fjade',
  'fairyism',
  'fcul',
  'vipGrade',
  'award',
] as const;

/**
 * Only these three fields count: two tasks that differ elsewhere look the same in a comparison.
 */
const stateOf = ({ tid, pro, isComp }: TaskVO) => [tid, pro, isComp];

/** What the client believes that the player owns and has done. A reload asks the server for all of it anew. */
export function books() {
  const { playerVo, goods, task, skill, achievement, player } = App;
  const tasks = task as unknown as Record<string, Record<string, TaskVO>>;
  // Goods are sorted by id, so the order of the bags makes no difference. Kinds of tasks without a
  // `dict` add nothing.
  return {
    own: Object.fromEntries(OWN.map((field) => [field, playerVo[field]])),
    power: player.totalCap,
    realm: player.turnupInfo.grade,
    goods: Object.values(goods.bagGroupDict)
      .flatMap((bag) => Object.values(bag))
      .map(({ id, tid, count, btype }) => ({ id, tid, count, btype }))
      .sort((a, b) => a.id - b.id),
    mainTask: stateOf(task.taskVo),
    tasks: TASK_KINDS.flatMap((kind) => ('dict' in kind ? Object.values(tasks[kind.dict]).map(stateOf) : [])),
    skills: Object.entries(skill.actSkillInfos).map(([subType, { grade }]) => [subType, grade]),
    achievement: { ...achievement.achievementVo },
  };
}
