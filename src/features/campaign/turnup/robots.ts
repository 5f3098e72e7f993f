import { App } from '#core/App';
import type { RoleVO } from '#core/player/RoleVO';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { GMath } from '#core/text/GMath';
import { AvatarType } from '#scene/battle/AvatarType';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { RobotVO } from '#scene/fighters/RobotVO';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { robotOf } from '#scene/observers/robotRecord';

/** A player whose mirror image one fights. */
export interface Opponent {
  type?: number;
  head?: number;
  attr?: object;
  [field: string]: unknown;
}

/** Where a fight of each kind leads back to: a screen and its tab. */
const RETURNS: Record<number, [screen: string, tab?: number] | undefined> = {
  [RobotVO.martialart_head]: [UIConst.LEADER],
  [RobotVO.martialart_provoke]: [UIConst.SPORTS, 0],
  [RobotVO.arena]: [UIConst.SPORTS, 1],
  [RobotVO.dragon_robot]: [UIConst.DRAGON_CRAFT, 0],
};

/** The opponents of the next fight against a mirror image. */
export const robotList: RobotVO[] = [];

/** Makes the mirror image of another player, and leads to the place where it is fought. */
export function addRobot(role: Opponent | undefined, kind: number): void {
  if (!role) return;
  const { attr, type = 0, head = 1, ...fields } = role;
  const robot = Object.assign(new RobotVO(), fields);
  robot.attr = Object.assign(new BattleAttr(), attr);
  robot.type = AvatarType.ROBOT;
  robot.ver = type;
  robot.ret = kind;
  robot.mustwin = ComputeFormula.mirrorMustwin(App.player.playerAttrsInfo, robot);
  robot.head = robot.sex = head;
  robotList.splice(0, robotList.length, robot);
  const isDragon = kind === RobotVO.dragon_robot;
  const map = isDragon ? StaticData.DRAGON_DOOR_ID : StaticData.MIRROR_MAP_ID;
  if (isDragon) App.ui.closeAll();
  const back = RETURNS[kind];
  if (back) App.ui.enterMapOpenUI(map, back[0], null, false, ...back.slice(1));
  App.scene.enter(map);
}

/** Somebody who seems to be a player. */
export function getRobotRoleVo(id: number): RoleVO {
  const speed = Math.round(GMath.random(2, 4));
  return Object.assign(robotOf(id, { x: 0, y: 0 }), { speed, type: AvatarType.ROBOT }) as RoleVO;
}
