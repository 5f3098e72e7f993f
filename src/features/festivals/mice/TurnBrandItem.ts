/*
 * Shows the progress of one task, and lets its button either turn the task in or lead to where it
 * can be done. `dataChanged` derives the look from progress and completion, and the tap handler
 * compares the progress again for itself. Turning in passes the income check of `App.indulge`
 * first and then the check for room in the equipment bag.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';

/** Kinds of tasks for members of a sect. */
const SECT_KINDS = [104, 69, 62, 63];
/** Tasks that lead elsewhere than their templates say. */
const PLACES: Record<number, number | undefined> = { 13016: 64, 13017: 63 };

/** A task whose points turn cards over. */
export class TurnBrandItem extends BaseItemRenderer<TaskVO | undefined> {
  declare titleLab: Label;
  declare rewardLab: Label;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare actionBtn: Button;
  declare compImg: DisplayObject;

  override initEvent(): void {
    this.actionBtn.addEventListener(Events.TOUCH_TAP, this.__actionHandler, this);
  }

  override dataChanged(): void {
    const { data: task } = this;
    // Without finished parts or a template there is nothing to draw into or from.
    if (!this.initFinish || !task?.hasTemplate) return;
    const { p1, title, maxValue } = task.taskTemplate;
    // Only the client knows that the player has just said something.
    if (task.tid === StaticData.FIRST_CHAT && App.chat.alreadySendOnceChat) task.pro = 1;
    this.rewardLab.text = Language.getString('turnbrand_3', Number(p1));
    this.titleLab.text = title;
    // The bar takes a percentage: 3 of 5 gives 60.
    this.proBar.value = (task.pro / maxValue) * 100;
    this.proLab.text = Language.getString('112', task.pro, maxValue);
    const isDone = !!task.isComp;
    const isReady = !isDone && task.pro >= maxValue;
    showPart(this.compImg, isDone);
    showPart(this.actionBtn, !isDone);
    this.actionBtn.kind = isReady ? 'smallPrimary' : 'small';
    this.actionBtn.label = Language.getString(isReady ? '104' : '103');
    showDot(this.actionBtn, isReady);
  }

  private __actionHandler(): void {
    const { data: task } = this;
    if (!task) return;
    // `p4` is the usual destination; task 13016 goes to 64 through `PLACES` instead.
    const { type, maxValue, tid, p4 } = task.taskTemplate;
    // The sect comes before the progress, so a player without one is led to the sect window even
    // when the task is full.
    if (SECT_KINDS.includes(type) && !App.martialArt.info.fid) {
      msgTip(Language.getString('martialart52'));
      App.ui.open(UIConst.MARTIALART);
    } else if (task.pro >= maxValue) App.indulge.checkIncome(() => this.turnIn(task.tid));
    else TaskHelp.skip(PLACES[tid] ?? p4);
  }

  /** What it brings needs room. */
  private turnIn(tid: number): void {
    const send = () => TaskMsgProxy.taskComplete(tid);
    if (App.player.emptyEquipBagSize > 0) {
      send();
      return;
    }
    // With no free slot the player is asked first. On consent the smelting goes ahead of the
    // message, to make room before the reward comes.
    const confirmCall = () => {
      App.goods.onekeySmeltingEquip();
      send();
    };
    Alert.show2({ text: Language.getString('115'), confirmCall });
  }
}
