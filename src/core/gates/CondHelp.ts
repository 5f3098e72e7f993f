import { contributedTable } from '../contributions.ts';
import type { Standing } from '../growth/Growth.ts';
import { neighbour } from '../neighbours.ts';
import type { ConditionTemp } from '../tables/templates.ts';
import { DateUtil } from '../text/DateUtil.ts';
import { Language } from '../text/Language.ts';
import { realmName } from './realmName.ts';
import { standing, turnOf } from './standing.ts';

/** A kind of condition: how far the player is, and the words for a need. */
export interface Condition {
  value: (who: Standing) => number;
  text: (need: number) => string;
}

declare module '#core/contributions' {
  interface Feature {
    /** Kinds of conditions that templates name by number, read by `CondHelp`. */
    conditions?: Record<number, Condition>;
  }
}

const CHAPTER = 13;
const rebirth: Condition = {
  value: (who) => who.rebirth(),
  text: (need) => Language.getString('412', turnOf(need)),
};

const conditions: Record<number, Condition> = {
  1: { value: (who) => who.level(), text: (need) => Language.getString('public026', need) },
  2: { value: (who) => who.realm(), text: (need) => Language.getString('campaign6', realmName(need)) },
  3: rebirth,
  4: rebirth,
  5: { value: (who) => who.vip(), text: (need) => Language.getString('507', need) },
  6: { value: DateUtil.getDayNumber2, text: (need) => Language.getString('public082', need) },
  [CHAPTER]: { value: (who) => who.chapter(), text: (need) => Language.getString('public044', need) },
};

/** Conditions that are paid instead of reached. Their kind is the id of the goods. */
const GOODS_FROM = 100_000_000;
const goods = neighbour('goods', { getGoodsCount: (_tid: number): number => 0 });

/** The conditions of templates: a kind and a need. */
export class CondHelp {
  /** How far the player is, or somebody whom the server names. */
  static getValue(kind: number, who: Standing = standing): number {
    if (kind >= GOODS_FROM) return goods.getGoodsCount(kind);
    return conditionOf(kind)?.value(who) ?? 0;
  }

  /** Whether the need is met. No kind asks for nothing, a kind that nobody knows is never met. */
  static isReach(kind: number, need: number, who?: Standing): boolean {
    if (!kind) return true;
    return (kind >= GOODS_FROM || !!conditionOf(kind)) && CondHelp.getValue(kind, who) >= need;
  }

  static isFinish(kind: number, need: number, count = 1): boolean {
    return CondHelp.isReach(kind, kind >= GOODS_FROM ? need * count : need);
  }

  /** Whether it is time to announce what opens with the need. */
  static isOpenReach(kind: number, need: number): boolean {
    return CondHelp.isReach(kind, need);
  }

  static getCondText(kind: number, need: number): string {
    return conditionOf(kind)?.text(need) ?? '';
  }
}

/** Conditions that have a table of their own, `conditiontemp`. */
export class ConditionTemplate {
  static checkCompleted({ type, value }: ConditionTemp, who?: Standing): boolean {
    return CondHelp.isReach(type, value, who);
  }
}

function conditionOf(kind: number): Condition | undefined {
  return conditions[kind] ?? contributedTable('conditions')[kind];
}
