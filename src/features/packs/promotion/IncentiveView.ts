/*
 * Shows a row of boxes for spent jade, with one button that opens the first claimable box or else
 * leads to the shop. Each drawing turns the record into steps and gives every step the functions
 * its cell needs to preview, label and claim. The button decides by the steps in `boxes`, not by
 * the record, so these have to be replaced before it is labelled. A claim changes nothing here by
 * itself: the view waits for the update of the record.
 */
import { ActivityPage } from '#activities/ActivityPage';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { type RewardStep, rewardSteps } from '#core/growth/rewardSteps';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { setScene } from '#widgets/figure/SceneView';
import type { StepRewards } from '#widgets/gifts/StepBox';

/** With all that its cell needs to know. */
interface Box extends RewardStep {
  /**
   * Narrowed to the kind that can be claimed, so that `open` may call `claim` without a test.
   */
  rewards: Extract<StepRewards, { claim: unknown }>;
}

/** Boxes that open one after the other, the more jade is spent. */
export class IncentiveView extends ActivityPage {
  declare itemList: List;
  declare nextLab: Label;
  declare goBtn: Button;
  declare doneLab: DisplayObject;
  private readonly boxes = new ArrayCollection<Box>();

  override initView(): void {
    super.initView();
    this.itemList.dataProvider = this.boxes;
  }

  override initEvent(): void {
    super.initEvent();
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => {
      const due = this.due;
      if (due) this.open(due);
      else SwitchHelps.openShopFrame();
    });
  }

  private get due(): Box | undefined {
    // Takes the first in the order of the boxes, so several waiting boxes are opened one tap at a
    // time.
    return this.boxes.source.find(({ state }) => state === 'claimable');
  }

  private open({ index, rewards }: Box): void {
    // Nothing is sent yet: `withBagRoom` gets the claim as a callback, along with the goods that
    // need room.
    const claim = () => sendOnce(this, () => rewards.claim(index), rewards.answer, { isQuick: true });
    withBagRoom(this.record?.bagList[index].getGoods() ?? [], () => void claim());
  }

  protected override draw({ actData, bagList, isExpired }: FunnyVo): void {
    const value = actData.p1 ?? 0;
    // A bag without conditions counts as needing 0.
    const needs = bagList.map(({ conditionList: [terms] }) => terms?.p1 ?? 0);
    const { steps } = rewardSteps(needs, value, (box) => bagList[box].status === BagStatus.DONE);
    const rewards: Box['rewards'] = {
      preview: (box) => bagList[box].getGoods(),
      answer: [GEvent.FUNNY_USER_UPDATE],
      claim: (box) => {
        FunnyMsgProxy.sendReceiveReward(bagList[box].id, undefined, { skip: 0 });
        msgTip(Language.getString('magic_practice39'));
      },
      // The amount is capped at the need: with 700 spent, a box for 500 reads 500 of 500, and one
      // for 1000 reads 700 of 1000 in the other colour.
      label: ({ need }) => {
        const colour = value >= need ? Color.B_S : Color.C_S;
        return Language.getString('531', colour, Math.min(value, need), need);
      },
    };
    this.boxes.replaceAll(steps.map((step) => ({ ...step, rewards })));
    // Once the time is over, spending brings no box nearer.
    const next = isExpired ? undefined : needs.find((need) => need > value);
    setScene(this, { note: Language.getString('jade_spent'), value: Language.getString('gift_jade', value) });
    // First what waits, then the way to more.
    this.goBtn.label = Language.getString(this.due ? '104' : 'incentive_market');
    // A box that waits keeps the button even after the time is over. Without one, it takes a
    // further need within the time.
    showPart(this.goBtn, !!this.due || next !== undefined);
    showPart(
      this.doneLab,
      steps.every(({ state }) => state !== 'open'),
    );
    // With needs of 100, 300 and 500 and 300 spent, the next is 500, since a need just met no
    // longer counts. The text is emptied when there is none, or the old one would stay.
    this.nextLab.textFlow = parseMarkup(
      next ? Language.getString('incentive06', next, Color.C_S, value, next) : '',
    );
  }
}
