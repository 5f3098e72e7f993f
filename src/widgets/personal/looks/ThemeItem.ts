/*
 * Draws one theme from its template and the player's themes, and draws it again when themes or
 * goods change. It holds no state of its own beyond its parts.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import type { DisplayObject } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';

/** A theme to choose. */
export class ThemeItem extends BaseItemRenderer<UpgradeTemp> {
  declare themIcon: ImageIcon;
  declare maskImg: DisplayObject;
  declare lock: DisplayObject;
  declare useIng: DisplayObject;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.listen([GEvent.THEME_UPDATE, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override draw(data: UpgradeTemp): void {
    const subType = UpgradeTemplate.getSubTypeByTid(data.tid);
    const { theme, curTheme } = App.playerVo;
    this.themIcon.source = IconManager.getThemeItem(subType);
    // A theme without an entry in the player's themes, or with 0, is dimmed.
    this.maskImg.visible = !theme[subType];
    this.useIng.visible = subType === curTheme;
    this.redPointImg.visible = RedPointUtils.checkThemeUp(subType);
    // Must come last, as it reads the two flags set above. A dimmed theme with a dot can be had
    // now, so it shows no lock; an owned one never does.
    this.lock.visible = this.maskImg.visible && !this.redPointImg.visible;
  }
}
