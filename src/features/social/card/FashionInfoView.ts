/*
 * Finds what a player has on by comparing models, since his record holds models and not templates.
 * `draw` collects the ordinary looks that features contribute, and `wornOf` turns each into a cell
 * or into nothing, which `flatMap` drops. The cells keep the order of the contributions.
 */
import { contributions } from '#core/contributions';
import { TemplateManager } from '#core/data/TemplateManager';
import { modelOf, type Wearable } from '#core/growth/Look';
import type { OtherBasicVo, OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { UpgradeTemp } from '#core/tables/templates';
import { ArrayCollection, type List } from '#engine';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { CardView } from './CardView.ts';

/** Where the record of a player has what he wears and rides. */
const WORN = {
  [AvatarConsts.PART_BODY]: 'b',
  [AvatarConsts.PART_WEAPON]: 'w',
  [AvatarConsts.PART_WING]: 'wing',
  [AvatarConsts.PART_MOUNT]: 'm',
} as const;

/** What another player wears and rides, one by one. */
export class FashionInfoView extends CardView {
  declare lookList: List;
  readonly isShort = true;

  protected override draw({ basicInfo }: OtherPlayerVo): void {
    // Those above the ordinary ones are among the same templates.
    const looks = contributions('looks').flatMap((rows) => Object.values(rows).filter(({ step }) => !step));
    this.lookList.dataProvider = new ArrayCollection(looks.flatMap((look) => wornOf(look, basicInfo) ?? []));
  }
}

function wornOf(look: Wearable, player: OtherBasicVo): GalleryLook | undefined {
  // A look for a part outside `WORN` has no field, so `model` stays undefined and no cell comes of
  // it.
  const field = WORN[look.part as keyof typeof WORN];
  const model = field && String(player[field] || '');
  const kinds = Object.values(TemplateManager.upgradeTempCate?.getSubTempByMasType(look.master) ?? {});
  const isShown = (temp: UpgradeTemp) => String(look.model ? look.model(temp) : temp.p5) === model;
  // An empty `model` stops here; otherwise a template whose `p5` is '' would count as worn. Of
  // each kind the entry under 1 is compared, and the first match wins.
  const template = model && kinds.flatMap(({ 1: first }) => first ?? []).find(isShown);
  if (!template) return undefined;
  return {
    name: template.name ?? '',
    quality: template.qua,
    figure: { [look.part]: modelOf(look, template, player.sex) },
  };
}
