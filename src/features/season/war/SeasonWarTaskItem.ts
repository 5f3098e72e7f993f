/*
 * Draws one quest of the war order as a row and handles its button. The row derives the current
 * step from the claimed steps in the quest's status, and title, progress, points and button all
 * follow from that step. A tap either claims the step or leads to the place where the quest is
 * done, by the same test that chose the button's label.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { haveFinshNum, type QuestStep, questTable } from '../core/quests.ts';
import { WarOp } from './ops.ts';

/** A quest, how far the player is with it, and the box that it is claimed with. */
export interface WarQuest {
  key: string;
  status: number;
  process: number;
  id: number;
  /** The season is over: nothing leads there any more. */
  isOver?: boolean;
}

/** A quest of the war order: its next step, the points for it, and the way there. */
export class SeasonWarTaskItem extends BaseItemRenderer<WarQuest | undefined> {
  declare taskTitleTxt: Label;
  declare progressBar: ProgressBar;
  declare progressTxt: Label;
  declare taskValue: Label;
  declare submitBtn: Button;

  override initEvent(): void {
    this.submitBtn.addEventListener(Events.TOUCH_TAP, this.submit, this);
  }

  /** Once all steps are claimed, the last one. */
  private get step(): { index: number; step?: QuestStep; isDone: boolean } {
    const { key = '', status } = this.data ?? {};
    const steps = questTable()?.[key] ?? {};
    const count = Object.keys(steps).length;
    // Steps are claimed in order, so their count also tells which is next: with 4 steps and 2
    // claimed the index is 3. With all 4 claimed it stays at 4 and isDone is set. Without a known
    // quest the index is 0 and there is no step, so nothing is drawn.
    const claimed = haveFinshNum(status);
    const index = Math.min(claimed + 1, count);
    return { index, step: steps[index], isDone: claimed >= count };
  }

  /**
   * isDone has to be asked as well, since the last step stays current after it was claimed and its
   * progress would still suffice.
   */
  get canUpgrade(): boolean {
    const { step, isDone } = this.step;
    return !!step && !isDone && (this.data?.process ?? 0) >= step.process;
  }

  override dataChanged(): void {
    const { step, isDone } = this.step;
    if (!this.initFinish || !this.data || !step) return;
    const { key, process, isOver } = this.data;
    const { canUpgrade, submitBtn } = this;
    this.taskTitleTxt.text = Language.getString(`season_war_task_${key}`, step.process);
    // In percent: 3 of 12 gives 25.
    this.progressBar.value = (process * 100) / step.process;
    // Progress runs on over all steps, so the text is capped: 15 with a step of 10 reads as 10 of
    // 10.
    this.progressTxt.text = Language.getString('public022', Math.min(process, step.process), step.process);
    this.taskValue.text = Language.getString('season_order_worth', step.score);
    // A finished step can still be claimed after the season, but an unfinished one then loses its
    // button, as there is no place left to go.
    showPart(submitBtn, !isDone && (canUpgrade || !isOver));
    submitBtn.label = Language.getString(canUpgrade ? '104' : '103');
    submitBtn.kind = canUpgrade ? 'smallPrimary' : 'small';
    showDot(submitBtn, canUpgrade);
  }

  private submit(): void {
    if (!this.data) return;
    const { index, step } = this.step;
    const { key, id } = this.data;
    // The index is fixed at the tap. The server accepts only the step right after the claimed
    // ones, so a late repeat can't claim the following step.
    const send = () => FunnyMsgProxy.sendSeasonWar(id, { op: WarOp.QUEST, questType: key, index });
    if (this.canUpgrade) sendOnce(this, send, GEvent.FUNNY_USER_UPDATE, { isQuick: true });
    else TaskHelp.skip(step?.skipType);
  }
}
