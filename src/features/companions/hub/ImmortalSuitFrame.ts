/*
 * Shows the gear of the partners by parts and lets the player raise the chosen part or wear a
 * better piece for it. `updateView` refills the list and then calls `updateChosen`, which draws
 * the rest of the page for the part that the list has selected. The selection lives in the list
 * alone; `part` reads it from there. What partners look like is updated apart, since it depends on
 * other events than the gear.
 */
import { App } from '#core/App';
import { realmForPiece } from '#core/companions/suit';
import { realmName } from '#core/gates/realmName';
import { Bag } from '#core/goods/bags';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import type { NowNext } from '#widgets/growth/NowNext';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { pieceRecipe } from '../../forge/core/pieceRecipe.ts';
import { partners } from '../core/companions.ts';
import './ImmortalSuitItemView.ts';
import type { SuitPart } from './ImmortalSuitItemView.ts';
import { betterPiece, isPartDue, isPartOpen, partnerSuit, SUIT_PARTS, suitPower, wornPiece } from './suit.ts';

/** The page with the gear that all partners wear: eight parts, each of which becomes a better one. */
export class ImmortalSuitFrame extends BaseUI {
  declare slotList: List;
  declare partnerView: SubjectView;
  declare nowNext: NowNext;
  declare costLine: CostLine;
  declare raiseBtn: RaiseButton;
  declare wearBtn: Button;
  /**
   * The list keeps this one collection; updates replace what is in it.
   */
  private readonly places = new ArrayCollection<SuitPart>([]);
  /**
   * Tells a tap that has just changed the choice from one on the part already chosen. CHANGE sets
   * it and ITEM_TAP clears it, so CHANGE has to come first.
   */
  private hasChosen = false;

  /** The part that is chosen. */
  private get part(): number {
    // With nothing selected the index is -1, which counts as the first part.
    return SUIT_PARTS[Math.max(this.slotList.selectedIndex, 0)];
  }

  override initView(): void {
    this.slotList.dataProvider = this.places;
    // The dot can stay on, because the button itself is shown only while a better piece is there.
    showDot(this.wearBtn, true);
  }

  override initEvent(): void {
    this.slotList.addEventListener(Events.CHANGE, () => {
      this.hasChosen = true;
      this.updateChosen();
    });
    this.slotList.addEventListener(Events.ITEM_TAP, () => {
      const piece = wornPiece(this.part);
      // The first tap chooses a piece, the next one tells all of it.
      if (piece && !this.hasChosen) App.goods.showGoodsDetails(piece, false);
      this.hasChosen = false;
    });
    this.wearBtn.addEventListener(Events.TOUCH_TAP, this.wearBetter, this);
    this.listen(
      [...HELD_EVENTS, GEvent.IMM_EQUIP_BAG_UPDATE, GEvent.TURNUP_GRADE_UPDATE, GEvent.REVOLVELIFE_UPDATE],
      this.updateView,
    );
    this.listen([GEvent.IMM_INFO_UPDATE, GEvent.IMM_LIFE_FERE], this.updatePartner);
  }

  /** Begins with a part that has something to do. */
  override initData(): void {
    this.updatePartner();
    this.updateView();
    // The list must be filled before a part is selected. If none is due, -1 becomes 0 and the
    // first part is taken. `updateView` has drawn the page for the earlier selection, so it is
    // drawn again after this.
    this.slotList.selectedIndex = Math.max(SUIT_PARTS.findIndex(isPartDue), 0);
    this.updateChosen();
  }

  private updatePartner(): void {
    const { stempDict = {}, use = 0 } = App.imm.getImmInfoByType(partners.type) ?? {};
    const worn = stempDict[use];
    // With no partner in use the view keeps what it shows.
    if (worn) this.partnerView.show({ figure: figureOf(partners, worn) });
  }

  private updateView(): void {
    this.places.replaceAll(
      SUIT_PARTS.map((part) => ({
        piece: wornPiece(part),
        icon: pieceRecipe(part).product?.icon,
        isLocked: !isPartOpen(part),
        dot: isPartDue(part),
      })),
    );
    this.updateChosen();
  }

  private updateChosen(): void {
    const { part } = this;
    const isOpen = isPartOpen(part);
    const { product } = pieceRecipe(part);
    // An empty part previews the piece that its recipe makes. Without either, the name is empty
    // and there is no relic.
    const piece = wornPiece(part)?.templateInfo ?? product;
    setScene(this, {
      name: piece?.name ?? '',
      note: Language.getString('power_held'),
      value: suitPower(),
      relic: piece && IconManager.getGoodsIconURL(piece.icon),
    });
    this.nowNext.follow(partnerSuit, part, {
      attack: attackMean,
      waits: isOpen ? undefined : Language.getString('imm73', realmName(realmForPiece(part))),
    });
    // `raise` ties the button to the part and gives the cost for the line beside it, so both speak
    // of the same step.
    const { cost } = this.raiseBtn.raise(partnerSuit, part);
    this.raiseBtn.label = Language.getString(wornPiece(part) ? '422' : '475');
    this.costLine.cost = cost;
    showPart(this.costLine, isOpen && !!product);
    const better = betterPiece(part);
    // Exactly one of the two buttons shows: a better piece at hand is worn before anything is
    // raised.
    showPart(this.wearBtn, !!better);
    showPart(this.raiseBtn, !better);
  }

  private wearBetter(): void {
    // Looked up once, at the tap, so that the bag and the id that are sent belong to the same
    // piece. Without a better piece nothing is sent.
    const better = betterPiece(this.part);
    const wear = () => better && GoodsMsgProxy.movieItem(better.btype, Bag.IMMORTAL_EQUIPMENT, better.id);
    sendOnce(this, wear, GEvent.IMM_EQUIP_BAG_UPDATE);
  }
}
