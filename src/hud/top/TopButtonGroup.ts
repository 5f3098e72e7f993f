import { App } from '#core/App';
import { ButtonPopup } from '../base/ButtonPopup.ts';

const BUTTON = 62;

/** Shows the buttons of a group below the group's own button: the very buttons that live in the bar. */
export class TopButtonGroup extends ButtonPopup {
  groupType = '';

  /** Takes the upper left corner of the group's button, on the stage. */
  override preData(point?: { x: number; y: number }, type = ''): void {
    if (!point) return;
    Object.assign(this, { x: point.x, top: point.y + BUTTON });
    this.groupType = type;
    App.topToolsBar.popup = this;
    for (const button of App.topToolsBar.insideButtons(type)) this.btnGroup.addChild(button);
    this.refresh();
  }

  override initEvent(): void {
    this.btnGroup.addEventListener('touchTap', this.dispose, this);
  }

  /** Runs when buttons have come or gone. */
  refresh(): void {
    if (this.btnGroup.numChildren) this.arrange();
    else this.dispose();
  }

  /** The buttons go on living in the bar. */
  protected override ending(): void {
    this.btnGroup.removeChildren();
    if (App.topToolsBar.popup === this) App.topToolsBar.popup = null;
    super.ending();
  }
}
