/*
 * Lists the collecting goals of one kind of gear and dresses a figure in what the next goal asks
 * for. The `type` picks an entry of `collections`, which supplies the texts, the claim states and
 * the clothes. Both events lead back to initData, which reads all states afresh, so rows, order
 * and figure change together.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { datesOf } from './calendar.ts';
import { collections } from './collections.ts';
import { goalsOf, State } from './goals.ts';
import type { CollectEntry } from './RevelryEquipCollectItem.ts';

/** A dot leads to what can be claimed, so that comes first. */
const ORDER: readonly number[] = [State.REACHED, State.OPEN, State.CLAIMED];

/** What is to be collected of one kind of gear. */
export class RevelryEquipCollectView extends BaseUI {
  declare timeLab: Label;
  declare descLab: Label;
  declare itemList: List;
  readonly isShort = true;
  /**
   * Without the wide type this would be the literal 1, and the subclass could not override it with
   * 2.
   */
  protected readonly type: number = 1;
  private readonly rows = new ArrayCollection<CollectEntry>();

  override initView(): void {
    const { name, rules } = collections[this.type];
    setScene(this, { name: Language.getString(name) });
    this.timeLab.text = datesOf();
    this.descLab.textFlow = parseMarkup(Language.getString(rules));
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen([GEvent.EQUIPCOLLECT_UPDATE, GEvent.EQUIPCOLLECT_STATE_UPDATE], this.initData);
  }

  override initData(): void {
    const { type } = this;
    const { kind, state, dress } = collections[type];
    // The state is copied into the entry, so a row shows a change only after this has run again.
    const entries = [...goalsOf(kind)].map(([key, goal]) => ({ ...goal, type, key, state: state(key) }));
    // Goals in the same state keep the order of the table. A state that ORDER lacks would give -1
    // and come first.
    this.rows.replaceAll(entries.sort((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state)));
    // Somebody stands there in what comes next.
    const next = entries.find((entry) => entry.state === State.OPEN) ?? entries.at(-1);
    const { sex } = App.playerVo;
    // The figure wears the player's own sex; a goal without `p`, or no goal at all, counts as 1.
    setScene(this, { figure: figureOfPlayer({ sex, ...dress(next?.p ?? 1) }) });
  }
}

export class RevelryGodSuitCollectView extends RevelryEquipCollectView {
  protected override readonly type = 2;
}
