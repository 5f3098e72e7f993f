/*
 * Shows ten slots beside the tab that is open, and keeps the two in step. A tap on another slot, a
 * switch of tab and the listed events all lead to the same refresh, which picks the slot to begin
 * with, redraws the cells, hands the chosen slot to the open view and then updates the scene. The
 * view draws itself when it is given its slot, so the slot has to be settled first.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { wornBag } from '#core/goods/bags';
import { HELD_EVENTS } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { UIConst } from '#core/tables/UIConst';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { Language } from '#core/text/Language';
import type { Button } from '#engine';
import { type Door, Doors } from '#hud/base/doors';
import { IconManager } from '#widgets/base/IconManager';
import { TabFrame } from '#widgets/base/TabFrame';
import { isAnyTabRed, type TabView } from '#widgets/base/tabs';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { ForgeView } from '../ForgeView.ts';
import { DevelopEquipPreviewFrame } from '../gems/DevelopEquipPreviewFrame.ts';
import { forgeMasters } from './masters.ts';
import { pieceLook, type SlotGrid } from './SlotGrid.ts';
import { SLOTS, slotName } from './slots.ts';

const EVENTS = [
  ...HELD_EVENTS,
  GEvent.INTENSIFY_UPDATE,
  GEvent.UPSTAR_UPDATE,
  GEvent.UPSTAR_FAIL,
  GEvent.GEM_UPDATE,
  GEvent.GET_CASTSOUL_INFO,
  GEvent.GET_CASTSOUL_ITEM_INFO,
  GEvent.STORE_EVO_UPDATE,
  GEvent.STORE_EVOMAS_UPDATE,
  GEvent.STORE_MASTER_UPDATE,
  GEvent.EQUIP_BAG_UPDATE,
];

const furnace: Door = {
  open: UIConst.SMELTING,
  label: 'forge_furnace',
  art: 'store_json.store_icon_furnace_png',
  dot: () => isAnyTabRed(UIConst.SMELTING),
  events: HELD_EVENTS,
};

/** The forge: ten slots, one of them chosen, and the ways in which it grows. Each way is a tab of its own feature. */
export class StoreFrame extends TabFrame {
  declare slotGrid: SlotGrid;
  declare masterItem: StoreIconItem;
  declare furnaceBtn: Button;
  /**
   * The way that the last refresh drew. While it differs from the open one, the tab has just
   * changed.
   */
  private shownWay: ForgeView | null = null;

  override initEvent(): void {
    super.initEvent();
    this.slotGrid.onChoose = () => this.refresh();
    this.slotGrid.onLook = (slot) => GObj.create(DevelopEquipPreviewFrame).show(slot);
    this.listen(EVENTS, this.refresh);
    new Doors(this, { furnaceBtn: furnace });
  }

  /**
   * The slots go in first, because choosing one looks up its index among them. The look asks for
   * the open way each time it runs, so a change of tab needs a refresh but no new show; without a
   * way the cell shows just the piece.
   */
  override initData(): void {
    this.slotGrid.show(SLOTS, (slot) => ({ ...pieceLook(slot), ...this.way?.slotLook(slot) }));
    super.initData();
  }

  /**
   * Ends the forge's lesson, whose second step is 'end', while the frame still stands.
   */
  override dispose(): void {
    if (this.destory) return;
    App.guide.execute(GuideConst.TYPE_STORE, GuideConst.STEP_2);
    super.dispose();
  }

  /**
   * The refresh reads currView, so it follows the base call. The guide comes last and gets the tab
   * buttons and the view to point at.
   */
  protected override showView(view: TabView): void {
    super.showView(view);
    this.refresh();
    App.guide.execute(GuideConst.TYPE_STORE, GuideConst.STEP_1, this.toggles, view);
  }

  private get way(): ForgeView | null {
    return this.currView instanceof ForgeView ? this.currView : null;
  }

  private refresh(): void {
    const { way, slotGrid } = this;
    if (!way) return;
    if (way !== this.shownWay) {
      // Lets the view ask for a new start itself. Where begin names no slot, the chosen one stays.
      way.beginAgain = () => {
        slotGrid.slot = way.begin() ?? slotGrid.slot;
        this.refresh();
      };
      slotGrid.slot = way.begin() ?? slotGrid.slot;
    }
    // Must run before shownWay is overwritten. Otherwise a new tab would pass for the same one,
    // and cells would swell merely because two ways have different grades.
    slotGrid.refresh(way === this.shownWay);
    this.shownWay = way;
    showPart(slotGrid, way.hasSlots);
    showPart(this.masterItem, !!way.master && way.hasSlots);
    if (way.master) this.masterItem.master = way.master;
    // Setting this redraws the view even when the slot is the same, which is how an event reaches
    // it.
    way.equipType = slotGrid.slot;
    this.showSlot(slotGrid.slot, way);
  }

  /** The chosen slot in large, and the power that the way on show adds to all of them. */
  private showSlot(slot: number, way: ForgeView): void {
    const [piece] = App.goods.getGoodsListByBagAndType(wornBag(slot), slot);
    setScene(this, {
      name: piece?.name ?? slotName(slot),
      note: Language.getString('forge_power'),
      value: way.power + masterPower(way.master),
      relic: piece ? IconManager.getGoodsBigIconURL(piece.tid) : 'anvil',
    });
  }
}

/** What a master adds at its present phase. */
function masterPower(key: string): number {
  // A way without a master has an empty key, finds nothing here and adds 0.
  const master = UpgradeAttrSonType.ICON_TYPE_Obj[key];
  if (!master) return 0;
  return attributesAt(forgeMasters, master, forgeMasters.grade(App.store, master))?.p1 ?? 0;
}
