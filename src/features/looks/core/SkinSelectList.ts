/*
 * Lists the looks that the player can put into one slot, with a heading that depends on the line
 * and the kind of slot. `draw` keeps its arguments in a closure, and the events of the art rebuild
 * the rows from them.
 */
import { App } from '#core/App';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import './SkinSelectItem.ts';
import type { SkinChoice } from './SkinSelectItem.ts';
import { artBy, bandFor, TalentKind } from './talents.ts';

const { WEAPON_SKIN } = MasterType;

/** Chooses what lies in the slot of a talent: the strongest first, and before them what lies in one already. */
export class SkinSelectList extends PopUI {
  declare descLab: Label;
  declare outputLab: Label;
  declare itemList: List;
  private readonly rows = new ArrayCollection<SkinChoice>([]);

  override initView(): void {
    this.itemList.dataProvider = this.rows;
  }

  protected override draw(master: number, state: number, slot: number): void {
    const art = artBy(master);
    if (!art) return;
    const update = () => this.updateView(master, state, slot);
    this.listen(art.events, update);
    update();
  }

  private updateView(masType: number, state: number, ktype: number): void {
    const isPlain = state === TalentKind.SLOT;
    // Weapons have a text for either kind of slot. Other lines have one for the plain slot alone;
    // otherwise `text` is false and the label stays empty.
    const text =
      masType === WEAPON_SKIN ? (isPlain ? 'demonknife08' : 'demonknife09') : isPlain && 'demonknife10';
    this.descLab.text = text ? Language.getString(text) : '';
    this.outputLab.text = Language.getString(`demonknife_output${masType}`);
    const { skinManager } = App;
    const placed = skinManager.getListByDic(masType);
    const rankOf = (subtype: number) => skinManager.calSingleCap(masType, subtype);
    // Being placed outranks power, which decides when the difference is 0. A placed look of power
    // 50 thus comes before free ones of 90 and 70. `getSubTypes` returns a new array, so sorting
    // in place disturbs no state.
    this.rows.replaceAll(
      skinManager
        .getSubTypes(masType, bandFor(state))
        .sort((a, b) => Number(placed.includes(b)) - Number(placed.includes(a)) || rankOf(b) - rankOf(a))
        .map((subtype) => ({ subtype, masType, ktype })),
    );
  }
}
