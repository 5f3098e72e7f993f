/*
 * Lists the places of the chosen part with what each holds, and opens the enchanting popup for the
 * selected one. Selecting a place redraws the panel, because the dot on the button belongs to that
 * place. The part itself comes from the base class.
 */
import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { SuitPanel } from '../SuitPanel.ts';
import './EnchantPlaceItem.ts';
import type { EnchantPlace } from './EnchantPlaceItem.ts';
import { PLACES } from './enchanting.ts';
import { partCell } from './partPiece.ts';
import { canEnchant } from './rules.ts';

/** The enchantments of the chosen part, each in its place. */
export class ImmortalEnchantView extends SuitPanel {
  declare placeList: List;
  declare enchantBtn: Button;
  private readonly places = new ArrayCollection<EnchantPlace>();

  override initView(): void {
    this.placeList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.placeList.addEventListener(Events.CHANGE, this.redraw, this);
    this.enchantBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.SUPER_SUIT, 'EnchantPopUI', this.part, this.place),
    );
  }

  /** The chosen one. */
  get place(): number {
    // An empty selection has index -1, which is raised to 0 and so gives place 1.
    return PLACES[Math.max(this.placeList.selectedIndex, 0)];
  }

  protected override updateView(): void {
    const held = App.superSuit.immorEnchantInfo[this.part];
    this.places.replaceAll(
      PLACES.map((place) => ({ place, held: held?.[place], isRed: canEnchant(this.part, place) })),
    );
    showDot(this.enchantBtn, canEnchant(this.part, this.place));
  }

  override partLook(part: number): CellLook {
    // Counts the places that have an entry, so a part with two enchantments reads 2/3. A part
    // without a record counts as 0.
    const count = Object.keys(App.superSuit.immorEnchantInfo[part] ?? {}).length;
    return {
      ...partCell(part, count),
      grade: `${count}/${PLACES.length}`,
      dot: PLACES.some((place) => canEnchant(part, place)),
    };
  }

  override get power(): number {
    return App.superSuit.enchantCap;
  }
}
