import { Language } from '#core/text/Language';
import {
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { FamilyAllRankView } from './FamilyAllRankView.ts';
import { FamilyWeekRankView } from './FamilyWeekRankView.ts';

const PAGES = [
  { label: 'famrank1', view: FamilyWeekRankView },
  { label: 'famrank2', view: FamilyAllRankView },
] as const;

/** All families by what they have gathered: this week, and in all. */
export class FamilyRankingFrame extends PopUI {
  declare titleLab: Label;
  declare weekBtn: ToggleButton;
  declare allBtn: ToggleButton;
  declare viewGroup: Group;
  private readonly toggles = new ToggleButtonGroup();
  private readonly views: (DisplayObject | undefined)[] = [];

  override initEvent(): void {
    for (const [index, button] of [this.weekBtn, this.allBtn].entries()) {
      button.label = Language.getString(PAGES[index].label);
      this.toggles.addToggleButton(button);
    }
    this.toggles.addEventListener(Events.CHANGE, this.showPage, this);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
  }

  override dispose(): void {
    for (const view of this.views) view?.dispose();
    this.toggles.dispose();
    super.dispose();
  }

  private showPage(): void {
    const index = this.toggles.selectedIndex;
    const { label, view } = PAGES[index];
    this.titleLab.text = Language.getString(label);
    this.views[index] ??= Object.assign(new view(), { left: 0, right: 0, top: 0, bottom: 0 });
    for (const [other, page] of this.views.entries()) if (other !== index) page?.removeFromParent();
    this.viewGroup.addChild(this.views[index] as DisplayObject);
  }
}
