/*
 * Runs the window in which one rune is fed with others. The rune comes from
 * `App.rune.intensifyGoods`, while the chosen food lies in `App.rune.selectedGoods`, which the
 * choosing window shares. A change of the choice is announced by `RUNE_SELECTLIST`; the listener
 * then redraws the present state and lays the forecast over it. The main button asks a question
 * where one applies, sends the ids and empties the choice. The true result comes later, with
 * `GOODS_UPDATE`.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { GOODS_TAKEN } from '#core/goods/held';
import { isGoldRune } from '#core/goods/runes';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { getTotalExp } from '#scene/formulas/runes';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { placeOf } from '../actions.ts';
import { RunesChooseFrame } from '../bags/RunesChooseFrame.ts';
import { fed } from '../core/outcomes.ts';
import { progressOf } from '../core/progress.ts';
import { RuneMsgProxy } from '../core/RuneMsgProxy.ts';
import type { RunePanel } from '../core/RunePanel.ts';
import { isNextToRise, leftoversFor } from '../core/rules.ts';
import { experienceOf, gradeCap, gradeOf, MOST_MATERIALS, starsOf, templateOf } from '../core/runes.ts';

/** What `RUNE_SELECTLIST` says of its material. */
const INTENSIFY = 1;
/** For the choice of material: it was opened from here. */
const FROM_HERE = 2;
/**
 * Percent of a full bar, used when the food carries the rune past its present grade.
 */
const FULL = 100;

/** Feeds a rune with up to ten others, which it turns into grades. */
export class RunesIntensifyFrame extends PopUI {
  declare titleLab: Label;
  declare runePanel: RunePanel;
  declare expTxt: Label;
  declare proBar: ProgressBar;
  declare preProBar: ProgressBar;
  declare proTxt: Label;
  declare maxTxt: Label;
  declare foodGroup: DisplayObject;
  declare itemList: List;
  declare addBtn: Button;
  declare intensifyBtn: Button;
  private goodsInfo: GoodsInfo | undefined;
  private maxGrade = 0;
  /**
   * Falls back to the rune's own grade on each full redraw; `preView` then puts the foretold grade
   * here.
   */
  private previewGrade = 0;
  private readonly cells = new ArrayCollection<GoodsInfo | null>();

  override initView(): void {
    this.titleLab.text = Language.getString('store001');
    this.intensifyBtn.label = Language.getString('store001');
    this.addBtn.label = Language.getString('rune024');
    this.expTxt.text = Language.getString('3');
    this.itemList.dataProvider = this.cells;
  }

  override initData(): void {
    if (!this.initFinish) return;
    this.goodsInfo = App.rune.intensifyGoods;
    // An opening starts with no food, so a choice made for another rune is not carried over.
    App.rune.selectedGoods = [];
    this.updateView();
  }

  override initEvent(): void {
    this.addBtn.addEventListener(Events.TOUCH_TAP, () => this.fill());
    this.intensifyBtn.addEventListener(Events.TOUCH_TAP, () => this.intensify());
    this.itemList.addEventListener(Events.ITEM_TAP, () => {
      App.rune.currBtn = FROM_HERE;
      App.ui.popup(UIConst.RUNE, RunesChooseFrame);
    });
    this.listen(GEvent.RUNE_SELECTLIST, (kind: number) => {
      if (kind !== INTENSIFY) return;
      // The redraw sets grade and bars back to the present, so it must come before `preView`; the
      // other way round it would wipe out the forecast.
      this.updateView();
      this.preView();
    });
    this.listen(GEvent.GOODS_UPDATE, (ids: readonly number[]) => {
      if (!this.goodsInfo || !ids.includes(this.goodsInfo.id)) return;
      // A log-in brings new records of the same runes.
      this.goodsInfo = App.goods.getGoodsInfoByGoodsId(this.goodsInfo.id) ?? this.goodsInfo;
      this.updateView();
    });
  }

  private updateView(): void {
    const rune = this.goodsInfo;
    if (!rune) return;
    const [grade, cap] = [gradeOf(rune), gradeCap(rune)];
    const { text, percent } = progressOf(rune);
    this.maxGrade = cap;
    this.previewGrade = grade;
    this.runePanel.show(rune, 'intensify');
    this.proTxt.text = text;
    this.proBar.value = percent;
    this.preProBar.value = 0;
    this.write('rune022', grade, 'rune023', Color.A_S);
    const span = getTotalExp(rune, grade + 1) - getTotalExp(rune, grade);
    // At the limit a rune can still be fed until its experience covers one more step, so the grade
    // alone does not end it.
    const isDone = grade >= cap && experienceOf(rune) >= span;
    const canHaveStars = !isGoldRune(rune) && starsOf(rune) < templateOf(rune).mostStars;
    this.maxTxt.text = Language.getString(canHaveStars ? 'runes_stars_first' : 'rune020');
    showPart(this.maxTxt, isDone);
    for (const part of [this.foodGroup, this.addBtn, this.intensifyBtn]) showPart(part, !isDone);
    this.updateDatas(isDone ? [] : App.rune.selectedGoods);
    this.updateDots(rune);
  }

  /** First something to eat, then the meal. */
  private updateDots(rune: GoodsInfo): void {
    showDot(this.addBtn, !App.rune.selectedGoods.length && isNextToRise(rune));
    showDot(this.intensifyBtn, this.previewGrade > gradeOf(rune));
  }

  private updateDatas(runes: readonly GoodsInfo[]): void {
    // The list keeps a fixed length: with ten places and three runes, seven nulls follow, each
    // drawn as a free place.
    this.cells.replaceAll(Array.from({ length: MOST_MATERIALS }, (_, place) => runes[place] ?? null));
  }

  /** What the chosen runes would make of this one. */
  private preView(): void {
    const rune = this.goodsInfo;
    const food = App.rune.selectedGoods;
    if (!rune) return;
    const { experience, grade } = fed(rune, food);
    // Stored before the return below, so that an emptied choice also reaches the dots and the
    // questions.
    this.previewGrade = grade;
    this.updateDots(rune);
    // Without food the texts stay as they are. After a send that is the forecast, until
    // `GOODS_UPDATE` brings a redraw.
    if (!food.length) return;
    const rises = grade > gradeOf(rune);
    const { text, percent } = progressOf(rune, grade, experience);
    this.proTxt.text = grade < this.maxGrade ? text : `${experience}/MAX`;
    // Say the rune goes from 40 percent of one grade to 10 percent of a higher one. A forecast bar
    // at 10 would end short of the present 40, so a rise fills it whole.
    this.preProBar.value = rises ? FULL : percent;
    this.write('rune028', grade, 'rune029', rises ? Color.B_S : Color.A_S);
  }

  private write(gradeKey: keyof TextKeys, grade: number, powerKey: keyof TextKeys, color: string): void {
    // The rune's present power, in the forecast too, where just the key and the colour differ. A
    // missing or unreadable `p7` counts as 0.
    const power = Number(this.goodsInfo?.p7) || 0;
    this.runePanel.gradeTxt.textFlow = Language.getFlow(gradeKey, color, grade, this.maxGrade);
    this.runePanel.cpTxt.textFlow = Language.getFlow(powerKey, color, power);
  }

  /** Takes the least of what may be eaten, until all places are full. */
  private fill(): void {
    const { rune: state } = App;
    const { goodsInfo: rune } = this;
    const free = MOST_MATERIALS - state.selectedGoods.length;
    if (!rune || free <= 0) {
      msgTip(Language.getString('rune026'));
      return;
    }
    const chosen = state.getIds(state.selectedGoods);
    // Runes already chosen go out before the cut. With seven of ten places taken, cutting to three
    // first could leave fewer than three new ones.
    const more = leftoversFor(rune)
      .filter(({ id }) => !chosen.includes(id))
      .slice(0, free);
    if (!more.length) {
      msgTip(Language.getString('rune025'));
      return;
    }
    state.selectedGoods = [...state.selectedGoods, ...more];
    // Nothing is drawn in `fill` itself: the listener in `initEvent` hears this and shows the
    // places and the forecast.
    DispatcherManager.dispatch(GEvent.RUNE_SELECTLIST, INTENSIFY);
  }

  private intensify(): void {
    const { goodsInfo: rune } = this;
    const food = App.rune.selectedGoods;
    if (!rune) return;
    if (!food.length) {
      msgTip(Language.getString('rune017'));
      return;
    }
    const questions = [
      this.previewGrade === this.maxGrade && 'rune032',
      food.some((one) => starsOf(one) > one.quality) && 'rune031',
      food.some((one) => one.quality > rune.quality) && 'rune033',
    ] as const;
    // One question at most, in the order above: with the limit reached and better food chosen,
    // `rune032` is asked and `rune033` is not.
    const question = questions.find((one) => one !== false);
    if (question) Alert.show2({ text: Language.getString(question), confirmCall: () => this.send() });
    else this.send();
  }

  private send(): void {
    const { goodsInfo: rune } = this;
    const ids = App.rune.getIds(App.rune.selectedGoods);
    // The dialog may be confirmed when the window is already gone or the choice is empty, so all
    // of this is checked again.
    if (!rune || !ids.length || this.disposed) return;
    const isSent = sendOnce(this, () => RuneMsgProxy.sendUpGrade(placeOf(rune), rune.id, ids), GOODS_TAKEN);
    if (!isSent) return;
    App.rune.selectedGoods = [];
    this.preView();
  }
}
