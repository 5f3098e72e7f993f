import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const PRESSED_BY_BOSS = 2;

/** Ways to grow stronger, for a player whose power is too low for a boss. */
export class BossSuppressPopui extends PopUI {
  declare descLab: Label;
  declare btnList: List;
  /** Which ways are shown. */
  private type = 0;

  override preData(type?: number): void {
    this.type = type ?? 0;
    this.initData();
  }

  override initData(): void {
    if (!this.initFinish || !this.type) return;
    this.descLab.text = Language.getString(this.type === PRESSED_BY_BOSS ? 'sup9' : 'sup8');
    this.btnList.dataProvider = new ArrayCollection(StaticData.BOSS_SUP[this.type] ?? []);
  }
}
