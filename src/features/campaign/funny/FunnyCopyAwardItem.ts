import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { Color } from '#core/tables/Color';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { Events, type Image, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { IconManager } from '#widgets/base/IconManager';
import type { SpeedTrophy } from '../state/records/funnyCopy.ts';
import { FunnyCopyAwardShowView } from './FunnyCopyAwardShowView.ts';

const MINUTE = 60;
/** Of what isn't earned yet. */
const GREY = 0x656565;

export const minutesOf = ({ time }: SpeedTrophy): number => Math.max(0, Math.floor(time / MINUTE));

/** The better a trophy, the finer its colour. */
export function showTrophy(image: Image, { hard, gear, hadGet }: SpeedTrophy): void {
  image.source = IconManager.getSpeedTrophy(hard, hadGet ? gear : 0);
  image.tint = hadGet ? GoodsQuality.getColorByQuality(gear + 1) : GREY;
}

/** A trophy for speed. A tap tells more of it. */
export class FunnyCopyAwardItem extends BaseItemRenderer<SpeedTrophy> {
  declare awardImg: Image;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => {
      if (this.data) App.ui.popup(UIConst.FUNNY_COPY, FunnyCopyAwardShowView, null, this.data);
    });
  }

  override dataChanged(): void {
    if (this.initFinish && this.data) showTrophy(this.awardImg, this.data);
  }
}

/** The same over the name of its difficulty. */
export class FirstAwardItem extends FunnyCopyAwardItem {
  declare nameLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    if (this.initFinish && this.data)
      this.nameLab.text = Language.getString(`funny_copy_dif${this.data.hard}`);
  }
}

/** The same over its limit, which lights up once the player was fast enough. */
export class SpeedTrophyItem extends FunnyCopyAwardItem {
  declare timeLab: Label;

  override dataChanged(): void {
    super.dataChanged();
    if (!this.initFinish || !this.data) return;
    const { hard, time } = this.data;
    const best = App.campaign.funnyCopyInfo.myPersonInfo(hard) || Infinity;
    this.timeLab.text = Language.getString('raids_minutes', minutesOf(this.data));
    this.timeLab.textColor = best <= time ? Color.x2bff21 : GREY;
  }
}
