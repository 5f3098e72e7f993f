/*
 * Shows the copies of the gold mouse as a list, with the next guard, the spoils and the needed
 * power of the selected one below it. Opening the view loads the list and selects a copy; after
 * that, each change of selection and each listened event redraws the details from current state.
 * The main button then sweeps, enters the map or leads to recharging, judged afresh at the tap.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  parseMarkup,
  type Scroller,
} from '#engine';
import { enterMap } from '#scene/enterMap';
import { ArrowList } from '#widgets/base/ArrowList';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { intoSight } from '#widgets/base/intoSight';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CopyState, type MouseCopy } from './GoldMouseManager.ts';
import { GoldMouseMsgProxy } from './GoldMouseMsgProxy.ts';
import { copyPicture } from './pictures.ts';
import { STAGES, spoilsKey } from './rules.ts';
import { isCopyDue, maySweep, nextStage } from './stages.ts';

/** The tunnels of the gold mouse, and whoever guards the next step into each. */
export class GoHeavenView extends BaseUI {
  /**
   * With declare no field is created, so parts that the base class puts on the instance are not
   * overwritten by undefined.
   */
  declare itemList: List;
  declare itemScroller: Scroller;
  declare leftBtn: Button;
  declare rightBtn: Button;
  declare landImg: Image;
  declare stageBar: ProgressBar;
  declare stageLab: Label;
  declare dataGroup: PreviewList;
  declare numView: Label;
  declare sweepGroup: DisplayObject;
  declare vipView: Label;
  declare gotoVip: Label;
  declare goBtn: Button;
  declare allClear: DisplayObject;
  private readonly copies = new ArrayCollection<MouseCopy>();

  /**
   * Copies are numbered from 1 and list rows from 0, so the rows must stay in the order of their
   * copy numbers.
   */
  private get copy(): number {
    return this.itemList.selectedIndex + 1;
  }

  override initView(): void {
    this.itemList.dataProvider = this.copies;
    this.gotoVip.textFlow = parseMarkup(Language.getString('immpet31'));
    new ArrowList<MouseCopy>({
      scroller: this.itemScroller,
      back: this.leftBtn,
      on: this.rightBtn,
      dot: ({ index }) => isCopyDue(index),
    });
  }

  override initEvent(): void {
    // Waits for the first layout, because rows have no positions to scroll to before it; once
    // keeps later layouts from moving the list again.
    this.itemList.once(Events.LAYOUT_COMPLETE, () => intoSight(this.itemScroller, this.itemList));
    this.itemList.addEventListener(Events.CHANGE, this.updateView, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.challenge, this);
    this.gotoVip.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openVipView());
    this.listen([GEvent.GOLD_MOUSE_UPDATA, GEvent.VIP_INFO_UPDATE, GEvent.FUNNY_TEMP_UPDATE], () => {
      // Refreshes the rows, whose dots may have changed, while updateView redraws only the details
      // of the selected copy.
      this.copies.refresh();
      this.updateView();
    });
  }

  override initData(): void {
    const copies = App.goldMouse.allGoldMouseCopyInfo();
    this.copies.replaceAll(copies);
    // Selects the first copy that is due. If none is, findIndex gives -1 and the maximum turns
    // that into the first row.
    this.itemList.selectedIndex = Math.max(
      copies.findIndex(({ index }) => isCopyDue(index)),
      0,
    );
    this.updateView();
  }

  private updateView(): void {
    const { copy } = this;
    const next = nextStage(copy);
    const { guard, needCap, cleared, stage, vip } = next;
    const isCleared = cleared >= STAGES;
    this.landImg.source = copyPicture(copy);
    // The guard shown is the one after those cleared: with 2 cleared, the value starts with 3. The
    // minimum keeps it from passing STAGES once all are done, and a guard without a res gets the
    // default beast.
    setScene(this, {
      name: guard?.name ?? '',
      note: Language.getString('mouse_stage'),
      value: `${Math.min(cleared + 1, STAGES)}/${STAGES}`,
      beast: String(guard?.res || StaticData.BOSS_DEF_ID),
    });
    this.stageBar.value = (100 * cleared) / STAGES;
    this.stageLab.text = Language.getString('public022', cleared, STAGES);
    this.dataGroup.goods = TemplateManager.getPreviewGInfoByKey(spoilsKey(stage));
    // Strength changes only the colour and the label here; challenge checks it again.
    const isStrong = standing.power() >= needCap;
    this.numView.text = NumberUtil.goodsCount(needCap);
    this.numView.textColor = isStrong ? Color.B : Color.C;
    const isSwept = maySweep(next);
    this.vipView.text = Language.getString('mouse_sweep', vip);
    // Sweeping takes precedence over strength, in the same order as in challenge, so the label
    // matches what a tap will do.
    this.goBtn.label = Language.getString(isSwept ? 'gold_mouse_14' : isStrong ? '37' : 'output3');
    // The VIP hint appears only while it can help: a VIP level is given, the player may not sweep
    // yet, and stages remain.
    showPart(this.sweepGroup, vip > 0 && !isSwept && !isCleared);
    showPart(this.goBtn, !isCleared);
    showDot(this.goBtn, isCopyDue(copy));
    // This changes only the look of the button. A tap still reaches challenge, whose gates carry
    // the message for a copy that is not open.
    this.goBtn.skinState = App.goldMouse.isCopyOpen(copy) === CopyState.OPEN ? undefined : 'later';
    showPart(this.allClear, isCleared);
  }

  /** VIPs send somebody; others go themselves, once they are strong enough. */
  private challenge(): void {
    const { copy } = this;
    const next = nextStage(copy);
    const mapId = next.guard?.mapid ?? 0;
    // A copy that is over is also not open, so the test for OVER stands first to give it its own
    // message.
    const mayGo = passes(
      gate(() => App.goldMouse.isCopyOpen(copy) !== CopyState.OVER, 'public132'),
      gate(() => App.goldMouse.isCopyOpen(copy) === CopyState.OPEN, 'public134'),
      gate(() => next.cleared < STAGES, 'gold_mouse_11'),
    );
    if (!mayGo || !App.scene.isCanSwitc()) return;
    // Asked before power is compared, so whoever may sweep is not held back by needCap.
    if (maySweep(next)) {
      // The tip appears only when sendOnce reports that the request went out, so a tap it turns
      // down shows none.
      if (sendOnce(this, () => GoldMouseMsgProxy.sweep(mapId), GEvent.GOLD_MOUSE_UPDATA))
        msgTip(Language.getString('gold_mouse_13'));
    } else if (standing.power() < next.needCap) SwitchHelps.openRecharge();
    else enterMap(mapId, { back: [UIConst.GOLDEN_MOUSE], cells: StaticData.CHECK_BAG_SIZE });
  }
}
