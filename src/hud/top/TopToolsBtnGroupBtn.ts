import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { EntryBtn } from '../base/EntryBtn.ts';

/** Stands for several buttons of the bar, which a tap shows in a popup. It is lit while one of them is. */
export class TopToolsBtnGroupBtn extends EntryBtn {
  /** The player has looked inside. */
  isClick = false;

  get insideBtnsType(): readonly string[] {
    return StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation[this.btnType] ?? [];
  }

  override initEvent(): void {
    super.initEvent();
    for (const type of this.insideBtnsType)
      this.listen(GEvent.UPDATE_TOPBUTTON_GROUP_REDPOINT + type, this.__updateRedPoint);
  }

  protected override showPlaque(): void {
    super.showPlaque('group');
  }

  override update(): void {
    this.__updateRedPoint();
  }

  /** Takes the new state of a button inside. One that has just been made may not be found in the bar yet. */
  __updateRedPoint(lit = false): void {
    const isNew = !!this.entry.litAtFirst && !this.isClick;
    this.showRedPoint = isNew || lit || this.insideBtnsType.some(isLit);
  }
}

function isLit(type: string): boolean {
  const bar = App.topToolsBar;
  return !!(bar.getInsideBtnByType(type) ?? bar.getBtnByType(type))?.showRedPoint;
}
