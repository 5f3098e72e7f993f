/*
 * Shows the floor of the pagoda that the player has reached: its doors, the chosen prize, the keys
 * held, the score and the time left. Progress is read from App.shifang and the activity record
 * from App.funny; events tell the frame when to read them again. Doors are opened in ShiFangItem
 * and prizes are picked through ShiFangSelectPop, so a tap there comes back here as a state event.
 * initView has to fill currFunny before initData draws, since updateView returns without it. When
 * the floor changes, the old one stays on screen for STAIRS milliseconds before the redraw.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { Color } from '#core/tables/Color';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown, later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Group,
  type Label,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { TabLand } from '#widgets/base/TabLand';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { DOORS_OF_FLOOR, pagoda, prizeOn } from './activities.ts';
import { ShiFangPrePop } from './ShiFangPrePop.ts';
import { ShiFangRankPop } from './ShiFangRankPop.ts';
import { ShiFangSelectPop } from './ShiFangSelectPop.ts';

/** So long the prize is seen before the next floor comes. */
const STAIRS = 400;

/** A pagoda of many doors. Behind one on each floor stands what the player has wished for. */
export class ShiFangFrame extends BaseUI {
  declare landImg: TabLand;
  declare shiBtn: ToggleButton;
  declare itemGroup: List;
  declare effectGroup: Group;
  declare goodsView: GoodsItemView;
  declare addImg: Button & { redPointImg: DisplayObject };
  declare resetBtn: Button;
  declare rankBtn: Button;
  declare aboutBtn: Button;
  declare preBtn: Button;
  declare timeTxt: Label;
  declare scoreTxt: Label;
  /**
   * goodsTid is written by updateCost and read when the icon is tapped; until then the tap falls
   * back to 0.
   */
  declare costImg: ImageIcon & { goodsTid?: number };
  declare costTxt: Label;
  declare descTxt: Label;

  /**
   * Taken once in initView. The countdown, the view and the cost read this copy, while the tap
   * handlers ask App.funny again.
   */
  currFunny: FunnyVo | null = null;
  /**
   * The floor on screen, 0 before the first draw. It can lag behind App.shifang.getLv() while the
   * delayed redraw is pending.
   */
  currLv = 0;
  /** The time is over. */
  expired = false;
  private readonly toggles = new ToggleButtonGroup();
  private readonly doors = new ArrayCollection<number>();

  override initView(): void {
    this.currFunny = App.funny.shiFangVo;
    // The group has a single button, which index 0 marks as selected.
    this.toggles.addToggleButton(this.shiBtn);
    this.toggles.selectedIndex = 0;
    this.itemGroup.dataProvider = this.doors;
    this.descTxt.text = Language.getString('shifang1');
    const effect = App.uiEffFactory.getUIEffect(EffectData.SHIFANG_DO);
    this.effectGroup.addChild(Object.assign(effect, { horizontalCenter: 0, verticalCenter: 0 }));
  }

  override initEvent(): void {
    closeWhenOver(this, pagoda);
    this.listen(
      [GEvent.FUNNY_USER_UPDATE, GEvent.SHIFANG_INFO, GEvent.SHIFANG_BIGREWARD],
      this.__stateHandler,
    );
    this.listen(HELD_EVENTS, this.updateCost);
    // The prize window waits as long as the change of floor does.
    this.listen(GEvent.BEST_REW_GOODS_UPDATE, (goods: readonly GoodsInfo[]) =>
      later(this, STAIRS, () => showPrizes(goods, UIConst.SHIFANG)),
    );
    this.onTap(this.addImg, this.__chooseHandler);
    this.onTap(this.resetBtn, this.__chooseHandler);
    this.onTap(this.rankBtn, () => {
      const { shiFangRankVo: ranking } = App.funny;
      if (passes(gate(() => !!ranking && !ranking.isExpired, 's4')))
        App.ui.popup(UIConst.SHIFANG, ShiFangRankPop, ranking?.id);
    });
    this.onTap(this.aboutBtn, () => App.ui.popup(UIConst.SHIFANG, HelpDescFrame, null, HelpType.SHIFANG));
    this.costImg.touchEnabled = true;
    this.onTap(this.costImg, () => OutputAlert.show(this.costImg.goodsTid ?? 0));
    this.onTap(this.preBtn, () => GObj.create(ShiFangPrePop).show());
  }

  override initData(): void {
    this.count();
    this.updateView();
    this.updateScore();
    this.updateCost();
  }

  private count(): void {
    const end = this.currFunny?.endTime ?? 0;
    // At zero or below, the text and its colour switch to the expired look; before that, the
    // remaining time is taken from the record, not from the callback's argument.
    countdown(this, end, (left) => {
      this.expired = left <= 0;
      this.timeTxt.textColor = this.expired ? Color.C : Color.B;
      this.timeTxt.text = this.expired
        ? Language.getString('s4')
        : Language.getString('public050', DateUtil.formatDateBySec4(this.currFunny?.residueTime ?? 0));
    });
  }

  /**
   * Draws what depends on the floor and the chosen prize, and notes the floor in currLv, against
   * which __stateHandler compares the next state.
   */
  private updateView(): void {
    if (!this.initFinish || !this.currFunny) return;
    const { shifang } = App;
    this.currLv = shifang.getLv();
    // Floors count from 1 and tabs from 0, so floor 3 shows tab 2.
    this.landImg.showTab(this.currLv - 1);
    setScene(this, { name: Language.getString('shifang_floor', this.currLv) });
    // The numbers are the same on each floor. They are put in again because the door items don't
    // listen for SHIFANG_INFO themselves and need this to draw the new state.
    this.doors.replaceAll(DOORS_OF_FLOOR);
    const { bigReward } = shifang;
    this.goodsView.visible = bigReward > 0;
    // The place of the prize holds either the goods or the add button, never both. The button's
    // dot also needs the activity to be running.
    this.addImg.visible = !bigReward;
    this.addImg.redPointImg.visible = !bigReward && this.currFunny.isProcessing;
    if (bigReward) this.goodsView.data = prizeOn(this.currLv, bigReward);
    showDot(this.shiBtn, RedPointUtils.checkShiFangPoint());
  }

  private __stateHandler(): void {
    // The same floor is redrawn at once, for instance after a door with a lesser find. On a new
    // floor the redraw waits, and it reads the state as it is when the delay ends.
    if (App.shifang.getLv() === this.currLv) this.updateView();
    else later(this, STAIRS, () => this.updateView());
    this.updateScore();
  }

  private updateScore(): void {
    const { shifang } = App;
    this.scoreTxt.textFlow = Language.getFlow('bigshot11', shifang.score);
    // In spite of its name, isCanChange answers true once a door of this floor is open. The button
    // therefore shows only while all doors are closed.
    this.resetBtn.visible = !shifang.isCanChange();
  }

  private updateCost(): void {
    // A missing or unreadable p3 becomes 0, so the calls below get a number and not NaN.
    const tid = Number(this.currFunny?.p3) || 0;
    const held = heldCount(tid);
    const color = held > 0 ? Color.F_S : Color.C_S;
    // One door costs one key: the text sets the number held against a fixed '1', and a single key
    // is enough for the other colour.
    this.costTxt.textFlow = Language.getFlow('466', color, held, '1');
    this.costImg.source = IconManager.getSmallIcon(tid);
    this.costImg.goodsTid = tid;
    showDot(this.shiBtn, RedPointUtils.checkShiFangPoint());
  }

  private __chooseHandler(): void {
    const { shiFangVo: record } = App.funny;
    if (passes(gate(() => !!record && !record.isExpired, 's4')))
      App.ui.popup(UIConst.SHIFANG, ShiFangSelectPop);
  }
}
