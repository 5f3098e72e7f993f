import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { ChildAloneVo } from './ChildAloneVo.ts';

/** Grades of the ten privileges from which on there is a place. */
export const PLACES: Record<number, number> = { 1: 1, 2: 3, 3: 5 };
export const TRAINING_HOURS = 8;
/** What a child brings back, in `previewtemp`. */
export const TRAINING_GOODS = '1228_1';
/** The server's switch for all of it. */
export const SWITCH = 6039;

/** The kinds of children that are grown enough to train alone. */
export const trainable = (): number[] =>
  Object.entries(App.child.childInfo.skinUpGradeInfo)
    .filter(([, grade]) => grade)
    .map(([kind]) => Number(kind));

/** Those who don't train anywhere now. */
export const freeChildren = (): number[] => trainable().filter((kind) => !getChildAloneBySonType(kind));

/** Why a place is closed; nothing for an open one. */
export function getChildAloneOpen(type: number): string | undefined {
  const card = App.privilege.tenPrivilegeVo;
  if (!card || card.isOver) return Language.getString('places_card');
  return card.grade < PLACES[type] ? Language.getString('places_grade', PLACES[type]) : undefined;
}

export function getChildAloneBySonType(kind: number): boolean {
  return App.privilege.childAloneList.some(({ son }) => son === kind);
}

/** Looks anew which children there are, before the places are shown. */
export function getChildAloneList(): void {
  App.child.childInfo.childAloneList = trainable();
  App.privilege.childAloneList.sort((a, b) => a.type - b.type);
}

/** Those where something can be done come first. */
export const voSort = (a: ChildAloneVo, b: ChildAloneVo): number => Number(b.isRed) - Number(a.isRed);
