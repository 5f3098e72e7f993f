import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import { type Growth, type Raiser, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { TextKey } from '#core/text/TextTable';
import { allLevels, type FormRecord, formOfPassive, formTemplate, godOfForm, subTypesOf } from '../forms.ts';
import { godSteps } from './gods.ts';

const { FlashMsgProxy: Ask } = Outgoing;
const { FLASH_COMPANION, FLASH_PASSIVE_SKILL, FLASH_AWAKENING_PART, FLASH_MAIN_SKILL, GOD_STEP } = MasterType;

/** What can be asked for forms by the one request that they share. */
export const FormOp = {
  RAISE: 1,
  USE: 2,
  HELPERS: 3,
  TALENT: 4,
  TRAINING_SKILL: 5,
  MEMORY: 6,
  MEMORY_SKILL: 7,
} as const;

export const common = { state: (): FormRecord => App.flash, texts: { top: 'store111' } } as const;

/** Said with the request. */
const sent =
  (raising: TextKey) =>
  (level: number): TextKey =>
    level ? raising : '486';

/** Whoever has no form at all can raise nothing that forms share. */
export const hasForms = (record: FormRecord) => gate(() => allLevels(record) > 0, 'flash30');
export const hasForm = ({ upInfo }: FormRecord, form: number) => gate(() => upInfo[form] > 0, 'flash42');

const levelOf = (who: Raiser, form: number) => who.stateOf(forms).upInfo[form] ?? 0;

/** Takes the form of a god who has come, and raises it. Its last levels need a higher level of the server. */
export const forms: Growth<FormRecord> = {
  ...common,
  master: FLASH_COMPANION,
  grade: ({ upInfo }, form) => upInfo[form] ?? 0,
  top: (form) => templateOf(forms, form)?.maxgrade ?? 0,
  limit(who, form) {
    let level = forms.top(form);
    while (level > 1 && Number(formTemplate(FLASH_COMPANION, form, level)?.p3) > who.hijacking()) level--;
    return level;
  },
  // A level tells what leads on from it.
  cost: (form, level) => formTemplate(FLASH_COMPANION, form, Math.max(level, 1))?.cost,
  gates(who, form, level) {
    const god = godOfForm(form);
    const name = formTemplate(GOD_STEP, god)?.name ?? '';
    return [!level && gate(() => who.stateOf(godSteps).gwStepDic[god] > 0, 'role54', name)];
  },
  // Each level has a record of its own.
  attributes: (form, level) =>
    TemplateManager.getAttriTempsById(formTemplate(FLASH_COMPANION, form, level)?.attrid ?? 0),
  send: [Ask.message31026, FormOp.RAISE, thePart],
  event: [GEvent.FLASH_UP, GEvent.GOD_WILL_INFO],
  texts: { ...common.texts, limit: 'forms_server_first' },
};

/** The level that a form must reach before its mastery goes on; 0 when it may. */
export const masteryWaitsFor = (who: Raiser, form: number, level: number): number =>
  levelOf(who, form) > level ? 0 : level + 1;

/** The mastery of a form follows its level, and costs nothing. */
export const mastery: Growth<FormRecord> = {
  ...common,
  master: FLASH_AWAKENING_PART,
  get parts() {
    return subTypesOf(FLASH_COMPANION);
  },
  grade: ({ masInfo }, form) => masInfo[form] ?? 0,
  top: (form) => Math.min(templateOf(mastery, form)?.maxgrade ?? 0, forms.top(form)),
  cost: () => undefined,
  gates: (who, form, level) => [gate(() => !masteryWaitsFor(who, form, level), 'revelry09')],
  attributes: (form, level) =>
    TemplateManager.getAttriTempsById((templateOf(mastery, form)?.attrid ?? -level) + level),
  send: [Ask.upGradeMas, thePart],
  event: [GEvent.FLASH_MAS, GEvent.FLASH_UP],
  texts: { ...common.texts, sent: '485' },
};

/** The same for what a form knows by itself: every level of it needs two of the form. */
export const passiveWaitsFor = (who: Raiser, passive: number, level: number): number =>
  levelOf(who, formOfPassive(passive)) > 2 * level ? 0 : 2 * level + 1;

export const passives: Growth<FormRecord> = {
  ...common,
  master: FLASH_PASSIVE_SKILL,
  grade: ({ msInfo }, passive) => msInfo[passive] ?? 0,
  top: (passive) => templateOf(passives, passive)?.maxgrade ?? 0,
  cost: () => undefined,
  gates: (who, passive, level) => [gate(() => !passiveWaitsFor(who, passive, level), 'revelry09')],
  attributes: (passive, level) =>
    grownAttributes((templateOf(passives, passive)?.attrid ?? -1) + level, (value) => value),
  send: [Ask.upGradeMas, thePart],
  event: [GEvent.FLASH_PAV_SKILL, GEvent.FLASH_UP],
  texts: { ...common.texts, sent: sent('485') },
};

/** The levels that all forms need together before the shared skill rises from a level. */
export const mainSkillNeeds = (level: number): number => 1 + 3 * level;

/** How hard all forms strike. */
export const mainSkill: Growth<FormRecord> = {
  ...common,
  master: FLASH_MAIN_SKILL,
  grade: ({ mainSkillInfo }, skill) => mainSkillInfo[skill] ?? 0,
  top: (skill) => templateOf(mainSkill, skill)?.maxgrade ?? 0,
  cost: () => undefined,
  gates: (who, _skill, level) => [
    gate(() => allLevels(who.stateOf(mainSkill)) >= mainSkillNeeds(level), 'revelry09'),
  ],
  attributes: () => undefined,
  send: [Ask.upMainSkill, thePart],
  event: [GEvent.FLASH_MAIN_SKILL, GEvent.FLASH_UP],
  texts: { ...common.texts, sent: sent('food16') },
};
