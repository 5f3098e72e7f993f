import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { EffectData } from '#core/tables/EffectData';
import { Events, type Group, type Image, type Label, Tween } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import type { MeanEffect } from '../base/MeanEffect.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import type { BaseItemView } from '../goods/BaseItemView.ts';
import { FittedEffect } from '../goods/FittedEffect.ts';

/** From here on a prize shines. */
const GREAT = 5;
const HALF_TURN = 165;
const WIDTH = 102;

/** A card that turns over and shows a prize. It is made with the goods and their count: `{ 301901601: 5 }`. */
export class LuckDrawCard extends BaseUI {
  declare total: Group;
  declare positive: Group;
  declare opposite: Group;
  declare bgImg: Image;
  declare item: BaseItemView;
  declare goodsName: Label;

  gid = 0;
  count = 0;
  readonly ginfo = GObj.create(GoodsInfo);
  /** The back has been shown, and the front. */
  backFlag = false;
  fontFlag = false;
  private turned = 1;

  constructor(prize: Record<string, number> = {}) {
    super('LuckDrawCard');
    this.setPrize(prize);
  }

  get qua(): number {
    return this.ginfo.quality;
  }

  /** The last entry counts. */
  setPrize(prize: Record<string, number>): void {
    for (const [tid, count] of Object.entries(prize)) Object.assign(this, { gid: Number(tid), count });
    Object.assign(this.ginfo, { tid: this.gid, count: this.count });
    if (this.initFinish) this.initData();
  }

  override initView(): void {
    // It reads rightly, and lies where it should, once the whole card has turned.
    this.positive.scaleX = -1;
    this.positive.x = -this.positive.x;
    this.positive.visible = false;
    this.shine(this.opposite, EffectData.CARD_BK);
  }

  override initData(): void {
    const { qua, ginfo, gid } = this;
    this.bgImg.source = `goods_json.quality_card_${qua || 1}_png`;
    this.item.data = gid ? ginfo : null;
    this.goodsName.text = (gid && TemplateManager.getGoodsTempsById(gid)?.name) || '';
    this.goodsName.textColor = GoodsQuality.getColorDropByQuality(qua - 1);
    shrinkToFit(this.goodsName, WIDTH);
  }

  get sx(): number {
    return this.turned;
  }

  /** From 1, the back, through 0, its edge, to -1, the front. */
  set sx(value: number) {
    this.turned = value;
    this.total.scaleX = value;
    if (this.fontFlag) return;
    if (value < 0) this.showFace('fontFlag');
    else if (!this.backFlag) this.showFace('backFlag');
  }

  /** Turns it over, and calls back when the prize is to be seen. */
  flip(
    callback?: (...values: never[]) => unknown,
    receiver?: unknown,
    values: readonly unknown[] = [],
  ): void {
    Tween.get(this)
      .to({ sx: 1 }, 1)
      .to({ sx: 0 }, HALF_TURN)
      .to({ sx: -1 }, HALF_TURN)
      .call(() => {
        if (this.qua >= GREAT) this.showQuality();
        callback?.apply(receiver, values as never[]);
      });
  }

  private showFace(flag: 'backFlag' | 'fontFlag'): void {
    this[flag] = true;
    this.opposite.visible = flag === 'backFlag';
    this.positive.visible = flag === 'fontFlag';
  }

  private showQuality(): void {
    const light = this.shine(this, EffectData.CARD_FRONT, 1);
    light.addEventListener(Events.COMPLETE, () => (light.visible = false));
    // A little beside the middle, as the card lies in its light.
    Object.assign(this.shine(this, EffectData.CARD_GREAT), { left: 3, right: -3, top: -5, bottom: 5 });
  }

  private shine(on: Group | BaseUI, name: string, loops = 0): MeanEffect {
    const effect = on.addChild(GObj.create(FittedEffect));
    Object.assign(effect, { left: 0, right: 0, top: 0, bottom: 0 });
    effect.start(name, undefined, loops);
    return effect;
  }
}
