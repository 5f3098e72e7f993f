/*
 * Draws one passive skill as a gallery cell, with icon, name, level, stock of goods and a red
 * point, and opens its details on a tap. The cell's data is the template; the level is looked up
 * in App.skill at each drawing. News of this skill redraws the whole cell, while other news
 * refreshes just the stock and the red point.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import {
  type DisplayObject,
  Events,
  type Label,
  type ProgressBar,
  type Rectangle,
  registerPart,
} from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import { showQuality } from '#widgets/bodies/showQuality';
import { GALLERY, SMALLEST_NAME } from '#widgets/look/index';
import { EncircleDetailsFrame } from './EncircleDetailsFrame.ts';
import { passiveSkills } from './passives.ts';
import { showStock } from './showStock.ts';

/**
 * Kept free of the cell's width when the name is fitted.
 */
const MARGIN = 12;
const UNLEARNT = 0x5a5148;

/** A passive skill in its gallery. */
export class EncircleItem extends BaseItemRenderer<UpgradeTemp> {
  declare groundRect: Rectangle;
  declare iconImg: ImageIcon;
  declare maskImg: DisplayObject;
  declare totalBar: ProgressBar;
  declare ownBar: ProgressBar;
  declare nameLab: Label;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
    this.listen(GEvent.PAS_SKILLINFO_UPDATE, (changed: number[]) => {
      // The data test comes first because subType reads data.tid and would throw on an empty cell.
      if (this.data && changed.includes(this.subType)) this.dataChanged();
      else this.updateGoods();
    });
    this.listen(GEvent.GOODS_UPDATE, this.updateGoods);
  }

  protected override draw({ tid, name = '', qua = 1 }: UpgradeTemp): void {
    const { level } = this;
    // An unlearnt skill gets a dull ground instead of its quality's colour, and the mask below
    // covers it as well.
    const hue = level ? GoodsQuality.getColorByQuality(qua) : UNLEARNT;
    showQuality(this.groundRect, hue);
    this.iconImg.source = IconManager.getSkillIconById(UpgradeTemplate.getIconIdByTid(tid));
    this.maskImg.visible = level <= 0;
    this.nameLab.text = level ? `${name} +${level}` : name;
    // Fitting follows the text, since the level suffix makes the name longer: "Name" becomes "Name
    // +12".
    shrinkToStrip(this.nameLab, GALLERY.width - MARGIN, SMALLEST_NAME);
    this.updateGoods();
  }

  private get subType(): number {
    return UpgradeTemplate.getSubTypeByTid(this.data.tid);
  }

  private get level(): number {
    return App.skill.getPasSkillInfoBySonType(this.subType)?.grade ?? 0;
  }

  private updateGoods(): void {
    // Goods events also reach cells that hold no skill at the moment.
    if (!this.data) return;
    showStock({ total: this.totalBar, own: this.ownBar }, this.data, this.level);
    // The red point asks the same growth as the details frame's raise button.
    this.redPointImg.visible = canRaise(passiveSkills, this.subType);
  }

  private __tapHandler(): void {
    // The tapped template is passed on as the data that the frame draws.
    if (this.data) App.ui.popup(UIConst.SEALEDBOOK, EncircleDetailsFrame, this.data);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    EncircleItem: EncircleItem;
  }
}

// The name given here must match the key declared in PartKinds. EncircleView imports this module
// for the registration alone.
registerPart('EncircleItem', EncircleItem);
