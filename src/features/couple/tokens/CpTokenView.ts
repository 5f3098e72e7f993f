/*
 * Runs the couple's token panel: a row of token kinds with their stars, and below it either the
 * level that all tokens share or the way to activate them. Data events lead to updateView, which
 * refills the cards, picks the lower half by activation and ends in updateKind for the selected
 * card. A change of selection runs updateKind alone. The selection lives in the list's index,
 * which the kind getter translates. Activation is requested from here, and its answer arrives as
 * one of the events that redraw the panel.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { enough } from '#core/goods/enough';
import { attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { costOf } from '#core/growth/raiseState';
import { stageOf } from '#core/growth/stageOf';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
  type Scroller,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { StarRow } from '#widgets/base/StarRow';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import { showInChat } from '#widgets/chat/showInChat';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { CpMsgProxy } from '../core/CpMsgProxy.ts';
import { Activation, Op, tokenLevel, tokenLevels, tokenStars } from './growth.ts';
import { activation, loveGives, ownGives } from './rules.ts';
import { SKILL_STEP } from './skill.ts';
import { toMarriage } from './toMarriage.ts';

const { COUPLE_TOKEN_KIND } = MasterType;
const JADE = StaticData.TID_JADE_ID;
/** What others see of a token beside its power. */
const SHOWN = { pro: '1', sumCap: 1000, sw: 1 };

/** The tokens of two: the stars of each, and the level that all of them share. */
export class CpTokenView extends BaseUI {
  declare itemScroller: Scroller;
  declare itemList: List;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare ownStars: StarRow;
  declare loveStars: StarRow;
  declare helpBtn: Button;
  declare skillBtn: Button;
  declare attrBtn: Button;
  declare showBtn: Button;
  declare myTokenBtn: Button;
  declare levelGroup: DisplayObject;
  declare levelLab: Label;
  declare stepBar: ProgressBar;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare levelBtn: RaiseButton;
  declare autoBtn: RaiseButton;
  declare activationGroup: DisplayObject;
  declare priceLab: Label;
  declare activateBtn: Button;
  declare rechargeBtn: Button;
  private readonly cards = new ArrayCollection<GalleryLook>([]);

  private get kinds(): readonly number[] {
    return partsOf(tokenStars);
  }

  /**
   * The index fits because updateView builds the cards from kinds in the same order. With nothing
   * selected the index is -1, no entry is found and the kind is 0.
   */
  private get kind(): number {
    return this.kinds[this.itemList.selectedIndex] ?? 0;
  }

  override initView(): void {
    this.itemList.dataProvider = this.cards;
    // Both buttons share one rule, since it asks about the common level and not about the selected
    // kind.
    for (const button of [this.levelBtn, this.autoBtn])
      button.isDue = () => RedPointUtils.checkAllCpTokenLvUpRedPoint();
  }

  override initEvent(): void {
    const { itemScroller: scroller, leftBtn: back, rightBtn: on } = this;
    new ArrowList<GalleryLook>({ scroller, back, on, dot: ({ dot = false }) => dot });
    this.itemList.addEventListener(Events.CHANGE, this.updateKind, this);
    // The two raise buttons are listed with toMarriage, which does nothing for the married; what
    // they raise is set in updateLevel.
    const taps: [Button, () => void][] = [
      [this.helpBtn, this.__helpHandler],
      [this.skillBtn, () => this.pop('CpTokenSkillView', COUPLE_TOKEN_KIND)],
      [this.attrBtn, () => this.pop('CpTokenAttrView')],
      [this.myTokenBtn, () => this.pop('CpTokenUpStarView', templateOf(tokenStars, this.kind))],
      [this.showBtn, this.__showHandler],
      [this.activateBtn, this.__activateHandler],
      [this.rechargeBtn, () => SwitchHelps.openRecharge()],
      [this.levelBtn, toMarriage],
      [this.autoBtn, toMarriage],
    ];
    // Passing the view as the last argument keeps "this" for the plain methods in the list, such
    // as __helpHandler; the arrow functions don't need it.
    for (const [button, tapped] of taps) button.addEventListener(Events.TOUCH_TAP, tapped, this);
    // Goods and the VIP grade belong here as well: costs and red dots depend on the goods, and
    // free activation on the grade.
    this.listen(
      [GEvent.CP_PARTNER_UPINFO, GEvent.CP_CPINFO, GEvent.GOODS_UPDATE, GEvent.VIP_INFO_UPDATE],
      this.updateView,
    );
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { cpTokenInfo } = App.cp;
    refreshCards(
      this.cards,
      this.kinds.map((kind): GalleryLook => {
        const { name = '', qua, p5 } = templateOf(tokenStars, kind) ?? {};
        // 0 stars count as not owned: the card is locked, and its grade becomes an empty text
        // instead of 0.
        const stars = App.cp.getMyCpTokenStar(kind);
        return {
          name,
          quality: qua,
          relic: String(p5),
          locked: !stars,
          owned: name,
          grade: stars || '',
          dot: RedPointUtils.checkOneCpTokenRedPoint(kind),
        };
      }),
    );
    // Turns the -1 of an empty selection into the first card and keeps a choice already made. It
    // has to come before updateKind, which reads the selection.
    this.itemList.selectedIndex = Math.max(this.itemList.selectedIndex, 0);
    const isActive = App.cp.checkCpTokenIsActive();
    showPart(this.levelGroup, isActive);
    showPart(this.activationGroup, !isActive);
    if (isActive) this.updateLevel(cpTokenInfo.g_1);
    else this.updateActivation();
    // Called directly, because new data can change the stars while the selection stays the same
    // and CHANGE has nothing to report.
    this.updateKind();
  }

  private updateKind(): void {
    const { cp } = App;
    const { kind } = this;
    const { name = '', p5 } = templateOf(tokenStars, kind) ?? {};
    // The sum covers all kinds and the common level, not just the selected kind, so it stays the
    // same from card to card. At 0 both the note and the value are left empty.
    const power = (ownGives(cp.cpTokenInfo).p1 ?? 0) + (loveGives(cp.cpTokenInfo).p1 ?? 0);
    setScene(this, {
      name,
      relic: String(p5),
      note: power ? Language.getString('power_held') : '',
      value: power || '',
    });
    this.ownStars.stars = cp.getMyCpTokenStar(kind);
    // The partner's stars are asked for only while married; otherwise the row is set to 0.
    this.loveStars.stars = cp.isMarried ? cp.getMyLoveCpTokenStar(kind) : 0;
    showDot(this.myTokenBtn, RedPointUtils.checkOneCpTokenRedPoint(kind));
  }

  private updateLevel(level: number): void {
    // tokenLevel cuts its parts to one at most, so the first is the whole of it.
    const [part] = partsOf(tokenLevel);
    this.levelLab.text = Language.getString('public028', level);
    const { step } = stageOf(level, SKILL_STEP);
    this.stepBar.labelFunction = () => Language.getString('tokens_step', SKILL_STEP - step);
    // With a step of 3 and SKILL_STEP at 10, the bar stands at 30 and the label speaks of 7 more.
    // The label function holds the step of this call, so it is replaced on each update.
    this.stepBar.value = (100 * step) / SKILL_STEP;
    this.nowNext.follow(tokenLevel, part, { grade: (grade) => Language.getString('public028', grade) });
    const { is } = this.levelBtn.raise(tokenLevel, part);
    this.autoBtn.raise(tokenLevels, part);
    this.costLine.cost = costOf(tokenLevel, part, level);
    // One state decides for both buttons, because tokenLevels takes its grade and top from
    // tokenLevel. At the top nothing is left to pay or press, and all three go together.
    for (const each of [this.levelBtn, this.autoBtn, this.costLine]) showPart(each, is !== 'top');
  }

  private updateActivation(): void {
    const { jade, vip } = activation();
    const { isMarried } = App.cp;
    // The grade is a lower bound: with vip at 5, grades 5 and above activate for free. Where
    // nothing is configured, activation gives 99.
    const isFree = standing.vip() >= vip;
    // Whoever is alone may have paid before: the tokens wake with the next partner.
    this.priceLab.text = isMarried
      ? Language.getString('cpToken6', jade, vip)
      : Language.getString('cpToken13');
    // Offered only where there is something to buy, and only to a married player whose grade
    // doesn't yet reach the free activation.
    showPart(this.rechargeBtn, isSold() && isMarried && !isFree);
    showDot(this.activateBtn, isMarried && RedPointUtils.checkAllCpTokenRedPoint());
    // Setting undefined lets go of 'later' once there is a partner. A tap by a single player has
    // its own branch in __activateHandler.
    this.activateBtn.skinState = isMarried ? undefined : 'later';
  }

  private pop(name: string, ...values: unknown[]): void {
    void App.ui.popupByName(UIConst.CPFRAME, name, ...values);
  }

  private __helpHandler(): void {
    const title = Language.getString('couple_tokens');
    App.ui.popup(UIConst.CPFRAME, CelebrityPopup, title, Language.getString('tokens_rules'));
  }

  private __showHandler(): void {
    const { kind } = this;
    const stars = App.cp.getMyCpTokenStar(kind);
    if (!stars) msgTip(Language.getString('cpToken5'));
    else {
      // With || and not ??, a power of 0 becomes 1 just as a missing one does, so the chat message
      // doesn't carry 0.
      const cap = attributesAt(tokenStars, kind, stars)?.p1 || 1;
      showInChat({ mt: COUPLE_TOKEN_KIND, st: kind, gr: stars, star: stars, cap, ...SHOWN });
    }
  }

  private __activateHandler(): void {
    // A further tap ends here while a request is under way, before it can open another alert or
    // send again.
    if (App.cp.checkCpTokenIsActive() || isWaiting(this.activateBtn)) return;
    const { jade, vip } = activation();
    // The order matters: first the partner, then the free way by VIP grade, then jade. Whoever has
    // the grade is thus not asked to pay, and the refusal at the end is reached only when neither
    // way is open.
    if (!App.cp.isMarried) {
      msgTip(Language.getString('cpToken13'));
      toMarriage();
    } else if (standing.vip() >= vip) this.activate(Activation.VIP);
    else if (enough({ tid: JADE, count: jade })) {
      const price = `${jade} ${TemplateManager.getGoodsTempsById(JADE)?.name ?? ''}`;
      // Nothing is sent before the alert is confirmed; opening it spends no jade.
      const confirmCall = () => this.activate(Activation.PAID);
      Alert.show2({ text: Language.getString('cpToken7', price), confirmCall });
    } else msgTip(Language.getString('cpToken6', jade, vip));
  }

  /**
   * The request is wrapped in a function so that sendOnce decides whether it runs. The button
   * passed along is the one that __activateHandler asks isWaiting about, and the awaited event
   * also redraws the panel.
   */
  private activate(way: number): void {
    const request = () => CpMsgProxy.cpTkoken(Op.ACTIVATE, way);
    if (sendOnce(this.activateBtn, request, GEvent.CP_PARTNER_UPINFO)) msgTip(Language.getString('486'));
  }
}
