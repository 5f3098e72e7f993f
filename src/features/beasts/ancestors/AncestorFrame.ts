/*
 * Shows one ancestor in one of two states: asleep, with what waking him takes, or awake, with the
 * road of trials and the next fight. The frame keeps only sonType; record and next guard are
 * looked up from it whenever they are needed. Each event leads to updateView, which draws scene
 * and road and then hands over to showSleeper or showTrial. A fight goes either through a map or
 * through a duel animation that reports the win at its end.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { howToFight } from '#core/gates/howToFight';
import { standing } from '#core/gates/standing';
import { costOf } from '#core/growth/raiseState';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Group, type Label, type List } from '#engine';
import { isSold } from '#platform/game/isSold';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { climb } from '#widgets/bodies/climb';
import type { RoadStop } from '#widgets/bodies/RoadCell';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { FightAnimationFrame } from '#widgets/fights/FightAnimationFrame';
import { showOwnPower } from '#widgets/fights/showOwnPower';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { KnightMsgProxy } from '../knights/KnightMsgProxy.ts';
import { AncestorBuyPopUi } from './AncestorBuyPopUi.ts';
import type { AncestorVo } from './AncestorVo.ts';
import { elderOf } from './figures.ts';
import { ancestors } from './growth.ts';
import { guardOf, powerOf, SWEPT_FROM, stagesOfAll, sweepPrize, TrialOp, trialPrize } from './rules.ts';

const FRAME = 'AncestorFrame';
/** The page that it opens from. */
const HALL = 'AncestorCollectionView';

/** An ancestor: woken by his tablet and the stars of the masks, and then the trials that lead up to him. */
export class AncestorFrame extends BaseUI {
  declare stageList: List;
  declare sleepGroup: Group;
  declare descLab: Label;
  declare starLab: Label;
  declare costLine: CostLine;
  declare actBtn: RaiseButton;
  declare buyBtn: Button;
  declare trialGroup: Group;
  declare itemGroup: PreviewList;
  declare powerGroup: Group;
  declare powerLab: Label;
  declare ownLab: Label;
  declare doneLab: Label;
  declare challengeBtn: Button;
  declare grindBtn: Button;
  declare hallBtn: Button;
  private readonly stages = new ArrayCollection<RoadStop>([]);
  private sonType = 1;

  override preData(sonType?: number): void {
    // A missing, zero or unreadable argument opens the first ancestor.
    this.sonType = Number(sonType) || 1;
    // Draws at once if the frame is already built; otherwise updateView returns early and initData
    // draws later.
    this.updateView();
  }

  override initView(): void {
    this.stageList.dataProvider = this.stages;
  }

  override initEvent(): void {
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, this.challenge, this);
    this.grindBtn.addEventListener(Events.TOUCH_TAP, this.grind, this);
    this.hallBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    // The record is looked up on the tap, so the popup gets the current one.
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(FRAME, AncestorBuyPopUi, null, this.vo),
    );
    this.listen([GEvent.ANCESTOR_INFO, GEvent.KNIGHT_STAR_UPDATE, GEvent.GOODS_UPDATE], this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  /** Leads back to the portraits. */
  override __closeHandler(): void {
    // The hall button shares this handler, so both ways of leaving end at the portraits.
    super.__closeHandler();
    App.ui.openMain(HALL);
  }

  /**
   * Undefined while no ancestor has this sonType; updateView then leaves everything as it is.
   */
  private get vo(): AncestorVo | undefined {
    return App.knight.ancestors.find(({ sonType }) => sonType === this.sonType);
  }

  /**
   * The guard of the first trial not yet won: with custom at 3 it is number 4. No guard means that
   * the trials are through, and showTrial relies on that.
   */
  private get next() {
    return guardOf(this.sonType, (this.vo?.custom ?? 0) + 1);
  }

  private updateView(): void {
    const { vo } = this;
    if (!this.initFinish || !vo) return;
    const { temp, isAct, custom, cap } = vo;
    // A sleeper has no power of his own to show yet, so the scene previews the one from his
    // template.
    const power = Number(TemplateManager.getAttriTempsById(temp.attrid ?? 0)?.p1) || 0;
    setScene(this, {
      name: temp.name,
      note: Language.getString(isAct ? 'power_held' : 'power_preview'),
      value: isAct ? cap : power,
    });
    // Indexes count from 0 and names from 1. With custom at 3, index 3 is the stop named 4, where
    // the player stands. A sleeper passes -1, so no stop is the current one.
    const stages = climb(stagesOfAll(), isAct ? custom : -1, (index) => {
      // Tested before the guards, so the player's figure also takes the place of the ancestor when
      // only the last trial is left.
      if (isAct && index === custom) return { name: String(index + 1), figure: ownFigure() };
      // Only the last trial is the ancestor's own.
      const guard = String(guardOf(this.sonType, index + 1)?.res ?? '');
      const isOwn = index + 1 === stagesOfAll();
      return { name: String(index + 1), ...(isOwn ? { figure: elderOf(this.sonType) } : { beast: guard }) };
    });
    this.stages.replaceAll(stages);
    showPart(this.sleepGroup, !isAct);
    showPart(this.trialGroup, isAct);
    if (isAct) this.showTrial();
    else this.showSleeper(vo);
  }

  private showSleeper({ temp, othergrade, isCanAct, isBuy }: AncestorVo): void {
    this.descLab.text = temp.desc ?? '';
    const colour = isCanAct ? Color.B_S : Color.C_S;
    // The colour tells whether he can be woken; the numbers are the stars reached and those
    // needed.
    this.starLab.textFlow = Language.getFlow('ancestors_starred', colour, othergrade, Number(temp.p2) || 0);
    this.actBtn.raise(ancestors, this.sonType);
    this.costLine.cost = costOf(ancestors, this.sonType, 0);
    // Offered only while the tablet isn't bought and isSold agrees.
    showPart(this.buyBtn, !isBuy && isSold());
  }

  private showTrial(): void {
    const { next, sonType, vo } = this;
    const power = powerOf(next);
    // The required power decides the way to fight: "duel" shows the grind button, anything else
    // the challenge button.
    const isDuel = howToFight({ power }) === 'duel';
    // With trials left these are the prizes of the next one, afterwards those of the sweep.
    this.itemGroup.goods = TemplateManager.getPreviewGInfoByKey(
      next ? trialPrize(next) : sweepPrize(sonType),
    );
    this.powerLab.text = NumberUtil.grouped(power);
    showOwnPower(this.ownLab, power);
    this.doneLab.text = Language.getString('ancestors_done', SWEPT_FROM);
    showPart(this.powerGroup, !!next);
    for (const part of [this.doneLab, this.hallBtn]) showPart(part, !next);
    // One of the two buttons shows while a guard is left, and neither once all are beaten.
    showPart(this.challengeBtn, !!next && !isDuel);
    showPart(this.grindBtn, !!next && isDuel);
    // The dot appears when the player's own power at least equals the guard's.
    for (const button of [this.challengeBtn, this.grindBtn]) showDot(button, standing.power() >= power);
    this.challengeBtn.label = Language.getString('ancestors_challenge', (vo?.custom ?? 0) + 1);
  }

  private challenge(): void {
    // The way back names this frame and the sonType, which is the argument that preData takes.
    enterMap(this.next?.mapid ?? 0, { back: [FRAME, this.sonType] });
  }

  /** The far stronger win without a map. */
  private grind(): void {
    // Taken out before the animation starts, so the win is reported for this ancestor even if the
    // frame turns to another meanwhile.
    const { next, sonType } = this;
    // On a slow line the last victory doesn't count yet, and the next fight would be for the same prizes.
    if (isWaiting(this) || !next || !App.scene.isCanSwitc()) return;
    const hp = Number(TemplateManager.getAttriTempsById(next.attrid ?? 0)?.hp);
    const reward = TemplateManager.getPreviewByKey(trialPrize(next)) ?? '';
    // Only handed over here: the request goes out when the animation calls it, and ANCESTOR_INFO
    // then redraws the road with the new count.
    const win = () =>
      void sendOnce(this, () => KnightMsgProxy.sendAncestorInfo(TrialOp.DUEL, sonType), GEvent.ANCESTOR_INFO);
    FightAnimationFrame.show(
      next.name,
      powerOf(next),
      hp,
      reward,
      win,
      this,
      undefined,
      String(next.res ?? ''),
    );
  }
}
