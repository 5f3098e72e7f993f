/*
 * Lists the cards of a group with their sayings and shows the chosen one on the scene. preData and
 * initData wait for each other as group and view arrive; initData then fills the list, picks the
 * first card and calls showCard.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './ExclusiveSelfhoodItem.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { cardPower } from './gives.ts';

/** Cards with a saying each. */
export class ExclusiveSelfhoodView extends BaseUI {
  declare cardList: List;
  private readonly cards = new ArrayCollection<ExclusiveVo>([]);
  private group = 0;

  override preData(group?: number): void {
    if (group) this.group = group;
    this.initData();
  }

  override initView(): void {
    this.cardList.dataProvider = this.cards;
  }

  override initEvent(): void {
    this.cardList.addEventListener(Events.CHANGE, this.showCard, this);
    // Only the scene is brought up to date here. Sorting anew would move the rows and lose the
    // player's choice.
    this.listen(GEvent.EXCLUSIVE_INFO_UPDATE, this.showCard);
  }

  override initData(): void {
    if (!this.initFinish || !this.group) return;
    const { exclusive } = App;
    this.cards.replaceAll(exclusive.getP1ExclusiveVoS(this.group, true).sort(exclusive.rankSort));
    this.cardList.selectedIndex = 0;
    this.showCard();
  }

  private showCard(): void {
    // Without a choice selectedIndex is -1, which becomes 0, the first card. An empty list gives
    // no card and leaves the scene alone.
    const card = this.cards.getItemAt(Math.max(this.cardList.selectedIndex, 0));
    if (!card) return;
    // A card of grade 0 shows the power it would have at grade 1, and the note says that this is a
    // preview.
    setScene(this, {
      name: card.temp.name,
      note: Language.getString(card.grade ? 'power_held' : 'power_preview'),
      value: cardPower(card, Math.max(card.grade, 1)),
      relic: 'quill',
    });
  }
}
