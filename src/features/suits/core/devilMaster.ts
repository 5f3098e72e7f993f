import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';

const template = () => TemplateManager.upgradeTempCate?.getTempByParams(MasterType.DEVIL_SUIT_MASTER, 1, 1);

/** A value that begins with the first grade and grows with each further one. */
const risen = (grade: number, first: unknown, further: unknown): number =>
  grade > 0 ? (Number(first) || 0) + (Number(further) || 0) * (grade - 1) : 0;

/** What the master of the devil suit adds to the attributes of each piece, as a share. */
export const devilMasterShare = (grade: number): number =>
  risen(grade, template()?.p1, template()?.p2) / 1000;

/** What the same master adds to each hit. */
export const devilMasterDamage = (grade: number): number => risen(grade, template()?.p3, template()?.p4);

export const devilMasterTop = (): number => template()?.maxgrade ?? 0;
