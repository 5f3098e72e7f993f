import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { isFrameOpen } from '#core/gates/frameCheck';
import type { ChatVO } from '#core/player/ChatVO';
import { instanceOf } from '#core/services';
import { GConfig } from '#core/tables/GConfig';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Ease, Events, type Group, type Label, localStore, Tween } from '#engine';
import { SceneType } from '#scene/SceneType';
import { showDot, UNREAD } from '#widgets/base/dots';
import { isAnyTabRed } from '#widgets/base/tabs';
import { BarView } from '../base/BarView.ts';
import { type Door, Doors, dress } from '../base/doors.ts';
import { MainToolBar } from '../main/MainToolBar.ts';
import { TopBulletinBar } from '../notices/TopBulletinBar.ts';
import { MainSkillPopUI } from '../skills/MainSkillPopUI.ts';
import type { SkillToolItem } from '../skills/SkillToolItem.ts';
import { SkillToolView } from '../skills/SkillToolView.ts';
import { arrangeAboveDock } from '../task/aboveDock.ts';
import { BottomBtnBar } from './BottomBtnBar.ts';
import { chatLine, unreadTab } from './chat.ts';
import { friendsDoor } from './friendsDoor.ts';

const ABOVE_DOCK = 92;
/** How fast fights go is the choice of this device. */
const FAST = 'fastFights';
const MANUAL = 'fightsByHand';
const SLIDE = 400;
const RED_BAG = 'OpenRedBagFrame';

/** After which the player may have other skills with buttons of their own. */
const SKILL_EVENTS = [
  GEvent.GOD_WILL_SKILL_INFO,
  GEvent.FLASH_MAIN_SKILL,
  GEvent.MYTHICAL_UPG,
  GEvent.DARK_SUIT_RETURN,
  GEvent.TURNUP_GRADE_UPDATE,
  GEvent.SWITCH_CHANGE,
];

const DOORS = {
  encircleBtn: {
    label: 'bar_skills',
    art: 'bar_json.spell_book_png',
    open: UIConst.SEALEDBOOK,
    dot: () => isAnyTabRed(UIConst.SEALEDBOOK),
    events: [
      GEvent.GOODS_UPDATE,
      GEvent.ACT_SKILLINFO_UPDATE,
      GEvent.SKILL_INLAY_UPDATE,
      GEvent.FAIRYISM_CHANGE,
      GEvent.PAS_SKILLINFO_UPDATE,
      GEvent.SKILL_REALM_UPDATE,
      GEvent.BIG_SKILL_NEW,
    ],
  },
  chatBtn: {
    label: 'bar_chat',
    art: 'bar_json.talk_png',
    show: () => App.uiset.isRegistered(UIConst.CHAT) && isFrameOpen(UIConst.CHAT),
    open: () => BottomToolsBar.instance.__chatClickHandler(),
    dot: () => unreadTab() > 0,
    sign: UNREAD,
    events: [GEvent.CHAT_UPDATE, GEvent.READ_CHAT_MSG, GEvent.CHAT_FILTER_CHANGE],
  },
  friendBtn: friendsDoor,
  redEnvelopesBtn: {
    label: 'bar_red_bags',
    art: 'bar_json.envelope_png',
    show: () => App.ui.hasPopup(RED_BAG) && !!App.chat.redbagInfo.closedBag,
    open: () => App.ui.popupByName(null, RED_BAG, App.chat.redbagInfo.closedBag),
    dot: () => true,
    events: [GEvent.RED_BAG_UPDATE, GEvent.RED_BAG_COUNT_UPDATE],
  },
  rankBtn: { label: 'bar_ranks', art: 'bar_json.podium_png', open: UIConst.RANK },
} satisfies Record<string, Door>;

/** How the switch shows who casts the skills. */
const BY_ITSELF = { label: 'bar_by_itself', art: 'bar_json.cycle_png' } as const;
const BY_HAND = { label: 'bar_by_hand', art: 'bar_json.hand_png' } as const;

/** What the row above the dock holds: features, while the skills are cast by themselves, or the skills. */
type BarState = typeof BottomToolsBar.bar | typeof BottomToolsBar.skill;

/** The band above the dock: a row of features or skills, the last word of the chat, and the pace of the fight. */
export class BottomToolsBar extends BarView {
  protected override readonly leadsOn = true;
  static readonly bar = 1;
  static readonly skill = 2;

  declare encircleBtn: Button;
  declare friendBtn: Button;
  declare redEnvelopesBtn: Button;
  declare rankBtn: Button;
  declare chatBtn: Button;
  declare playBtn: Button;
  declare switchBtn: Button;
  /** The chat's last word, and the ways to other people. */
  declare lineGroup: Group;
  declare chatGroup: Group;
  declare chatBgImg: Button;
  declare chatLab1: Label;
  /** Where features and skills slide in. */
  declare rowGroup: Group;

  isPlay = false;
  /** How much faster the fight goes when the player wants it. */
  readonly val = 2;
  private readonly play_role_interval = StaticData.PLAY_ROLE_INTERVAL;
  private readonly play_skill_interval = GConfig.SKILL_FAST;
  private _barState: BarState = BottomToolsBar.bar;
  private _autoAttack = true;
  private hidesChat = false;
  private lastLine: ChatVO | null = null;
  private skillView!: SkillToolView;
  /** The row of special skills, while the skills are cast by hand. */
  specialSkills: MainSkillPopUI | null = null;

  static get instance(): BottomToolsBar {
    return instanceOf(BottomToolsBar);
  }

  // What lessons ask for

  get barState(): BarState {
    return this._barState;
  }

  set barState(state: BarState) {
    if (state === this._barState) return;
    this._barState = state;
    if (this.initFinish) this.updateBarState();
  }

  get isopen(): boolean {
    return this.specialSkills !== null;
  }

  get skillList(): SkillToolItem[] {
    return this.skillView?.itemList ?? [];
  }

  get dailyBtn(): Button | undefined {
    return this._barState === BottomToolsBar.bar ? BottomBtnBar.instance.dailyBtn : undefined;
  }

  /** The same flag as that of the dock, where the big skill is. */
  get canForceToUseUniqueSkill(): boolean {
    return MainToolBar.instance.canForceToUseUniqueSkill;
  }

  set canForceToUseUniqueSkill(canForce: boolean) {
    MainToolBar.instance.canForceToUseUniqueSkill = canForce;
  }

  /** Ordinary skills are cast by themselves. */
  get autoAttack(): boolean {
    return this._autoAttack;
  }

  set autoAttack(isAuto: boolean) {
    if (isAuto === this._autoAttack) return;
    this._autoAttack = isAuto;
    DispatcherManager.dispatch(GEvent.SKILL_ATTACK_AUTO, isAuto);
  }

  // Hooks

  override initSkin(): void {
    if (!this._initSkin) Object.assign(this, { bottom: ABOVE_DOCK, horizontalCenter: 0 });
    super.initSkin();
  }

  override initView(): void {
    this.skillView = GObj.create(SkillToolView);
    Object.assign(this.skillView, { horizontalCenter: 0, bottom: 2 });
    // The skill row has switched the automatic choice off.
    DispatcherManager.dispatch(GEvent.SKILL_ATTACK_AUTO, this._autoAttack);
  }

  override initEvent(): void {
    this.switchBtn.addEventListener(Events.TOUCH_TAP, this.__switchClickHandler, this);
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.__playHandler, this);
    this.chatBgImg.addEventListener(Events.TOUCH_TAP, this.__chatClickHandler, this);
    this.listen(GEvent.BOTTOM_TOOLS_RED_POINT, this.__redPointHandler);
    this.listen(GEvent.CHAT_UPDATE, this.__chatUpdateHandler);
    this.listen(GEvent.CHAT_FILTER_CHANGE, this.__chatFilterHandler);
    this.listen(GEvent.SCENE_SWITCH, this.updateBarState);
    this.listen(SKILL_EVENTS, () => this.specialSkills?.updateBtnState());
  }

  override initData(): void {
    new Doors(this, DOORS, { updated: () => this.updateLine() });
    this.updateChat();
    this.updateBarState();
    if (localStore.get(FAST) && !this.isPlay) this.changePace();
    if (localStore.get(MANUAL)) this.barState = BottomToolsBar.skill;
  }

  // The row

  /** Lays the row out for the present state and map. */
  updateBarState(): void {
    const isManual = this._barState === BottomToolsBar.skill;
    this.autoAttack = !isManual;
    // On the first run there is nothing yet but skills, and no dock below them.
    const isFirstRun = App.scene.sceneType === SceneType.FIRST_RUN;
    this.bottom = isFirstRun ? 0 : ABOVE_DOCK;
    this.skinState = isFirstRun ? 'skillsOnly' : 'up';
    const showsSkills = isManual || isFirstRun;
    if (showsSkills) this.showSkills();
    else this.showButtons();
    if (isManual) this.showSpecialSkills();
    else this.hideSpecialSkills();
    dress(this.switchBtn, isManual ? BY_HAND : BY_ITSELF);
    this.__redPointHandler();
  }

  private showSkills(): void {
    const buttons = BottomBtnBar.instance;
    Tween.removeTweens(buttons);
    buttons.removeFromParent();
    this.rowGroup.addChild(this.skillView);
  }

  /** The features rise from behind the dock. */
  private showButtons(): void {
    this.skillView.removeFromParent();
    const buttons = BottomBtnBar.instance;
    if (buttons.parent) return;
    Tween.removeTweens(buttons);
    this.rowGroup.addChild(buttons);
    buttons.y = this.height;
    // What is clipped costs something on each frame.
    this.rowGroup.clip = true;
    Tween.get(buttons)
      .to({ y: this.height - buttons.height }, SLIDE, Ease.backIn)
      .call(() => {
        this.rowGroup.clip = false;
      });
  }

  private showSpecialSkills(): void {
    if (this.specialSkills) return;
    this.specialSkills = GObj.create(MainSkillPopUI);
    this.specialSkills.show();
    arrangeAboveDock();
  }

  private hideSpecialSkills(): void {
    GObj.disposeObject(this.specialSkills);
    this.specialSkills = null;
    arrangeAboveDock();
  }

  private __switchClickHandler(): void {
    this.barState = this._barState === BottomToolsBar.bar ? BottomToolsBar.skill : BottomToolsBar.bar;
    if (this._barState === BottomToolsBar.skill) localStore.set(MANUAL, '1');
    else localStore.remove(MANUAL);
  }

  /** While the features are away, the switch says that one of them waits. */
  private __redPointHandler(): void {
    showDot(this.switchBtn, this._barState === BottomToolsBar.skill && BottomBtnBar.instance.lit);
  }

  // The pace

  __playHandler(): void {
    this.changePace();
    if (this.isPlay) localStore.set(FAST, '1');
    else localStore.remove(FAST);
  }

  private changePace(): void {
    this.isPlay = !this.isPlay;
    const { val, play_role_interval, play_skill_interval, isPlay } = this;
    StaticData.PLAY_ROLE_INTERVAL = isPlay ? play_role_interval / val : play_role_interval;
    GConfig.SKILL_FAST = isPlay ? play_skill_interval * val : play_skill_interval;
    this.playBtn.label = Language.getString(isPlay ? 'addsp_1' : 'addsp_2');
  }

  // The chat

  /** Maps with a chat of their own put this one away. */
  hideChatBar(): void {
    this.hidesChat = true;
    this.updateChat();
  }

  showChatBar(): void {
    this.hidesChat = false;
    this.updateChat();
  }

  private __chatUpdateHandler(line: ChatVO): void {
    // Nobody needs to read the same twice.
    if (!App.chat.checkIsInstall(line) && !TopBulletinBar.tells(line)) this.showLine(line);
  }

  /** The last word may be that of somebody whom the player has just blocked. */
  private __chatFilterHandler(): void {
    if (this.lastLine && App.chat.checkIsInstall(this.lastLine)) this.showLine(null);
  }

  private showLine(line: ChatVO | null): void {
    this.lastLine = line;
    this.chatLab1.textFlow = line ? chatLine(line) : [];
    this.updateChat();
  }

  private updateChat(): void {
    if (!this.initFinish) return;
    this.chatGroup.visible = !this.hidesChat && this.chatLab1.text !== '';
    this.updateLine();
  }

  /** An empty line would only cover the map. */
  private updateLine(): void {
    const parts = [this.chatGroup, this.chatBtn, this.friendBtn, this.rankBtn, this.redEnvelopesBtn];
    this.lineGroup.visible = parts.some(({ visible }) => visible);
  }

  /** Opens the chat where something new is. */
  __chatClickHandler(): void {
    if (App.uiset.isRegistered(UIConst.CHAT)) App.ui.openMain(UIConst.CHAT, unreadTab());
  }
}
