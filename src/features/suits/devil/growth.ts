import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { Bag } from '#core/goods/bags';
import { templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import type { SuperSuitRecord } from '../core/SuperSuitRecord.ts';

/** From a part to the kind of its pieces. */
const PIECES = 343_000;

/** The ten parts in the order of the screen. */
export const DEVIL_PARTS: readonly number[] = GoodsSonList.DEVISUIT_EQUIP_TYPE_ARRAY.map(
  (kind) => kind - PIECES,
);

const isOpen = (who: Raiser) => [
  gate(
    () => turnOf(who.rebirth()) >= StaticData.DEVIL_OPEN_TURN_GRADE,
    '412',
    StaticData.DEVIL_OPEN_TURN_GRADE,
  ),
];

/** The goods of which a part is made. */
export const devilPiece = (part: number): number => Number(templateOf(devilGrades, part)?.cost) || 0;

const piecesFor = (grade: number): number => 1 + Math.floor(grade / 5);

/** Where the pieces of a part lie in the bag. */
const stackOf = (part: number) =>
  App.goods.getGoodsListByBagType(Bag.MAIN).find(({ tid }) => tid === devilPiece(part))?.id;

/** The parts of the devil suit rise by more pieces of their kind, which are used up. */
export const devilGrades: Growth<SuperSuitRecord> = {
  master: MasterType.DEVIL_SUIT_PART,
  parts: DEVIL_PARTS,
  state: () => App.superSuit,
  grade: ({ devilGradeInfo }, part) => devilGradeInfo[part] ?? 0,
  top: (part) => templateOf(devilGrades, part)?.maxgrade ?? 0,
  gates: isOpen,
  cost: (part, grade) => ({ tid: devilPiece(part), count: piecesFor(grade) }),
  send: [Outgoing.GoodsMsgProxy.useGoods, stackOf, (_part: number, grade: number) => piecesFor(grade)],
  event: GEvent.DEVILSUIT_GRADE_UPDATE,
  sound: SoundIds.STORE,
};

/** Each part evolves by itself, which unlocks its skills. */
export const devilEvolution: Growth<SuperSuitRecord> = {
  master: MasterType.DEVIL_SUIT_EVOLUTION,
  parts: DEVIL_PARTS,
  state: () => App.superSuit,
  grade: ({ devilEvoGradeInfo }, part) => devilEvoGradeInfo[part] ?? 0,
  top: (part) => templateOf(devilEvolution, part)?.maxgrade ?? 0,
  gates: isOpen,
  cost: (part, grade) => ({
    tid: Number(templateOf(devilEvolution, part)?.cost) || 0,
    count: growthCurve('cost', grade + 1, 2),
  }),
  send: [Outgoing.SuperSuitMsgProxy.sendDevilEvoUpgrade, thePart],
  event: GEvent.DEVISUIT_EVO_UPDATE,
  sound: SoundIds.STORE,
  texts: { top: 'public014', sent: 'ssuit30' },
};

export interface DevilSkill {
  part: number;
  /** Part x 1000 + its number, 1 to 4. */
  id: number;
  /** The evolution that unlocks it. */
  from: number;
  /** What it gives for each grade of its part. */
  attribute: number;
}

/** The four skills of a part. */
export function devilSkills(part: number): DevilSkill[] {
  const rows = parseNotation(templateOf(devilEvolution, part)?.p5, 'rows');
  return rows.map(([from, attribute], index) => ({ part, id: part * 1000 + index + 1, from, attribute }));
}
