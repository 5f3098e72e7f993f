/*
 * Shows the tasks of the level after the active one and lets the player activate it when they are
 * done. Every redraw goes through `initData`, which reads the level afresh, so an activation moves
 * the view on to the following level by its event alone. Past the top level, an end panel with a
 * way to the manuals takes the place of the button.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { DO, GodScriptMsgProxy } from './GodScriptMsgProxy.ts';
import { TOP_LEVEL } from './levels.ts';
import './GodScriptItem.ts';
import { links, openingOf } from './links.ts';
import { isLevelReady, levelTasks } from './tasks.ts';

/** Their tab. */
const MANUALS = 2;

const { ACTIVE_GOD, STEP_3 } = GuideConst;

/** What the next level of the script asks for. Once all of it is done, the level is activated. */
export class GodScriptTaskView extends BaseUI {
  declare captionGroup: DisplayObject;
  declare captionLab: Label;
  declare opensLab: Label;
  declare taskList: List;
  declare actBtn: Button;
  declare endGroup: DisplayObject;
  declare openedLab: Label;
  declare manualBtn: Button;

  override initEvent(): void {
    this.actBtn.addEventListener(Events.TOUCH_TAP, this.__activateHandler, this);
    // Switches the open frame to the tab of the manuals; without such a frame the tap does
    // nothing.
    this.manualBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.getUIById(UIConst.GOD_SCRIPT)?.preData(MANUALS),
    );
    this.listen([GEvent.TASK_GOD_SCRIPT_UPDATE, GEvent.GOD_SCRIPT_UPDATE], this.initData);
  }

  override initData(): void {
    // At `godLv` 4 this is 5. At the top level it is one too many, which is what `isOver` tests;
    // the texts therefore cap it with `Math.min`.
    const next = App.godScript.godLv + 1;
    const isOver = next > TOP_LEVEL;
    this.captionLab.text = Language.getString('script_level_of', Math.min(next, TOP_LEVEL));
    // A level that opens no feature is announced as bringing a new river.
    this.opensLab.text = Language.getString(
      'script_opens',
      openingOf(next) || Language.getString('script_river_new'),
    );
    for (const part of [this.captionGroup, this.actBtn]) showPart(part, !isOver);
    for (const part of [this.endGroup, this.manualBtn]) showPart(part, isOver);
    this.openedLab.text = links.map(({ label }) => Language.getString(label)).join(' · ');
    this.taskList.dataProvider = new ArrayCollection(levelTasks().sort(App.task.taskCompareFunById));
    const isReady = isLevelReady();
    this.actBtn.label = Language.getString('script_activate', Math.min(next, TOP_LEVEL));
    this.actBtn.enabled = isReady;
    showDot(this.actBtn, isReady);
    if (isReady) App.guide.execute(ACTIVE_GOD, STEP_3, this.actBtn);
  }

  private __activateHandler(): void {
    // Checked again at the tap, as the button shows how things stood at the last redraw.
    if (!isLevelReady()) return void msgTip(Language.getString('script_tasks_first'));
    sendOnce(
      this,
      () => GodScriptMsgProxy.sendGodScriptActivity(DO, App.godScript.godLv + 1),
      GEvent.GOD_SCRIPT_UPDATE,
    );
  }
}
