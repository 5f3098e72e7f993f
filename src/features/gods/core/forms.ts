import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';

/** By sub type; what is missing counts as 0. */
type Numbers = Record<string, number>;

/** How far the player's forms are, as client and server both know it. */
export interface FormRecord {
  /** The form that the player takes; 0 for none. */
  use: number;
  /** Levels by form, and those of the mastery. */
  upInfo: Numbers;
  masInfo: Numbers;
  /** By form, who helps it. */
  helpInfo: Record<string, readonly number[] | undefined>;
  /** Levels of what forms know by themselves, and of the strike that all of them share. */
  msInfo: Numbers;
  mainSkillInfo: Numbers;
  /** The awakening of forms, and of their parts. */
  godInfo: Numbers;
  godItemInfo: Numbers;
  talSkillInfo: Numbers;
  /** The training by its kinds: level, and all experience. */
  traInfo: Record<string, { lv: number; exp: number } | undefined>;
  traSkillInfo: Numbers;
  /** Memories and their skills; points that raise these. */
  abhijnanaInfo: Numbers;
  abhijnanaSkillInfo: Numbers;
  abhijnanaNum: number;
}

export const freshForms = (): FormRecord => ({
  use: 0,
  upInfo: {},
  masInfo: {},
  helpInfo: {},
  msInfo: {},
  mainSkillInfo: {},
  godInfo: {},
  godItemInfo: {},
  talSkillInfo: {},
  traInfo: {},
  traSkillInfo: {},
  abhijnanaInfo: {},
  abhijnanaSkillInfo: {},
  abhijnanaNum: 0,
});

const { FLASH_COMPANION, FLASH_AWAKENING, FLASH_AWAKENING_PART, FLASH_TALENT_SKILL } = MasterType;

export const formTemplate = (master: number, part: number | string, grade = 1): UpgradeTemp | undefined =>
  TemplateManager.upgradeTempCate?.getTempByParams(master, part, grade);

export const nameOf = (master: number, part: number): string => formTemplate(master, part)?.name ?? '';

export const subTypesOf = (master: number): number[] =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(master) ?? {}).map(Number);

/** The god whose form it is. */
export const godOfForm = (form: number): number => Number(formTemplate(FLASH_COMPANION, form)?.p2) || 0;

/** The model of a template, which says more behind it. */
export const bodyOf = ({ p5 = '' }: Pick<UpgradeTemp, 'p5'>): string => String(p5).split('|')[0];

/** What a form knows by itself. */
export const passivesOf = (form: number): number[] =>
  parseNotation(formTemplate(FLASH_COMPANION, form)?.p6, 'numbers');
export const formOfPassive = (passive: number): number =>
  subTypesOf(FLASH_COMPANION).find((form) => passivesOf(form).includes(passive)) ?? 0;

/** The four parts that awake a form. */
export const awakeningParts = (form: number): number[] =>
  parseNotation(formTemplate(FLASH_AWAKENING, form)?.p6, 'numbers');
export const formOfPart = (part: number): number => Number(formTemplate(FLASH_AWAKENING_PART, part)?.p1) || 0;

/** The levels of all forms together. */
export const allLevels = ({ upInfo }: Pick<FormRecord, 'upInfo'>): number =>
  Object.values(upInfo).reduce((sum, level) => sum + level, 0);

/** How far the form that is most awake has come. It opens the talents. */
export const mostAwake = ({ godInfo }: Pick<FormRecord, 'godInfo'>): number =>
  Math.max(0, ...Object.values(godInfo));

// Talents stand on pages, and those of a page rise in turn.

const PAGE = 10;
export const pageOfTalent = (talent: number): number => Math.floor((talent - 1) / PAGE) + 1;

/** The open talents of a page in the order in which they rise: the lowest one next, and of equal ones the first. */
export function talentsInTurn(record: Pick<FormRecord, 'godInfo' | 'talSkillInfo'>, page: number): number[] {
  const level = (talent: number) => record.talSkillInfo[talent] ?? 0;
  const reached = mostAwake(record);
  return subTypesOf(FLASH_TALENT_SKILL)
    .filter((talent) => pageOfTalent(talent) === page)
    .filter((talent) => Number(formTemplate(FLASH_TALENT_SKILL, talent)?.p2) <= reached)
    .sort((a, b) => level(a) - level(b) || a - b);
}
