/*
 * Shows the treasure track as a scrolling list of tiers, with a strip below it for the next great
 * tier. On its events redraw() refills the list from the free line and sets buttons, points and
 * countdown. The strip waits: begin() runs after a short delay, scrolls to the first tier that
 * matters and sets hasScrolled, and from then on both scrolling and redrawing bring the strip up
 * to date. The record is read from App.harmony and never written here.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { lockOf } from './HmDrawTreasureItem.ts';
import { HmDrawTreasurePopUi } from './HmDrawTreasurePopUi.ts';
import { showRewards } from './rewardCells.ts';
import {
  canTake,
  checkHmDrawTreasureRp,
  isReached,
  Line,
  nextGreat,
  type Tier,
  TreasureOp,
  tiersOf,
} from './tiers.ts';

/**
 * Must equal the height of a row in treasure.skin.tsx, where the list has no gap: begin() turns
 * rows into pixels with it, and scrolled() turns pixels into rows.
 */
export const ROW = 97;
/** By then the list knows its height. */
const SETTLED = 50;

/** What the points of the draws bring: a line for everybody, and one that is bought. */
export class HmDrawTreasureView extends BaseUI {
  declare activeTxt: Label;
  declare timeTxt: TimeLabel;
  declare scroller: Scroller;
  declare itemList: List;
  // The next great tier below the rows on show
  declare goodgrp: DisplayObject;
  declare proTxt: Label;
  declare prolockimg: Image;
  declare itemGroup1: List;
  declare itemGroup2: List;
  declare lockimg: DisplayObject;
  declare unlockbtn: Button;
  declare getbtn: Button;
  private readonly tiers = new ArrayCollection<Tier>();
  private great: Tier | undefined;
  /** How many rows lie above the one that it was looked for from. */
  private row = 1;
  private hasScrolled = false;

  private get record() {
    return App.harmony.hmtreasureInfo;
  }

  override initView(): void {
    this.itemList.dataProvider = this.tiers;
  }

  override initEvent(): void {
    this.listen([GEvent.HARMONY_TREASURE_INFO, GEvent.HIDE_IN_IOS], this.redraw);
    this.scroller.addEventListener(Events.CHANGE, this.scrolled, this);
    this.getbtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(this, () => HarmonyMsgProxy.sendGetAllGiftBag(TreasureOp.ALL), GEvent.HARMONY_TREASURE_INFO),
    );
    this.unlockbtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, HmDrawTreasurePopUi));
  }

  override initData(): void {
    setScene(this, { name: Language.getString('harmony_treasure'), note: '', value: '', relic: 'strongbox' });
    this.redraw();
    later(this, SETTLED, () => this.begin());
  }

  private redraw(): void {
    if (!this.initFinish) return;
    const { record, timeTxt } = this;
    showDue(this.getbtn, checkHmDrawTreasureRp());
    showPart(this.lockimg, record.on !== 1);
    showPart(this.unlockbtn, record.on !== 1 && isSold());
    this.activeTxt.text = Language.getString('s_days_imm_0', record.gp ?? 0);
    this.tiers.replaceAll(tiersOf(Line.FREE));
    timeTxt.textColor = Color.DQ1;
    timeTxt.countTo(record.endTime ?? 0, { left: 'purchase03', over: 's4' });
    // Points or claims may have changed while the row has not, so this goes around the check in
    // scrolled().
    if (this.hasScrolled) this.showGreat();
  }

  /** The list opens on the first tier that has something to take, or else on the next one. */
  private begin(): void {
    if (this.disposed) return;
    const { record, scroller, tiers } = this;
    this.stage?.layoutNow();
    // Reached tiers with nothing left to take are passed over; the paid line counts only once it
    // is bought, as canTake() asks isOpen().
    const isDue = (tier: Tier) =>
      !isReached(tier, record) || canTake(tier, Line.FREE, record) || canTake(tier, Line.PAID, record);
    const first = tiers.source.findIndex(isDue);
    const from = first < 0 ? tiers.length : first;
    this.hasScrolled = true;
    // With tier 4 first, from is 3 and the list scrolls to 291, or less if its end comes sooner.
    // With no tier due, from is the full length and the list stops at its end.
    scroller.scrollV = Math.max(0, Math.min(from * ROW, scroller.maxScrollV));
    this.row = from;
    this.scrolled();
  }

  private scrolled(): void {
    if (!this.hasScrolled) return;
    const { height, scrollV } = this.scroller;
    // Counts rows down to the lower edge, whole ones only: a height of 400 scrolled by 291 gives
    // 691 / 97, so 7, and the search begins at tier 8 even if part of it shows.
    const row = Math.floor((height + scrollV) / ROW);
    if (this.great && row === this.row) return;
    this.row = row;
    this.showGreat();
  }

  private showGreat(): void {
    const { record } = this;
    this.great = nextGreat(this.tiers.source, this.row, record);
    showPart(this.goodgrp, !!this.great);
    if (!this.great) return;
    this.proTxt.text = toChars(this.great.threshold);
    this.prolockimg.source = lockOf(isReached(this.great, record));
    showRewards([this.itemGroup1, this.itemGroup2], this.great, record, true);
  }
}
