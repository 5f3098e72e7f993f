/*
 * Runs the two forges: it shows the chances and prices of the chosen one, starts a draw of one or
 * ten, and turns over what came of it. `PrizeDraw` stands between the request and the event with
 * the result; it calls `reveal` with the forged goods and gets word through `done` when the last
 * card has turned. Cards belong to this view and are replaced by each deal. A change of forge
 * refreshes the chances, the prices and the amount of essence together.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { enough } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  Events,
  type Group,
  type ItemEvent,
  type List,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import { GoodsBox } from '#widgets/gifts/GoodsBox';
import type { CellLook } from '#widgets/growth/GrowthCell';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { LuckDrawCard } from '#widgets/prizes/LuckDrawCard';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { type Chance, canForge, chancesOf, FORGES, type Forge, priceOf } from './forges.ts';
import { type Forged, SoulBoneMsgProxy } from './SoulBoneMsgProxy.ts';

/** From one card to the next, in milliseconds. */
const PACE = 100;
/**
 * The larger draw, and also the number of blank cards that lie there at the start.
 */
const MOST = 10;
/** The table for the cards. */
const TABLE = { width: 444, height: 234 } as const;
/**
 * Ten cards thus make two lines of five.
 */
const ACROSS = 5;
/** Of a card, and how large it lies there among others and alone. */
const CARD = { width: 124, height: 164 } as const;
/**
 * At 0.66 a card takes about 82 by 108 of its place of 88.8 by 117; at 1.3 a single one takes
 * about 161 by 213 of the 444 by 234 table.
 */
const [SMALL, LARGE] = [0.66, 1.3];

const NAMES = { 1: 'soulbone4', 2: 'soulbone5' } as const;

/** The forges of the bones: what comes of the essence lies under cards, which turn one after the other. */
export class SoulBoneStoreView extends BaseUI {
  declare checkBtn1: ToggleButton;
  declare checkBtn2: ToggleButton;
  declare cardGroup: Group;
  declare oddsList: List;
  declare oneBtn: DrawButton;
  declare tenBtn: DrawButton;
  private readonly toggles = new ToggleButtonGroup();
  private readonly odds = new ArrayCollection<CellLook>([]);
  /**
   * The cards now on the table, kept so that the next deal can dispose of them.
   */
  private cards: LuckDrawCard[] = [];
  /**
   * Set in `initEvent`; the draw buttons reach for it when they are used, not when they are set
   * up.
   */
  private luck!: PrizeDraw<Forged>;

  private get storeType(): Forge {
    return FORGES[this.toggles.selectedIndex] ?? 1;
  }

  override initView(): void {
    this.oddsList.dataProvider = this.odds;
    // Tabs are added in the order of `FORGES`, because `storeType` uses the selected index to look
    // up the forge.
    for (const forge of FORGES) this.toggles.addToggleButton(this[`checkBtn${forge}`]);
    this.deal(Array.from({ length: MOST }, () => ({})));
  }

  override initEvent(): void {
    const { checkBtn1, checkBtn2, oneBtn, tenBtn } = this;
    this.toggles.addEventListener(Events.CHANGE, this.showForge, this);
    this.oddsList.addEventListener(Events.ITEM_TAP, ({ itemIndex }: ItemEvent) => {
      // Clears the selection, so that the tapped chance doesn't stay marked.
      this.oddsList.selectedIndex = -1;
      // The list was filled from the same chances in the same order, so the index of the tapped
      // cell finds its chance.
      GObj.create(GoodsBox).show(madeBy(chancesOf(this.storeType)[itemIndex]));
    });
    this.luck = new PrizeDraw<Forged>({
      view: this,
      buttons: [checkBtn1, checkBtn2, oneBtn.drawBtn, tenBtn.drawBtn],
      event: GEvent.SOUL_BONE_STORE_INFO,
      reveal: ({ list }, done) => this.reveal(list, done),
    });
    this.listen(GEvent.GOODS_UPDATE, this.showEssence);
    for (const forge of FORGES)
      dots(this, {
        on: this[`checkBtn${forge}`],
        rule: () => canForge(forge),
        events: [GEvent.GOODS_UPDATE],
      });
  }

  /** Opens at a forge that has something to do. */
  override initData(): void {
    this.toggles.selectedIndex = Math.max(FORGES.findIndex(canForge), 0);
  }

  override dispose(): void {
    if (this.destory) return;
    this.toggles.dispose();
    super.dispose();
  }

  private showForge(): void {
    const { storeType } = this;
    const chances = chancesOf(storeType);
    // A forge without chances leaves the former list in place.
    if (chances.length) this.odds.replaceAll(chances.map(oddsOf));
    // `as const` keeps the counts as the literals 1 and 10, which `sendSoulBoneStore` demands.
    for (const [button, count, key] of [
      [this.oneBtn, 1, 'soulbone11'],
      [this.tenBtn, MOST, 'soulbone12'],
    ] as const)
      button.show({
        label: Language.getString(key),
        goods: priceOf(storeType, count),
        // Uses the forge and the chances from the time the button was set up, so price, prizes and
        // request belong together. `showForge` has to run again after a change of forge to renew
        // them.
        draw: (price) =>
          this.luck.start({
            price,
            prizes: chances.flatMap(madeBy),
            send: () => SoulBoneMsgProxy.sendSoulBoneStore(storeType, count),
          }),
      });
    this.showEssence();
  }

  private showEssence(): void {
    // An empty price falls back to tid 0, so the lines below always have a number to look up.
    const [{ tid } = { tid: 0 }] = priceOf(this.storeType);
    setScene(this, {
      name: Language.getString(NAMES[this.storeType]),
      note: TemplateManager.getGoodsTempsById(tid)?.name ?? '',
      value: heldCount(tid),
      relic: IconManager.getGoodsBigIconURL(tid),
    });
    showDot(this.oneBtn.drawBtn, enough(priceOf(this.storeType)));
    showDot(this.tenBtn.drawBtn, enough(priceOf(this.storeType, MOST)));
  }

  /**
   * Turns the cards at a fixed pace without waiting for the one before: ten cards start at 0, 100
   * and so on up to 900 milliseconds. `done` follows the flip of the last card; an empty list has
   * none, so it is called at once.
   */
  private reveal(list: Forged['list'], done: () => void): void {
    const cards = this.deal(list.map(({ tid, count }) => ({ [tid]: count })));
    const turn = (place: number) => {
      // The next turn is booked before this flip starts, and with the last card the chain ends.
      if (place < cards.length - 1) later(this, PACE, () => turn(place + 1));
      cards[place]?.flip(() => place === cards.length - 1 && done());
    };
    if (cards.length) turn(0);
    else done();
  }

  /** Lays cards on the table, face down: several in two lines, or a large one in the middle. */
  private deal(prizes: readonly Record<string, number>[]): LuckDrawCard[] {
    // The old cards go first; otherwise they would stay on the table beneath the new ones.
    for (const card of this.cards) GObj.disposeObject(card);
    const isOne = prizes.length === 1;
    const scale = isOne ? LARGE : SMALL;
    const lines = Math.ceil(prizes.length / ACROSS);
    // Divides the table into equal places, or gives a single card the full width. With no prizes
    // `lines` is 0 and the height infinite, but then no card is made that would use it.
    const room = { x: TABLE.width / (isOne ? 1 : ACROSS), y: TABLE.height / lines };
    this.cards = prizes.map((prize, index) => {
      const card = this.cardGroup.addChild(GObj.create(LuckDrawCard, prize));
      card.scaleX = card.scaleY = scale;
      card.x = room.x * ((index % ACROSS) + 0.5) - (CARD.width * scale) / 2;
      card.y = room.y * (Math.floor(index / ACROSS) + 0.5) - (CARD.height * scale) / 2;
      return card;
    });
    return this.cards;
  }
}

/** What a chance stands for, as far as that is told. */
const madeBy = ({ goods }: Chance): GoodsInfo[] => goodsList(goods);

/**
 * Pictures a chance by its first item; if there is none, icon and quality stay undefined. The
 * value is in tenths, so 25 is written as 2.5, and an unreadable one as 0.
 */
function oddsOf(chance: Chance): CellLook {
  const [first] = madeBy(chance);
  return {
    icon: first && IconManager.getGoodsBigIconURL(first.tid),
    quality: first?.quality,
    text: Language.getString('public096', (Number(chance.value) || 0) / 10),
  };
}
