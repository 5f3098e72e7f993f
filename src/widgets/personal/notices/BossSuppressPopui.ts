import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const PRESSED_BY_BOSS = 2;

/** Ways to grow stronger, for a player whose power is too low for a boss. */
export class BossSuppressPopui extends PopUI {
  declare descLab: Label;
  declare btnList: List;

  protected override draw(type?: number): void {
    if (!type) return;
    this.descLab.text = Language.getString(type === PRESSED_BY_BOSS ? 'sup9' : 'sup8');
    this.btnList.dataProvider = new ArrayCollection(StaticData.BOSS_SUP[type] ?? []);
  }
}
