import { ObjectUtil } from '#core/ObjectUtil';
import { AvatarType } from '../battle/AvatarType.ts';
import { BattleAttr } from '../battle/BattleAttr.ts';
import { RobotVO } from './RobotVO.ts';

/** Somebody who isn't there, as the server tells of him: how strong he is, his looks and skills. */
export interface RobotMessage {
  attr?: object;
  [field: string]: unknown;
}

/** The record of a fighter that the client plays in somebody's place: a rival (`r`), or one at the player's side. */
export function robotOf({ attr, ...fields }: RobotMessage, r: boolean): RobotVO {
  const robot = new RobotVO();
  ObjectUtil.oto(fields, robot);
  return Object.assign(robot, { type: AvatarType.ROBOT, attr: new BattleAttr().setAttrTemp(attr), r });
}
