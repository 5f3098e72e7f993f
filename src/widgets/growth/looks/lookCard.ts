import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import type { Growth } from '#core/growth/Growth';
import { modelOf, type Wearable } from '#core/growth/Look';
import type { PartRecord } from '#core/growth/partRecords';
import { costOf } from '#core/growth/raiseState';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import type { GalleryLook } from '../../bodies/GalleryCell.ts';

/** One of the looks, as the companions keep them. */
export interface LookRecord
  extends Pick<PartRecord, 'temp' | 'subType' | 'grade' | 'count' | 'hide' | 'isRed'> {
  isAllRed: boolean;
}

/** A card that only shows who or what it is; an empty one without a template. */
export function plainCard(look: Wearable | undefined, template: UpgradeTemp | undefined): GalleryLook {
  if (!look || !template) return { name: '' };
  return {
    name: template.name ?? '',
    quality: UpgradeTemplate.getQualityByTid(template.tid),
    figure: { [look.part]: modelOf(look, template, App.playerVo.sex) },
  };
}

/** The card of a look. Until it is owned, it says how many there are of its goods. */
export function lookCard(look: Wearable, { temp, subType, grade, count, isAllRed }: LookRecord): GalleryLook {
  const [need] = costOf(look.raise as Growth, subType, grade);
  return {
    ...plainCard(look, temp),
    // What stays as it comes has no grades.
    grade: look.raise.top(subType) > 1 && grade ? grade : '',
    locked: !grade,
    owned: count > 0 && need ? Language.getString('public022', count, need.count) : undefined,
    worn: subType === look.worn(),
    dot: isAllRed,
  };
}
