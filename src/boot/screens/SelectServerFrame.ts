/*
 * Shows the server to be entered and leads from a tap on the start button to the game or to the
 * choice of a role. The first data step settles the current record, which then goes to the screen
 * and to the shared LoadingManager; a tap checks what stands in the way and asks the login server
 * for the role. `serverData`, `enterGameing` and `destory` tie the waiting parts together: an
 * answer counts if the screen still stands and still wants it. The agreement controls are made
 * later, when their texts have loaded, so code that touches them must cope with their absence.
 */
import {
  Button,
  CheckBox,
  clock,
  Events,
  type Group,
  type Image,
  type Label,
  resources,
  type Sound,
} from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { label } from '../base/look.ts';
import { complete } from '../base/viewHooks.ts';
import { ChannelType } from '../ChannelType.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { getLanguage, loadingText } from '../loadingText.ts';
import { askAsPlayer } from '../login/askAsPlayer.ts';
import { askServers } from '../login/askServers.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingManager, type RoleReply } from '../login/LoadingManager.ts';
import { LoadingNoticeFrame } from '../login/LoadingNoticeFrame.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import { LoginRecent } from '../login/LoginRecent.ts';
import { getUIDUrl } from '../login/urls.ts';
import { color } from '../look/index.ts';
import { platform } from '../platform.ts';
import type { ServerRecord } from '../records.ts';
import { getUrlParameter } from '../tavrel.ts';
import { AgreementPanel } from './AgreementPanel.tsx';
import { getUseragreeInfo, isOpenUserAgreement } from './agreements.ts';
import { ChangeServerFrame } from './ChangeServerFrame.ts';
import { LoginScreen, WIDTH } from './LoginScreen.ts';
import { loadTexts } from './languages.ts';
import { pictureButton } from './pictureButton.tsx';
import { SelectLanuageView } from './SelectLanuageView.tsx';
import { serverScreenLook } from './SelectServerFrame.look.tsx';
import { CLOSED, serverMark } from './serverMark.ts';

/** What a mini game knows of itself. */
interface MiniGameConfig {
  debug?: boolean;
  envVersion?: string | null;
}

/**
 * Both globals are optional. Without `__wxConfig` the debug reading falls back to its defaults,
 * and without `clearCache` a tap on the clear button does nothing.
 */
const host = globalThis as { __wxConfig?: MiniGameConfig; platform?: { clearCache?(): void } };

/**
 * The side buttons are centred in a column of this width, so that buttons of different widths line
 * up.
 */
const SIDE_BUTTON = 60;
const MARGIN = 10;

const { KELB_MJXM, KELB_BILO, KELB_YH } = ChannelType;

/** Shows the server that the game will enter, lets the player change it, and goes there. */
export class SelectServerFrame extends LoginScreen {
  declare versionTxt: Label;
  declare switchBtn: Button;
  declare noticeBtn: Button;
  declare clearBtn: Button;
  declare qqguide: Image;
  declare changeServerImg: Group;
  declare hotImg: Image;
  declare serverIdTxt: Label;
  declare clickChangeImg: Image;
  declare agreeGroup: Group;
  declare startGameBtn: Button;

  /**
   * The record on show. It is replaced by a choice from the list or by a fresher record of the
   * same server, and stays undefined when there is neither a choice nor a server played before;
   * starting is then refused.
   */
  serverData: ServerRecord | undefined;
  /** The login server is being asked for the role. */
  enterGameing = false;
  /** The agreement's name. */
  useragreeStr = '';
  /**
   * 0 opens the agreement, 1 the age notice. The tap handlers set it just before they call
   * `initUserFrame`, which reads it for the title and the text.
   */
  private useragreeType = 0;
  private isUseragree = false;
  /**
   * Set while the panel is open, which keeps a second one from opening over it.
   */
  private useragreementFrame: AgreementPanel | undefined;
  /**
   * Undefined until the agreement texts have loaded.
   */
  private selectBtn: CheckBox | undefined;
  private useragreementBtn: Label | undefined;
  private ageBtn: Button | undefined;
  private languageView: SelectLanuageView | undefined;
  private changeFrame: ChangeServerFrame | undefined;
  private noticeFrame: LoadingNoticeFrame | undefined;
  private readonly manager = LoadingManager.instance;

  /** `chosen` is the server that the player has picked before, if any. */
  constructor(private readonly chosen?: ServerRecord) {
    super('SelectServerFrame');
    this.skinName = serverScreenLook();
  }

  override initView(): void {
    // One backdrop is shared between screens. Index 0 puts it behind all parts of the skin, and
    // `dispose` takes it out again.
    this.addChildAt(LoginBackView.instance, 0);
    const { VERSION, VER, LOCAL_ROUTE, SELECT_SERVER_TIP, IS_QQGAME, LOADING_QQGAME_GUIDE } = LoadingConst;
    this.versionTxt.text = `${getLanguage(VERSION)}${VER}.${LOCAL_ROUTE}`;
    // Appends to the version text, so it must come after that text has been set.
    this.readMiniGame(host.__wxConfig);
    this.serverIdTxt.text = getLanguage(SELECT_SERVER_TIP);
    const zone = getUrlParameter('zoneKey');
    this.switchBtn.label = getLanguage(zone === ChannelType.KELB_AG ? 'load32' : 'load11');
    this.noticeBtn.visible = zone !== KELB_MJXM;
    this.clearBtn.visible = LoadingConst.IS_WXGAME;
    if (IS_QQGAME) this.qqguide.source = LoginBackView.instance.getTextureByName(LOADING_QQGAME_GUIDE);
    if (!LoadingConst.IS_LANGUAGE) this.addLanguageView();
  }

  override initEvent(): void {
    this.startGameBtn.addEventListener(Events.TOUCH_TAP, this.__startGameHandler, this);
    this.switchBtn.addEventListener(Events.TOUCH_TAP, this.__switchHandler, this);
    this.changeServerImg.addEventListener(Events.TOUCH_TAP, this.__changeServerHandkler, this);
    this.clearBtn.addEventListener(Events.TOUCH_TAP, this.__clearCacheHandler, this);
    this.noticeBtn.addEventListener(Events.TOUCH_TAP, this.__noticeBtnClickHandler, this);
  }

  override initData(): void {
    platform.adjustUpload('', 'LoadNativeSCVTFileEnd');
    // This doesn't hold up the rest: the server is shown at once, and the agreement row appears
    // when the group is there.
    resources.loadGroup(LoadingConst.USERAGREE_GROUP).then(
      () => this.__loadUserAgreement(),
      // Without the texts nobody can be asked to agree.
      () => {},
    );
    // The servers played before, from the login data. If the chosen one is among them, that record
    // is taken instead of the one passed in: with 7 chosen and 7 in the list, the list's record is
    // shown and no further request for its name is made.
    const recent = this.manager.loginData?.s;
    const same = recent?.find(({ id }) => id === this.chosen?.id);
    // Without a choice it is the server played last.
    this.serverData = same ?? this.chosen ?? recent?.[0];
    this.updateServer();
    if (this.chosen && !same) void this.renameServer(this.chosen);
  }

  /** A server that the player has chosen from the list has its name there, in the language of now. */
  private async renameServer(chosen: ServerRecord): Promise<void> {
    const same = (await askServers())?.find(({ id }) => id === chosen.id);
    // The record is compared by identity and not by id. Once another record has taken its place,
    // even one of the same server, this answer is stale and must not overwrite it.
    if (this.destory || !same || this.serverData !== chosen) return;
    // Its settings and notices are known already.
    if (same.an === chosen.an && same.s === chosen.s) return;
    this.serverData = same;
    this.updateServer();
  }

  /** Shows the chosen server, and asks for its settings. */
  updateServer(): void {
    const { serverData, manager } = this;
    // With no server the label keeps the tip that `initView` has put there.
    if (!serverData) return;
    this.serverIdTxt.text = serverData.an ?? '';
    this.hotImg.source = serverMark(serverData);
    // The record goes to the manager first, since `otherLoginConf` gets no argument that would
    // tell it the server.
    manager.serverData = serverData;
    manager.otherLoginConf();
    LoginBackView.instance.updateBanner();
    platform.adjustUpload('', 'SelectServerCompleted');
  }

  // ── into the game ──

  __startGameHandler(): void {
    const { serverData, manager } = this;
    manager.checkTime = clock.date();
    // The checks run on each tap, before the test for a request under way, so a fault is told even
    // then.
    const fault = this.startFault();
    if (fault !== undefined) {
      LoadingAlert.show(fault, '', LoadingAlert.YES);
      // Whoever waits for a server to open again needn't load the page anew.
      if (serverData?.s === CLOSED) void this.renameServer(serverData);
      return;
    }
    // A second tap during a request ends here. A missing server has been reported by `startFault`
    // already; the test also narrows the type for the lines below.
    if (this.enterGameing || !serverData) return;
    LoadingConst.useLanguage();
    // Must come before `askRole`, which drops any answer that arrives while the flag is false.
    this.setEntering(true);
    manager.serverData = serverData;
    LoadingConst.SERVER_NAME = serverData.an ?? '';
    void this.askRole(serverData);
    resources.getAsync<Sound>('click_mp3', (sound) => sound?.play(0, 1));
  }

  /**
   * TYPE_1 brings a role, which is taken over before the game is entered; TYPE_7 leads on to the
   * role selection. Any other code, with a missing one counted as 0, frees the button again and
   * shows the message for that code, and the screen stays.
   */
  __getUidCompleteHandler(reply: RoleReply): void {
    const { manager } = this;
    const { c = 0 } = reply;
    const known = c === LoadingErrorType.TYPE_1;
    if (!known && c !== LoadingErrorType.TYPE_7) {
      this.setEntering(false);
      LoadingAlert.show(manager.getMsgPrompt(c), '', LoadingAlert.YES);
      return;
    }
    if (LoadingConst.reportData) platform.gameReport(1, LoadingConst.reportData);
    LoadingFrame.instance.setup();
    this.dispose();
    if (known) manager.takeRole(reply);
    if (known) manager.enterGame();
    else manager.enterSelectRole();
  }

  /**
   * Taken when no reply came at all. The button is freed so that the player can try again.
   */
  __getUidErrorHandler(): void {
    this.setEntering(false);
    LoadingAlert.show(getLanguage('load6'), '', LoadingAlert.YES);
  }

  /** The button is dimmed until the login server has answered. */
  private setEntering(entering: boolean): void {
    // Flag and button change together. The flag also decides whether an answer on its way is still
    // wanted.
    this.enterGameing = entering;
    this.startGameBtn.enabled = !entering;
  }

  private async askRole(server: ServerRecord): Promise<void> {
    // A function and not a finished address, so `openId` is read when the address is built.
    const url = () => getUIDUrl(server.id, this.manager.openId, server.aid);
    const reply = await askAsPlayer<RoleReply>(url);
    // Whoever has chosen another server meanwhile has no use for the role on this one. News of its name change nothing.
    if (this.destory || !this.enterGameing || server.id !== this.serverData?.id) return;
    if (reply) this.__getUidCompleteHandler(reply);
    else this.__getUidErrorHandler();
  }

  /** What keeps the player from starting. */
  private startFault(): string | undefined {
    // The first fault found is the one shown: agreement, then server, then closed server, then
    // account. Undefined means that nothing stands in the way.
    const { serverData, manager } = this;
    // The comparison with false matters: before the box exists the value is undefined, and this
    // check doesn't apply.
    if (isOpenUserAgreement() && this.selectBtn?.selected === false)
      return getLanguage('load10') + this.useragreeStr;
    if (!serverData) return getLanguage('load9');
    // In debug mode a closed server passes; `readMiniGame` can switch that on.
    if (serverData.s === CLOSED && !LoadingConst.DEBUG) return manager.getMsgPrompt(LoadingErrorType.TYPE_8);
    return manager.openId ? undefined : getLanguage('load8');
  }

  // ── other servers, notices, languages ──

  private __changeServerHandkler(): void {
    // Made at the first tap and kept for the next ones, so its list is the one of that moment.
    // Records marked `isnew` are left out.
    this.changeFrame ??= complete(
      new ChangeServerFrame(this.manager.loginData?.s?.filter(({ isnew }) => !isnew)),
    );
    this.changeFrame.show((server) => {
      this.serverData = server;
      // Gives up a request for the server before. Say 5 was asked and 8 is picked: the answer for
      // 5 finds the flag false and is dropped. If start was tapped again for 8 meanwhile, the flag
      // is true, but the ids differ and the answer is dropped all the same.
      this.setEntering(false);
      this.updateServer();
    }, this);
  }

  private __noticeBtnClickHandler(): void {
    this.noticeFrame ??= complete(new LoadingNoticeFrame());
    this.noticeFrame.show();
  }

  private __clearCacheHandler(): void {
    host.platform?.clearCache?.();
  }

  /** Another account: the platform shows its own log-in. */
  private __switchHandler(): void {
    platform.logOut();
  }

  private addLanguageView(): void {
    this.languageView = this.addChild(new SelectLanuageView());
    Object.assign(this.languageView, { horizontalCenter: 182, top: 782 });
    this.languageView.addEventListener(Events.CHANGE, this.languageChanged, this);
  }

  /** Names and notices come in the new language from the login server. */
  private async languageChanged(): Promise<void> {
    // `loadTexts` catches a failed load itself, so the restart below follows with the old texts
    // too.
    await loadTexts();
    if (this.destory) return;
    LoadingFrame.instance.msgTxt.text = '';
    LoadingFrame.instance.setup();
    this.dispose();
    // The current server is handed on, so that the restart knows which one was on show.
    new LoginRecent(this.serverData).start();
  }

  // ── agreements ──

  __loadUserAgreement(): void {
    // The group may finish loading after the player has left, and nothing must be added to a
    // disposed screen.
    if (this.destory) return;
    const required = isOpenUserAgreement();
    const zone = getUrlParameter('zoneKey');
    this.useragreeStr = getLanguage(getUrlParameter('snKey') === 'q17' ? 'load3' : 'load2');
    this.selectBtn = new CheckBox();
    // Ticked beforehand except in this one zone, where the player has to tick it.
    this.selectBtn.selected = zone !== KELB_YH;
    this.useragreementBtn = label('', { left: 34, verticalCenter: 0, touchEnabled: true });
    this.useragreementBtn.textFlow = [
      { text: `${getLanguage('load4')} ` },
      { text: this.useragreeStr, color: color.good, underline: true },
    ];
    this.useragreementBtn.addEventListener(Events.TOUCH_TAP, this.__clickUserBtnHander, this);
    // The controls are made in either case; where no consent is required the row just stays
    // hidden.
    this.agreeGroup.visible = required;
    this.agreeGroup.addChild(this.selectBtn);
    this.agreeGroup.addChild(this.useragreementBtn);
    // Called by hand once, because the dimming must fit the starting state before any change
    // event.
    this.__changeSelectBtnHander();
    this.selectBtn.addEventListener(Events.CHANGE, this.__changeSelectBtnHander, this);
    this.addAgeButton(zone);
  }

  /** Who has not agreed sees the way in dimmed; a tap on it says why. */
  __changeSelectBtnHander(): void {
    // Alpha and not `enabled`: the button must still take the tap that explains the refusal.
    // `setEntering` uses `enabled` for its own purpose, so the two don't disturb each other.
    this.startGameBtn.alpha = isOpenUserAgreement() && !this.selectBtn?.selected ? 0.6 : 1;
  }

  private addAgeButton(zone: string): void {
    const source = LoadingConst.isIosTest
      ? 'selectserver_json.selectserver_age12_btn_png'
      : 'selectserver_json.selectserver_age_btn_png';
    this.ageBtn = new Button();
    this.ageBtn.skinName = pictureButton({ width: 44, height: 53, source });
    this.ageBtn.top = 70;
    this.ageBtn.visible = zone !== KELB_MJXM && zone !== KELB_BILO;
    this.ageBtn.addEventListener(Events.TOUCH_TAP, this.__ageBtnClickHandler, this);
    this.addChild(this.ageBtn);
    // The button arrives after the screen was laid out, and its right edge is set nowhere but in
    // `resize`.
    this.resize();
  }

  private __clickUserBtnHander(): void {
    this.useragreeType = 0;
    this.initUserFrame();
  }

  private __ageBtnClickHandler(): void {
    this.useragreeType = 1;
    this.initUserFrame();
  }

  initUserFrame(): void {
    // Further taps while a panel is open are ignored, even if they ask for the other text.
    if (this.useragreementFrame) return;
    this.useragreementFrame = complete(new AgreementPanel({ close: () => this.__closeBtnHander() }));
    Object.assign(this.useragreementFrame, { x: 42, y: 90 });
    const title = this.useragreeType ? loadingText('适龄提示') : this.useragreeStr;
    this.useragreementFrame.read(title, getUseragreeInfo(this.useragreeType, this.isUseragree));
    this.addChild(this.useragreementFrame);
  }

  private __closeBtnHander(): void {
    this.useragreementFrame?.dispose();
    // Clearing the field lets the next tap build a new panel. With no panel open the method does
    // nothing, which `disposeUserAgreement` relies on.
    this.useragreementFrame = undefined;
  }

  /**
   * Also runs when the texts never arrived, hence the optional calls.
   */
  disposeUserAgreement(): void {
    this.__closeBtnHander();
    this.selectBtn?.dispose();
    this.useragreementBtn?.dispose();
    resources.destroy(LoadingConst.USERAGREE_GROUP);
  }

  /** The side buttons keep their distance to the edge of the design at any size. */
  override resize(): void {
    super.resize();
    this.versionTxt.x = this.versionTxt.y = 14;
    // Half of the extra width is added to the margin. If WIDTH were 500, a scale of 1.2 would give
    // (600 - 500) / 2 + 10 = 60; at a scale of 1 or less the result is MARGIN.
    const margin = Math.max(MARGIN, (WIDTH * this.scaleX - WIDTH) / 2 + MARGIN);
    // The second term centres a button in its column: one of 52 moves in by 4, one of 44 by 8. The
    // age button is skipped until it exists.
    for (const button of [this.noticeBtn, this.clearBtn, this.ageBtn])
      if (button) button.right = margin + (SIDE_BUTTON - button.width) / 2;
    // No margin here: at a scale of 1 this is 0, flush with the edge, and below 1 it turns
    // negative.
    this.switchBtn.right = (WIDTH * (this.scaleX - 1)) / 2;
  }

  override dispose(): void {
    // A second call does nothing, so the ways out of the screen need not know of each other.
    if (this.destory) return;
    // The backdrop outlives the screens that show it.
    if (this.contains(LoginBackView.instance)) this.removeChild(LoginBackView.instance);
    this.changeFrame?.dispose();
    this.noticeFrame?.dispose();
    this.disposeUserAgreement();
    super.dispose();
  }

  /** A mini game that is being debugged says which edition runs, and may enter closed servers. */
  private readMiniGame({ debug, envVersion = null }: MiniGameConfig = {}): void {
    if (!debug) return;
    this.versionTxt.text += ` debug:true; envVer:${envVersion}`;
    // Set on the shared constants, so it outlasts this screen.
    LoadingConst.DEBUG = true;
  }
}
