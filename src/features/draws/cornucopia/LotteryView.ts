/*
 * Gives out a number and later what it has won, all through one button. The bag that can be
 * claimed decides everything: its condition value tells whether it is the number, the thanks or
 * the prize, and from that come the text, the button and its dot. Nothing is stored here, since
 * draw and the tap both look the bag up in the record.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { claimBag } from '#activities/bags';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { Lot } from './activities.ts';
import { LotteryRecordPopUI } from './LotteryRecordPopUI.ts';
import { LotteryResultPopUI } from './LotteryResultPopUI.ts';

/** What the state of a bag says that waits. */
const STATES: Partial<Record<number, TextKey>> = {
  [Lot.NUMBER]: 'lottery_take',
  [Lot.THANKS]: 'lottery_thanks',
  [Lot.GREAT]: 'lottery_won',
};

/** A number for everybody. When the time is over, it says what it was good for. */
export class LotteryView extends ActivityPage {
  declare txt_num: Label;
  declare stateLab: Label;
  declare list_reward: PreviewList;
  declare btn_get: Button;
  declare recordBtn: Button;
  protected override readonly time = PageTime.DRAW;

  override initEvent(): void {
    super.initEvent();
    this.recordBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, LotteryRecordPopUI));
    this.btn_get.addEventListener(Events.TOUCH_TAP, () => {
      const { waiting, record } = this;
      if (!waiting) return;
      claimBag(this, waiting);
      // Uses the bag taken before the claim, because the getter would look for a claimable one
      // again. The popup opens at once, without waiting for an answer.
      if (lotOf(waiting) === Lot.GREAT) App.ui.popup(null, LotteryResultPopUI, null, record);
    });
  }

  protected override draw({ actData, bagList, isProcessing }: FunnyVo): void {
    // A missing p4 becomes 0, which counts as no number yet and is shown as question marks.
    const own = Number(actData.p4) || 0;
    const { waiting } = this;
    this.txt_num.text = own ? NumberUtil.formatLotteryNum(own) : '? ? ?';
    // A waiting bag goes before the time: value 4 says that the number has won, even after the
    // end. With none waiting, it is the time that decides between waiting and over.
    const state = waiting ? STATES[lotOf(waiting)] : isProcessing ? 'lottery_wait' : 'lottery_over';
    // The fallback is for a bag whose value has no entry in STATES.
    this.stateLab.text = Language.getString(state ?? 'lottery_wait');
    const great = bagList.find((bag) => lotOf(bag) === Lot.GREAT);
    this.list_reward.goods = great?.getGoods() ?? [];
    showPart(this.btn_get, !!waiting);
    showDot(this.btn_get, !!waiting);
  }

  /** The number, or what it has won. */
  private get waiting(): FunnyBagData | undefined {
    return this.record?.bagList.find(({ status }) => status === BagStatus.CLAIMABLE);
  }
}

/**
 * The cast checks nothing at run time; another value passes through as it is.
 */
const lotOf = ({ conditionList: [first] }: FunnyBagData) => first.value as 0 | 1 | 4;
