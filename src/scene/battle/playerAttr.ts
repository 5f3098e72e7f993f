import { App } from '#core/App';
import type { BattleAttr } from './BattleAttr.ts';
import { currMapHp } from './damage/sceneRules.ts';

/** Brings a record to what the player has now. Wounds stay, in proportion; a fresh record has full life. */
export function takePlayer(attr: BattleAttr): BattleAttr {
  const { playerAttrsInfo, playerVo } = App.player;
  const life = attr.maxhp ? attr.lefthp / attr.maxhp : 1;
  attr.take(playerAttrsInfo);
  attr.id = playerVo.uid;
  attr.grade = playerVo.grade;
  attr.isRole = true;
  attr.maxhp = Math.round(currMapHp(playerAttrsInfo, App.scene.sceneType));
  attr.lefthp = Math.ceil(attr.maxhp * life);
  return attr;
}
