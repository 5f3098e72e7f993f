import { BattleAttr } from '../battle/BattleAttr.ts';
import type { ServerHit } from '../battle/DamageVO.ts';
import type { BossNodeRecord } from '../battle/records.ts';

/** A boss or tower that the server runs, as it tells of it. */
export type BossNode = Partial<Omit<BossNodeRecord, 'attr'>> & {
  id: number | string;
  attr?: Partial<BattleAttr>;
};

/** A boss has struck: which one, and what is left of those it has hit. */
export interface BossAttack {
  u: number | string;
  d?: ServerHit[];
}

export const DEAD = 2;

export function bossOf({ attr, ...node }: BossNode): BossNodeRecord {
  const own = new BattleAttr().take(attr);
  own.maxhp ||= own.hp;
  own.lefthp = attr?.lefthp ?? own.maxhp;
  own.isboss = true;
  return { x: 0, y: 0, speed: 3, isboss: true, ...node, attr: own } as BossNodeRecord;
}
