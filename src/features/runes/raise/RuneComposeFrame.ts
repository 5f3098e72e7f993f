/*
 * Lets the player choose two runes, previews the gold rune they would make, sends the request and
 * then shows the real result in the same fields. The choice lives in App.rune.selectedRunes, which
 * the rune bag shares, so each change arrives as an event and redraws the whole preview. The frame
 * has two states, choosing and result, and showResult switches between them. The server's answer
 * brings the result, and the sure button leads back to choosing with both sides empty.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { GObj } from '#core/GObj';
import { int, msgTip } from '#core/globals';
import { isGoldRune } from '#core/goods/runes';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Group,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { runeAttrs } from '#scene/formulas/runes';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { MovieEffect } from '#widgets/base/MovieEffect';
import { PopUI } from '#widgets/base/PopUI';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { RunesHighBagFrame } from '../bags/RunesHighBagFrame.ts';
import { reportMissing } from '../core/missing.ts';
import { composed, mixed, mixedFactor } from '../core/outcomes.ts';
import { Place, RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import { factorText, getAttrs, randomText } from '../core/runeLines.ts';
import { gradeOf, isLocked, kindOf, starsOf, templateOf } from '../core/runes.ts';
import { GOLD_SLOTS } from '../core/slots.ts';
import type { AttributeRow } from './RuneAttributItem.ts';

type Side = 1 | 2;

/**
 * Pictures for a side without a rune, and for a result that cannot be shown yet.
 */
const EMPTY_SIDE = 'rune_json.rune_lock_3_png';
const EMPTY_RESULT = 'rune_json.rune_symboL_null_png';
/** The milliseconds of a frame, and how often it plays. */
const EFFECT = [100, 1] as const;
const GOLD_ICON = 1;

/**
 * The keys are names of parts, looked up at run time through partOf. The compiler checks the text
 * keys but not the part names, so a renamed part must be renamed here by hand.
 */
const TEXTS = {
  titleLab: 'rune001',
  composeBtn: 'store012',
  cancelBtn: 'store053',
  sureBtn: 'store038',
  runeAttrTitleTxt: 'rune070',
  successTxt: 'rune071',
  attrBaseLab: 'public001',
  attrLab: 'rune087',
  descLab: 'rune090',
} satisfies Record<string, keyof TextKeys>;

/** What is gone once the new rune is there. */
const OF_CHOICE = [
  ...['wheelItem_1', 'wheelItem_2', 'wheelItemTitle_1', 'wheelItemTitle_2', 'line1', 'line2'],
  ...['nameLab1', 'nameLab2', 'changeImg', 'quaOldTxt', 'attrTxt1', 'attrTxt2'],
  ...['runeAttrTitleTxt', 'successTxt', 'useGroup', 'composeBtn', 'cancelBtn'],
] as const;

const nameAt = (name: string, grade: number): string => Language.getString('rune059', name, grade);

/** Makes a gold rune out of two, and says beforehand what will come of it. */
export class RuneComposeFrame extends PopUI {
  /**
   * The parts are only declared, which emits no code. Real fields would be set to undefined after
   * the base constructor has run and could wipe out parts that were already assigned.
   */
  declare wheelItem_1: ImageIcon;
  declare wheelItem_2: ImageIcon;
  declare nameLab1: Label;
  declare nameLab2: Label;
  declare quaOldTxt: Label;
  declare quaNewTxt: Label;
  declare composeViewImg: ImageIcon;
  declare nameLab0: Label;
  declare attrTxt1: Label;
  declare attrTxt2: Label;
  declare attrNewTxt1: Label;
  declare attrNewTxt2: Label;
  declare attrScroller: Scroller;
  declare attrDataGroup: List;
  declare useImg: ImageIcon;
  declare useTxt: Label;
  declare composeBtn: Button;
  declare changeImg: DisplayObject;
  declare cancelBtn: Button;
  declare sureBtn: Button;
  declare capTxt: Label;
  declare effectGroup: Group;
  private readonly useCount = 1;
  /**
   * Set once a side has held a rune and not set back while this frame lives, even when the side is
   * empty again. The bag gets both flags when it opens.
   */
  private isSelect1 = false;
  private isSelect2 = false;
  private effect: MovieEffect | undefined;
  private readonly attrDatas = new ArrayCollection<AttributeRow>();

  override initView(): void {
    for (const [part, key] of Object.entries(TEXTS)) {
      const object = this.partOf(part) as Label | Button;
      // Buttons carry their text in label, labels in text.
      if ('label' in object) object.label = Language.getString(key);
      else object.text = Language.getString(key);
    }
    this.useImg.source = IconManager.getSmallIcon(StaticData.TID_GOODS_17);
    this.attrDataGroup.dataProvider = this.attrDatas;
    this.showResult(false);
  }

  /**
   * Both handlers also run on events; calling them here fills the view with what is already chosen
   * and owned, without waiting for one.
   */
  override initData(): void {
    if (!this.initFinish) return;
    this.__goodsUpdataHandler();
    this.__updateSelectedRuneHandler();
  }

  override initEvent(): void {
    this.onTap(this.wheelItem_1, () => this.openBag(1));
    this.onTap(this.wheelItem_2, () => this.openBag(2));
    this.onTap(this.composeBtn, this.__composeBtnClickHandler);
    this.onTap(this.sureBtn, this.canelComposeResultView);
    this.onTap(this.cancelBtn, this.__closeHandler);
    this.listen(GEvent.UPDATE_SELECTED_RUNES, this.__updateSelectedRuneHandler);
    this.listen(GEvent.UPDATE_COMPOSE_HIGH_RUNE, this.__updateResultRuneHandler);
    this.listen(GEvent.GOODS_UPDATE, this.__goodsUpdataHandler);
  }

  override __closeHandler(): void {
    // The choice is kept outside the frame and would otherwise still be there when it opens again.
    App.rune.selectedRunes = {};
    super.__closeHandler();
  }

  private partOf(name: string): DisplayObject {
    return (this as unknown as Record<string, DisplayObject>)[name];
  }

  private get side1(): GoodsInfo | undefined {
    return App.rune.selectedRunes[1];
  }

  private get side2(): GoodsInfo | undefined {
    return App.rune.selectedRunes[2];
  }

  private get owned(): number {
    return App.goods.getGoodsCount(StaticData.TID_GOODS_17);
  }

  private __goodsUpdataHandler(): void {
    this.useTxt.text = `${this.owned}/${this.useCount}`;
    this.useTxt.textColor = this.owned < this.useCount ? Color.C : Color.F;
  }

  private openBag(side: Side): void {
    // The sides are filled in order: the second cannot be chosen while the first is empty.
    if (side === 2 && !this.side1) {
      msgTip(Language.getString('rune074'));
      return;
    }
    App.rune.isHighShowRedPoint = false;
    App.ui.popup(UIConst.RUNE, RunesHighBagFrame, null, side, this.isSelect1, this.isSelect2, true);
  }

  // What will come of it

  private __updateSelectedRuneHandler(): void {
    // Runs for any change of the choice, so each step below must also cope with one or both sides
    // empty and clear what it showed before.
    const [first, second] = [this.side1, this.side2];
    this.showSide(this.wheelItem_1, this.nameLab1, first);
    this.showSide(this.wheelItem_2, this.nameLab2, second);
    if (first) this.isSelect1 = true;
    if (second) this.isSelect2 = true;
    this.quaOldTxt.text = first ? factorText(first) : '';
    // A range rather than one number, because the factor is only settled when the rune is made.
    this.quaNewTxt.text = first && second ? Language.getString('rune081', getQuaPreComp(first, second)) : '';
    this.showPromise(first, second);
    this.updateAttrsPreview(first, second);
    // With a side still empty the button has another label, and a tap on it opens the bag for that
    // side instead of composing.
    this.composeBtn.label = Language.getString(first && second ? 'store012' : 'rune082');
    showPart(this.changeImg, !!first);
  }

  private showSide(picture: ImageIcon, name: Label, rune: GoodsInfo | undefined): void {
    picture.source = rune ? IconManager.getRuneIcon(GoodsTemplate.iconId(rune.tid)) : EMPTY_SIDE;
    name.text = rune ? nameAt(rune.name, gradeOf(rune)) : '';
    // An empty side takes the colour of quality 1; its name is empty anyway.
    name.textColor = GoodsQuality.getColorByQuality(rune?.quality ?? 1);
  }

  private showPromise(first: GoodsInfo | undefined, second: GoodsInfo | undefined): void {
    // No result has two causes. An empty side is normal and just clears the fields; two runes
    // without a result mean that the golden form is missing from the data, which is reported.
    const result = first && second && composed(first, second);
    if (!result) {
      if (first && second) reportMissing(`The rune ${first.tid} has no golden form`);
      this.nameLab0.text = '';
      this.composeViewImg.source = EMPTY_RESULT;
      return;
    }
    const golden = isGoldRune(first);
    // The picture of a golden form has the number after that of its normal rune. A first rune that
    // is golden already keeps its picture and its name, without a second prefix.
    const icon = GoodsTemplate.iconId(first.tid) + (golden ? 0 : GOLD_ICON);
    const name = golden ? first.name : Language.getString('smelting17') + first.name;
    this.composeViewImg.source = IconManager.getRuneIcon(icon);
    this.nameLab0.text = nameAt(name, result.grade);
    this.nameLab0.textColor = GoodsQuality.getColorByQuality(first.quality);
  }

  private updateAttrsPreview(first: GoodsInfo | undefined, second: GoodsInfo | undefined): void {
    // A gold rune's base attributes grow with its stars, a normal one's with the plain factor 1.
    const factor = first && isGoldRune(first) ? starsOf(first) : 1;
    const result = first && second && composed(first, second);
    this.showBase(
      [this.attrTxt1, this.attrTxt2],
      first?.tid,
      gradeOf(first ?? NOTHING),
      first?.quality,
      factor,
    );
    // Only tid and grade come from the result; quality and factor are those of the first rune, as
    // in the old column. The two columns therefore differ by tid and grade alone.
    this.showBase([this.attrNewTxt1, this.attrNewTxt2], result?.tid, result?.grade, first?.quality, factor);
    // Without its golden form nothing can be said of the new rune.
    const isClear = !first || !second || !!result;
    // If the golden form is missing, the second rune is held back and the list shows the first
    // one's attributes only. Attributes without a text get no row.
    this.attrDatas.replaceAll(
      mixed(first, isClear ? second : undefined).flatMap(
        ({ attr, grade, change, success }): AttributeRow[] => {
          const text = randomText({ attr, grade });
          // Words here, while the server sends numbers after composing. The row accepts both and
          // ends up with the same texts: 1 for new, 2 for raised, nothing for kept.
          const status = ({ kept: '', raised: 'rune072', new: 'rune073' } as const)[change];
          return text
            ? [{ attr: text, status: status && Language.getString(status), success, attrId: attr, grade }]
            : [];
        },
      ),
    );
  }

  /** Two fields have room for the base attributes. */
  private showBase(fields: readonly Label[], tid = 0, grade = 0, quality = 0, factor = 1): void {
    // One function serves plain values and rates, so both grow by the same grade, quality and
    // factor.
    const grow = (value: number) => runeAttrs(grade, quality, value, factor);
    // An undefined tid falls back to 0 and gives no lines, so no template is looked up for an
    // empty side.
    const lines = tid
      ? getAttrs(templateOf({ tid }).attributes, { color: Color.B, plain: grow, rate: grow })
      : [];
    // Goes by the fields, not the lines: a field without a line is emptied, and lines beyond the
    // fields are dropped.
    for (const [place, field] of fields.entries()) {
      field.text = lines[place]?.text ?? '';
      field.textColor = Color.B;
    }
  }

  // Composing

  private __composeBtnClickHandler(): void {
    const [first, second] = [this.side1, this.side2];
    if (!first || !second) {
      // Asks for the first empty side, so the notice about a missing first rune cannot come up
      // from here.
      this.openBag(first ? 2 : 1);
      return;
    }
    if (this.owned < this.useCount) {
      OutputAlert.show(StaticData.TID_GOODS_17);
      return;
    }
    // Compares kinds, not ids: the request names the slot as its place as soon as one of the four
    // gold slots holds the kind of the first rune.
    const kinds = GOLD_SLOTS.map((slot) => Number(App.rune.setRunes[slot]));
    const place = kinds.includes(kindOf(first)) ? Place.SLOT : Place.BAG;
    // Looks both runes up again by id, since either may have been used or locked after it was
    // chosen. The server refuses with the same text.
    const now = [first, second].map(({ id }) => App.goods.getGoodsInfoByGoodsId(id));
    if (now.some((rune) => !rune || isLocked(rune))) {
      msgTip(Language.getString('rune093'));
      return;
    }
    const send = () => RuneMsgProxy.composeGoleRune(place, first.id, second.id);
    // The effect plays only if sendOnce reports that the request went out. The event named here is
    // the one that brings the result.
    if (sendOnce(this, send, GEvent.UPDATE_COMPOSE_HIGH_RUNE)) this.playEffect();
  }

  private playEffect(): void {
    // Made on first use and kept until stopEffect, so composing again before that replays the same
    // object.
    this.effect ??= this.effectGroup.addChild(GObj.create(MovieEffect));
    this.effect.visible = true;
    this.effect.play(EffectData.RUNE_COMPUSE, ...EFFECT);
  }

  /**
   * Forgetting the disposed effect matters: playEffect would otherwise reuse it instead of making
   * a new one.
   */
  private stopEffect(): void {
    GObj.disposeObject(this.effect);
    this.effect = undefined;
  }

  private __updateResultRuneHandler(): void {
    // Emptied now, so that the redraw after the sure button finds no runes on either side.
    App.rune.selectedRunes = {};
    this.showResult(true);
    const rune = App.goods.getGoodsInfoByGoodsId(App.rune.itemId);
    // If the new rune is not found, name, picture and factor keep the values of the preview; the
    // list below is filled in any case.
    if (rune) {
      this.quaNewTxt.text = factorText(rune);
      this.composeViewImg.source = IconManager.getRuneIcon(GoodsTemplate.iconId(rune.tid));
      this.nameLab0.text = nameAt(rune.name, gradeOf(rune));
      this.nameLab0.textColor = GoodsQuality.getColorByQuality(rune.quality);
      this.capTxt.text = Language.getString('teamcopy15', int(Number(rune.p7)));
      this.showBase(
        [this.attrNewTxt1, this.attrNewTxt2],
        rune.tid,
        gradeOf(rune),
        rune.quality,
        starsOf(rune),
      );
    }
    // What really came replaces the chances. Success 0 leaves the percent field empty.
    this.attrDatas.replaceAll(
      App.rune.composeRuneAttrs.flatMap(({ attr, grade, op }): AttributeRow[] => {
        const text = randomText({ attr, grade });
        return text ? [{ attr: text, status: op, success: 0, attrId: attr, grade }] : [];
      }),
    );
  }

  private showResult(isThere: boolean): void {
    // The fields for the new rune's picture, name, factor and attributes are in neither list: they
    // stay visible and serve both preview and result.
    for (const part of OF_CHOICE) showPart(this.partOf(part), !isThere);
    for (const part of [this.sureBtn, this.capTxt]) showPart(part, isThere);
  }

  /** The player has seen the new rune. */
  private canelComposeResultView(): void {
    this.stopEffect();
    // Must come before the redraw. It shows every part of the choice, including changeImg, which
    // the redraw then hides again because no first rune is chosen.
    this.showResult(false);
    this.__updateSelectedRuneHandler();
  }
}

/**
 * What gradeOf is asked about while the first side is empty. The grade is not seen, as showBase
 * gets no tid then. Standing below the class is fine, because it is read only when a method runs.
 */
const NOTHING = { id: 0, tid: 0, quality: 0 };
/**
 * Stars and factors count in hundredths, so 100 is a factor of 1.
 */
const ONE = 100;

/** The factor that two runes may make together. */
export function getQuaPreComp(first: GoodsInfo, second: GoodsInfo): string {
  // Factors of 100 and 150 become 1.00 and 1.50.
  const [least, most] = mixedFactor(first, second).map((factor) => (factor / ONE).toFixed(2));
  const golden = [first, second].filter(isGoldRune);
  if (!golden.length) return '1';
  // Only the golden ones of the two are checked. If each stands at exactly 100, the bare range is
  // shown; otherwise the range goes into a text of its own. Two normal runes have left with 1
  // before this.
  return golden.every((rune) => starsOf(rune) === ONE)
    ? `${least} ～ ${most}`
    : Language.getString('rune084', least, most);
}
