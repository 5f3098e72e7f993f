import { App } from '#core/App';
import type { Callback } from '#core/Callback';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';

const tasks = neighbour('taskBar', { autoTaskState: false });

/** The way out of a map, after a question. It stands on the screen as soon as it is made. */
export class MapExitBar extends BaseUI {
  /** What it asks. The data of a map may say it otherwise, as it may place the button. */
  alert = Language.getString('31');
  private exitCall: Callback | null = null;
  private exitOwner: unknown = null;

  constructor() {
    super('MapExitBar');
    this.horizontalCenter = -213;
    this.bottom = 204;
    this.touchChildren = false;
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.ask, this);
  }

  /** Runs in place of the way home. */
  setExitCall(call: Callback | null, owner?: unknown): void {
    this.exitCall = call;
    this.exitOwner = owner;
  }

  changeAlertTxt(text: string | null | undefined): void {
    if (text) this.alert = text;
  }

  exit(): void {
    tasks.autoTaskState = false;
    if (this.exitCall) this.exitCall.call(this.exitOwner);
    else App.scene.enterChapter();
  }

  override dispose(): void {
    if (this.destory) return;
    this.setExitCall(null);
    this.withdraw();
    super.dispose();
  }

  ask(): void {
    Alert.show(this.alert, null, null, this.exit, this);
  }

  /** Nobody needs to answer any more. */
  withdraw(): void {
    Alert.hide(this.exit, this);
  }
}
