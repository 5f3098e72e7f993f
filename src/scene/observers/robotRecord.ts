import { App } from '#core/App';
import { RoleVO } from '#core/player/RoleVO';
import { GConfig } from '#core/tables/GConfig';
import { StaticData } from '#core/tables/StaticData';
import { StringUtil } from '#core/text/StringUtil';
import { BattleAttr } from '../battle/BattleAttr.ts';
import type { RoleRecord } from '../battle/records.ts';
import { rolls } from '../battle/rolls.ts';

/** Two of the three sects send their people out. */
const SECTS = [1, 2, 3];
const SENT = 2;
/** Ranks of a sect below that of the player. */
const RANKS = 5;

/** Any entry of a list, the first and the last one half as often as the others. */
const any = <T>(list: readonly T[]): T => list[anyIndex(list)];
const anyIndex = ({ length }: { length: number }) => Math.round(rolls.between(0, length - 1));

/** Somebody who looks as if a player of about the same strength stood behind him. */
export function robotOf(id: number, { x, y }: { x: number; y: number }): RoleRecord {
  const { ssite, grade } = App.playerVo;
  const look = GConfig.AVATAR_DEFAULT;
  const robot = Object.assign(new RoleVO(), {
    id,
    x,
    y,
    model: look,
    w: look,
    m: look,
    wing: look,
    attr: new BattleAttr(),
    speed: Math.round(rolls.between(StaticData.ROLE_SPEED - 2, StaticData.ROLE_SPEED)),
    sex: 1 + rolls.index(2),
    name: ssite + StringUtil.randomName(),
  }) as RoleRecord;
  if (grade > StaticData.ROBOT_AVATAR_LV) join(robot);
  else robot.b = any(plainRobes());
  if (grade > StaticData.ROBOT_AVATAR_RANDOM_LV) dressUp(robot);
  else if (grade > StaticData.ROBOT_AVATAR_LV) {
    const { ROBOT_WEAPON_ID: w, ROBOT_BODY_ID: b, ROBOT_MOUNT_ID: m, ROBOT_WING_ID: wing } = StaticData;
    Object.assign(robot, { w, b, m, wing });
  }
  return robot;
}

/** The first people that a player meets differ from him and from each other, if only by the colour of their robes. */
function plainRobes(): readonly string[] {
  const { ROBOT_BODY_LIST: robes, ROBOT_BODY_ID: common } = StaticData;
  return robes.filter((robe) => robe !== common);
}

/** A sect, and a rank that reaches from a little below the player's to the player's realm. */
function join(robot: RoleRecord): void {
  const { fgrade, within } = App.playerVo;
  const lowest = fgrade - RANKS >= RANKS ? fgrade - RANKS : 0;
  const fid = SECTS[rolls.index(SENT)];
  Object.assign(robot, { fid, fgrade: Math.trunc(rolls.between(lowest, within || 0)) });
}

function dressUp(robot: RoleRecord): void {
  robot.apid = any(StaticData.ROBOT_APPELL_LIST);
  robot.w = any(StaticData.ROBOT_WEAPON_LIST);
  robot.b = any(StaticData.ROBOT_BODY_LIST);
  robot.m = any(StaticData.ROBOT_MOUNT_LIST);
  robot.wing = any(StaticData.ROBOT_WING_LIST);
  const pet = anyIndex(StaticData.ROBOT_PET_LIST);
  robot.pet = StaticData.ROBOT_PET_LIST[pet];
  robot.petName = StaticData.ROBOT_PET_NAME_LIST[pet];
}
