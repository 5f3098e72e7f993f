import { App } from '#core/App';
import { contributions } from '#core/contributions';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import type { Amount } from '#core/goods/enough';
import { GOODS_TAKEN } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { GoodsSonList } from '#core/tables/GoodsSonList';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { beatsWorn, betterThanWorn, fightOf, storable, strongest, surplus } from './equipment.ts';
import { GoodsBags } from './GoodsBags.ts';
import { GoodsMsgProxy } from './GoodsMsgProxy.ts';
import { gradeOf, isAtTop } from './growthOfGoods.ts';
import { type AvatarTransform, avatarTransform } from './looks.ts';
import type { CardCondition, Stack } from './messages.ts';
import { PickupNotices } from './PickupNotices.ts';
import { canUseCard } from './rechargeCard.ts';

declare module '#core/contributions' {
  interface Feature {
    /**
     * Takes the goods ids of which the player holds more or fewer now. Records that keep such a count bring it up to
     * date here, before any screen hears `GOODS_UPDATE`.
     */
    goodsCounted?: (tids: ReadonlySet<number>) => void;
  }
}

/** The event of each bag that has one, in the order in which they are raised. */
const BAG_EVENTS: readonly (readonly [bag: number, event: string])[] = [
  [Bag.EQUIPMENT, GEvent.EQUIP_BAG_UPDATE],
  [Bag.COLOR_EQUIPMENT, GEvent.COLOR_EQUIP_BAG_UPDATE],
  [Bag.IMMORTAL_EQUIPMENT, GEvent.IMM_EQUIP_BAG_UPDATE],
  [Bag.SOUL_CRYSTALS, GEvent.SOUL_RING_BAG_UPDATE],
  [Bag.DARK_SERIES, GEvent.DARK_BAG_UPDATE],
];

const BOX = 5001;
/** Goods with a popup of their own, by kind. */
const POPUPS: Record<number, string | undefined> = {
  [BOX]: 'TreasureBoxFrame',
  5004: 'TaleBookmarkPopUi',
  5007: 'TurnUpBoxFrame',
  5009: 'TreasureBoxFrame',
  5014: 'RedBagFrame',
  9018: 'GodSkillPreviewPopUI',
};
const DETAILS = 'GoodsDetailsFrame';

/** The player's goods, and what all features ask of them. Only the server's messages change them. */
export class GoodsManager extends GoodsBags {
  private readonly pickups = new PickupNotices();
  /** Bags that the running batch of changes has touched. */
  private readonly touched = new Set<number>();

  // What the server tells

  /** Takes the whole content of some bags, as a log-in lists it. */
  replaceBags(bags: Record<string, readonly Stack[]>): void {
    const gone: GoodsInfo[] = [];
    const found: Stack[] = [];
    for (const [bag, stacks] of Object.entries(bags)) {
      gone.push(...this.clear(Number(bag)));
      found.push(...stacks.map((stack) => ({ ...stack, btype: Number(bag) })));
    }
    this.take(found, gone);
    // None of it is newly won.
    this.pickups.clear();
  }

  changeStacks(stacks: readonly Stack[]): void {
    this.take(stacks);
  }

  private take(stacks: readonly Stack[], gone: readonly GoodsInfo[] = []): void {
    const changed = new Set(gone);
    let isTaken = false;
    for (const { btype } of gone) this.touched.add(btype);
    for (const stack of stacks) {
      const { goods, from, gained } = this.put(stack);
      changed.add(goods);
      isTaken ||= gained < 0 || (from > 0 && goods.btype !== from);
      this.touched.add(goods.btype).add(from);
      const isNew = !from || from === Bag.MAIN;
      if (isNew && goods.btype === Bag.MAIN && gained > 0) {
        this.pickups.add(goods, gained);
        App.claims.came(goods, gained);
      }
    }
    const tids = new Set([...changed].map(({ tid }) => tid));
    for (const counted of contributions('goodsCounted')) counted(tids);
    const ids = new Set([...changed].map(({ id }) => id));
    DispatcherManager.dispatch(GEvent.GOODS_UPDATE, [...ids]);
    if (isTaken) DispatcherManager.dispatch(GOODS_TAKEN);
    this.commitUpdateCount();
  }

  /** Ends a batch of changes: tells once of each kind of gear that changed. */
  commitUpdateCount(): void {
    const touched = new Set(this.touched);
    this.touched.clear();
    for (const [bag, event] of BAG_EVENTS) if (touched.has(bag)) DispatcherManager.dispatch(event);
  }

  /** Shows what has come since the last call, once it has flown from the map into the bag. */
  playInBagEffect(): void {
    this.pickups.play();
  }

  /** Leaves out of it what a result has just shown. */
  forgetNotices(goods: readonly GoodsInfo[]): void {
    this.pickups.forget(goods);
  }

  // Equipment

  /** The whole fighting power of a piece. */
  getEquipTotalFight(goods: GoodsInfo): number {
    return fightOf(goods);
  }

  /** What the player wears, by kind. */
  getRoleWearEquip(): Record<number, GoodsInfo> {
    return Object.fromEntries(
      this.getGoodsListByBagType(Bag.EQUIPMENT).map((goods) => [goods.sonType, goods]),
    );
  }

  /** Whether a piece beats the worn one of its kind. */
  compareWearEquip(goods: GoodsInfo): boolean {
    return beatsWorn(this, goods);
  }

  /** The strongest piece in the bag that can be worn, when it beats the worn one. */
  searchMoreEquip(sonType: number): GoodsInfo | undefined {
    return betterThanWorn(this, sonType);
  }

  /** The same for companions, who can wear any piece, also one without power. */
  searchMoreImmFreEquip(sonType: number): GoodsInfo | undefined {
    const best = strongest(this.getGoodsListByBagAndType(Bag.MAIN, sonType), -1);
    return best && this.compareWearEquip(best) ? best : undefined;
  }

  /** Puts on the strongest piece of every kind. Answers whether any was better than the worn one. */
  onekeyWearEquip(): boolean {
    const better = GoodsSonList.EQUIP_TYPE_ARRAY.flatMap((sonType) => this.searchMoreEquip(sonType) ?? []);
    for (const { btype, id } of better) GoodsMsgProxy.movieItem(btype, Bag.EQUIPMENT, id);
    return better.length > 0;
  }

  searchStoreEquip(rebirths: number, quality: number, star: number, sonType?: number): GoodsInfo[] {
    return storable(this, rebirths, quality, star, sonType);
  }

  getCanSmeltingEquip(): GoodsInfo[] {
    return surplus(this);
  }

  /** Smelts all spare equipment at once. Nobody has to wait for the end. */
  onekeySmeltingEquip(): void {
    const pieces = this.getCanSmeltingEquip().map(({ id, count }) => ({ [id]: count }));
    if (pieces.length) GoodsMsgProxy.sendSmeltingEquip(pieces);
  }

  /** The element of a piece's random attributes; 0 for none. */
  getEquipElement(randomAttributes: GoodsInfo['p8']): number {
    const elements = parseNotation(randomAttributes, 'rows').map(
      ([, , random]) => Number(TemplateManager.getRandomById(random)?.p1) || 0,
    );
    return elements.find(Boolean) ?? 0;
  }

  /** The gem in a hole (1 to 4) of a worn piece. */
  getCurrEquipGem(slot: number, hole: number): GoodsInfo | undefined {
    return this.getGoodsListByBagType(Bag.GEMS).find(({ p1 }) => Number(p1) === slot * 10 + hole);
  }

  // What goods are for

  /** How far the thing is that these goods raise; 0 or less when the player has none. */
  getUpgradeGrade(id: number | string): number {
    return gradeOf(Number(id));
  }

  getgetUpgradeGradeMax(id: number | string): boolean {
    return isAtTop(Number(id));
  }

  getAvatarTransform(tid: number): AvatarTransform | undefined {
    return avatarTransform(tid);
  }

  /** The small picture of a money. */
  getIconFromType(tid: number): string {
    const icons: Record<number, string | undefined> = {
      [StaticData.TID_JADE_ID]: 'game_json.icon_jade_png',
      [StaticData.DRAGON_YGJH]: 'game_json.game_ygjh_png',
      [StaticData.DRAGON_GSYB]: 'game_json.game_gsyb_png',
      [StaticData.DRAGON_JF]: 'game_json.game_jf_png',
      [StaticData.KNIFE_SOUL]: 'game_json.icon_knife_png',
      [StaticData.WING_SOUL]: 'game_json.icon_wing_png',
    };
    return icons[tid] ?? 'game_json.icon_gold_png';
  }

  /** Uses a recharge card, where its time and its condition allow it. */
  getRechargeCard(card: CardCondition, goodsId: number, count: number): void {
    const goods = this.getGoodsInfoByGoodsId(goodsId);
    if (!goods || !canUseCard(card, goods)) return;
    GoodsMsgProxy.useGoods(goodsId, count);
    msgTip(Language.getString('487'));
  }

  // Details

  /** Opens the popup that fits the goods. In those out of the bag the player can sell and use them. */
  showGoodsDetails(goods: GoodsInfo, fromBag = true): void {
    const own = goods.sonType === BOX && !goods.templateInfo?.p6 ? undefined : POPUPS[goods.sonType];
    const name = own && App.ui.hasPopup(own) ? own : DETAILS;
    App.ui.popupByName(null, name, goods, fromBag);
  }

  showGoodsDetailsTid(tid: number): void {
    this.showGoodsDetails(shown({ tid, count: 0 }), false);
  }

  /** Shows goods that were won, one by one. */
  showWon(won: readonly Amount[]): void {
    App.ui.popupByName(null, 'RewardsGoodsPopUi', won.map(shown));
  }
}

/** Goods of which a screen shows nothing but the kind and the count. */
function shown({ tid, count }: Amount): GoodsInfo {
  const goods = GObj.create(GoodsInfo);
  goods.tid = Number(tid);
  goods.count = count;
  return goods;
}
