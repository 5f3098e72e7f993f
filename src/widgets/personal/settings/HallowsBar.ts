/*
 * Keeps one shared button on the tools layer that opens the log in a popup. Callers reach it
 * through instance and call show, which adds it to the layer; the log is set up along with the
 * view.
 */
import { App } from '#core/App';
import { DebugTool } from '#core/debug/DebugTool';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { LogView } from '#widgets/dialogs/LogView';

/** A way to the log for whoever was told of it. It collects lines from the moment it first shows. */
export class HallowsBar extends BaseUI {
  declare togBtn: Button;

  static get instance(): HallowsBar {
    return instanceOf(HallowsBar);
  }

  constructor() {
    super('HallowsBar');
    this.left = 12;
    this.bottom = 150;
  }

  override initView(): void {
    DebugTool.instance.initLog();
  }

  override initEvent(): void {
    // The rule decides whether the button carries a dot.
    dots(this, { on: this.togBtn, rule: () => RedPointUtils.checkHallowsTogBtn() });
    this.togBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, LogView));
  }

  show(): void {
    // GameSetFrame calls this on the tenth title tap and on every later one, so a bar that is
    // already on the stage stays as it is.
    if (!this.stage) LayerManager.instance.addToLayer(this, LayerManager.TOOLS);
  }

  end(): void {
    this.dispose();
  }
}
