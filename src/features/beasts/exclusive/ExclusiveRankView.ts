/*
 * Lists the cards of one group in the order of rankSort and puts the first of them on the scene.
 * The group can arrive before the view is built: preData stores it, and initData does nothing
 * until both are there. Later card updates run initData again, so order and scene follow.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './ExclusiveRankItem.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';

/** Whose cards there are in a group, the noblest first. */
export class ExclusiveRankView extends BaseUI {
  declare rankList: List;
  private readonly places = new ArrayCollection<ExclusiveVo>([]);
  private group = 0;

  override preData(group?: number): void {
    if (group) this.group = group;
    this.initData();
  }

  override initView(): void {
    this.rankList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.listen(GEvent.EXCLUSIVE_INFO_UPDATE, this.initData);
  }

  override initData(): void {
    if (!this.initFinish || !this.group) return;
    const { exclusive } = App;
    // The sort works in place, and rankSort is handed over detached from its object, so it must
    // not depend on being called on it.
    const cards = exclusive.getP1ExclusiveVoS(this.group, true).sort(exclusive.rankSort);
    this.places.replaceAll(cards);
    const [first] = cards;
    if (first)
      setScene(this, {
        name: first.rankVo.name,
        note: first.temp.name ?? '',
        value: '',
        figure: figureOf(first),
      });
  }
}
