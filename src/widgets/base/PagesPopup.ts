import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { type DisplayObject, Events, type Group, type ToggleButton, ToggleButtonGroup } from '#engine';
import { PopUI } from './PopUI.ts';

/** A page of such a popup: the field of its button, its title, and its view, which is made when it is first shown. */
export interface PopupPage {
  button: string;
  label: TextKey;
  view: new () => DisplayObject;
}

/** A popup with a few pages, such as rankings, each behind a button. */
export abstract class PagesPopup extends PopUI {
  declare viewGroup: Group;
  protected abstract readonly pages: readonly PopupPage[];
  private readonly toggles = new ToggleButtonGroup();
  private readonly views: (DisplayObject | undefined)[] = [];

  override initEvent(): void {
    for (const { button: field, label } of this.pages) {
      const button = (this as unknown as Record<string, ToggleButton>)[field];
      button.label = Language.getString(label);
      this.toggles.addToggleButton(button);
    }
    this.toggles.addEventListener(Events.CHANGE, this.showPage, this);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
  }

  override dispose(): void {
    if (this.destory) return;
    for (const view of this.views) view?.dispose();
    this.toggles.dispose();
    super.dispose();
  }

  private showPage(): void {
    const index = this.toggles.selectedIndex;
    const { view } = this.pages[index];
    this.views[index] ??= Object.assign(new view(), { left: 0, right: 0, top: 0, bottom: 0 });
    for (const [other, page] of this.views.entries()) if (other !== index) page?.removeFromParent();
    this.viewGroup.addChild(this.views[index] as DisplayObject);
  }
}
