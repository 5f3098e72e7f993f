import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Argument, type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { AttrTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { godWillAttrAdd, godwillCost } from '../curves.ts';
import { type AttrGroups, equipAttr, type GodRecord, getEquipCount, PIECES, stepAttr } from '../gods.ts';

const { GodWillMsgProxy: Ask } = Outgoing;

const common = { state: (): GodRecord => App.godwill, texts: { top: 'god_artifact10' } } as const;

const whole = (groups: AttrGroups | undefined): AttrTemp | undefined =>
  groups && AttributeUtil.multiAttrAdd2([groups[1], groups[2]]);

/** Whoever hasn't come can't be taught or dressed. */
const hasCome = ({ gwStepDic }: GodRecord, god: number) => gate(() => gwStepDic[god] > 0, 'godwill35');

/** Brings gods to the player who have answered a call, and raises them step by step, with a seal of their own. */
export const godSteps: Growth<GodRecord> = {
  ...common,
  master: MasterType.GOD_STEP,
  grade: ({ gwStepDic }, god) => gwStepDic[god] ?? 0,
  top: (god) => templateOf(godSteps, god)?.maxgrade ?? 0,
  cost: (god) => ({ tid: Number(templateOf(godSteps, god)?.cost), count: 1 }),
  gates: (who, god, step) => [
    !step && {
      // Those who hide can't be called.
      test: () => !!templateOf(godCulture, god)?.hide || who.stateOf(godSteps).gwCallStateInfo[god] > 0,
      refuse: () => App.ui.openMain(UIConst.GOD_WILL_CALL, god),
    },
  ],
  attributes: (god, step) => whole(stepAttr(god, step)),
  send: [Ask.sendGodWillStep, 1, thePart],
  event: GEvent.GOD_WILL_INFO,
};

/** So much experience lies in what the culture takes. */
const CULTURE_GAIN = 10;
/** Whoever is taught up to the next grade takes no more than this at once. */
const MOST = 1000;

/** Teaches gods grade by grade: one press, one gift. */
export const godCulture: Growth<GodRecord> = {
  ...common,
  master: MasterType.GOD,
  grade: ({ gwGradeDic }, god) => gwGradeDic[god] ?? 0,
  top: (god) => templateOf(godCulture, god)?.maxgrade ?? 0,
  cost: (god) => ({ tid: Number(templateOf(godCulture, god)?.cost), count: 1 }),
  gates: (who, god) => [hasCome(who.stateOf(godCulture), god)],
  points: {
    have: ({ gwGpDic }, god) => gwGpDic[god] ?? 0,
    total: (_god, grade) => godwillCost(grade),
    gain: () => CULTURE_GAIN,
  },
  send: [Ask.sendGodWillUpGrade, thePart, 1],
  event: GEvent.GOD_WILL_INFO,
};

/** The same up to the next grade, as far as the gifts go. */
export const godCultureAll: Growth<GodRecord> = {
  ...godCulture,
  limit: (who, god) => godCulture.grade(who.stateOf(godCulture), god) + 1,
  atOnce: MOST,
  fills: true,
  send: [Ask.sendGodWillUpGrade, thePart, 2],
};

// Equipment: a part is a piece of a god.

export const pieceOf = (god: number, piece: number): number => 10 * god + piece;
export const godOfPiece = (part: number): number => Math.floor(part / 10);
export const kindOfPiece = (part: number): number => part % 10;

const theGod: Argument = (part) => godOfPiece(part);
const theKind: Argument = (part) => kindOfPiece(part);

const subTypes = (master: number): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {}).map(Number);

export const godGear: Growth<GodRecord> = {
  ...common,
  master: MasterType.GOD_EQUIPMENT,
  get parts() {
    const kinds = subTypes(MasterType.GOD_EQUIPMENT);
    return subTypes(MasterType.GOD).flatMap((god) => kinds.map((kind) => pieceOf(god, kind)));
  },
  subType: kindOfPiece,
  grade: ({ gwEquipDic }, part) => gwEquipDic[godOfPiece(part)]?.[kindOfPiece(part)] ?? 0,
  top: (part) => templateOf(godGear, part)?.maxgrade ?? 0,
  cost: (part, level) => ({ tid: Number(templateOf(godGear, part)?.cost), count: 1 + Math.floor(level / 5) }),
  gates: (who, part) => [hasCome(who.stateOf(godGear), godOfPiece(part))],
  attributes: (part, level) => whole(equipAttr(kindOfPiece(part), level)),
  send: [Ask.sendGodWillEquipStep, 1, theGod, theKind],
  event: GEvent.GOD_WILL_EQUIP_INFO,
};

/** A god's master rises with the level that all six pieces have, and makes the steps worth more. */
export const godMasters: Growth<GodRecord> = {
  ...common,
  master: MasterType.GOD,
  grade: ({ masterDic }, god) => masterDic[god] ?? 0,
  top: (god) => godGear.top(pieceOf(god, 1)),
  cost: () => undefined,
  gates: (who, god, phase) => [
    gate(() => getEquipCount(who.stateOf(godMasters), god, phase + 1) >= PIECES, 'godwill19', phase + 1),
  ],
  // It gives nothing by itself. This much it adds to the steps, in tenths of a percent.
  attributes: (_god, phase) => ({ p2: 1000 * godWillAttrAdd(phase) }),
  send: [Ask.sendGodWillMaster, undefined, thePart],
  event: GEvent.GOD_WILL_EQUIP_INFO,
};

/** How many gods have come. */
export const activated = ({ gwStepDic }: Pick<GodRecord, 'gwStepDic'>): number =>
  Object.values(gwStepDic).filter((step) => step > 0).length;

/** The skill that calls the gods into a fight grows with their number. */
export const godSkill: Growth<GodRecord> = {
  ...common,
  master: MasterType.GOD_WILL_SKILL,
  grade: ({ skillgrade }) => skillgrade,
  top: (skill) =>
    Object.keys(
      TemplateManager.upgradeTempCate?.getGradeTempByMasTypeAndSubType(MasterType.GOD_WILL_SKILL, skill) ??
        {},
    ).length,
  cost: () => undefined,
  gates: (who, skill, grade) => [
    gate(
      () => activated(who.stateOf(godSkill)) >= Number(templateOf(godSkill, skill, grade + 1)?.p1),
      'godwill24',
    ),
  ],
  attributes: () => undefined,
  send: [Ask.sendTenMountSkillUpgrade, undefined, 1, 1],
  event: [GEvent.GOD_WILL_SKILL_INFO, GEvent.GOD_WILL_INFO],
  texts: { ...common.texts, sent: 'skill079' },
};
