import type { RoleVO } from '#core/player/RoleVO';
import type { AvatarRecord } from '../AvatarView.ts';
import type { PathPoint } from '../MapData.ts';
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
  /** The grade of the worn title. */
  apgrade?: number;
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
  /** 3 makes invulnerable until this server second. */
  buffType?: number;
  buffTime?: number;
  /** The frame around the head. */
  hfrm?: number;
}

/** A boss or a tower that the server runs. */
export interface BossNodeRecord extends FighterRecord {
  index?: number;
  /** 2 is dead. */
  state?: number;
  camp?: number;
  /** The server second at which a fallen one returns. */
  rtime?: number;
}

/** Somebody who belongs to the map. */
export interface NpcRecord extends FighterRecord {
  /** With more than one point, its round. */
  paths?: PathPoint[];
  showName?: boolean;
}
