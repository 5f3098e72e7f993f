import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { request } from '#core/net/request';
import { onFreeRoad } from '#core/player/onFreeRoad';
import { shieldPlace } from '#core/screens/shieldPlace';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Events, type Group, type ToggleButton, tiles } from '#engine';
import type { BaseUI } from '#widgets/base/BaseUI';
import { besideColumn } from '#widgets/base/besideColumn';
import { showDot } from '#widgets/base/dots';
import { slide } from '#widgets/base/EdgePanel';
import { showPart } from '#widgets/dialogs/showPart';
import { BarView } from '../base/BarView.ts';
import type { EntryBtn } from '../base/EntryBtn.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
import { entriesOf } from '../base/entries.ts';
import { FirstChargeBar } from '../main/FirstChargeBar.ts';
import { PreWardBar } from '../resources/PreWardBar.ts';
import { TopToolsBar } from '../top/TopToolsBar.ts';
import { type Offer, offers, previews } from './activities.ts';
import { FlashSales } from './FlashSales.ts';
import { HijackingBar } from './HijackingBar.ts';
import { activeBoxes, isFightPurchase } from './leftTests.ts';
import { OpenedOffers } from './offerButtons.ts';

/** The way to the realms, which has a place of its own. */
export const TURNUP = 'turnup';

const PLACE = { edge: 'x', shown: 29, hidden: -620 } as const;
const CELL = 62;
/**
 * Two rows of the top bar have room above it, or some more. At its end begins the task of the realm; further columns end
 * above the hints that stand beside the first one.
 */
const TOP = { usual: 236, lowest: 360, beside: 496, end: 548 };
const WIDTH = 90;
const SALES = [
  GEvent.CHAPTER_CHANGE,
  GEvent.FIRST_CHARGE_INFO,
  GEvent.FUN_OPEN_GET,
  GEvent.FUNNY_TEMP_UPDATE,
  GEvent.FUNNY_USER_UPDATE,
  GEvent.HIDE_IN_IOS,
  GEvent.SCENE_SWITCH,
];

const askShadow = request<[kind: number]>(Outgoing.HarmonyMsgProxy.reqDarkShadowInfo);
const askArenaRank = request<[type: string]>(Outgoing.ArenaMsgProxy.crossArenaCrossRank);

/** The way to the realms, and below it whatever is offered for a time. It folds away together with the top bar. */
export class LeftToolBar extends BarView {
  declare mainGroup: Group;
  declare swithBtn: ToggleButton;
  readonly firstChargeBar = FirstChargeBar.instance;
  readonly hijackingBar = HijackingBar.instance;
  private buttons: EntryButtons | null = null;
  private flashSales: FlashSales | null = null;
  private _displayState = true;

  static get instance(): LeftToolBar {
    return instanceOf(LeftToolBar);
  }

  constructor() {
    super('LeftToolBar');
    this.top = TOP.usual;
  }

  get turnupBtn(): EntryBtn | undefined {
    return this.getBtnByType(TURNUP);
  }

  getBtnByType(type: string): EntryBtn | undefined {
    return this.buttons?.allBtns[type];
  }

  get displayState(): boolean {
    return this._displayState;
  }

  set displayState(isOut: boolean) {
    if (isOut === this._displayState) return;
    this._displayState = isOut;
    if (!this.initFinish) return;
    slide(this.mainGroup, PLACE, isOut);
    this.updateSwitch();
  }

  // Hooks

  override initView(): void {
    besideColumn(this, 'left', WIDTH);
    this.swithBtn.autoToggle = false;
    this.mainGroup.x = this._displayState ? PLACE.shown : PLACE.hidden;
    this.mainGroup.visible = this._displayState;
    this.flashSales = new FlashSales(this.mainGroup);
  }

  override initEvent(): void {
    this.swithBtn.addEventListener(Events.TOUCH_TAP, this.__swithHandler, this);
    this.listen(SALES, this.updateOffers);
    this.listen(GEvent.UPDATE_TOPBUTTON_GROUP_REDPOINT + TURNUP, this.updateSwitch);
  }

  override initData(): void {
    this.buttons = new EntryButtons({
      owner: this,
      entries: entriesOf('left'),
      place: ({ type }) => {
        const { keepsColumn, realmGroup } = TopToolsBar.instance;
        return type === TURNUP && keepsColumn ? realmGroup : this.mainGroup;
      },
      placed: () => this.arrange(),
    });
    this.updateOffers();
    // Features that don't exist have nothing to tell.
    if ('harmony' in App) askShadow(1);
    if ('arena' in App) askArenaRank(RankType.rank_cross_four_boss);
  }

  /** The top bar reaches down to there. */
  makeRoom(edge: number): void {
    this.top = Math.min(Math.max(TOP.usual, edge), TOP.lowest);
    if (this.initFinish) this.arrange();
  }

  /** The way to the realms stays on the road while the others are away. */
  arrangeButtons(): void {
    this.buttons?.arrange();
  }

  updateLanternBtn(): void {
    this.buttons?.update('lotus_lantern');
  }

  /** Whether something that is folded away has a dot. */
  checkSwithBtnRed(): boolean {
    const others = [this.firstChargeBar.firstChargeBtn, this.hijackingBar.clickBtn];
    const isLit = this.buttons?.lit || this.flashSales?.lit;
    return isLit || others.some((button) => !!button?.stage && button.icon !== null);
  }

  private updateOffers(): void {
    this.flashSales?.update();
    this.openFreshOffers();
    this.arrange();
  }

  /** Offers that bring a button of their own follow the way to the realms, the last one first. */
  private placeOffer(offer: BaseUI, isOpen: boolean): void {
    if (isOpen) this.mainGroup.addChildAt(offer, 1);
    else offer.removeFromParent();
  }

  /** What finds no room in the column begins another one. */
  private arrange(): void {
    // Sales have come before buttons that were put in order since.
    const first = this.turnupBtn;
    if (first?.parent === this.mainGroup) this.mainGroup.addChildAt(first, 0);
    this.placeOffer(this.hijackingBar, this.hijackingBar.isShow() && isFightPurchase());
    this.placeOffer(this.firstChargeBar, this.firstChargeBar.isShow());
    this.placeOffer(PreWardBar.instance, App.uiset.isRegistered(UIConst.PREREWARD) && !previews.isOver);
    const columns = columnsFor(this.mainGroup.numChildren, this.top ?? TOP.usual);
    this.mainGroup.layout = tiles({ columns, columnWidth: CELL, rowHeight: CELL });
    this.updateSwitch();
  }

  /** Some boxes and offers open by themselves once something has triggered them. */
  private openFreshOffers(): void {
    for (const box of activeBoxes())
      if (isFresh(box))
        inFreeMoment(() => {
          const place = activeBoxes().indexOf(box);
          if (place >= 0) SwitchHelps.openTriggerBox(place);
        });
    for (const offer of offers.directTriggerVo)
      if (offers.checkDirectBuy(offer) && isFresh(offer))
        inFreeMoment(() => {
          // It may be bought or over by then.
          if (!offers.checkDirectBuy(offer)) return;
          // A finger that was on its way to something else buys nothing.
          void App.ui.popupByName(null, 'DirectBuyPopUi', offer).then((popup) => popup && shieldPlace(popup));
        });
  }

  /** The switch is there while there is something to fold. */
  private updateSwitch(): void {
    this.swithBtn.selected = this._displayState;
    // One handle brings back both bars.
    showPart(this.swithBtn, this.mainGroup.numChildren > 0 && this._displayState);
    showDot(this.swithBtn, !this._displayState && this.checkSwithBtnRed());
  }

  private __swithHandler(): void {
    App.topToolsBar.displayState = !this._displayState;
  }
}

/** Whether an offer asks to open by itself. It is heard once. */
function isFresh({ p1, actData }: Offer): boolean {
  const asks = Number(p1) === 1 && actData?.p2 === 1;
  if (asks) actData.p2 = 0;
  return asks;
}

/** What was triggered elsewhere, or in a fight, waits for a free road. */
function inFreeMoment(open: () => void): void {
  const begin = (over: () => void) => {
    open();
    over();
  };
  onFreeRoad(begin, () => OpenedOffers.instance.isWelcome);
}

/** In so few columns so many buttons find room. They fill row by row, and the last row may stand beside the hints. */
function columnsFor(count: number, top: number): number {
  const rowsTo = (end: number) => Math.floor((end - top) / CELL);
  for (let columns = 1; columns < count; columns++) {
    const rows = Math.ceil(count / columns);
    const isAlone = columns === 1 || count % columns === 1;
    if (rows <= rowsTo(isAlone ? TOP.end : TOP.beside)) return columns;
  }
  return Math.max(1, count);
}
