import {
  type Button,
  clock,
  Events,
  type Group,
  type Image,
  type Label,
  resources,
  type TextInput,
  Timer,
  Tween,
} from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { complete } from '../base/viewHooks.ts';
import { ChannelType } from '../ChannelType.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { getLanguage, loadingText } from '../loadingText.ts';
import { LoadingErrorType } from '../login/LoadingErrorType.ts';
import { LoadingFullView } from '../login/LoadingFullView.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import { LoginRecent } from '../login/LoginRecent.ts';
import { nameFault } from '../login/roleName.ts';
import { roleReport } from '../login/roleReport.ts';
import { color } from '../look/index.ts';
import { platform } from '../platform.ts';
import { getUrlParameter } from '../tavrel.ts';
import { AgreementPanel } from './AgreementPanel.tsx';
import { getUseragreeInfo, isOpenUserAgreement2 } from './agreements.ts';
import { createRole, enterWithNewRole, passesFilter } from './createRole.ts';
import { HEIGHT, LoginScreen } from './LoginScreen.ts';
import { roleScreenLook } from './SelectRoleFrame.look.tsx';
import { UseragreeFrame } from './UseragreeFrame.ts';

const { TYPE_1, TYPE_2, TYPE_4, TYPE_8, TYPE_11, TYPE_12, TYPE_1000 } = LoadingErrorType;

/** The server takes nobody, whatever the name: it has closed or run full since it was chosen. */
const NO_ENTRY: readonly (number | undefined)[] = [TYPE_8, TYPE_11, TYPE_12];

/** Milliseconds within which nobody has seen the screen that has come. */
const UNREAD = 500;
/** Random names drawn for one offer. */
const DRAWS = 10;
const FADE_MS = 200;
/** The middle of both icons, the left edge of each at rest, and what a chosen one, which is larger, moves by. */
const ICON = { size: 80, chosenSize: 98, top: 26, man: 152, woman: 264, up: 22, left: 9 };
/** The agreements stand a little above the middle, so that the way in is seen. */
const PANEL_MIDDLE = -58;
/** Channels whose platform asks for the player's consent by a button of its own. */
const ASKING_CHANNELS = ['h0113', 'h0129'];
/** Zones that want the agreements read here. */
const ASKING_ZONES: string[] = [ChannelType.KELB_YH, ChannelType.QQGame];

const ICONS = [
  ['selectrole_json.select_role_unsel2_png', 'selectrole_json.select_role_sel2_png'],
  ['selectrole_json.select_role_unsel1_png', 'selectrole_json.select_role_sel1_png'],
] as const;

/** Makes a role: the player picks a sex and a name, and enters. Nobody else does: who lets the time pass reads how. */
export class SelectRoleFrame extends LoginScreen {
  /** Some role screen has offered a name before. */
  private static isFirstClick = false;

  declare roleImg_1: Image;
  declare roleImg_2: Image;
  declare backImg: Image;
  declare sexGroup: Group;
  declare manBtn: Image;
  declare womanBtn: Image;
  declare msgTxt: Label;
  declare nameBackImg: Image;
  declare nickNameTxt: TextInput;
  declare randomBtn: Button;
  declare enterGameBtn: Button;
  declare timeEndTxt: Label;
  declare ageBtn: Button;

  readonly MAX_TIME = 15;
  countDown = 0;
  enterGameing = false;
  /** 0 man, 1 woman. */
  private selectIndex = 0;
  private initName = false;
  private currName = '';
  /** The name that stands in the field unless the player has typed one. */
  private offered = '';
  private checkNun = DRAWS;
  /** The word filter is at work on the name to enter with. */
  private checking = false;
  private isAgree = 0;
  private useragreeType = 0;
  private isUseragree = false;
  private useragreeStr = '';
  private useragreementFrame: AgreementPanel | undefined;
  private readonly _time = new Timer(1000);
  private readonly manager = LoadingManager.instance;
  private cameAt = 0;

  constructor() {
    super('SelectRoleFrame');
    this.skinName = roleScreenLook();
  }

  override initView(): void {
    this.cameAt = clock.date();
    // The backdrop shows until the art is there.
    LoadingLayer.instance.addChildAt(LoginBackView.instance, 0);
    LoginBackView.instance.updateBanner(0);
    LoadingFullView.instance.updateBigBg(LoadingConst.LOADING_CR_BIG_BACK);
    LoadingFullView.instance.show();
    this.isHideSexUI();
    this.initUserAgreement();
    // The next screen's pictures come while the player thinks of a name.
    if (LoadingConst.ISSHOWLINGGEN) resources.getAsync('linggen_json', () => {});
    platform.reportUserRegisterNew({ createTime: String(Math.floor(clock.date() / 1000)) });
    platform.gameReport(6, { event: 'af_complete_Interface' });
    platform.adjustUpload('', 'LoadNativeSCVTFileEnd');
    platform.adjustUpload('', 'SelectServerCompleted');
  }

  override initEvent(): void {
    this.manBtn.addEventListener(Events.TOUCH_TAP, () => this.__roleChangeHandler(0));
    this.womanBtn.addEventListener(Events.TOUCH_TAP, () => this.__roleChangeHandler(1));
    this.randomBtn.addEventListener(Events.TOUCH_TAP, this.__randomNameNickHandler, this);
    this.enterGameBtn.addEventListener(Events.TOUCH_TAP, this.__enterGameHandler, this);
    this.ageBtn.addEventListener(Events.TOUCH_TAP, this.__ageBtnClickHandler, this);
    // What was wrong is being mended.
    this.nickNameTxt.addEventListener(Events.CHANGE, () => this.updateMsg(TYPE_1000));
    this.nickNameTxt.addEventListener(Events.ENTER, () => {
      this.nickNameTxt.blur();
      this.__enterGameHandler();
    });
    this.nickNameTxt.addEventListener(Events.FOCUS_IN, this.__focusInTxtHandler, this);
    this.nickNameTxt.addEventListener(Events.FOCUS_OUT, this.__focusOutTxtHandler, this);
    this._time.addEventListener('timer', this.__countDownHandler, this);
    for (const art of this.arts) art.addEventListener(Events.COMPLETE, this.artArrived, this);
  }

  override initData(): void {
    this.__roleChangeHandler(0);
    this.showTime();
    this._time.start();
    if (LoadingConst.ISGUNFU || !ASKING_CHANNELS.includes(getUrlParameter('snKey'))) return;
    this.backImg.source = this.roleImg_1.source;
    this.backImg.visible = true;
    platform.createUeserInfoBtn(this.hideBg, this);
    this._time.stop();
  }

  /** On a phone the art covers the whole stage. Elsewhere it is a figure as high as the design. */
  override resize(): void {
    super.resize();
    for (const art of this.arts) {
      if (LoadingConst.IS_MOBILE) this.cover(art);
      else if (art.texture) {
        const { width, height } = art.texture;
        Object.assign(art, { width: (HEIGHT * width) / height, height: HEIGHT, horizontalCenter: 0 });
      }
    }
  }

  /** The platform has what it wanted to know. */
  hideBg(): void {
    this.backImg.visible = false;
    this._time.start();
  }

  // ── sex ──

  __roleChangeHandler(index: number): void {
    this.selectIndex = index;
    const sex = index + 1;
    const path = LoadingConst.IS_MOBILE
      ? platform.getCreateRoleBgUrl(sex)
      : platform.getCreateRolePCBgUrl(sex);
    this.roleArts[index].source = `${LoadingConst.res_url}${path}?v=${LoadingConst.LOCAL_ROUTE}`;
    this.fadeArts();
    this.showIcon(this.manBtn, 0, ICON.man);
    this.showIcon(this.womanBtn, 1, ICON.woman);
    // A name of the player's own goes with either.
    if ([this.offered, ''].includes(this.nickNameTxt.text.trim())) this.__randomNameNickHandler();
    this.updateMsg(TYPE_1000);
  }

  private artArrived(): void {
    this.resize();
    this.fadeArts();
  }

  /** The art of the chosen sex takes the place of the other, once it is loaded. */
  private fadeArts(): void {
    const shown = this.roleArts[this.selectIndex];
    if (!shown.texture) return;
    for (const art of this.roleArts) {
      Tween.removeTweens(art);
      Tween.get(art).to({ alpha: art === shown ? 1 : 0 }, FADE_MS);
    }
  }

  /** A build under review leaves the player no choice. */
  isHideSexUI(): void {
    this.sexGroup.visible = !LoadingConst.IS_WX_AUDIT;
  }

  private showIcon(icon: Image, index: number, x: number): void {
    const chosen = this.selectIndex === index;
    icon.source = ICONS[index][chosen ? 1 : 0];
    icon.width = icon.height = chosen ? ICON.chosenSize : ICON.size;
    icon.x = x - (chosen ? ICON.left : 0);
    icon.y = ICON.top - (chosen ? ICON.up : 0);
  }

  // ── name ──

  __randomNameNickHandler(): void {
    if (this.enterGameing) return;
    if (SelectRoleFrame.isFirstClick) this.reportFirstLogin();
    SelectRoleFrame.isFirstClick = true;
    const { name } = this.manager;
    const first = !this.initName;
    this.initName = true;
    if (first && name) {
      this.offer(name);
      return;
    }
    this.checkNun = DRAWS;
    void this.getNickName();
    this.updateMsg(TYPE_1000);
  }

  /** Draws names until the platform likes one. */
  async getNickName(): Promise<void> {
    while (this.checkNun > 0) {
      this.checkNun--;
      const name = this.manager.getNickNameBySex(this.selectIndex + 1);
      this.currName = name;
      const passes = await passesFilter(name);
      // The player has asked for another meanwhile.
      if (this.destory || name !== this.currName) return;
      if (passes !== false) return this.updateName();
    }
  }

  private offer(name: string): void {
    this.offered = name;
    this.nickNameTxt.text = name;
  }

  updateName(): void {
    this.offer(this.currName);
    if (!this.timeEndTxt.visible) this.__focusOutTxtHandler();
  }

  /** Says what a code means, in red unless it is a mere hint. */
  updateMsg(code: number): void {
    this.say(this.manager.getMsgPrompt(code), code === TYPE_1000 ? color.text : color.short);
  }

  private say(text: string, textColor: number = color.short): void {
    Object.assign(this.msgTxt, { text, textColor });
  }

  // ── enter ──

  __enterGameHandler(): void {
    // "Start" lay in the same place: whoever taps that twice hasn't chosen a role yet.
    if (clock.date() - this.cameAt < UNREAD) return;
    if (!this.isAgree) {
      this.__useragreeBtnHandler();
      LoadingAlert.show(loadingText('请先同意') + this.useragreeStr, '', LoadingAlert.YES);
      return;
    }
    if (this.enterGameing || this.checking) return;
    this.reportFirstLogin();
    const fault = nameFault(this.nickNameTxt.text.trim());
    if (fault) this.refuse(fault);
    else void this.checkName(this.nickNameTxt.text.trim());
  }

  setEntering(entering: boolean): void {
    this.enterGameing = entering;
    this.enterGameBtn.enabled = !entering;
  }

  private async checkName(name: string): Promise<void> {
    this.checking = true;
    const passes = await passesFilter(name);
    this.checking = false;
    if (this.destory) return;
    if (passes) void this.platformCheckDirty();
    else this.refuse(passes === false ? TYPE_4 : undefined);
  }

  /** The platform lets the name pass. */
  async platformCheckDirty(): Promise<void> {
    if (this.enterGameing) return;
    // What was wrong with the last name is settled.
    this.updateMsg(TYPE_1000);
    this.setEntering(true);
    const code = await createRole(this.nickNameTxt.text.trim(), this.selectIndex + 1);
    if (this.destory) return;
    if (code === TYPE_1) {
      this.dispose();
      enterWithNewRole();
      return;
    }
    this.refuse(code);
    if (NO_ENTRY.includes(code))
      LoadingAlert.show(this.manager.getMsgPrompt(code!), '', LoadingAlert.YES, this.chooseServer, this);
  }

  /** There are other servers. */
  private chooseServer(): void {
    LoadingFrame.instance.setup();
    this.dispose();
    new LoginRecent(this.manager.serverData).start();
  }

  /** Without a code the network is to blame. Either way the player may enter again. */
  private refuse(code: number | undefined): void {
    if (code === undefined) this.say(getLanguage('load6'));
    else this.updateMsg(code);
    this.resetCountDown();
    this.setEntering(false);
    // Somebody has the name that was offered: the player gets another one, and reads why.
    if (code === TYPE_2 && this.nickNameTxt.text === this.currName) {
      this.checkNun = DRAWS;
      void this.getNickName();
    } else if (code !== undefined) this.rest();
  }

  reportFirstLogin(): void {
    platform.firstLogin(roleReport(this.manager.serverData));
  }

  // ── countdown ──

  __countDownHandler(): void {
    if (this.enterGameing || this.checking) return;
    this.countDown = Math.min(this.countDown + 1, this.MAX_TIME);
    this.showTime();
  }

  resetCountDown(): void {
    this.countDown = 0;
    this.showTime();
  }

  private showTime(): void {
    this.timeEndTxt.text = this.countDown < this.MAX_TIME ? '' : loadingText('准备好后点击进入游戏');
  }

  /** Nobody is hurried while writing. */
  private __focusInTxtHandler(): void {
    // Whoever chooses a name has seen the screen.
    this.cameAt = 0;
    this.rest();
  }

  /** No time passes until there is another name. */
  private rest(): void {
    this._time.stop();
    this.timeEndTxt.visible = false;
  }

  private __focusOutTxtHandler(): void {
    this.timeEndTxt.visible = true;
    this.resetCountDown();
    if (!this.destory && !this.useragreementFrame) this._time.start();
  }

  // ── agreements ──

  initUserAgreement(): void {
    const asks = isOpenUserAgreement2() && ASKING_ZONES.includes(getUrlParameter('zoneKey'));
    this.isAgree = asks && !this.manager.newbie ? 0 : 1;
    resources.loadGroup(LoadingConst.USERAGREE_GROUP).then(
      () => this.__loadUserAgreement(),
      // Without the texts nobody can be asked to agree.
      () => (this.isAgree = 1),
    );
  }

  __loadUserAgreement(): void {
    if (this.destory) return;
    this.ageBtn.visible = true;
    if (this.isAgree) return;
    if (getUrlParameter('zoneKey') === ChannelType.KELB_YH) this.__useragreeBtnHandler();
    else {
      new UseragreeFrame().show(this.__getUseragreeHander, this);
      this.pause();
    }
  }

  __useragreeBtnHandler(): void {
    this.useragreeType = 0;
    const zone = getUrlParameter('zoneKey');
    const hasPrivacy = zone === ChannelType.KELB_YH || zone === ChannelType.QQGame;
    const isPrivacy = (hasPrivacy && this.isUseragree) || getUrlParameter('snKey') === 'q17';
    this.useragreeStr = loadingText(isPrivacy ? '隐私协议' : '用户协议');
    this.initUserFrame();
  }

  private __ageBtnClickHandler(): void {
    this.useragreeType = 1;
    this.useragreeStr = loadingText('适龄提示');
    this.initUserFrame();
  }

  initUserFrame(): void {
    this.useragreementFrame ??= this.agreementPanel();
    this.useragreementFrame.read(this.useragreeStr, getUseragreeInfo(this.useragreeType, this.isUseragree));
    LoadingLayer.instance.addToLayer(this.useragreementFrame, 1);
    this.pause();
  }

  private agreementPanel(): AgreementPanel {
    const close = () => this.__cancelHander();
    const agree = () => this.__getUseragreeHander();
    const panel = complete(new AgreementPanel(this.useragreeType ? { close } : { refuse: close, agree }));
    return Object.assign(panel, { horizontalCenter: 0, verticalCenter: PANEL_MIDDLE });
  }

  /** The player agrees: to the user agreement first, then to the privacy policy. */
  private __getUseragreeHander(): void {
    if (!this.useragreementFrame || this.isUseragree) this.isAgree = 1;
    this.__closeBtnHander();
  }

  /** The player refuses, or has read who may play. */
  private __cancelHander(): void {
    this.closePanel();
    this.isUseragree = false;
    this._time.start();
  }

  /** After the user agreement comes the privacy policy. */
  __closeBtnHander(): void {
    const last = !this.useragreementFrame || this.isUseragree || !!this.useragreeType;
    this.closePanel();
    this.isUseragree = !last;
    if (last) this._time.start();
    else this.__useragreeBtnHandler();
  }

  private closePanel(): void {
    this.useragreementFrame?.dispose();
    this.useragreementFrame = undefined;
  }

  private pause(): void {
    this.resetCountDown();
    this._time.stop();
  }

  override dispose(): void {
    if (this.destory) return;
    LoadingFullView.instance.updateBigBg(LoadingConst.LOADING_BIG_BACK);
    this._time.stop();
    this.closePanel();
    for (const art of this.arts) Tween.removeTweens(art);
    super.dispose();
  }

  private get roleArts(): Image[] {
    return [this.roleImg_1, this.roleImg_2];
  }

  private get arts(): Image[] {
    return [...this.roleArts, this.backImg];
  }
}
