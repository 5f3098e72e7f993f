/*
 * Draws the recharge page from three sources: the tiles on sale, the player's VIP progress and the
 * state of the day rewards. initView binds the collections, and later updates replace the contents
 * of the tile collection, not the collection itself. VIP_INFO_UPDATE redraws just the progress and
 * ACTIVITY_DAYLY just the rewards, while INDULGE_UPDATE rebuilds the tiles and then the progress.
 * A claim changes nothing on the page by itself; the rewards are redrawn when ACTIVITY_DAYLY
 * arrives.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { rewardSteps } from '#core/growth/rewardSteps';
import { hasBit } from '#core/hasBit';
import { sendOnce } from '#core/net/sendOnce';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { pointsOf, vipNeed } from '#core/vip/vipNeed';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { spots } from '#engine/skin/layouts';
import { ActivityMsgProxy } from '#features/events/heaven/ActivityMsgProxy';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { StepBar } from '#widgets/gifts/StepBar';
import { rechargeTiles, type Tile } from './tiles.ts';

const TODAY = '406_0';
const COLUMNS = 4;
const CELL = { width: 113, height: 148 };

/** The amounts that can be recharged, the way to the next VIP grade, and what a day with a recharge brings. */
export class RechargeView extends BaseUI {
  declare buygoldList: List;
  /** Why there is nothing to buy. */
  declare emptyLab: DisplayObject;
  declare gpProgBar: ProgressBar;
  declare gpTxt: Label;
  declare vipGradeView1: Label;
  declare descGroup: DisplayObject;
  declare needGoldView: Label;
  declare levelupView: Label;
  declare maxImg: DisplayObject;
  declare dayBar: StepBar;
  declare todayBtn: Button;
  declare todayList: List;
  /** The amounts on show. */
  readonly pointArr: number[] = [];
  private readonly tiles = new ArrayCollection<Tile>();

  override initView(): void {
    this.buygoldList.dataProvider = this.tiles;
    this.todayList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey(TODAY));
  }

  override initEvent(): void {
    this.todayBtn.addEventListener(Events.TOUCH_TAP, this.__todayHandler, this);
    this.listen(GEvent.VIP_INFO_UPDATE, this.__vipInfoUpdateHandler);
    this.listen(GEvent.ACTIVITY_DAYLY, this.showDays);
    this.listen(GEvent.INDULGE_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
    this.showDays();
  }

  updateView(): void {
    const tiles = rechargeTiles();
    // Emptied and refilled in place: the field is readonly, and whoever holds the array keeps
    // seeing the current amounts.
    this.pointArr.splice(0, this.pointArr.length, ...tiles.map(({ money }) => money));
    // The layout holds one pair of coordinates for each tile, so it is rebuilt from the new count
    // before the tiles go in.
    this.buygoldList.layout = spots(placesOf(tiles.length));
    this.tiles.replaceAll(tiles);
    showPart(this.emptyLab, !tiles.length);
    this.__vipInfoUpdateHandler();
  }

  private __vipInfoUpdateHandler(): void {
    const { vipGrade = 0, vipGp = 0 } = App.vip.vipInfo;
    const isTop = vipGrade >= MaxLevel.VIP_LOW_MAX_LEVEL;
    const grade = Math.min(vipGrade, MaxLevel.VIP_LOW_MAX_LEVEL);
    // From the highest grade on, next stays undefined, and that switches everything below: a full
    // bar, the same points on both sides, the picture for the maximum and no missing amount.
    const next = isTop ? undefined : vipNeed(vipGrade + 1);
    const top = TolvaneUtil.tranMoney(pointsOf(grade) ?? 0);
    this.vipGradeView1.text = String(grade);
    this.gpProgBar.value = next ? next.share : 100;
    this.gpTxt.text = next
      ? Language.getString('public022', vipGp, next.points)
      : Language.getString('public022', top, top);
    showPart(this.maxImg, !next);
    showPart(this.descGroup, !!next);
    this.needGoldView.text = next ? TolvaneUtil.moneyText(next.missing) : '';
    this.levelupView.text = Language.getString('so_2', grade + 1);
  }

  /** The reward of today, and the boxes for several days. */
  private showDays(): void {
    const { cd, hr, r } = App.activity.evDayReChgVO;
    const days = parseNotation(TemplateManager.getConfigValue(ConfigConst.FIRST_CHARGE_TIME), 'numbers');
    // r is 1 while the reward of today can be claimed; the button, its dot and its look all follow
    // it.
    this.todayBtn.enabled = r === 1;
    showDot(this.todayBtn, r === 1);
    this.todayBtn.kind = r === 1 ? 'smallPrimary' : 'small';
    // Bit n - 1 of hr marks the box for day n as taken. With days 3 and 5, the box at index 1
    // belongs to day 5 and is looked up as bit 4.
    this.dayBar.show(
      rewardSteps(days, cd, (index) => hasBit(hr, days[index] - 1)),
      {
        preview: (index) => `406_${days[index]}`,
        claim: (index) => ActivityMsgProxy.getDayCount(days[index]),
        answer: [GEvent.ACTIVITY_DAYLY],
        label: ({ need }) => Language.getString('recharge_days', need),
      },
    );
  }

  private __todayHandler(): void {
    const goods = TemplateManager.getPreviewGInfoByKey(TODAY);
    // The request is handed over as a callback together with the goods, so it is not sent from
    // here directly.
    withBagRoom(goods, () => void sendOnce(this, ActivityMsgProxy.getAward, GEvent.ACTIVITY_DAYLY));
  }
}

/** The middles of the tiles, in rows of which the last one stands in the middle. */
function placesOf(count: number): number[] {
  return Array.from({ length: count }, (_, index) => {
    const row = Math.floor(index / COLUMNS);
    // Full rows count four, the last one what is left, and a short row moves right by half of its
    // free columns. With 6 tiles, index 4 is in row 1 with inRow 2, so x = 0 + (4 - 2) / 2 = 1.
    // That puts its middle at 1.5 * 113 - 4 = 165.5 across and 1.5 * 148 - 4 = 218 down.
    const inRow = Math.min(count - row * COLUMNS, COLUMNS);
    const x = (index % COLUMNS) + (COLUMNS - inRow) / 2;
    return [(x + 0.5) * CELL.width - 4, (row + 0.5) * CELL.height - 4];
  }).flat();
}
