/*
 * Draws the soul on show with its ring of worn crystals, and opens the popups for crystals,
 * attributes and rules. updateSoul draws the page and has updateRing fill the slots, which
 * compares the fuse count with that of the last draw to tell whether the ring has just melted. Two
 * ways of counting meet here: currIndex starts at 0 and picks from soulListVO, while the crystal
 * functions count souls and places from 1.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { costOf } from '#core/growth/raiseState';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  Events,
  type Image,
  type ItemEvent,
  type Label,
  type List,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { StoreIconItem } from '#widgets/growth/StoreIconItem';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { fusing } from '../core/growth/force.ts';
import { soulTemplate, yearLimit, yearsFor } from '../core/souls.ts';
import { bestCrystals, PLACES, wornAt } from './choice.ts';
import { SoulAttriFrame } from './SoulAttriFrame.ts';
import { SoulCrystalFrame } from './SoulCrystalFrame.ts';
import { beastOf } from './SoulItem.ts';
import { SoulPage } from './SoulPage.ts';
import './SoulRingItem.ts';
import type { RingSlot } from './SoulRingItem.ts';

/** The souls with their crystals: a ring of ten, which melts into its soul once it is full. */
export class SoulView extends SoulPage {
  declare ringList: List;
  declare ownView: SubjectView;
  declare descLab: Label;
  declare attrBtn: Button & { artImg: Image };
  declare helpBtn: Button & { artImg: Image };
  /** The master who counts the years of all souls. */
  declare stepBtn: StoreIconItem;
  declare onekeyBtn: Button & { artImg: Image };
  declare fuseBtn: RaiseButton;
  declare propImg: CostLine;
  protected override readonly type = 0;
  /**
   * The list keeps this one collection. updateRing replaces what is in it, so the provider is set
   * just once.
   */
  private readonly slots = new ArrayCollection<RingSlot>([]);
  /** How often the soul on show had melted its ring when it was drawn last. */
  private fused: readonly [index: number, times: number] = [-1, 0];

  override initView(): void {
    super.initView();
    this.ringList.dataProvider = this.slots;
    this.onekeyBtn.artImg.source = 'icons/sign/crystal-cluster.png';
    this.attrBtn.artImg.source = 'icons/sign/scroll-unfurled.png';
    this.helpBtn.artImg.source = 'icons/sign/uncertainty.png';
    // Said when the ring is full but the goods for fusing are missing.
    this.fuseBtn.shortText = () => Language.getString('soul14');
  }

  override initEvent(): void {
    super.initEvent();
    this.ringList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => this.openSlot(item as RingSlot));
    this.onekeyBtn.addEventListener(Events.TOUCH_TAP, () => this.openCrystals());
    this.attrBtn.addEventListener(Events.TOUCH_TAP, () => GObj.create(SoulAttriFrame, 0).show());
    this.helpBtn.addEventListener(Events.TOUCH_TAP, () => {
      const title = Language.getString('souls_title');
      App.ui.popup(UIConst.SOUL, CelebrityPopup, null, title, Language.getString('souls_rules'));
    });
    this.listen([GEvent.SOUL_RING_BAG_UPDATE, GEvent.STORE_MASTER_UPDATE], this.refresh);
  }

  /**
   * A soul that is not active shows the years it still waits for and the unlock button. An active
   * one shows how old its crystals may be, and the parts for fusing and choosing.
   */
  protected override updateSoul(): void {
    const { soul, currIndex: index, isActive } = this;
    const { info } = App.soul;
    info.soulRingIndex = index;
    const { name } = soulTemplate(MasterType.SOUL, soul) ?? {};
    setScene(this, {
      name,
      note: Language.getString('power_held'),
      value: info.soulListVO[index].souRingfightNum,
      beast: beastOf(soul),
    });
    // The spread copies the player's figure and replaces one part, so the beast of the soul on
    // show appears whatever the player's own figure has there.
    this.ownView.show({ figure: { ...ownFigure(), [AvatarConsts.PART_SOUL]: beastOf(soul) } });
    this.updateRing();
    this.fuseBtn.raise(fusing, soul);
    this.propImg.cost = costOf(fusing, soul, 0);
    this.descLab.text = isActive
      ? Language.getString('souls_year_limit', yearLimit(soul))
      : Language.getString('souls_years_of', info.soulYear, yearsFor(soul));
    showDot(this.onekeyBtn, bestCrystals(soul).length > 0);
    for (const part of [this.fuseBtn, this.propImg, this.onekeyBtn]) showPart(part, isActive);
    showPart(this.unlockBtn, !isActive);
  }

  /**
   * Fills one slot for each place. isFuse is true for a single draw: with [0, 0] remembered and
   * fuseTimes at 1 it is true, the next draw compares 1 with 1 and gives false. Turning to a soul
   * that melted its ring earlier gives false too, as the remembered index differs.
   */
  private updateRing(): void {
    const { soul, currIndex: soulIndex } = this;
    const { fuseTimes } = App.soul.info.soulListVO[soulIndex];
    const [before, times] = this.fused;
    const isFuse = before === soulIndex && fuseTimes > times;
    // Written after the comparison. Done before it, the count would be compared with itself and no
    // melting would be noticed.
    this.fused = [soulIndex, fuseTimes];
    this.slots.replaceAll(
      PLACES.map((place, index) => ({ index, soulIndex, goodsInfo: wornAt(soul, place), isFuse })),
    );
  }

  /** Where a better crystal waits the player chooses one; otherwise the worn one is shown. */
  private openSlot({ index, goodsInfo }: RingSlot): void {
    // Slots count from 0 and places from 1, so slot 0 asks for place 1. An empty slot without a
    // better crystal does nothing.
    if (bestCrystals(this.soul, [index + 1]).length) this.openCrystals(index + 1);
    else if (goodsInfo) App.goods.showGoodsDetails(goodsInfo, false);
  }

  /**
   * A tapped slot passes its place, the crystals button passes none.
   */
  private openCrystals(place?: number): void {
    App.ui.popup(UIConst.SOUL, SoulCrystalFrame, null, this.soul, place);
  }
}
