import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { IconManager } from '#widgets/base/IconManager';
import type { Subject } from '#widgets/figure/SubjectView';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import type { Member } from './suits.ts';

/** Weapons and wings name their model in the third field. */
const MODEL_FIELD = 2;

/** The parts of a suit on the player. */
export function figureOf([fashion, weapon, wings]: readonly Member[]): Subject['figure'] {
  const skinOf = ({ temp }: Member) => String(temp?.p5 ?? '').split('|')[MODEL_FIELD];
  const look = Object.assign(new RoleVO(), {
    sex: App.playerVo.sex,
    b: fashion.temp?.p5 ?? '',
    w: skinOf(weapon),
    wing: skinOf(wings),
  });
  return {
    [AvatarConsts.PART_BODY]: look.b,
    [AvatarConsts.PART_WEAPON]: look.w,
    [AvatarConsts.PART_WING]: look.wing,
  };
}

/** One of them, with its grade. */
export function showMember(cell: GrowthCell, { temp, grade }: Member): void {
  cell.look = {
    icon: IconManager.getGoodsBigIconURL(temp?.cost),
    quality: temp ? UpgradeTemplate.getQualityByTid(temp.tid) : 1,
    locked: !grade,
    grade: grade || '',
  };
}
