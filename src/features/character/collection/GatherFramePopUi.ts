/*
 * Draws the dialog in which a player picks a suit, sees the pieces that count towards it and
 * raises its grade. Opening it selects the suit that is worked on; a new choice or news of the
 * record runs updateView, which reads App.gather afresh. The dialog does not change the record
 * itself: the button raises through collection, and the result comes back as GATHER_INFO_UPDATE.
 * Suits are numbered from 1, while list positions and the current index start at 0, hence the many
 * conversions.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { standing } from '#core/gates/standing';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { EffectData } from '#core/tables/EffectData';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { GuideConst } from '#core/tables/GuideConst';
import { StaticData } from '#core/tables/StaticData';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { hasTurnTask } from '#guide/turnTask';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { onRise } from '#widgets/base/onRise';
import { PopUI } from '#widgets/base/PopUI';
import { RingCell } from '#widgets/bodies/RingCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { slotArt } from '../role/slots.ts';
import { ALL_PIECES, collection, TOP, targerArr } from './collection.ts';

const INTERVAL = 100;
/** Until the realm's task has heard of a raise. */
const NEWS = 300;
const OVER_FIGURE = -200;
/** From this chapter on bosses are the way to better gear; VIPs are led there at once. */
const GATHERS_FROM = 22;

/** A suit of the collection. Those after the present one are locked. */
class GatherSuitBtnItem extends RingCell<UpgradeTemp> {
  /**
   * The sub type of the template is the suit's number. The lock compares positions: while suit 2
   * is worked on the current index is 1, so suit 3 at position 2 is locked and suit 2 is not.
   * Grade 0 becomes an empty text.
   */
  protected override lookOf({ tid, name, qua }: UpgradeTemp): CellLook {
    const suit = UpgradeTemplate.getSubTypeByTid(tid);
    const grade = App.gather.getGradeByIndex(suit);
    return {
      icon: IconManager.getGatherIcon(tid),
      quality: qua,
      grade: grade || '',
      worn: grade >= TOP,
      locked: suit - 1 > App.gather.getCurrentGatherSuitIndex(),
      dot: RedPointUtils.checkGatherPointByIndex(suit - 1),
      text: name,
    };
  }
}

/** Suits that are collected piece by piece with the gear that the player puts on. */
export class GatherFramePopUi extends PopUI {
  declare suitList: List;
  declare equipList: List;
  declare progressLab: Label;
  declare proBar: ProgressBar;
  declare nowNext: NowNext;
  declare attrBtn: Button;
  declare rewardItem: GoodsItemView;
  declare rewardGroup: DisplayObject;
  declare gotImg: DisplayObject;
  declare activateBtn: RaiseButton;
  declare gatherBtn: Button;
  declare closeBtn: Button;
  private readonly suits = new ArrayCollection<UpgradeTemp>([]);
  private readonly pieces = new ArrayCollection<CellLook>([]);

  /** The number of the chosen suit. */
  private get suit(): number {
    // A negative index, as of a list without a choice, becomes 0, so the number is at least 1.
    return Math.max(this.suitList.selectedIndex, 0) + 1;
  }

  override initView(): void {
    this.suitList.itemRenderer = GatherSuitBtnItem;
    this.suits.replaceAll(App.gather.gatherSuitTempList);
    this.suitList.dataProvider = this.suits;
    this.equipList.dataProvider = this.pieces;
  }

  override initEvent(): void {
    this.suitList.addEventListener(Events.CHANGE, this.updateView, this);
    this.gatherBtn.addEventListener(Events.TOUCH_TAP, () => TaskHelp.skip(way.chapterBoss));
    this.attrBtn.addEventListener(
      Events.TOUCH_TAP,
      () => void App.ui.popupByName(UIConst.ROLE, 'GatherSuitAttributeView'),
    );
    this.listen(GEvent.GATHER_INFO_UPDATE, () => {
      this.suits.refresh();
      this.updateView();
    });
    // What is measured is the sum of the grades of all suits. A message that brings just new
    // pieces leaves it as it was, while a raise from grade 2 to 3 adds 1 and shows the effect.
    onRise(
      this,
      GEvent.GATHER_INFO_UPDATE,
      () => Object.values(App.gather.record.s).reduce((sum, grade) => sum + grade, 0),
      () => App.uiEffFactory.showEffect(EffectData.APERTURE_MC, INTERVAL, 0, OVER_FIGURE),
    );
  }

  override initData(): void {
    this.suitList.selectedIndex = App.gather.getCurrentGatherSuitIndex();
    this.updateView();
  }

  private updateView(): void {
    const { gather } = App;
    const { suit } = this;
    const template = this.suits.getItemAt(suit - 1);
    // With an empty list there is no template, and what was drawn before stays.
    if (!template) return;
    const grade = gather.getGradeByIndex(suit);
    const count = gather.getTotalValByIndex(suit);
    const isDone = grade >= TOP;
    setScene(this, {
      name: template.name,
      note: Language.getString('power_held'),
      value: gather.record.cap,
      figure: {
        [AvatarConsts.PART_BODY]: `${template.p6 || GConfig.AVATAR_DEFAULT}${App.playerVo.sex || StaticData.SEX_BOY}`,
      },
    });
    const key = count >= ALL_PIECES ? 'role49' : 'role48';
    this.progressLab.textFlow = Language.getFlow(key, template.desc ?? '', count, ALL_PIECES);
    // The bar takes a percentage, 60 for grade 3 of 5, so its label is replaced to show the
    // grades. It follows the grade and not the count of pieces in the text above it.
    this.proBar.value = (grade / TOP) * 100;
    this.proBar.labelFunction = () => Language.getString('collection_grade', grade, TOP);
    this.pieces.replaceAll(GoodsSonList.EQUIP_TYPE_ARRAY.map((kind) => this.pieceLook(kind, isDone)));
    this.nowNext.follow(collection, suit, { attack: attackMean });
    const [tid, number] = gather.getFahsionGoodsIdList(suit - 1);
    [this.rewardItem.data] = goodsList(`${tid},${number}`);
    this.activateBtn.raise(collection, suit);
    showPart(this.activateBtn, !isDone);
    // The way to the bosses is offered while the suit is incomplete, from VIP 1 or from chapter 22
    // on, whichever comes first.
    showPart(this.gatherBtn, !isDone && (standing.vip() >= 1 || standing.chapter() >= GATHERS_FROM));
    this.gotImg.visible = isDone;
    this.teach(suit, grade, count);
  }

  /** The piece that was collected for the present suit; a complete one has them all. */
  private pieceLook(kind: number, isDone: boolean): CellLook {
    // The record keeps pieces just for the suit that is worked on. Others fall back to the art of
    // their slot, marked as worn if the suit is complete. The last suit stays the current one when
    // complete, but its pieces were cleared then, so it takes the same fallback.
    const isCurrent = this.suit - 1 === App.gather.getCurrentGatherSuitIndex();
    const piece = isCurrent ? App.gather.getGoodsList(kind) : undefined;
    if (piece) return { icon: IconManager.getGoodsIconURL(piece.icon), quality: piece.quality, worn: true };
    return { icon: slotArt[kind], quality: isDone ? 5 : 1, worn: isDone };
  }

  /**
   * Called at the end of each drawing, since a raise or another choice changes what can be taught.
   * Lessons that do not belong to the collection are left alone.
   */
  private teach(suit: number, grade: number, count: number): void {
    const lesson = App.guide.currNovice;
    if (!lesson || !GuideConst.ID_ROLE_GATHER_ARRAY.includes(lesson.tid)) return;
    // At grade 1 four pieces are needed. At the top grade the array has no entry, and a comparison
    // with undefined is false, so a complete suit never counts as ready.
    const isReady = suit - 1 === App.gather.getCurrentGatherSuitIndex() && count >= targerArr[grade];
    if (isReady)
      App.guide.execute(GuideConst.ROLE_GATHER_EQUIP, GuideConst.STEP_2, this.activateBtn, this.closeBtn);
    // The news that the task is done comes right after.
    else later(this, NEWS, () => hasTurnTask() && lesson.dispose());
  }
}
