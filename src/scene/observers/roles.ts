import { applyFields, type FieldRules } from '#core/net/applyFields';
import { RoleVO } from '#core/player/RoleVO';
import { BattleAttr } from '../battle/BattleAttr.ts';
import type { ServerHit } from '../battle/DamageVO.ts';
import type { RoleRecord } from '../battle/records.ts';
import type { RoleAttack } from '../fighters/RoleHandler.ts';

/** A player who joins a map, as the server tells of him. */
export type RoleMessage = Partial<Omit<RoleRecord, 'attr'>> & {
  id: number | string;
  attr?: Partial<BattleAttr>;
};

/** How much life a player has left; the fallen come back at a server second. */
export interface RoleLife extends Pick<RoleRecord, 'buffType' | 'buffTime'> {
  id: number | string;
  h?: number;
  rtime?: number;
}

export interface RoleMove {
  id: number | string;
  x: number;
  y: number;
}

export interface MapHit extends ServerHit {
  fere?: number;
}

/** Somebody has struck: whom, and what is left of them. */
export interface MapAttack extends Omit<RoleAttack, 'd'> {
  u: number | string;
  d?: MapHit[];
}

/** What somebody can change while he is there: what he wears, and who follows him. */
const LOOKS = [
  ...(['apid', 'b', 'w', 'm', 'wing', 'bs', 'spirit', 'treasure'] as const),
  ...(['pet', 'fere', 'fire', 'petName', 'fereName', 'fireName', 'partnerName'] as const),
];
const FIELDS = [
  ...LOOKS,
  ...(['uid', 'id', 'name', 'x', 'y', 'speed', 'lv', 'head', 'cap', 'camp'] as const),
  ...(['familyid', 'familyname', 'fid', 'fgrade', 'duty', 'within', 'apgrade', 'sex'] as const),
  ...(['rtime', 'r', 'type', 'buffType', 'buffTime', 'hfrm'] as const),
];
const rulesOf = (fields: readonly string[]): FieldRules<keyof RoleRecord> =>
  Object.fromEntries(fields.map((field) => [field, {}]));
const RULES = rulesOf(FIELDS);
const LOOK_RULES = rulesOf(LOOKS);

/** Somebody who is known is told of again, and may look otherwise by now. */
export const dress = (record: RoleRecord, message: RoleMessage): void =>
  void applyFields(message, record, LOOK_RULES);

/** The record of a player who has joined. */
export function roleOf(message: RoleMessage): RoleRecord {
  const record = Object.assign(new RoleVO(), { attr: new BattleAttr().take(message.attr) }) as RoleRecord;
  applyFields(message, record, RULES);
  if (!message.uid) record.uid = message.id;
  record.attr.isRole = true;
  record.attr.maxhp ||= record.attr.hp;
  record.attr.lefthp = message.attr?.lefthp ?? record.attr.maxhp;
  return record;
}
