/*
 * Lists the members who may get a box of the spoils and shows how many boxes are left. The list is
 * built once on opening, while MARTIALT_LIST renews only the count here; each row follows that
 * event by itself.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './parts.ts';

/** The spoils of the last war, which the head of the sect shares out. */
export class MartialArtWealthFrame extends PopUI {
  declare memberList: List;
  declare boxesLab: Label;

  override initEvent(): void {
    this.listen(GEvent.MARTIALT_LIST, this.updateBoxes);
  }

  override initData(): void {
    // Entries of type 1 are left out.
    const members = App.martialArt.memberList.memberList.filter(({ type }) => type !== 1);
    this.memberList.dataProvider = new ArrayCollection(members);
    this.updateBoxes();
  }

  private updateBoxes(): void {
    const { win, assetc } = App.martialArt.memberList;
    this.boxesLab.text = win ? Language.getString('sect_boxes', assetc) : Language.getString('sect_no_war');
  }
}
