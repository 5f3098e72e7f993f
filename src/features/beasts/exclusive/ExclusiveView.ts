/*
 * Shows the cards of a group as a grid and, around it, the details of the chosen one. choose fills
 * the grid and picks a card, currVo holds it, and updateShow writes everything that depends on it.
 * Events about cards and goods lead to updateShow, so the choice survives them; events about looks
 * touch the wear button alone. The popups and adorn are given currVo as it is at the tap.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Image,
  ItemEvent,
  type Label,
  type List,
  type Scroller,
} from '#engine';
import { isSold } from '#platform/game/isSold';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { PowerView } from '#widgets/base/PowerView';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { adorn } from './adorn.ts';
import { ExclusiveFansPopUi } from './ExclusiveFansPopUi.ts';
import './ExclusiveItem.ts';
import { looksOf } from './ExclusiveManager.ts';
import { ExclusivePopUi } from './ExclusivePopUi.ts';
import type { ExclusiveVo } from './ExclusiveVo.ts';
import { figureOf } from './figures.ts';
import { cardGives, cardPower } from './gives.ts';
import { showVip } from './showVip.ts';

const BUNDLES = 1;

/** A button of the kind "entry". */
type EntryButton = Button & { artImg: Image };

/** The cards of a group, and all about the chosen one. */
export class ExclusiveView extends BaseUI {
  declare cardScroller: Scroller;
  declare cardList: List;
  declare upBtn: Button;
  declare fansBtn: EntryButton;
  declare welfareBtn: EntryButton;
  declare adornBtn: EntryButton;
  declare headItem: GoodsItemView;
  declare nameLab: Label;
  declare nameTxt: Label;
  declare vipGroup: DisplayObject;
  declare numView: NumberView;
  declare attrLab: Label;
  declare fightView: PowerView;
  declare maxLab: Label;
  private readonly cardData = new ArrayCollection<ExclusiveVo>([]);
  private currVo: ExclusiveVo | null = null;
  private group = 0;

  /** The group, which opens with its first card that calls. */
  override preData(group?: number): void {
    // The same group again changes nothing, so the player's choice stays. A new group that comes
    // before the view is built is only stored, and initData chooses later.
    if (!group || group === this.group) return;
    this.group = group;
    this.choose();
  }

  override initView(): void {
    this.cardList.dataProvider = this.cardData;
    this.upBtn.label = Language.getString('public012');
    this.maxLab.text = Language.getString('soul68');
    this.fansBtn.artImg.source = 'icons/sign/hearts.png';
    this.welfareBtn.artImg.source = 'icons/sign/present.png';
    this.adornBtn.artImg.source = 'icons/sign/kimono.png';
  }

  override initEvent(): void {
    // CHANGING can still refuse a choice, CHANGE comes after it has been made; that is why there
    // are two handlers.
    this.cardList.addEventListener(Events.CHANGING, this.__changingHandler, this);
    this.cardList.addEventListener(Events.CHANGE, this.__changeHandler, this);
    this.upBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.EXCLUSIVE, ExclusivePopUi, null, this.currVo),
    );
    this.fansBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(UIConst.EXCLUSIVE, ExclusiveFansPopUi, null, this.currVo),
    );
    this.welfareBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.open('ExclusiveShopFrame', BUNDLES));
    // currVo is null in a group without open cards, and then the tap does nothing.
    this.adornBtn.addEventListener(Events.TOUCH_TAP, () => this.currVo && adorn(this.currVo));
    this.listen([GEvent.GOODS_UPDATE, GEvent.EXCLUSIVE_INFO_UPDATE], this.updateShow);
    this.listen([GEvent.IMM_INFO_UPDATE, GEvent.FASHION_UPDATE], this.__lookHandler);
  }

  override initData(): void {
    this.choose();
  }

  private choose(): void {
    if (!this.initFinish || !this.group) return;
    const cards = App.exclusive.getP1ExclusiveVoS(this.group);
    this.cardData.replaceAll(cards);
    // Hidden cards stay in the grid but are not picked. Without this filter the view could open on
    // a card that the player may not choose by hand.
    const open = cards.filter(({ temp }) => !temp.hide);
    // With a hidden card A, then B, then C with a dot, C is picked. Without any dot it is B, the
    // first open card.
    this.currVo = open.find(({ isRed }) => isRed) ?? open[0] ?? null;
    // The index counts in the full list, hidden cards included, because that is what the grid
    // holds. For A, B and C above, C has index 2, not 1.
    this.cardList.selectedIndex = this.currVo ? cards.indexOf(this.currVo) : -1;
    this.updateShow();
  }

  private updateShow(): void {
    const { currVo: card } = this;
    if (!this.initFinish || !card) return;
    // The cards change in place, which the collection cannot notice, so the rows are told to draw
    // themselves again.
    this.cardData.refresh();
    const { temp, grade, rankVo, isRed } = card;
    // Grade 0 has nothing to show yet, so gains and power are those of grade 1, as a preview.
    const shown = Math.max(grade, 1);
    // With a maxgrade of 5 this holds from grade 5 on. A card without a maxgrade counts as being
    // at its top, which hides the raise button.
    const isTop = grade >= (temp.maxgrade ?? 0);
    setScene(this, {
      name: temp.name,
      note: Language.getString(grade ? 'power_held' : 'power_preview'),
      value: cardPower(card, shown),
      figure: figureOf(card),
    });
    this.nameLab.text = temp.name ?? '';
    this.nameTxt.text = rankVo.name;
    showVip(this.vipGroup, this.numView, rankVo.vip);
    // parseInt takes the leading digits of the cost and stops at the first other character, so
    // "120,5" would give 120.
    this.headItem.data = Object.assign(GObj.create(GoodsInfo), {
      tid: Number.parseInt(String(temp.cost), 10),
    });
    this.attrLab.text = cardGives(card, shown);
    this.fightView.update(cardPower(card, shown));
    this.upBtn.label = Language.getString(grade ? 'public103' : 'public012');
    showDot(this.upBtn, isRed);
    showPart(this.upBtn, !isTop);
    showPart(this.maxLab, isTop);
    // The card is looked for by identity, so the sale list must hold the same objects as the group
    // list.
    showPart(this.welfareBtn, isSold() && App.exclusive.getP1ExclusiveBuy().includes(card));
    this.__lookHandler();
  }

  /** Other looks are worn. */
  private __lookHandler(): void {
    const { currVo } = this;
    if (!currVo) return;
    // A card without looks has no wear button. The label follows isWC and changes when the player
    // dresses elsewhere.
    showPart(this.adornBtn, looksOf(currVo).length > 0);
    this.adornBtn.label = Language.getString(currVo.isWC ? 'exclusive_worn' : 'exclusive_wear');
  }

  /** A card that is still to come is no choice. */
  private __changingHandler(event: EngineEvent): void {
    // The index exists only on an ItemEvent, so the type is tested first. Choices of open cards
    // pass untouched.
    if (!(event instanceof ItemEvent) || !this.cardData.getItemAt(event.itemIndex)?.temp.hide) return;
    event.preventDefault();
    msgTip(Language.getString('exclusive17'));
  }

  private __changeHandler(): void {
    // If the index points at no card, the former one stays on show.
    this.currVo = this.cardData.getItemAt(this.cardList.selectedIndex) ?? this.currVo;
    this.updateShow();
  }

  /** The sub type of the card on show. */
  get subType(): number {
    // 0 stands for no card.
    return this.currVo ? UpgradeTemplate.getSubTypeByTid(this.currVo.temp.tid) : 0;
  }
}
