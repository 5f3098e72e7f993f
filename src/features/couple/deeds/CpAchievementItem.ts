/*
 * Draws one row of the couple's deeds and reacts to its two buttons. A task goes through `shares`,
 * which gives the progress for the two bars; the same pair later decides what the reward box is
 * told. The big button either claims the reward or leads to where the task is done, depending on
 * `canClaim`.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';

/** The kinds of their reward boxes: of those that come each day, and of all others. */
const DAILY = 12;
const [DAILY_BOX, BOX] = [91, 90];

/** How far each of the two is: by himself, or together with the other. */
const shares = ({ both, pro, proAnother }: TaskVO): [own: number, other: number] =>
  both === 1 ? [pro, proAnother] : [pro + proAnother, pro + proAnother];

/** What two do together, with the progress of both. */
export class CpAchievementItem extends BaseItemRenderer<TaskVO> {
  declare boxBtn: Button;
  declare boxImg0: DisplayObject;
  declare boxImg1: DisplayObject;
  declare descLab: Label;
  declare dailyLab: Label;
  declare ownBar: ProgressBar;
  declare otherBar: ProgressBar;
  declare goBtn: Button;
  declare completeImg: DisplayObject;

  private get canClaim(): boolean {
    // Asked anew at each reading, so a tap goes by the state of that moment and not by the one
    // last drawn.
    return App.task.checkCpAchTask(this.data);
  }

  override initEvent(): void {
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__goHandler, this);
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__boxHandler, this);
  }

  protected override draw(data: TaskVO): void {
    const { taskTemplate, isComp } = data;
    const { title, maxValue, taskType } = taskTemplate;
    const isOdd = this.itemIndex % 2 === 1;
    this.boxImg0.visible = !isOdd;
    this.boxImg1.visible = isOdd;
    this.descLab.text = title;
    showPart(this.dailyLab, taskType === DAILY);
    // With `both` 1, progress of 3 and 4 fills the bars with 3 and 4. Otherwise the two work on
    // one sum, and both bars show 7.
    const [own, other] = shares(data);
    for (const [bar, progress] of [
      [this.ownBar, own],
      [this.otherBar, other],
    ] as const) {
      // The bar itself runs in percent, so the label has to bring its own numbers: 7 of 10 gives a
      // value of 70, but the text is made from 7 and 10. Fractions are rounded down, so a goal is
      // never shown as reached too early.
      bar.labelFunction = () => Language.getString('public022', Math.floor(progress), maxValue);
      bar.value = (100 * progress) / maxValue;
    }
    const { canClaim } = this;
    // The button stays until the reward is taken, whether it claims or leads on; then the picture
    // takes its place.
    showPart(this.goBtn, !isComp);
    showPart(this.completeImg, !!isComp);
    this.goBtn.kind = canClaim ? 'smallPrimary' : 'small';
    this.goBtn.label = Language.getString(canClaim ? 'Cp5' : 'Cp6');
    showDot(this.goBtn, canClaim);
  }

  private __goHandler(): void {
    const { tid, taskTemplate } = this.data;
    if (this.canClaim)
      sendOnce(this, () => TaskMsgProxy.taskComplete(tid), GEvent.TASK_COUPLE_UPDATE, { isQuick: true });
    else TaskHelp.skip(taskTemplate.p4);
  }

  /** What it brings. There it can be taken, too. */
  private __boxHandler(): void {
    const { taskTemplate, isComp } = this.data;
    const { taskType, maxValue, p2 } = taskTemplate;
    // A deed without a box has nothing to show, and a completed one has nothing left to take.
    if (!p2 || isComp) return;
    // Where each must get there himself, the slower one counts: 3 and 4 give 3. For a shared sum
    // both values are equal.
    const progress = Math.min(...shares(this.data));
    GObj.create(BoxFrame).show(taskType === DAILY ? DAILY_BOX : BOX, progress, maxValue, Number(p2));
  }
}

registerPart('CpAchievementItem', CpAchievementItem);

declare module '#engine/ui/parts' {
  interface PartKinds {
    CpAchievementItem: CpAchievementItem;
  }
}
