/*
 * Joins the two ways of raising the devil suit, grades and evolution, in one SuitView. The base
 * class gets the parts, the scene, the events and the panels from the fields here, and asks
 * pieceOf and openPart about a single part. The attributes button follows the chosen toggle and
 * sums up what that way gives.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import type { ItemTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { SuitView, type SuitWay } from '../SuitView.ts';
import { DevilSuitEvoView } from './DevilSuitEvoView.ts';
import { DevilSuitUpgradeView } from './DevilSuitUpgradeView.ts';
import { DEVIL_PARTS, devilPiece } from './growth.ts';
import { evolutionGives, gradesGive } from './power.ts';

/** What the suit gives by each of its ways. */
const GIVES = [gradesGive, evolutionGives];

/** The devil suit: the grades of its parts, and their evolution. */
export class DevilSuitView extends SuitView {
  declare attrBtn: Button;
  protected override readonly parts = DEVIL_PARTS;
  protected override readonly scene = { name: 'devil_suit', relic: 'mask' } as const;
  protected override readonly events = [
    GEvent.DEVILSUIT_GRADE_UPDATE,
    GEvent.DEVILSUIT_MASTER_UPDATE,
    GEvent.DEVISUIT_EVO_UPDATE,
    GEvent.DEVISUIT_EVO_SKILL_UPDATE,
  ];
  /**
   * The order is tied to GIVES, which is read with the index of the chosen toggle: the grades come
   * first and the evolution second in both. Moving one without the other would show the wrong
   * attributes.
   */
  protected override readonly ways: readonly SuitWay[] = [
    { label: 'ssuit7', panel: DevilSuitUpgradeView, isRed: anyRed('checkDevilUpgradeRedpoint') },
    { label: 'ssuit8', panel: DevilSuitEvoView, isRed: anyRed('checkDevilEvoPageRedPoint') },
  ];

  override initEvent(): void {
    super.initEvent();
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The sum is worked out at the tap, so the popup gets the suit as it stands then.
      const gives = GIVES[this.toggles.selectedIndex];
      App.ui.popupByName(UIConst.SUPER_SUIT, 'AttrPopui', gives(App.superSuit));
    });
  }

  protected override pieceOf(part: number): ItemTemp | undefined {
    return TemplateManager.getGoodsTempsById(devilPiece(part));
  }

  protected override openPart(part: number): void {
    App.ui.popupByName(UIConst.SUPER_SUIT, 'DevilSuitInfoPopui', part);
  }
}
