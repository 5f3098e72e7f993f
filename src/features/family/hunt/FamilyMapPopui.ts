import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import { PopUI } from '#widgets/base/PopUI';

/** All bosses of the hunting ground. Whoever chooses one sees it on the map, so the list closes. */
export class FamilyMapPopui extends PopUI {
  declare titleLab: Label;
  declare itemGroup: List;

  constructor(private readonly bosses: Readonly<Record<string, BossNodeRecord>> = {}) {
    super();
  }

  override initView(): void {
    this.titleLab.text = Language.getString('hj_20');
    this.itemGroup.dataProvider = new ArrayCollection(Object.values(this.bosses));
  }

  override initEvent(): void {
    this.listen(GEvent.PALACE_BOSS_SELECTED, () => this.__closeHandler());
  }
}
