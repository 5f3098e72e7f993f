/*
 * Draws one emblem in a list, marking whether the family wears it and whether it is still locked.
 * Both marks are read from the family info at drawing time, so a refresh of the list brings them
 * up to date.
 */
import { App } from '#core/App';
import type { UpgradeTemp } from '#core/tables/templates';
import type { DisplayObject, Image } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import { emblemOf } from './emblemOf.ts';

/** An emblem to choose. */
export class FamilyEmblemItem extends BaseItemRenderer<UpgradeTemp> {
  declare badgeImg: Image;
  declare usedImg: DisplayObject;
  declare lockImg: DisplayObject;

  protected override draw(data: UpgradeTemp): void {
    const id = emblemOf(data);
    const { useBadge, badges } = App.family.info;
    this.badgeImg.source = IconManager.getFamilyEmblemGoods(id);
    this.usedImg.visible = useBadge === id;
    this.lockImg.visible = !badges[id];
  }
}
