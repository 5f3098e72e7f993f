/*
 * Joins merging, steps and enchantments into one screen, each as a way with its own panel, dot
 * rule and, for the last two, a condition for being shown. Opening a part leads to the popup that
 * belongs to the way selected at the moment. The drawing and switching are left to the base class.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { type SuitPiece, SuitView, type SuitWay } from '../SuitView.ts';
import { IMMORTAL_PARTS } from './growth.ts';
import { ImmortalEnchantView } from './ImmortalEnchantView.ts';
import { ImmortalMergeView } from './ImmortalMergeView.ts';
import { ImmortalStepView } from './ImmortalStepView.ts';
import { partPiece } from './partPiece.ts';
import { isAnyEnchanted, isAnyMerged, isAnyStepped } from './rules.ts';

/**
 * Indexed by the selected toggle, so the order must stay that of ways below: merging, steps,
 * enchantments.
 */
const POPUPS = ['MergeUpPopUI', 'EvoluUpPopUI', 'EnchantPopUI'] as const;

/** The immortal suit: merging, and steps and enchantments, which the climb opens. */
export class ImmortalSuitView extends SuitView {
  protected override readonly parts = IMMORTAL_PARTS;
  protected override readonly scene = { name: 'immortal_suit', relic: 'lotus' } as const;
  protected override readonly events = [
    GEvent.IMMOR_STEP_EVENT,
    GEvent.IMMOR_STEP_MASTER_EVENT,
    GEvent.IMMOR_ENCHANT_EVENT_ONE_KEY,
    GEvent.FAIRY_SUIT_CAM,
  ];
  protected override readonly ways: readonly SuitWay[] = [
    { label: 'immortal_merge', panel: ImmortalMergeView, isRed: isAnyMerged },
    {
      label: 'immortal_steps',
      panel: ImmortalStepView,
      isRed: isAnyStepped,
      mayShow: () => App.superSuit.checkModuleOpen(1),
    },
    {
      label: 'immortal_enchant',
      panel: ImmortalEnchantView,
      isRed: isAnyEnchanted,
      mayShow: () => App.superSuit.checkModuleOpen(2),
    },
  ];

  protected override pieceOf(part: number): SuitPiece | undefined {
    return partPiece(part);
  }

  protected override openPart(part: number): void {
    // Just the enchanting panel has a chosen place. The other two popups get undefined here.
    const place = this.panel instanceof ImmortalEnchantView ? this.panel.place : undefined;
    App.ui.popupByName(UIConst.SUPER_SUIT, POPUPS[this.toggles.selectedIndex], part, place);
  }
}
