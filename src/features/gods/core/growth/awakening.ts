/*
 * Rules for raising what lies beyond a form's own level: its parts, its awakening, talents,
 * training and the skills of the training. They read levels from the one shared form record and
 * prices, tops and attributes from templates, and write nothing themselves; the form books apply
 * them to a player's own record through `who.stateOf`. Control runs from one growth to the next:
 * parts at a high enough level open the awakening, awakenings open talents, and training levels
 * open training skills.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { reached } from '#core/growth/membersAbove';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { AttrTemp } from '#core/tables/templates';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { getGodAttr, getTraAttrRate, trainingCost } from '../curves.ts';
import {
  awakeningParts,
  type FormRecord,
  formOfPart,
  formTemplate,
  mostAwake,
  pageOfTalent,
  talentsInTurn,
} from '../forms.ts';
import { common, FormOp, hasForm, hasForms } from './forms.ts';

const { FlashMsgProxy: Ask } = Outgoing;
const { FLASH_AWAKENING, FLASH_AWAKENING_PART, FLASH_TALENT_SKILL, FLASH_TRAINING, FLASH_TRAINING_SKILL } =
  MasterType;

// Awakening

/** Each form has four parts of its own. Every level of one has a price and attributes of its own. */
export const awakenings: Growth<FormRecord> = {
  ...common,
  master: FLASH_AWAKENING_PART,
  // A part missing from the record counts as level 0, so the gates and `partsReady` treat it as
  // not yet raised.
  grade: ({ godItemInfo }, part) => godItemInfo[part] ?? 0,
  top: (part) => templateOf(awakenings, part)?.maxgrade ?? 0,
  // The price stands in the record of the level to be reached: going from 2 to 3 reads record 3.
  // Where there is no such record the cost is undefined.
  cost: (part, level) => formTemplate(FLASH_AWAKENING_PART, part, level + 1)?.cost,
  gates: (who, part) => {
    const record = who.stateOf(awakenings);
    return [hasForms(record), hasForm(record, formOfPart(part))];
  },
  attributes: (part, level) =>
    TemplateManager.getAttriTempsById(formTemplate(FLASH_AWAKENING_PART, part, level)?.attrid ?? 0),
  send: [Ask.upGodItem, thePart],
  event: [GEvent.FLASH_GOD_ITEM, GEvent.FLASH_UP],
};

/** How many parts of a form have reached the level that its awakening takes next. */
export function partsReady({ godItemInfo, godInfo }: FormRecord, form: number, level = godInfo[form] ?? 0) {
  // The comparison is strict, because a part has to be ahead of the awakening. With the awakening
  // at 2, parts at 3 or more count and one at 2 doesn't.
  const parts = awakeningParts(form);
  return reached(parts.filter((part) => (godItemInfo[part] ?? 0) > level).length, parts.length);
}

/** The awakening itself follows its parts, and costs nothing. */
export const awakened: Growth<FormRecord> = {
  ...common,
  master: FLASH_AWAKENING,
  grade: ({ godInfo }, form) => godInfo[form] ?? 0,
  top: (form) => templateOf(awakened, form)?.maxgrade ?? 0,
  cost: () => undefined,
  gates: (who, form, level) => {
    const record = who.stateOf(awakened);
    // The level being raised is passed on, so the default taken from `godInfo` isn't used here.
    // All parts of the form must be above it, not just some.
    const isReady = () => partsReady(record, form, level).all;
    return [hasForms(record), hasForm(record, form), gate(isReady, 'flash43')];
  },
  // The attributes are found one id after the template's `attrid`. Without a template, -1 + 1 asks
  // for id 0.
  attributes: (form, level) =>
    grownAttributes((templateOf(awakened, form)?.attrid ?? -1) + 1, (value) => getGodAttr(value, level)),
  send: [Ask.upGod, thePart],
  event: [GEvent.FLASH_GOD, GEvent.FLASH_GOD_ITEM, GEvent.FLASH_UP],
};

// Talents

/** They open with the awakening, and those of a page rise in turn. */
export const talents: Growth<FormRecord> = {
  ...common,
  master: FLASH_TALENT_SKILL,
  grade: ({ talSkillInfo }, talent) => talSkillInfo[talent] ?? 0,
  top: (talent) => templateOf(talents, talent)?.maxgrade ?? 0,
  // The count grows with the level: the step from 0 takes one item, the step from 3 takes four.
  cost: (talent, level) => ({ tid: Number(templateOf(talents, talent)?.cost), count: 1 + level }),
  gates(who, talent) {
    const record = who.stateOf(talents);
    // A missing or unreadable `p2` becomes 0, so the talent then needs no awakening.
    const need = Number(templateOf(talents, talent)?.p2) || 0;
    // Only the first talent in the turn of its page passes; the others wait, even if they are
    // awake enough.
    const isNext = () => talentsInTurn(record, pageOfTalent(talent))[0] === talent;
    return [
      hasForms(record),
      gate(() => mostAwake(record) >= need, 'forms_awake_first', need),
      gate(isNext, 'forms_other_talent'),
    ];
  },
  send: [Ask.message31026, FormOp.TALENT, thePart],
  event: [GEvent.FLASH_TAL_SKILL, GEvent.FLASH_GOD, GEvent.FLASH_UP],
};

// Training

/** The one kind of training that there is. */
export const TRAINING = 1;
/** Every ten levels of it are a stage. */
export const STAGE = 10;
const GAIN = 10;
/** One press takes no more than this for a level. */
const MOST = 1000;

function trainingAttributes(kind: number, level: number): AttrTemp | undefined {
  const { attrid, p1 } = formTemplate(FLASH_TRAINING, kind) ?? {};
  // Full stages only: level 25 gives 2, so the `p1` attributes count twice. Below level 10 the
  // stage is 0 and that part is left out.
  const stage = Math.floor(level / STAGE);
  return AttributeUtil.multiAttrAdd2([
    grownAttributes(attrid, (value) => getTraAttrRate(value, level)),
    stage ? grownAttributes(Number(p1), (value) => value * stage) : undefined,
  ]);
}

export const training: Growth<FormRecord> = {
  ...common,
  master: FLASH_TRAINING,
  grade: ({ traInfo }, kind) => traInfo[kind]?.lv ?? 0,
  top: (kind) => templateOf(training, kind)?.maxgrade ?? 0,
  cost: (kind) => ({ tid: Number(templateOf(training, kind)?.cost), count: 1 }),
  gates: (who) => [hasForms(who.stateOf(training))],
  points: {
    have: ({ traInfo }, kind) => traInfo[kind]?.exp ?? 0,
    // The points needed depend on the level alone, not on the kind of training.
    total: (_kind, level) => trainingCost(level),
    gain: () => GAIN,
  },
  attributes: trainingAttributes,
  send: [Ask.upGradeTra, 2, thePart],
  event: [GEvent.FLASH_TRA, GEvent.FLASH_UP],
};

/** The same up to the next level, as far as the goods go. */
export const trainingAll: Growth<FormRecord> = {
  ...training,
  // The limit moves with the present level: at level 7 it is 8, so this way stops at the next
  // level.
  limit: (who, kind) => training.grade(who.stateOf(training), kind) + 1,
  atOnce: MOST,
  fills: true,
  send: [Ask.upGradeTra, 3, thePart],
};

/**
 * From level 0 a skill takes 2 items, from level 3 it takes 5.
 */
export const trainingSkillCount = (level: number): number => 2 + level;

/** What the training teaches, stage by stage. */
export const trainingSkills: Growth<FormRecord> = {
  ...common,
  master: FLASH_TRAINING_SKILL,
  grade: ({ traSkillInfo }, skill) => traSkillInfo[skill] ?? 0,
  top: (skill) => templateOf(trainingSkills, skill)?.maxgrade ?? 0,
  cost: (skill, level) => ({
    tid: Number(templateOf(trainingSkills, skill)?.cost),
    count: trainingSkillCount(level),
  }),
  gates(who, skill) {
    const record = who.stateOf(trainingSkills);
    const { p1 = TRAINING, p2 = 0 } = templateOf(trainingSkills, skill) ?? {};
    // The gate compares training levels, while its message names the stage: a `p2` of 30 needs
    // level 30 and is told as stage 3.
    const isReached = () => training.grade(record, Number(p1)) >= Number(p2);
    return [hasForms(record), gate(isReached, 'flash11', Math.floor(Number(p2) / STAGE))];
  },
  send: [Ask.message31026, FormOp.TRAINING_SKILL, thePart],
  event: [GEvent.FLASH_TRA_SKILL, GEvent.FLASH_TRA, GEvent.FLASH_UP],
};
