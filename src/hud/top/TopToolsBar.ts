import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType as Type } from '#core/tables/TopButtonType';
import { later } from '#core/time/later';
import { Events, type Group, motion, now, type ToggleButton, Tween } from '#engine';
import { TavrelSDKManager } from '#platform/game/TavrelSDKManager';
import { WxGameUtil } from '#platform/game/WxGameUtil';
import { showDot } from '#widgets/base/dots';
import { slide } from '#widgets/base/EdgePanel';
import { BarView } from '../base/BarView.ts';
import type { EntryBtn } from '../base/EntryBtn.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
import { type Entry, isShown } from '../base/entries.ts';
import { GRID_EVENTS } from './events.ts';
import { gridEntries, groupOf } from './groups.ts';
import type { TopButtonGroup } from './TopButtonGroup.ts';
import { TopRightBar } from './TopRightBar.ts';
import { TopToolsBtnGroupBtn } from './TopToolsBtnGroupBtn.ts';

const COLUMNS = 6;
const ROW = 62;
/** Below the player's plate, and above all who fight. */
const FREE = 92;
const PLACE = { edge: 'x', shown: 29, hidden: -620 } as const;
const COLUMN = { edge: 'x', shown: 29, hidden: -90 } as const;
/** On the road the grid leaves again when nobody has used it for so many milliseconds: whoever reads it has found his way. */
const UNUSED = 30_000;
const FAINT = 0.3;
const FADE = 100;
/** After a fight with a boss the buttons wait a moment before they come back. */
const AFTER_FIGHT = 600;
const RED_BAGS = 'QQRedEnvelopesPopUi';

const guide = neighbour('guide', {
  execute: (_type: string, ..._values: unknown[]): void => {},
  isPointing: false as boolean,
});
const leftBar = neighbour('leftToolBar', {
  displayState: true as boolean,
  makeRoom: (_edge: number): void => {},
  arrangeButtons: (): void => {},
  checkSwithBtnRed: (): boolean => false,
});
const rightBar = neighbour('rightToolsBar', { makeRoom: (): void => {}, isAway: false as boolean });
const occasions = neighbour('turnUpToolsBar', { placeButtons: (): void => {} });
const redBags = neighbour('redEnvelopes', { isQQRedBagOpen: (): boolean => false });
const resourcesBar = neighbour('resourcesBar', { swithBtn: { selected: true as boolean } });

/**
 * The grid of ways into features at the top of the map. It folds away to the left, and does so by itself: the map belongs
 * to the fighters. On the road a column stays at each edge, with what everybody needs daily; in a fight with a boss and on
 * all other maps, which have panels of their own there, the columns come and go with the grid.
 */
export class TopToolsBar extends BarView {
  /** Its place on the stage. */
  static readonly TOP = 96;
  declare bigGroup: Group;
  /** The usual rows, and those that stand below them whatever there is. */
  declare container_1: Group;
  declare container_2: Group;
  /** What stays while the grid is away: its first buttons, and the way to the realms. */
  declare columnGroup: Group;
  declare dailyGroup: Group;
  declare realmGroup: Group;
  declare swithBtn: ToggleButton;
  /** The open popup with the buttons of a group. */
  popup: TopButtonGroup | null = null;
  private readonly entries = gridEntries();
  private buttons: EntryButtons | null = null;
  private _displayState = true;
  /** A fight with a boss has folded the buttons away. */
  private isFolded = false;
  /** A boss is there: the column is away, too. */
  isFighting = false;
  /** When the grid was last of use. */
  private usedAt = 0;
  private stopWaiting = () => {};

  static get instance(): TopToolsBar {
    return instanceOf(TopToolsBar);
  }

  /** Whether the buttons are out. The column at the left goes with them. */
  get displayState(): boolean {
    return this._displayState;
  }

  set displayState(isOut: boolean) {
    if (isOut === this._displayState) return;
    this._displayState = isOut;
    resourcesBar.swithBtn.selected = isOut;
    leftBar.displayState = isOut;
    // Without its button nobody knows what it belongs to.
    if (!isOut) this.popup?.dispose();
    this.usedAt = now();
    if (this.initFinish) {
      slide(this.bigGroup, PLACE, isOut);
      this.arrange();
      DispatcherManager.dispatch(GEvent.TOPTOOLBAR_STATUS, isOut);
    }
    guide.execute(GuideConst.TYPE_TOPTOOL_BAR, isOut);
  }

  /** Makes room for a fight with a boss, and takes it back soon after. An arrow would lose its target by it. */
  fightBoss(isFighting: boolean): void {
    App.announcements.isFighting = isFighting;
    this.stopWaiting();
    if (isFighting && !guide.isPointing) {
      this.isFolded ||= this._displayState;
      this.fold(true);
      this.displayState = false;
    } else if (!isFighting && this.isFighting) {
      this.stopWaiting = later(this, AFTER_FIGHT, () => {
        this.fold(false);
        if (this.isFolded) this.displayState = true;
        this.isFolded = false;
      });
    }
  }

  private fold(isFighting: boolean): void {
    if (isFighting === this.isFighting) return;
    this.isFighting = isFighting;
    this.arrange();
    App.mainToolBar.checkBagFull();
  }

  /** The column stands in for the grid. */
  get keepsColumn(): boolean {
    return !!this.parent && !this._displayState && this.isOnRoad;
  }

  private get isOnRoad(): boolean {
    return !this.isFighting && App.player.isShowMap();
  }

  /** Where the column ends, on the stage. */
  get columnEdge(): number {
    return TopToolsBar.TOP + ROW * (this.dailyGroup.numChildren + this.realmGroup.numChildren);
  }

  /** Buttons give way to a face that sweeps over the map. They can still be tapped, and seen by whoever aims at them. */
  stepAside(milliseconds: number): void {
    if (!motion.isWanted || this._displayState) return;
    const { rightToolsBar, turnUpToolsBar } = App;
    for (const { glance } of [this, TopRightBar.instance, rightToolsBar, turnUpToolsBar]) {
      Tween.removeTweens(glance);
      Tween.get(glance).to({ alpha: FAINT }, FADE).wait(milliseconds).to({ alpha: 1 }, FADE);
    }
  }

  /** Its grid is out, for whoever looks for a way. */
  get isUnfolded(): boolean {
    return !!this.parent && this._displayState;
  }

  /** Where the screen is free of buttons, for whatever passes below them. */
  get lowerEdge(): number {
    const place = StaticData.IS_BANGSCREEN ? FREE : FREE + StaticData.NORMAL_SCREEN_OFFSET;
    return this.isUnfolded ? Math.max(place, this.y + this.height) : place;
  }

  // Hooks

  /** Some maps do without it. */
  override show(): void {
    const isBack = !this.parent;
    super.show();
    if (isBack) this.arrange();
  }

  override initSkin(): void {
    // First of all comes the map.
    if (!this._initSkin && App.player.isShowMap() && !guide.isPointing) this.displayState = false;
    super.initSkin();
  }

  override initView(): void {
    Object.assign(this, { horizontalCenter: 0, top: TopToolsBar.TOP });
    this.bigGroup.x = this._displayState ? PLACE.shown : PLACE.hidden;
    this.bigGroup.visible = this.swithBtn.selected = this._displayState;
    this.columnGroup.x = COLUMN.hidden;
    this.columnGroup.visible = false;
    this.usedAt = now();
  }

  override initEvent(): void {
    // The button shows what the bar does, not what the finger did.
    this.swithBtn.autoToggle = false;
    this.swithBtn.addEventListener(Events.TOUCH_TAP, this.__swithHandler, this);
    this.listen(GEvent.CHAPTER_CHANGE, this.__chapterChangeHandler);
    this.listen(GRID_EVENTS, () => this.buttons?.updateSoon());
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    this.listen(GEvent.SCENE_SWITCH, this.__sceneHandler);
    this.addEventListener(Events.TOUCH_TAP, () => {
      this.usedAt = now();
    });
  }

  override initData(): void {
    this.buttons = new EntryButtons({
      owner: this,
      entries: this.entries,
      place: (entry) => this.placeOf(entry),
      placed: () => this.placed(),
    });
    this.arrange();
  }

  // Buttons

  /** A button of the grid, or of the column beside it. */
  getBtnByType(type: string): EntryBtn | undefined {
    const button = groupOf(type) ? undefined : this.buttons?.allBtns[type];
    return button ?? TopRightBar.instance.getBtnByType(type);
  }

  /** A button that stands in a group, whether the group is open or not. */
  getInsideBtnByType(type: string): EntryBtn | undefined {
    return groupOf(type) ? this.buttons?.allBtns[type] : undefined;
  }

  /** Whether a group has any button now. */
  hasInside(group: string): boolean {
    const { allBtns = {} } = this.buttons ?? {};
    return StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation[group]?.some((type) => type in allBtns) ?? false;
  }

  insideButtons(group: string): EntryBtn[] {
    return this.buttons?.buttons.filter(({ btnType }) => groupOf(btnType) === group) ?? [];
  }

  /** The test that shows a type of button. */
  getBtnCheckByType(_type: string): (type: string) => boolean {
    return (type) => {
      // What lies in a group may have ended since it was last shown.
      for (const inside of StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation[type] ?? [])
        this.buttons?.update(inside);
      return this.isOffered(type);
    };
  }

  /** Asks again whether a button is there. */
  updateBtnByType(type: string): void {
    this.buttons?.update(type);
    TopRightBar.instance.update(type);
  }

  updateView(): void {
    this.buttons?.update();
  }

  /** The goals have their button in the column. */
  updateGoalBtn(): void {
    TopRightBar.instance.update(Type.GOAL);
  }

  private isOffered(type: string): boolean {
    return this.entries.some((entry) => entry.type === type && isShown(entry));
  }

  private placeOf({ type }: Entry): Group | null {
    const group = groupOf(type);
    if (group) return this.popup?.groupType === group ? this.popup.btnGroup : null;
    if (this.keepsColumn && !StaticData.TOPTOOL_BAR_CONF[type]?.isSpec) return this.dailyGroup;
    return StaticData.TOPTOOL_BAR_CONF[type]?.isSpec ? this.container_2 : this.container_1;
  }

  /** While the buttons are away, the switch says that one of them waits. */
  private updateSwitch(): void {
    this.swithBtn.selected = this._displayState;
    showDot(this.swithBtn, !this._displayState && (!!this.buttons?.lit || leftBar.checkSwithBtnRed()));
  }

  /** Everything goes where it belongs now. */
  private arrange(): void {
    if (!this.initFinish) return;
    const isThere = this.keepsColumn;
    if (isThere !== this.columnGroup.visible) slide(this.columnGroup, COLUMN, isThere);
    this.buttons?.arrange();
    leftBar.arrangeButtons();
    rightBar.makeRoom();
    rightBar.isAway = TopRightBar.instance.isAway = !this._displayState && !this.isOnRoad;
    occasions.placeButtons();
    this.updateSwitch();
  }

  private __heartbeatHandler(): void {
    const isNeeded = !App.player.isShowMap() || App.ui.existUI || guide.isPointing || !!this.popup;
    if (isNeeded) this.usedAt = now();
    else if (this._displayState && now() - this.usedAt > UNUSED) this.displayState = false;
    this.updateSwitch();
  }

  /** Other maps are entered for their fight. */
  private __sceneHandler(): void {
    if (!App.player.isShowMap() && !guide.isPointing) this.displayState = false;
    this.arrange();
  }

  private placed(): void {
    for (const group of Object.keys(StaticData.TOPTOOL_BAR_BTN_GROUP.matchRelation))
      this.buttons?.update(group);
    this.container_2.y = heightOf(this.container_1);
    leftBar.makeRoom(TopToolsBar.TOP + this.container_2.y + heightOf(this.container_2));
    this.popup?.refresh();
    for (const button of this.buttons?.buttons ?? []) {
      if (button instanceof TopToolsBtnGroupBtn) button.__updateRedPoint();
    }
  }

  // Handlers

  private __swithHandler(): void {
    // What the player asks for stays.
    this.isFolded = false;
    this.displayState = !this._displayState;
  }

  /** Two chapters come with an offer of the platform. */
  private __chapterChangeHandler(): void {
    const chapter = standing.chapter();
    if (chapter === 2 && redBags.isQQRedBagOpen() && isopen(2008)) App.ui.popupByName(null, RED_BAGS);
    const isGuided = App.tavrelSDK.isQQGame() && isopen(1113) && TavrelSDKManager.isIos();
    if (chapter === StaticData.QQ_RECHARGE_GUIDE && isGuided) SwitchHelps.openRechargeGuide();
  }

  // What others ask

  checkCharmRank(): boolean {
    return this.isOffered(Type.CHARM_RANK);
  }

  checkCollection(): boolean {
    return this.isOffered(Type.COLLECTION);
  }

  /** Flash sales have their buttons in the column at the left. */
  checkDiscountGif(): boolean {
    return !WxGameUtil.isHideInIOS();
  }

  checkExchangeShopTop(): boolean {
    return this.isOffered(Type.EXCHANGE_SHOP);
  }

  checkFunny(): boolean {
    return this.isOffered(Type.FUNNY);
  }

  checkHoliday6(): boolean {
    return this.isOffered(Type.HOLIDAY6);
  }

  checkHoliday7(): boolean {
    return this.isOffered(Type.HOLIDAY7);
  }

  checkHoliday8(): boolean {
    return this.isOffered(Type.HOLIDAY8);
  }

  /** Takes the button away, too, when its time is over. */
  checkMergeArea(): boolean {
    this.updateBtnByType(Type.MERGE_AREA);
    return this.isOffered(Type.MERGE_AREA);
  }

  checkMiniClient(): boolean {
    return this.isOffered(Type.MINI_CLIENT);
  }

  checkPacks(): boolean {
    return this.isOffered(Type.PACKS);
  }

  checkSevenDaysImmChapter(): boolean {
    return this.isOffered(Type.SEVEN_DAYS_CHAPTER);
  }

  checkShopTop(): boolean {
    return this.isOffered(Type.SHOP_TOP);
  }
}

function heightOf({ numChildren }: Group): number {
  return ROW * Math.ceil(numChildren / COLUMNS);
}
