import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { Bag } from '#core/goods/bags';
import { neighbour } from '#core/neighbours';
import { isPlayerCalm } from '#core/player/onFreeRoad';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { ClockManager } from '#core/time/ClockManager';
import { localStore } from '#engine';
import { isBetterGear } from '../../goods/isBetterGear.ts';
import { BetterEquippedTip } from './BetterEquippedTip.ts';
import { BossReviveTip } from './BossReviveTip.ts';
import { CanUseBoxTip } from './CanUseBoxTip.ts';
import { FirstLookTip } from './FirstLookTip.ts';
import type { SpecialBaseTip, SpecialInfo } from './SpecialBaseTip.ts';

/** What is proposed of the goods in the bag, by their kind or the kind of their kind. */
const ofGoods: Record<number, string | undefined> = {
  2: 'equip',
  3973: 'look',
  3974: 'look',
  5001: 'box',
};
const cards: Record<string, new () => SpecialBaseTip> = {
  equip: BetterEquippedTip,
  box: CanUseBoxTip,
  look: FirstLookTip,
  boss: BossReviveTip,
};

/**
 * The server's answer to the last card may change whether the next one applies, and a finger that was on its way to the last
 * one isn't meant for the next.
 */
const PAUSE = 2000;
/** After one that has gone by itself somebody may still be about to answer it. */
const LONG_PAUSE = 8000;
/** Holds the day on which the player wants to hear no more of bosses. */
const QUIET_DAY = 'boss_cards_off';

const bags = neighbour('goods', {
  getGoodsInfoByGoodsId: (_id: number): GoodsInfo | undefined => undefined,
  getGoodsListByBagType: (_bag: number): readonly GoodsInfo[] => [],
  getEquipTotalFight: (_goods: GoodsInfo): number => 0,
});

/** Decides which card slides in. One shows at a time; the others wait, and may no longer apply when their turn comes. */
export class SpecialTipsBar {
  private readonly waiting: SpecialInfo[] = [];
  private current: SpecialBaseTip | null = null;
  private paused = false;
  /** A frame lies over the map. Cards step aside for it. */
  private covered = false;
  private fighting = false;
  private mapFull = false;
  /** Boxes that the player has left in the bag, by their templates. */
  readonly leftAlone = new Set<number>();
  /** How many of each stack the player knows of: only what has come since is proposed. */
  private readonly known = new Map<number, number>();

  /** Starts the bar, once the log-in is over. */
  setup(): void {
    for (const { id, count } of Object.values(Bag).flatMap(bags.getGoodsListByBagType))
      this.known.set(id, count);
    App.ui.setExistFrame(this.__frameHandler, this);
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, this.__goodsHandler, this);
    App.socket.addEventListener(Incoming.CampaignMsgProxy.bossRelive, this.__bossHandler, this);
  }

  end(): void {
    DispatcherManager.removeListener(GEvent.GOODS_UPDATE, this.__goodsHandler, this);
  }

  /** Draws set it while their prizes turn, so that no card tells the result too early. */
  get pauseCheck(): boolean {
    return this.paused;
  }

  set pauseCheck(paused: boolean) {
    this.paused = paused;
    this.next();
  }

  /** No more cards of bosses today. */
  get bossRevive(): boolean {
    return localStore.get(QUIET_DAY) === String(App.clock.midnightTime);
  }

  set bossRevive(quiet: boolean) {
    if (quiet) localStore.set(QUIET_DAY, String(App.clock.midnightTime));
    else localStore.remove(QUIET_DAY);
  }

  private __goodsHandler(ids: readonly number[] = []): void {
    for (const id of ids) {
      const goods = bags.getGoodsInfoByGoodsId(id);
      const { count, btype, sonType, masterType } = goods ?? {};
      const isNew = (count ?? 0) > (this.known.get(id) ?? 0);
      this.known.set(id, count ?? 0);
      const tipType = ofGoods[sonType ?? 0] ?? ofGoods[masterType ?? 0];
      if (!isNew || btype !== Bag.MAIN || !tipType) continue;
      const isNews = tipType !== 'equip' || (isBestGear(goods!) && !this.replaceRival(goods!));
      if (isNews) this.waiting.push({ tipType, data: { id } });
    }
    this.review();
    this.next();
  }

  /** A better piece takes the place of the one that is proposed, or waits to be. */
  private replaceRival(goods: GoodsInfo): boolean {
    const rival = [this.current?.specialInfo, ...this.waiting].find((info) => {
      const { sonType, btype } = bags.getGoodsInfoByGoodsId(info?.data.id ?? 0) ?? {};
      return info?.tipType === 'equip' && sonType === goods.sonType && btype === Bag.MAIN;
    });
    if (!rival) return false;
    rival.data.id = goods.id;
    this.current?.updateView();
    return true;
  }

  /** A card would cover the boss's life. */
  set isFighting(isFighting: boolean) {
    this.fighting = isFighting;
    this.stepAside();
  }

  /** The map needs the corner for panels and buttons of its own, in and between its fights. */
  set isMapFull(isFull: boolean) {
    this.mapFull = isFull;
    this.stepAside();
  }

  private __frameHandler(exists: boolean): void {
    this.covered = exists;
    this.stepAside();
  }

  private get isAside(): boolean {
    return this.covered || this.fighting || this.mapFull;
  }

  private stepAside(): void {
    if (!this.isAside) this.review();
    if (this.current?.visible && this.isAside) shieldPlace(this.current);
    if (this.current) this.current.visible = !this.isAside;
    this.next();
  }

  /** What the card proposes may have been done elsewhere. */
  private review(): void {
    if (this.current && !this.current.checkShow()) this.current.dispose();
  }

  private __bossHandler(id: number): void {
    this.waiting.push({ tipType: 'boss', data: { id } });
    this.next();
  }

  private next(): void {
    while (!this.current && !this.paused && !this.isAside && this.waiting.length) {
      const info = this.waiting.shift() as SpecialInfo;
      const card = GObj.create(cards[info.tipType]);
      card.specialInfo = info;
      if (!card.checkShow()) {
        card.dispose();
        continue;
      }
      this.current = card;
      card.once(GEvent.DISPOSE, () => {
        ClockManager.setTimeout(this.__cardLeftHandler, this, isPlayerCalm() ? LONG_PAUSE : PAUSE);
      });
      card.show();
    }
  }

  private __cardLeftHandler(): void {
    this.current = null;
    this.next();
  }
}

/** Whether the player should wear this piece, and holds nothing better for its place. */
function isBestGear(goods: GoodsInfo): boolean {
  const isBetter = (other: GoodsInfo) =>
    other.sonType === goods.sonType &&
    bags.getEquipTotalFight(other) > bags.getEquipTotalFight(goods) &&
    isBetterGear(other);
  return isBetterGear(goods) && !bags.getGoodsListByBagType(Bag.MAIN).some(isBetter);
}
