/*
 * Draws the god suit's page, with one tab for the pieces and one for their casting. Slots, scene,
 * events and tabs are handed to SuitView as fields; the class itself adds two buttons and the
 * damage label. refresh lets the base draw first and then works out the label from the suit
 * master's phase. pieceOf supplies the template of what is worn in a slot, and openPart hands a
 * slot to the popup for a single piece.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { HELD_EVENTS } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { ItemTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { UpgradeAttrSonType } from '#core/tables/UpgradeAttrSonType';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { dots } from '#widgets/base/dots';
import { forgeMasters } from '../../forge/core/masters.ts';
import { COLOUR_SLOTS } from '../../forge/core/slots.ts';
import { SuitView, type SuitWay } from '../SuitView.ts';
import { GodCastView } from './GodCastView.ts';
import { GodSuitView } from './GodSuitView.ts';
import { wornPiece } from './pieces.ts';

/** The furnace's tab where pieces are taken apart. */
const RESOLVE = 1;
/** What a hit of the suit's owner does beyond its usual damage. */
const HIT = 1.5;

/** The god suit: its pieces, and their casting. */
export class GodSuitNewView extends SuitView {
  declare attrBtn: Button;
  declare resolveBtn: Button;
  declare damageLab: Label;
  protected override readonly parts = COLOUR_SLOTS;
  protected override readonly scene = { name: 'god_suit', relic: 'winged-sword' } as const;
  protected override readonly events = [
    GEvent.COLOR_EQUIP_BAG_UPDATE,
    GEvent.STORE_MASTER_UPDATE,
    GEvent.GET_GODSUITCAST_INFO,
  ];
  protected override readonly ways: readonly SuitWay[] = [
    { label: 'god_pieces', panel: GodSuitView, isRed: anyRed('checkCombineRedPoint') },
    { label: 'god_casting', panel: GodCastView, isRed: anyRed('checkGodCombineRedPoint') },
  ];

  override initEvent(): void {
    super.initEvent();
    this.resolveBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open(UIConst.SMELTING, RESOLVE));
    dots(this, { on: this.resolveBtn, rule: anyRed('checkResolveColorEqui'), events: HELD_EVENTS });
    // The worn pieces are looked up at the tap, not when the view is built, so the popup shows
    // what is worn at that moment. The list has one entry for each slot, in the order of
    // COLOUR_SLOTS.
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => {
      const records = COLOUR_SLOTS.map((slot) =>
        TemplateManager.getAttriTempsById(Number(wornPiece(slot)?.p1)),
      );
      App.ui.popupByName(UIConst.SUPER_SUIT, 'AttrPopui', AttributeUtil.multiAttrAdd2(records));
    });
  }

  protected override refresh(): void {
    super.refresh();
    // Phase 0 is read as 1, so the label shows the first phase's bonus even before it is reached.
    const phase = Math.max(App.store.suitMasterphase, 1);
    const gives = attributesAt(forgeMasters, UpgradeAttrSonType.TYPE_4, phase);
    // zhitdamrate counts in thousandths and is added to HIT before the cut to a whole percentage:
    // 250 gives 100 * (0.25 + 1.5), shown as 175. Without a usable rate 150 remains.
    const damage = Math.trunc(100 * ((Number(gives?.zhitdamrate) || 0) / 1000 + HIT));
    this.damageLab.text = Language.getString('god_damage', damage);
  }

  protected override pieceOf(slot: number): ItemTemp | undefined {
    return wornPiece(slot)?.templateInfo ?? undefined;
  }

  protected override openPart(slot: number): void {
    App.ui.popupByName(UIConst.SUPER_SUIT, 'GodSuitUpgradePopUi', slot);
  }
}
