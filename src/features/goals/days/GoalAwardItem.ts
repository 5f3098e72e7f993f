/*
 * Draws one goal task as a row and lets the player act on it. The state of the task picks what
 * stands at its side: the button that leads there, the button that claims, or the mark of a
 * claimed reward. A claim passes the bag and the income check before a request goes out, and
 * TASK_GOAL_UPDATE is the event that goes with its answer.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import type { TaskVO } from '#core/tasks/TaskVO';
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
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';

/** The task of a goal: what it brings, and one button, which leads there or claims. */
export class GoalAwardItem extends BaseItemRenderer<TaskVO | undefined> {
  declare titleLab: Label;
  declare proLab: Label;
  declare goodsList: List;
  declare getBtn: Button;
  declare goBtn: Button;
  declare getImg: DisplayObject;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.goBtn.addEventListener(Events.TOUCH_TAP, this.__goHandler, this);
  }

  override dataChanged(): void {
    const { data: task, initFinish } = this;
    // A row can be given its data before its parts are ready, and it can be given none; neither
    // can be drawn.
    if (!initFinish || !task) return;
    const { pro, isComp, taskOver, taskTemplate } = task;
    const { title, maxValue, p3 } = taskTemplate;
    this.titleLab.textFlow = parseMarkup(title);
    this.proLab.text = Language.getString('tendons10', pro, maxValue);
    this.proLab.textColor = taskOver ? Color.B : Color.C;
    this.goodsList.dataProvider = new ArrayCollection(goodsList(TemplateManager.getPreviewByKey(String(p3))));
    // The two flags make the three states exclusive: taskOver without isComp shows getBtn, neither
    // flag shows goBtn, and isComp hides both and shows getImg.
    showPart(this.getBtn, taskOver && !isComp);
    showPart(this.goBtn, !taskOver && !isComp);
    showPart(this.getImg, !!isComp);
    showDot(this.getBtn, true);
  }

  private __getHandler(): void {
    const { data: task } = this;
    // A full bag ends the claim here, before anything is sent.
    if (!task || App.player.isBagFull()) return;
    App.indulge.checkIncome(
      () =>
        void sendOnce(this, () => TaskMsgProxy.taskComplete(task.tid), GEvent.TASK_GOAL_UPDATE, {
          isQuick: true,
        }),
    );
  }

  private __goHandler(): void {
    // Read before closeAll, since that closes the window around this row and the row's data need
    // not outlast it.
    const way = this.data?.taskTemplate.p4;
    App.ui.closeAll();
    TaskHelp.skip(way);
  }
}
