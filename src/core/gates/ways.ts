/*
 * Lets code enter a feature by name without importing it. Every member of `ways` is a thin wrapper
 * that looks for a contributed function of its name at each call and falls back to the default in
 * `usual`. A feature may therefore contribute its way after this module has loaded, and callers
 * may keep a reference to a wrapper. The `Ways` interface binds the three sides together: what
 * features may bring, what the defaults must cover and what callers see.
 */
import { contributedTable } from '../contributions.ts';
import { msgTip } from '../globals.ts';
import { UIConst } from '../tables/UIConst.ts';
import { TaskHelp } from '../tasks/TaskHelp.ts';
import { Language } from '../text/Language.ts';
import { opener } from './opener.ts';

declare module '#core/contributions' {
  interface Feature {
    /** Ways into the feature that others take by name, as members of `SwitchHelps`. */
    ways?: Partial<Ways>;
  }
}

/** Where `openPrivilege` leads players who lack the gold or the point card. */
export const GOLD_CARD = [1, 1] as const;
/**
 * Both pairs follow the parameters of `openPrivilege`, first the tab and then the card, so they
 * can be spread into the call: `openPrivilege(...POINT_CARD)` asks for tab 1, card 2. `as const`
 * keeps them tuples, which the spread needs to type-check.
 */
export const POINT_CARD = [1, 2] as const;

/** Ways that end as their feature decides. */
export interface Ways {
  /** Whether the recharge screen helps a player who lacks materials. */
  canOpenFirstVip(): boolean;
  isOpenLimitDrop(bossType: number): boolean;
  isShowEffect(): boolean;

  /**
   * From here on the ways return nothing, so a caller can't learn whether a screen opened or the
   * player was refused.
   */
  confirmHandler(): void;
  conZedlingHandler(): void;
  gotoByGoodsOperateType(type: number): void;
  gotoMainBoss(target?: number): void;
  openActivityEntryFrame(): void;
  openAdvancePop(record: object, bag?: object): void;
  openAllFunnyFrame(tab: number, page: number): void;
  openAncestorFrame(sonType: number): void;
  openAnimalsChallengeFrame(floor: number): void;
  openAnnounce(): void;
  openAnnouncePre(): void;
  openAuthenOther(): void;
  openBlastFurnace(): void;
  openBlueDiamond(gift: number): void;
  openBlueDiamondSite(): void;
  openCP(): void;
  openCallGod(): void;
  openChild(): void;
  openCollection(): void;
  openCrossArena(): void;
  openDarkWorld(): void;
  openDragonChangeHandler(tab: number): void;
  openExchangeShop(page: number): void;
  openFamily(): void;
  openFreeGift(): void;
  openGodRank(): void;
  openHijacking(page: number): void;
  openMagicPractice(): void;
  openMiniClient(): void;
  openPolySpirit(): void;
  openPrivilege(tab?: number, card?: number): void;
  openQQMiniJump(): void;
  openQQVip(): void;
  openQQYellow(): void;
  openRechargeGuide(): void;
  /** The player's sect, or one of its other screens. Whoever has none comes to the gates of all sects. */
  openSect(screen?: string): void;
  openShareGame(): void;
  openSoaring(): void;
  openTenTimes(): void;
  openTriggerBox(index: number): void;
  openTxAward(): void;
  /**
   * By default this and `openVipView` name the same screen and differ only in the tab they give
   * it, 0 here and 1 there.
   */
  openVipAndrecharge(): void;
  openVipView(): void;
  openWealthDish(): void;
}

/**
 * It ignores its arguments and can therefore stand in for ways with any parameters.
 */
const notOpen = () => msgTip(Language.getString('4'));

/** What happens while no feature brings the way: its screen opens where it has one, else it isn't open yet. */
const usual: Ways = {
  // The three questions answer without a notice, since they are asked for a decision and not to
  // lead anywhere.
  canOpenFirstVip: () => false,
  isOpenLimitDrop: () => false,
  isShowEffect: () => true,

  confirmHandler: notOpen,
  conZedlingHandler: notOpen,
  gotoByGoodsOperateType: (type) => TaskHelp.skip(type),
  gotoMainBoss: notOpen,
  openActivityEntryFrame: opener(UIConst.ACTIVITY_ENTRY),
  openAdvancePop: notOpen,
  openAllFunnyFrame: opener(UIConst.FUNNY),
  openAncestorFrame: notOpen,
  openAnimalsChallengeFrame: opener(UIConst.ANIMALS_TOWER),
  openAnnounce: notOpen,
  openAnnouncePre: notOpen,
  openAuthenOther: notOpen,
  openBlastFurnace: notOpen,
  openBlueDiamond: notOpen,
  openBlueDiamondSite: notOpen,
  openCP: opener(UIConst.CPFRAME),
  openCallGod: notOpen,
  openChild: opener(UIConst.CHILD_AGE),
  openCollection: opener(UIConst.WANBACOLLECTION),
  openCrossArena: opener(UIConst.SPORTS),
  openDarkWorld: opener(UIConst.MONSTER_CAMP, undefined, { tab: 3 }),
  openDragonChangeHandler: opener(UIConst.DRAGON_CRAFT),
  openExchangeShop: opener(UIConst.EXCHANGESHOP),
  openFamily: opener(UIConst.FAMILY),
  openFreeGift: opener(UIConst.PACKS),
  openGodRank: notOpen,
  openHijacking: opener(UIConst.HIJACKING),
  openMagicPractice: opener(UIConst.MAGIC_PRACTICE),
  openMiniClient: opener(UIConst.MINI_CLIENT),
  openPolySpirit: opener(UIConst.POLY_SPIRIT),
  openPrivilege: notOpen,
  openQQMiniJump: notOpen,
  openQQVip: opener(UIConst.QQ_VIP),
  openQQYellow: opener(UIConst.QQ_YELLOW),
  openRechargeGuide: notOpen,
  openSect: notOpen,
  openShareGame: opener(UIConst.SHARE),
  openSoaring: opener(UIConst.SOARING),
  openTenTimes: notOpen,
  openTriggerBox: notOpen,
  openTxAward: opener(UIConst.TXAWARD),
  openVipAndrecharge: opener(UIConst.VIP, undefined, { tab: 0 }),
  openVipView: opener(UIConst.VIP, undefined, { tab: 1 }),
  openWealthDish: opener(UIConst.WEALTH_DISH),
};

/**
 * The wrappers are made from the keys of `usual`, so a contributed name that is not among them is
 * never reached. All arguments are passed on as they come: `openHijacking(2)` calls the
 * contributed function with 2, or else the default with 2. The cast to two `never` values only
 * satisfies the type checker. The function is called detached from its table, so a contributed way
 * must not rely on `this`.
 */
export const ways = Object.fromEntries(
  Object.entries(usual).map(([name, way]) => [
    name,
    (...values: never[]) =>
      (contributedTable('ways')[name as keyof Ways] ?? way)(...(values as [never, never])),
  ]),
) as unknown as Ways;
