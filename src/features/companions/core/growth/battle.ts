/*
 * Describes two growths of partners who fight by themselves: the pieces of equipment, which cost
 * goods, and the masters of the groups, which cost nothing but wait for the pieces. Both read
 * `App.imm.immBattleInfo` and send the same request with a different operation. The master also
 * listens to the event of the equipment, because the pieces decide whether it can rise.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { membersAbove } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { ImmortalBattleVo } from '../records.ts';
import { BattleOp } from '../requests.ts';

const { sendImmBattle } = Outgoing.ImmortalMsgProxy;

const common = { state: () => App.imm.immBattleInfo, texts: { top: 'imm21' } } as const;

/** The equipment of partners who fight by themselves, by piece. */
export const battleEquip: Growth<ImmortalBattleVo> = {
  ...common,
  master: MasterType.BATTLE_PARTNER_EQUIPMENT,
  grade: ({ battleHimeEquipInfo }, piece) => battleHimeEquipInfo[piece] ?? 0,
  // Without a template the top is 0, the same as the starting grade, so nothing is left to raise.
  top: (piece) => templateOf(battleEquip, piece)?.maxgrade ?? 0,
  cost: (piece) => ({ tid: Number(templateOf(battleEquip, piece)?.cost), count: 1 }),
  // Each grade has a record of its own.
  attributes: (piece, grade) =>
    TemplateManager.getAttriTempsById((templateOf(battleEquip, piece)?.attrid ?? 0) + grade),
  send: [sendImmBattle, BattleOp.EQUIP, thePart],
  event: GEvent.IMMORTAL_BATTLE_EQUIP_INFO,
};

/** The master of a partner's equipment rises once all pieces of her group stand above him. */
export const battleMaster: Growth<ImmortalBattleVo> = {
  ...common,
  master: MasterType.BATTLE_PARTNER_GROUP,
  grade: ({ battleHimeMasterInfo }, group) => battleHimeMasterInfo[group] ?? 0,
  top: (group) => templateOf(battleMaster, group)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, group, grade) {
    const pieces = parseNotation(templateOf(battleMaster, group)?.p5, 'numbers');
    const { battleHimeEquipInfo } = who.stateOf(battleMaster);
    // The grades are read when `gates` is called, not when the gate is tested, so a gate that is
    // kept judges by the older state.
    const grades = pieces.map((piece) => battleHimeEquipInfo[piece]);
    // A master at grade 2 has its pieces measured against 3.
    return [gate(() => membersAbove(grades, grade + 1).all, 'imm147')];
  },
  send: [sendImmBattle, BattleOp.MASTER, thePart],
  event: [GEvent.IMMORTAL_BATTLE_MASTER_INFO, GEvent.IMMORTAL_BATTLE_EQUIP_INFO],
};
