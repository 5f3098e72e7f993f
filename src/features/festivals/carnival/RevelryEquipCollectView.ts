import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { datesOf } from './calendar.ts';
import { collections } from './collections.ts';
import { goalsOf } from './goals.ts';
import type { CollectEntry } from './RevelryEquipCollectItem.ts';

/** What is to be collected of one kind of gear. */
export class RevelryEquipCollectView extends BaseUI {
  declare timeLab: Label;
  declare descLab: Label;
  declare itemList: List;
  protected readonly type: number = 1;
  private readonly rows = new ArrayCollection<CollectEntry>();

  override initView(): void {
    const { name, relic, rules } = collections[this.type];
    setScene(this, { name: Language.getString(name), relic });
    this.timeLab.text = datesOf();
    this.descLab.textFlow = parseMarkup(Language.getString(rules));
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen([GEvent.EQUIPCOLLECT_UPDATE, GEvent.EQUIPCOLLECT_STATE_UPDATE], this.initData);
  }

  override initData(): void {
    const { type } = this;
    const { kind, state } = collections[type];
    const entries = [...goalsOf(kind)].map(([key, goal]) => ({ ...goal, type, key, state: state(key) }));
    this.rows.replaceAll(entries.sort((a, b) => a.state - b.state));
  }
}

export class RevelryGodSuitCollectView extends RevelryEquipCollectView {
  protected override readonly type = 2;
}
