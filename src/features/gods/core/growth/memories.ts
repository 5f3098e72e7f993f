import { parseNotation } from '#core/data/notation';
import { gate } from '#core/gates/passes';
import { templateOf } from '#core/growth/attributes';
import { type Growth, thePart } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { UpgradeTemp } from '#core/tables/templates';
import { type FormRecord, formTemplate } from '../forms.ts';
import { common, FormOp, forms } from './forms.ts';
import { godSteps } from './gods.ts';

const { ABHIJNANA_FORM, ABHIJNANA_SKILL, FEATURE_BATTLE_SKILL, FLASH_MAIN_SKILL } = MasterType;
/** How forms strike. */
const BLOW = 997;
/** What each level of a memory's skill adds to the strike, in thousandths of it. */
export const MEMORY_SHARE = 50;
const { message31026 } = Outgoing.FlashMsgProxy;

/** What a memory waits for: the step of a god, and the level of a form. Without them it never comes. */
export interface MemoryNeeds {
  godS: number;
  godGrade: number;
  flashS: number;
  flashGrade: number;
}

export function needsOf({ p5 }: Pick<UpgradeTemp, 'p5'>): MemoryNeeds {
  const [, god, form] = String(p5 ?? '').split('|');
  const pair = (text: string | undefined) => parseNotation(text, 'numbers');
  const [godS = Number.NaN, godGrade = Number.NaN] = pair(god);
  const [flashS = Number.NaN, flashGrade = Number.NaN] = pair(form);
  return { godS, godGrade, flashS, flashGrade };
}

/** A memory comes back once its god and its form are far enough. */
export const memories: Growth<FormRecord> = {
  ...common,
  master: ABHIJNANA_FORM,
  grade: ({ abhijnanaInfo }, memory) => abhijnanaInfo[memory] ?? 0,
  top: (memory) => templateOf(memories, memory)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, memory) {
    const { godS, godGrade, flashS, flashGrade } = needsOf(templateOf(memories, memory) ?? {});
    const god = formTemplate(MasterType.GOD_STEP, godS)?.name ?? '';
    const form = formTemplate(MasterType.FLASH_COMPANION, flashS)?.name ?? '';
    return [
      gate(() => who.stateOf(godSteps).gwStepDic[godS] >= godGrade, 'forms_god_first', god, godGrade),
      gate(() => who.stateOf(forms).upInfo[flashS] >= flashGrade, 'flash17', form, flashGrade),
    ];
  },
  // It changes who strikes.
  attributes: () => undefined,
  send: [message31026, FormOp.MEMORY, thePart],
  event: [GEvent.ABHIJNANA_UPDATE, GEvent.FLASH_UP, GEvent.GOD_WILL_INFO],
};

/** The points that raise a memory's skill from a level. */
export const memoryPoints = (memory: number, level: number): number =>
  formTemplate(ABHIJNANA_SKILL, memory, level + 1)?.needgp ?? 0;

/** Its skill takes points, which bosses leave in whoever remembers. */
export const memorySkills: Growth<FormRecord> = {
  ...common,
  master: ABHIJNANA_SKILL,
  grade: ({ abhijnanaSkillInfo }, memory) => abhijnanaSkillInfo[memory] ?? 0,
  top: (memory) => templateOf(memorySkills, memory)?.maxgrade ?? 0,
  cost: () => undefined,
  gates(who, memory, level) {
    const record = who.stateOf(memorySkills);
    return [
      gate(() => memories.grade(record, memory) > 0, 'public010'),
      gate(() => record.abhijnanaNum >= memoryPoints(memory, level), 'forms_few_memories'),
    ];
  },
  // The strike grows by them.
  attributes: () => undefined,
  send: [message31026, FormOp.MEMORY_SKILL, thePart],
  event: GEvent.ABHIJNANA_UPDATE,
};

/** The memory that shows itself when a form is taken; 0 for none. */
export const memoryOf = ({ abhijnanaInfo }: Pick<FormRecord, 'abhijnanaInfo'>, form: number): number =>
  Object.keys(abhijnanaInfo)
    .map(Number)
    .findLast((memory) => {
      const template = formTemplate(ABHIJNANA_FORM, memory);
      return template && abhijnanaInfo[memory] > 0 && needsOf(template).flashS === form;
    }) ?? 0;

/** The blow of whoever is in a form: what the skill of all forms and the memory's own add to its first strength. */
export function strikeOf(record: FormRecord): { p1: number; p2: number } {
  const { p1: strength = 0, p2: damage = 0 } = formTemplate(FEATURE_BATTLE_SKILL, BLOW) ?? {};
  const { p1: more = 0, p2: share = 0 } = formTemplate(FLASH_MAIN_SKILL, 1) ?? {};
  const level = record.mainSkillInfo[1] ?? 0;
  const remembered = record.abhijnanaSkillInfo[memoryOf(record, record.use)] ?? 0;
  return {
    p1: Math.round((Number(strength) + Number(share) * level) * (1 + (MEMORY_SHARE * remembered) / 1000)),
    p2: Number(damage) + Number(more) * level,
  };
}
