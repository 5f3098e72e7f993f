/*
 * Draws one bounty as a row and turns a tap on its button into the next request. New data fills
 * the labels, rewards and time, and `status` derives the step from the bounty's state and its
 * taker; the label and the tap handler both follow that step. Taking a bounty and handing goods in
 * pass through gates first. Requests go out through `send`, and the answers come back as events
 * and fresh data, so the row never changes the bounty itself.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import type { BountyTemp } from '#core/tables/templates';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { grouped } from '#core/text/marked';
import type { TextKey } from '#core/text/TextTable';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { type Bounty, endOf, Kind, rebirthFor, rewardOf, State, Work } from './bounties.ts';
import { isDue } from './isDue.ts';
import { isTaker } from './PayTaskManager.ts';
import { PayTaskMsgProxy } from './PayTaskMsgProxy.ts';

/**
 * Either event ends the wait for an answer. The proxy dispatches the second one for a refusal too,
 * so a refused request does not leave the button waiting.
 */
const ANSWERS = [GEvent.PAYTASK_UPDATE, GEvent.PAYTASK_UPDATE_ITEM];

/** How often an act can still be done, and what its challenges are called, by the way to it. */
const challenges: Record<number, { left: () => number; name: TextKey }> = {
  [Work.TALES]: { left: () => App.campaign.taleNum, name: 'paytask42' },
  [Work.CAMP]: { left: () => 999, name: 'paytask43' },
};

/** What the button of a bounty does. */
const Step = { TAKE: 0, GO_ON: 1, CLAIM: 2 } as const;

/** A bounty on the board, with whatever comes next: to take it, to do it, or to claim its reward. */
export class PayTaskItem extends BaseItemRenderer<Bounty> {
  declare headCell: HeadCell;
  declare vipLab: Label;
  declare nameLab: Label;
  declare descLab: Label;
  declare proLab: Label;
  declare limitLab: Label;
  declare timeLab: TimeLabel;
  declare rewardLab: Label;
  declare goodsImg1: ImageIcon;
  declare goodsLab1: Label;
  declare goodsImg2: ImageIcon;
  declare goodsLab2: Label;
  declare taskBtn: Button;
  declare doneImg: DisplayObject;
  private temp: BountyTemp | undefined;

  private get mytask(): boolean {
    return !!this.data && isTaker(this.data);
  }

  /**
   * A set `s` wins over the question of who has taken the bounty.
   */
  private get status(): number {
    if (this.data?.s) return Step.CLAIM;
    return this.mytask ? Step.GO_ON : Step.TAKE;
  }

  override initEvent(): void {
    this.taskBtn.addEventListener(Events.TOUCH_TAP, this.__taskHandler, this);
    // The goods held can change without new data for this row, so the dot is worked out again.
    this.listen(HELD_EVENTS, this.updateDot);
  }

  override dataChanged(): void {
    const { data: task } = this;
    if (!this.initFinish || !task) return;
    const temp = TemplateManager.getBoYoTempsById(task.tid);
    // Stored before the check, so that an unknown `tid` also clears the template of the bounty
    // shown before; the dot and the tap handler then do nothing.
    this.temp = temp;
    if (!temp) return;
    this.showPublisher(task);
    const { c = 0, sc = 0, s = State.OPEN, kname = '' } = task;
    // A fight names the opponent in the text, the other kinds the amount.
    this.descLab.text = temp.desc.replace('{}', String(temp.mt === Kind.FIGHT ? kname : c));
    // With `c` 5 and `sc` 3 the row shows 3 of 5; once `s` is set it shows 5 of 5, whatever `sc`
    // says.
    const done = s ? c : sc;
    this.proLab.text = Language.getString('public055', done, c);
    this.proLab.textColor = c <= done ? Color.B : Color.C;
    this.showRewards(rewardOf(temp, c));
    this.showTime(task, temp);
    this.doneImg.visible = s === State.REWARDED;
    // There is no step for a rewarded bounty, so its button is hidden rather than relabelled.
    this.taskBtn.visible = s !== State.REWARDED;
    this.taskBtn.kind = this.status === Step.TAKE ? 'small' : 'smallPrimary';
    this.taskBtn.label = Language.getString(labelOf(this.status, temp.mt));
    this.updateDot();
  }

  private showPublisher({ uid, name = '', sex, head, hfrm, vip }: Bounty): void {
    this.headCell.setData(head, 0, hfrm, 0, sex);
    this.vipLab.text = vip ? Language.getString('seat_vip', vip) : '';
    // A missing `uid` becomes NaN, which is not above 0, so it gets the same text as zero: the
    // name under which the house speaks in the chat.
    this.nameLab.text = Number(uid) > 0 ? name : Language.getString('18');
  }

  private showRewards([first, second]: ReturnType<typeof rewardOf>): void {
    const places = [
      [first, this.goodsImg1, this.goodsLab1],
      [second, this.goodsImg2, this.goodsLab2],
    ] as const;
    // Both places are written even when there is only one reward, or the row would keep the icon
    // and amount of an earlier bounty.
    for (const [amount, image, label] of places) {
      image.source = amount && IconManager.getIconByMoneyTid(amount.tid);
      label.text = amount ? grouped(amount.count) : '';
    }
  }

  private showTime(task: Bounty, temp: BountyTemp): void {
    const isRunning = this.mytask && !task.s;
    showPart(this.limitLab, !this.mytask);
    // Whole hours, rounded down: 7200 gives 2, and 5400 gives 1.
    this.limitLab.text = Language.getString('paytask16', Math.floor(temp.exp / 3600));
    showPart(this.timeLab, isRunning);
    // A countdown begun for a running bounty must not go on once the row shows one that is done or
    // not the player's.
    if (!isRunning) this.timeLab.halt();
    else
      this.timeLab.countTo(endOf(task, temp), {
        left: 'paytask18',
        over: temp.mt === Kind.COLLECT ? 'paytask47' : undefined,
        format: DateUtil.format1,
        // The dot is worked out at the very moment the time runs out, without waiting for new
        // data.
        onEnd: () => this.updateDot(),
      });
  }

  private updateDot(): void {
    if (this.data && this.temp) showDot(this.taskBtn, this.mytask && isDue(this.data, this.temp));
  }

  private __taskHandler(): void {
    const { data: task, temp, status } = this;
    if (!task || !temp) return;
    if (status === Step.CLAIM) this.send(() => PayTaskMsgProxy.getAwardTask(2, { id: task.id }));
    else if (status === Step.GO_ON) this.goOn(task, temp);
    else if (passes(...takingGates(task, temp))) this.send(() => PayTaskMsgProxy.receiveTask(task.id));
  }

  /**
   * A fight asks for its opponent, an act leads to the place where it is done until `sc` reaches
   * `c` and then claims, and what remains is a delivery of goods.
   */
  private goOn(task: Bounty, temp: BountyTemp): void {
    const { id, c = 0, sc = 0 } = task;
    if (temp.mt === Kind.FIGHT) {
      // The answer takes the player to another map, so nothing is asked while the scene can't be
      // switched.
      if (App.scene.isCanSwitc()) this.send(() => PayTaskMsgProxy.checkTask(2, null, { id }));
    } else if (temp.mt === Kind.ACT) {
      if (sc < c) TaskHelp.skip(temp.p4);
      else this.send(() => PayTaskMsgProxy.getAwardTask(2, { id }));
    } else if (passes(...deliveryGates(task, temp))) {
      // The tip depends on the result of `send`, so a tap that sends nothing announces no
      // delivery.
      const isSent = this.send(() => PayTaskMsgProxy.getAwardTask(1, { id }));
      if (isSent) msgTip(Language.getString('paytask38'));
    }
  }

  private send(request: () => void): boolean {
    return sendOnce(this, request, ANSWERS);
  }
}

/**
 * The kind matters only for going on; claiming and taking read the same for all kinds.
 */
function labelOf(step: number, kind: number): TextKey {
  if (step === Step.CLAIM) return 'paytask17';
  if (step === Step.TAKE) return 'famadmin23';
  return kind === Kind.FIGHT ? 'paytask35' : kind === Kind.COLLECT ? 'paytask37' : '103';
}

/** What it takes to take a bounty. A limit that the configuration lacks refuses nobody. */
function takingGates(task: Bounty, temp: BountyTemp): (Gate | false)[] {
  const { mt, p4 = 0, iid = 0 } = temp;
  const { c = 0, kuid, kcap = 0 } = task;
  const { conDict, taskInfo } = App.paytask;
  // An act without an entry has 0 challenges left, so any positive `c` is refused. With 2 tales
  // left, a `c` of 3 fails as 3 <= 2 is false.
  const { left = () => 0, name = '' } = challenges[p4] ?? {};
  const isFight = mt === Kind.FIGHT;
  // Entries for other kinds are false instead of a gate. The limits from `conDict` are tested in
  // the negative because a comparison with undefined is false: `vip < undefined` negated lets the
  // player through, where `vip >= undefined` would refuse. For goods a single piece is enough
  // here; the full amount is asked for on delivery.
  return [
    isFight && gate(() => String(kuid) !== String(App.playerVo.uid), 'paytask34'),
    gate(() => !(standing.vip() < conDict.openvip), 'paytask32', conDict.openvip),
    isFight && gate(() => standing.power() >= kcap, 'paytask29', kcap),
    mt === Kind.COLLECT && gate(() => heldCount(iid) > 0, 'paytask36', nameOf(iid)),
    mt === Kind.ACT && gate(() => standing.rebirth() >= rebirthFor(temp), 'food15'),
    gate(() => !(App.paytask.getCurrTaskNum() >= conDict.cando), 'paytask_tips16'),
    mt === Kind.ACT && gate(() => c <= left(), 'paytask41', name && Language.getString(name)),
    gate(() => (taskInfo.bgc ?? 0) > 0, 'paytask44'),
  ];
}

/**
 * The whole amount must be held, so 4 of 5 is refused, and the time must not be up: at the very
 * second of the end it is too late.
 */
const deliveryGates = (task: Bounty, temp: BountyTemp): Gate[] => [
  gate(() => heldCount(temp.iid ?? 0) >= (task.c ?? 0), 'valentines01'),
  gate(() => endOf(task, temp) > App.clock.serverSecond, 'paytask_tips13'),
];

/**
 * The name is read from a passing `GoodsInfo` that is given nothing but its `tid`.
 */
const nameOf = (tid: number) => Object.assign(new GoodsInfo(), { tid }).name;
