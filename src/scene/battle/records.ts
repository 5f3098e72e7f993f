import type { RoleVO } from '#core/player/RoleVO';
import type { AvatarRecord } from '../AvatarView.ts';
import type { BattleAttr } from './BattleAttr.ts';

/** What every fighter's record has. */
export interface FighterRecord extends AvatarRecord {
  attr: BattleAttr;
  type?: number;
  nodeType?: number | string;
  /** 3 makes invulnerable until this server second. */
  buffType?: number;
  buffTime?: number;
}

/** The record of a player, another one, or a robot. */
export interface RoleRecord extends RoleVO {
  attr: BattleAttr;
  /** Followers that the role has. */
  pet?: string | number;
  fere?: string | number;
  fire?: string | number;
  petName?: string;
  fereName?: string;
  fireName?: string;
  petSkill?: number;
  sfs?: number;
  /** Server second of the next revival. */
  rtime: number;
}
