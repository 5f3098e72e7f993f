/*
 * Runs the window in which a rune gains stars from others with the same `tid`. `draw` takes the
 * rune, `updateView` shows its present stars and refreshes the list, and `preView` works out what
 * the ticked rows would bring. The ticks live in the row objects, which the cells change and
 * announce with `RUNE_SELECTLIST`. In return `App.rune.isFullStar` tells the cells when to take no
 * more. `GOODS_UPDATE` brings the result and a list with nothing chosen.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { msgTip } from '#core/globals';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Image, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { placeOf } from '../actions.ts';
import { starred } from '../core/outcomes.ts';
import { RuneList } from '../core/RuneList.ts';
import { RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { starPicture, starTier } from '../core/runeLines.ts';
import { isLocked, starCap, starsOf, templateOf } from '../core/runes.ts';
import { type StarMaterial, UPSTAR } from './RunesUpstarItem.ts';

const pictureOf = (stars: number): string => starPicture(starTier(stars), true);

/** Feeds a normal rune with its like. Every star lets it rise further. */
export class RunesUpstarFrame extends PopUI {
  declare titleLab: Label;
  declare runePanel: RunePanel;
  declare infoGroup: DisplayObject;
  declare nextStarGroup: DisplayObject;
  declare currImg: Image;
  declare currStarTxt: Label;
  declare currgradeTxt: Label;
  declare nextImg: Image;
  declare nextStarTxt: Label;
  declare nextgradeTxt: Label;
  declare maxTxt: Label;
  declare itemList: List;
  declare upstarBtn: Button;
  private goodsInfo: GoodsInfo | undefined;
  /**
   * The stars last shown. 0 means that nothing has been drawn yet, so the first drawing reports no
   * change.
   */
  private currStar = 0;
  /**
   * Kept without a limit, since `upstar` must see when the choice goes beyond the highest star.
   */
  private previewStar = 0;
  private material?: RuneList<StarMaterial>;

  protected override draw(rune?: GoodsInfo): void {
    this.goodsInfo = rune;
    this.updateView();
  }

  override initView(): void {
    App.rune.isFullStar = false;
    this.titleLab.text = Language.getString('store005');
    this.upstarBtn.label = Language.getString('store005');
    this.maxTxt.text = Language.getString('rune019');
    this.material = new RuneList<StarMaterial>(this.itemList, {
      source: () => [App.rune.allRunesList],
      // Reads `goodsInfo` at each call, so the rune may be set or replaced after the list is made.
      // The rune itself is left out, as it cannot be its own food.
      filter: (rune) => !isLocked(rune) && rune.tid === this.goodsInfo?.tid && rune.id !== this.goodsInfo.id,
      order: App.rune.sortRuneArray,
      row: (goods) => ({ goods, selected: false }),
      empty: true,
    });
  }

  override initEvent(): void {
    this.upstarBtn.addEventListener(Events.TOUCH_TAP, () => this.upstar());
    this.listen(GEvent.RUNE_SELECTLIST, (kind: number) => {
      if (kind === UPSTAR) this.preView();
    });
    this.listen(GEvent.GOODS_UPDATE, (ids: readonly number[]) => {
      const { id = 0 } = this.goodsInfo ?? {};
      // A log-in brings new records of the same runes.
      this.goodsInfo = App.goods.getGoodsInfoByGoodsId(id) ?? this.goodsInfo;
      // A redraw drops the ticks, so it happens just when this rune has changed or a listed one is
      // gone; other changes in the bag leave the choice alone.
      if (ids.includes(id) || this.lacksMaterial) this.updateView();
    });
  }

  /** Some of what is on show has left the bag. */
  private get lacksMaterial(): boolean {
    // Compares the records themselves, not their ids, so a row whose record was replaced counts as
    // gone and the list is built anew.
    return !!this.material?.shown.some(
      ({ goods }) => !App.rune.allRunesList.includes(goods) || isLocked(goods),
    );
  }

  private get maxStar(): number {
    return this.goodsInfo ? templateOf(this.goodsInfo).mostStars : 0;
  }

  private get chosen(): GoodsInfo[] {
    return (this.material?.shown ?? []).flatMap(({ goods, selected }) => (selected ? [goods] : []));
  }

  private updateView(): void {
    const rune = this.goodsInfo;
    if (!this.initFinish || !rune) return;
    const stars = starsOf(rune);
    const isDone = stars >= this.maxStar;
    this.runePanel.show(rune, 'upstar');
    showPart(this.maxTxt, isDone);
    for (const part of [this.infoGroup, this.nextStarGroup]) showPart(part, !isDone);
    // Must stand before `currStar` is overwritten. Going from 3 to 4 brings the message, and so
    // does any other difference.
    if (this.currStar && this.currStar !== stars) msgTip(Language.getString('store096'));
    this.currStar = stars;
    this.currImg.source = pictureOf(stars);
    this.currStarTxt.text = String(stars);
    this.currgradeTxt.text = Language.getString('rune013', starCap(stars));
    this.material?.refresh();
    // Nothing is chosen any more, so more can be.
    this.preView();
  }

  /** The stars that the chosen runes would bring. */
  private preView(): void {
    const rune = this.goodsInfo;
    if (!rune) return;
    this.previewStar = starred(rune, this.chosen);
    App.rune.isFullStar = this.previewStar >= this.maxStar;
    // With a highest star of 7 and a sum of 9, the window shows 7 while `previewStar` stays 9.
    const shown = Math.min(this.previewStar, this.maxStar);
    this.nextStarTxt.text = String(shown);
    this.nextgradeTxt.text = String(starCap(shown));
    this.nextImg.source = pictureOf(shown);
  }

  private upstar(): void {
    if (!this.material?.shown.length) {
      msgTip(Language.getString('rune014'));
      return;
    }
    if (!this.chosen.length) {
      msgTip(Language.getString('rune015'));
      return;
    }
    // Reaching the limit exactly wastes nothing and needs no question: 7 of 7 is sent at once, 9
    // of 7 asks first.
    if (this.previewStar > this.maxStar)
      Alert.show2({ text: Language.getString('rune016'), confirmCall: () => this.send() });
    else this.send();
  }

  private send(): void {
    const { goodsInfo: rune, chosen } = this;
    // Checked again because the dialog can outlive the window or the choice. The ticks are not
    // cleared here; that comes with the redraw after the answer.
    if (!rune || !chosen.length || this.disposed) return;
    sendOnce(
      this,
      () => RuneMsgProxy.sendUpstar(placeOf(rune), rune.id, App.rune.getIds(chosen)),
      GOODS_TAKEN,
    );
  }
}
