import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';

/** One type has several activities; that of no group is the one that is featured. */
const GROUPED = 20164;

/** The types of the activities that stand by themselves on the festival grounds, in their order. */
export function featuredTypes(): number[] {
  return String(App.funny.activityEntry?.p4 ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number);
}

export function featuredRecord(type: number): FunnyVo | undefined {
  return type === GROUPED ? App.funny.getFunnyP3Type(0, type) : App.funny.getFunnyListType(type)[0];
}
