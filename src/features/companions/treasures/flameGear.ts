import { App } from '#core/App';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { partsOf, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { SHARED } from '#core/growth/Look';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { companionsFor } from '../core/arrays.ts';
import { flames } from '../core/companions.ts';

type Grades = Record<string, number>;

/** By piece the grades of what the emperor's flame wears, and under 1 that of its master; under `cap` their power. */
export interface FlameGear {
  fireEquipDict: Grades;
  fireMasterDict: Grades;
}

const { sendFireEquip } = Outgoing.ImmortalMsgProxy;
const { FIRE_EQUIP, FIRE_EQUIP_MASTER, IMM_INFO_UPDATE } = GEvent;
/** What a request raises. */
const [PIECE, MASTER] = [1, 2];

/** The six pieces that the emperor's flame wears. They wait for the flames that open its array. */
export const flameGear: Growth<FlameGear> = {
  master: MasterType.FIRE_EQUIPMENT,
  state: () => App.imm,
  grade: ({ fireEquipDict }, piece) => fireEquipDict[piece] ?? 0,
  top: (piece) => templateOf(flameGear, piece)?.maxgrade ?? 0,
  cost: (piece, grade) => ({
    tid: Number(templateOf(flameGear, piece)?.cost),
    count: growthCurve('cost', grade),
  }),
  gates(who) {
    const owned = Object.values(who.stateOf(flames.raise as Growth<{ sgradeDict: Grades }>).sgradeDict);
    return [
      gate(() => owned.filter((grade) => grade > 0).length >= companionsFor(MasterType.FIRE_ARRAY), 'imm185'),
    ];
  },
  evenly: true,
  send: [sendFireEquip, PIECE, thePart],
  event: [FIRE_EQUIP, IMM_INFO_UPDATE],
  texts: { top: 'imm21' },
};

/** Their master rises once all pieces stand above him, and makes the flame strike harder. */
export const flameMaster: Growth<FlameGear> = {
  master: MasterType.FIRE_EQUIPMENT_MASTER,
  state: () => App.imm,
  grade: ({ fireMasterDict }) => fireMasterDict[SHARED] ?? 0,
  top: () => templateOf(flameMaster, SHARED)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, _part, grade) {
    const state = who.stateOf(flameMaster);
    const pieces = partsOf(flameGear).map((piece) => flameGear.grade(state, piece));
    const { have, need, all } = membersAbove(pieces, grade + 1);
    return [gate(() => all, 'growth_pieces', grade + 1, have, need)];
  },
  attributes: (_part, grade) =>
    AttributeUtil.computeAttrByFun(
      TemplateManager.getAttriTempsById(templateOf(flameMaster, SHARED)?.attrid ?? 0),
      (value) => value * grade,
    ),
  send: [sendFireEquip, MASTER, thePart],
  event: [FIRE_EQUIP_MASTER, FIRE_EQUIP],
  texts: { top: 'imm21' },
};

/** What the master does for the flame at a grade, in words. */
export function masterSkill(grade: number): string {
  const { desc = '', p1 } = templateOf(flameMaster, SHARED) ?? {};
  const percent = Number((((Number(p1) || 0) * grade) / 10).toFixed(1));
  return Language.fill(desc, [percent]).text;
}
