import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { callGod } from './activities.ts';

/** Some gods only hear players of a VIP grade. */
export const mayCall = ({ p5 }: Pick<FunnyVo, 'p5'>): boolean =>
  !(Number.parseInt(String(p5), 10) > (App.vip.vipInfo.vipGrade ?? 0));

/** A god can be called, or be given something. */
export const isCallDue = (record: FunnyVo): boolean =>
  mayCall(record) &&
  !App.callGod.getIsCultivate(record) &&
  (App.callGod.getIsCompleteBtn(record) || App.callGod.getMissionComplete(record));

export const checkCallGodPoint = (): boolean => App.funny.running(callGod).some(isCallDue);
