/*
 * Draws a chest and opens it at a tap. The bag in data is only a pointer: the value of its first
 * condition is an index into optionalAllList, and picture, texts and red dot come from the record
 * found there.
 */
import { bannerOf } from '#activities/banner';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { words } from '#activities/words';
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { type DisplayObject, Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { chestsNow } from './chests.ts';

/** A chest of one's choice, seen from outside. */
export class CombineItem extends BaseItemRenderer<FunnyBagData | undefined> {
  declare chestImg: Image;
  declare nameLab: Label;
  declare descLab: Label;
  declare redImg: DisplayObject;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      const { chest } = this;
      // The tabs of OptionalAllFrame follow chestsNow(), so the index must be taken from that list
      // and not from optionalAllList.
      if (chest) SwitchHelps.openOptionalAllFrame(chestsNow().indexOf(chest));
    });
  }

  override dataChanged(): void {
    const { chest, initFinish } = this;
    if (!initFinish || !chest) return;
    this.chestImg.source = bannerOf(chest);
    this.nameLab.text = words(chest.describe);
    this.descLab.text = words(chest.detail);
    this.redImg.visible = App.funny.isRecordLit(chest);
  }

  /**
   * Undefined if the list has no such entry, which both callers check.
   */
  private get chest() {
    return App.funny.optionalAllList[this.data?.conditionList[0]?.value ?? 0];
  }
}
