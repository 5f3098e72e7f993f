import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { DateUtil } from '#core/text/DateUtil';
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
import { AllianceRankView } from './AllianceRankView.ts';
import { PersonalRankView } from './PersonalRankView.ts';

const PAGES = [
  { label: 'funny13', view: PersonalRankView },
  { label: 'funny14', view: AllianceRankView },
] as const;

/** Who has climbed best in this tower, players and leagues. */
export class WushenRankingFrame extends PopUI {
  declare titleLab: Label;
  declare personalBtn: ToggleButton;
  declare allianceBtn: ToggleButton;
  declare viewGroup: Group;
  declare timeTxt: Label;
  private readonly toggles = new ToggleButtonGroup();
  private readonly views: (DisplayObject | undefined)[] = [];

  constructor() {
    super('WushenRankingFrame');
  }

  override initEvent(): void {
    for (const [index, button] of [this.personalBtn, this.allianceBtn].entries()) {
      button.label = Language.getString(PAGES[index].label);
      this.toggles.addToggleButton(button);
    }
    this.toggles.addEventListener(Events.CHANGE, this.showPage, this);
  }

  override initData(): void {
    this.toggles.selectedIndex = 0;
    const left = (App.wulinLeague.wuShenTowerInfo.et ?? 0) - App.clock.serverSecond;
    const isOn = left > 0;
    this.timeTxt.text = isOn
      ? Language.getString('public050', DateUtil.formatDateBySec4(left))
      : Language.getString('public035');
    this.timeTxt.textColor = isOn ? Color.B : Color.C;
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
