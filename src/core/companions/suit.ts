import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { type Gate, gate } from '../gates/passes.ts';
import { realmName } from '../gates/realmName.ts';
import { turnOf } from '../gates/standing.ts';
import type { Standing } from '../growth/Growth.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { GoodsSonList } from '../tables/GoodsSonList.ts';
import { StaticData } from '../tables/StaticData.ts';

/** The grade of the realm from which on partners wear gear of a kind; 0 for all other gear. */
export function realmForPiece(kind: number): number {
  const grades = parseNotation(TemplateManager.getConfigValue(ConfigConst.SEND_FERE_POSITION), 'table');
  return grades[GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.indexOf(kind)] ?? 0;
}

/** What a player needs before the partners can wear gear of a kind. No other gear asks for it. */
export function suitGates(kind: number, { realm, rebirth }: Pick<Standing, 'realm' | 'rebirth'>): Gate[] {
  if (!GoodsSonList.IMMORTAL_EQUIP_TYPE_ARRAY.includes(kind)) return [];
  const { IMM_FERE_SUIT_TU } = StaticData;
  const need = realmForPiece(kind);
  return [
    gate(() => rebirth() >= IMM_FERE_SUIT_TU, '412', turnOf(IMM_FERE_SUIT_TU)),
    gate(() => realm() >= need, 'imm73', realmName(need)),
  ];
}
