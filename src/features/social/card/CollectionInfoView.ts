/*
 * Draws two lists out of one answer: `collectionOf` splits the record into stars, grades and
 * talismans, and `numbersOf` picks the ids out of a table. Both lists share the row type
 * `CollectedCard`, where `master` tells a talisman from a knight. A group without rows is hidden
 * together with its heading.
 */
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import type { CollectedCard } from './CardItemRender.ts';
import { CardView } from './CardView.ts';
import { collectionOf } from './collection.ts';

/** The cards and talismans that another player has collected. */
export class CollectionInfoView extends CardView {
  declare cardGroup: DisplayObject;
  declare countLab: Label;
  declare cardList: List;
  declare talismanGroup: DisplayObject;
  declare talismanList: List;

  protected override draw(player: OtherPlayerVo): void {
    const { stars, grades, talismans } = collectionOf(player);
    const cards = numbersOf(stars).map(
      (sontype): CollectedCard => ({ sontype, grade: grades[sontype], starGrade: stars[sontype] }),
    );
    this.countLab.text = Language.getString('player25', cards.length);
    this.cardList.dataProvider = new ArrayCollection(cards);
    showPart(this.cardGroup, cards.length > 0);
    const others = numbersOf(talismans).map(
      (sontype): CollectedCard => ({
        sontype,
        starGrade: talismans[sontype],
        master: MasterType.TALISMAN_CARD,
      }),
    );
    this.talismanList.dataProvider = new ArrayCollection(others);
    showPart(this.talismanGroup, others.length > 0);
  }
}

/** Tables of the server have other fields between those of their parts. */
export function numbersOf(table: object): number[] {
  // Takes keys made of digits alone: { 1: 2, x: 1, 3: 4 } gives [1, 3]. Such integer keys come in
  // ascending order, whatever order the server wrote them in.
  return Object.keys(table)
    .filter((key) => /^\d+$/.test(key))
    .map(Number);
}
