import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import type { RoleRecord } from '../battle/records.ts';

const family = neighbour('family', { info: { familyId: '' as number | string, name: '' } });

/**
 * Whether somebody is the player, or on his side: as the map says, or else of his family. Who has no family is on
 * nobody's side.
 */
export function isAlly(role: RoleRecord): boolean {
  if (String(role.id) === String(App.playerVo.uid)) return true;
  const { isFoe } = App.scene.row.sides ?? {};
  return isFoe ? !isFoe(role) : !!role.familyid && role.familyid === family.info.familyId;
}

/** The player's own record on the map, with what others read of him. */
export function ownRecord(): RoleRecord | null {
  const { data } = App.player.playerHandler ?? {};
  if (!data) return null;
  const { familyId: familyid, name: familyname } = family.info;
  const { name, sex, currentHead: head } = App.playerVo;
  return Object.assign(data, { familyid, familyname, name, sex, head, cap: App.player.playerAttrsInfo.cap });
}

/** Life in percent, from 0 for the dead to 100. */
export function lifeOf(attr: { lefthp: number; maxhp: number }, isDead = false): number {
  const share = isDead || !attr.maxhp ? 0 : (attr.lefthp / attr.maxhp) * 100;
  return Math.min(100, Math.max(0, share));
}
