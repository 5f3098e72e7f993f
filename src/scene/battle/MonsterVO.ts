import type { PathPoint } from '../MapData.ts';
import { AvatarType } from './AvatarType.ts';
import { BattleAttr } from './BattleAttr.ts';

/** A foe on the map. */
export class MonsterVO {
  id: number | string = 0;
  name = '';
  x = 0;
  y = 0;
  model = '';
  speed = 4;
  type: number = AvatarType.MONSTER;
  attr = new BattleAttr();
  /** The distance from which it strikes. */
  atkdis = 0;
  nodeId: number | string = 0;
  nodeType = 1;
  paths: PathPoint[] = [];
  isboss = false;
  showName = true;
  buffType = 0;
  /** Server second. */
  buffTime = 0;
}
