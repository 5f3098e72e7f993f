import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { way } from '#core/tasks/sample/ways';
import { Language } from '#core/text/Language';
import { Way } from './tabs.ts';

/** How far the player is with the tasks of a kind. */
export interface TaskProgress {
  process?: number;
}

/** What the tasks of a season ask for. */
export const TaskKind = { BOSSES: 1, CLIMB: 2, HUNT: 3 } as const;

export const progressOf = ({ actData }: FunnyVo, kind: number): TaskProgress =>
  (actData.p5 as Record<number, TaskProgress | undefined> | undefined)?.[kind] ?? {};

/** The progress belongs to a kind, and each of its bags asks for more of it. */
export function settleTasks(record: FunnyVo): void {
  for (const bag of record.bagList) {
    const { value = 0, p1: kind = 0 } = bag.conditionList[0] ?? {};
    bag.haveFinish = progressOf(record, kind).process ?? 0;
    if (bag.status === BagStatus.DONE) continue;
    bag.status = bag.haveFinish >= value ? BagStatus.CLAIMABLE : BagStatus.UNMET;
  }
}

/** The kinds that a season has tasks of, in their order. */
export const kindsOf = ({ bagList }: FunnyVo): number[] => [
  ...new Set(bagList.map(({ conditionList: [first] }) => first?.p1 ?? 0)),
];

const WAYS = [way.anyBoss, Way.COPY, Way.BOSS];
/** Where the tasks of a kind are done, by its number in `jumps`. */
export const wayOf = (kind = 0): number | undefined => WAYS[kind - 1];

const TITLES = ['season_task_bosses', 'season_task_climb', 'season_task_hunt'] as const;

export const getTitleBySeasonTaskType = (kind: number): string =>
  Language.getString(TITLES[kind - 1] ?? TITLES[0]);

/** Whether a task of a kind waits to be claimed with this progress. */
export function getSeasonTaskLeftRedByType(kind: number, { process = 0 }: TaskProgress): boolean {
  return App.funny.seasonAllFunnyList.some(
    ({ type, bagList }) =>
      type === 30519 &&
      bagList.some(({ status, conditionList: [first] }) => {
        const { value = 0, p1 } = first ?? {};
        return p1 === kind && status !== BagStatus.DONE && process >= value;
      }),
  );
}
