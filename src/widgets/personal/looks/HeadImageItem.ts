/*
 * Draws one row of a list of heads or frames, telling the two apart by the master type in the
 * template's tid. Everything shown comes from the template and the player's present state, so a
 * change of looks or goods simply draws the row again.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { shrinkToStrip } from '#widgets/base/shrinkToFit';
import { SMALLEST_NAME } from '#widgets/look/index';
import { HEAD } from './lookKinds.ts';

/**
 * What getGradeFromType is asked for: a head's grade or a frame's.
 */
const OF_HEADS = 1;
const OF_FRAMES = 2;
/**
 * Width left for a name in a row that is 103 wide.
 */
const NAME_ROOM = 92;

/** A head or a head frame to choose. */
export class HeadImageItem extends BaseItemRenderer<UpgradeTemp> {
  declare headItem: HeadCell;
  /** Lies over what isn't owned. */
  declare maskImg: Image;
  declare nameLab: Label;
  declare useImg: DisplayObject;
  declare redPointImg: DisplayObject;

  override initEvent(): void {
    this.headItem.addEventListener(Events.TOUCH_TAP, () => this.headItem.displayEffectOnce());
    this.listen([GEvent.UPDATEHEAD_INFO, GEvent.GOODS_UPDATE], this.dataChanged);
  }

  protected override draw(data: UpgradeTemp): void {
    const { tid } = data;
    const subType = UpgradeTemplate.getSubTypeByTid(tid);
    const isHead = UpgradeTemplate.getMasterTypeByTid(tid) === HEAD.master;
    const grade = App.chat.getGradeFromType(isHead ? OF_HEADS : OF_FRAMES, subType);
    const { currentHead, currentFrame, sex } = App.playerVo;
    // A frame that isn't owned is drawn at grade 1, while a head gets its true grade, 0 included.
    if (isHead) this.headItem.setHeadData(subType, grade, sex);
    else this.headItem.setFrameData(subType, grade || 1);
    this.nameLab.text = data.name ?? '';
    // Has to follow the new text, which is what it fits into the strip.
    shrinkToStrip(this.nameLab, NAME_ROOM, SMALLEST_NAME);
    this.useImg.visible = subType === (isHead ? currentHead : currentFrame);
    this.maskImg.visible = !grade;
    // Set before the mask's source, which is chosen by it. A look of grade 0 with a dot gets the
    // veil, one without a dot the mask; from grade 1 on neither is seen.
    this.redPointImg.visible = isHead
      ? RedPointUtils.checkHeadUpgrade(subType)
      : RedPointUtils.checkHFrameUp(subType);
    // What can be had now is not locked.
    this.maskImg.source = this.redPointImg.visible
      ? 'unique_json.unique_veil_img_png'
      : 'unique_json.unique_mask_img_png';
  }
}
