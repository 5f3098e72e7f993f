/*
 * Brings the page from an empty stage to the log-in. Being added to the stage starts runGame,
 * which copies the page's settings, prepares stage and texts, and then sets off work that ends in
 * any order: the backdrop, the player's data and the host's answer. Each of them sets its bits
 * through reach, and allComplete goes on once all bits are there and a language is known. From
 * there the path is single: loadConfig, then onConfigComplete, then perhaps a notice, then
 * LoginRecent, after which this container disposes of itself.
 */
import {
  Container,
  DisplayObject,
  Events,
  engineLog,
  fonts,
  resources,
  type Stage,
  TextField,
} from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { complete } from '../base/viewHooks.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { LoadingFrame } from '../loading/LoadingFrame.ts';
import { loadingText } from '../loadingText.ts';
import { LoadingManager } from '../login/LoadingManager.ts';
import { LoadRequest } from '../login/LoadRequest.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import { LoginRecent } from '../login/LoginRecent.ts';
import { getLanguageUrl } from '../login/urls.ts';
import { type PlatformUser, platform } from '../platform.ts';
import type { UserData } from '../records.ts';
import { IndulgeFrame } from '../screens/IndulgeFrame.ts';
import { browserLanguage, loadLanguages } from '../screens/languages.ts';
import { SelectLanuageFrame } from '../screens/SelectLanuageFrame.ts';
import { getUrlParameter, isMobile, page, tavrel } from '../tavrel.ts';
import { NativeUrlController } from './adapters/NativeUrlController.ts';
import { $tavrelJs, initURLParam } from './hosts.ts';

/** What must be there before the log-in begins, as bits. */
const Condition = { BACKDROP: 3, USER: 4, HOST: 8, ALL: 15 } as const;
/** From then on the trouble is rather the player's network. */
const MOST_ERRORS = 5;
/** Every text is drawn this much smaller than its screen sets it. */
const TEXT_OFFSET = 2;
/** The channel whose log-in begins with a notice on play time. */
const PELLAR_H5 = 'h0049';

/** The first that the engine runs: it prepares the stage, finds out who plays and in which language, and logs in. */
export class SmallLoading extends Container {
  /**
   * The bits of Condition reached so far. They are only ever added, so a repeated arrival changes
   * nothing.
   */
  private flag = 0;
  /**
   * Failed requests for the player since startLoader; it chooses the text of the alert and doesn't
   * limit the attempts.
   */
  private errorCount = 0;
  /**
   * Set once by allComplete, so that a late arrival or a second choice of language can't begin
   * another log-in.
   */
  private started = false;

  constructor() {
    super();
    this.once(Events.ADDED_TO_STAGE, this.onAddToStage, this);
  }

  onAddToStage(): void {
    this.runGame(this.stage!);
  }

  runGame(stage: Stage): void {
    LoadingConst.IS_YOUKU = !!page.isyouku;
    LoadingConst.IS_MZ = !!page.mz;
    LoadingConst.IS_UCGAME = !!page.uc;
    // Must be known before prepareTexts and fitStage, which both choose by it.
    LoadingConst.IS_MOBILE = isMobile();
    LoadingConst.LOCAL_ROUTE = page.local_route ?? 0;
    if (page.xver) LoadingConst.LOCAL_VER_XYX = page.xver;
    if (tavrel.xversion) LoadingConst.SERVER_VER_XYX = tavrel.xversion;
    this.prepareTexts();
    $tavrelJs(this.getinfo, this);
    platform.checkUpdate();
    if (!LoadingConst.IS_YOUKU) this.fitStage(stage);
    LoadingLayer.instance.init(stage);
    LoadingManager.$stage = stage;
    LoadingManager.$inst = LoadingManager.instance;
    // Comes before the version controller is made, because a configured resource address replaces
    // res_url, which that controller takes as its root.
    this.readConfiguration();
    // With no packed list the loads keep their plain addresses. The loader starts in either case,
    // but only after the controller is registered, so that its loads can be redirected.
    platform.getMimeData((packed) => {
      if (packed) {
        NativeUrlController.versionInfo = packed;
        resources.registerVersionController(new NativeUrlController(LoadingConst));
      }
      this.startLoader();
    });
  }

  startLoader(): void {
    const backdrop = LoginBackView.instance;
    // Index 0 keeps the backdrop behind whatever else the layer holds.
    LoadingLayer.instance.addChildAt(backdrop, 0);
    this.errorCount = 0;
    backdrop.start(this.onLoginBackComplete, this);
    this.askUser();
  }

  onLoginBackComplete(): void {
    this.reach(Condition.BACKDROP);
  }

  __userInfoComplete(user: PlatformUser | undefined): void {
    // A user object without details still counts as an answer; only a missing one leads to the
    // alert, whose button asks again.
    if (user) {
      LoadingManager.instance.userData = this.initWxUserInfo(user);
      this.reach(Condition.USER);
      return;
    }
    const text =
      ++this.errorCount <= MOST_ERRORS
        ? loadingText('连接失败，点击"确定"重新连接')
        : loadingText('网络异常，请切换网络进行重试');
    LoadingAlert.show(text, '', LoadingAlert.YES, this.__reRequestHandler, this);
  }

  __reRequestHandler(): void {
    this.askUser();
  }

  /**
   * Without extend there is nothing to pass on and the record is empty. A configured
   * threePlatformId goes before the player's own trovPlayerId. Empty values are dropped with their
   * keys, so an offerId of '' leaves no offerId at all.
   */
  initWxUserInfo({ extend, materialID, shareUID, trovPlayerId, enterGameGift }: PlatformUser): UserData {
    if (!extend) return {};
    const { platformID, openid, session_key, offerId } = extend;
    const threePlatformId = LoadingConst.configData.threePlatformId || trovPlayerId;
    const known = {
      channel_id: platformID,
      openid,
      session_key,
      offerId,
      materialID,
      shareUID,
      threePlatformId,
      enterGameGift,
    };
    return Object.fromEntries(Object.entries(known).filter(([, value]) => value));
  }

  /** The host has said who plays. */
  getinfo(): void {
    initURLParam();
    LoadingConst.DEBUG = getUrlParameter('debug') === '1';
    LoadingConst.LOCALITY = getUrlParameter('locality') === '1';
    this.readLanguage();
    // A configured language makes the question needless. Otherwise the host's bit is set without
    // waiting for the answer, and takeLanguage calls allComplete again when it comes.
    if (!LoadingConst.IS_LANGUAGE) this.askLanguage();
    this.reach(Condition.HOST);
  }

  setLanguage(): void {
    const frame = complete(SelectLanuageFrame.instance);
    LoadingLayer.instance.addChild(frame);
    // The method is handed over without its object, so thisObj has to go with it. A choice leads
    // back into allComplete, which checks the language once more.
    frame.callFun = this.allComplete;
    frame.thisObj = this;
  }

  /** Runs whenever something has arrived, and begins the log-in when that was the last. */
  allComplete(): void {
    // The bits add up to 15, so a smaller number means that something is still awaited: backdrop
    // and host without the user give 3 + 8 = 11.
    if (this.started || this.flag < Condition.ALL || !LoadingConst.LANGUAGE) return;
    this.started = true;
    LoadingConst.useLanguage();
    platform.gameReport(6, { event: 'af_complete_sdk' });
    LoadingFrame.instance.setup();
    LoadingFrame.instance.totalProg = 10;
    void this.loadConfig();
  }

  onConfigComplete(): void {
    LoadingFrame.instance.totalProg = 30;
    this.__loginCallBack();
  }

  __loginCallBack(): void {
    // The frame may already be on the layer, and is then left where it stands.
    if (!LoadingFrame.instance.parent) LoadingLayer.instance.addToLayer(LoadingFrame.instance);
    // An arrow function keeps this container as its object, whether it is called at once or later
    // by the notice.
    const login = () => {
      new LoginRecent().start();
      this.dispose();
    };
    if (this.isPellarH5) {
      const notice = new IndulgeFrame();
      notice.setFun(login, this);
      notice.show();
    } else login();
  }

  get isPellarH5(): boolean {
    return getUrlParameter('snKey') === PELLAR_H5;
  }

  /** The screens' texts and pictures come with the list of all that there is before the game. */
  private async loadConfig(): Promise<void> {
    // Read anew at every attempt, so a retry works with the settings of that moment.
    const { res_url, VER, LOADING } = LoadingConst;
    try {
      // The group comes second because the list just loaded says what belongs to it. A failure of
      // either one repeats both.
      await resources.loadConfig(`${res_url}loading.res${VER}.json`, res_url);
      await resources.loadGroup(LOADING);
    } catch (error) {
      engineLog.warn('The log-in has no texts or pictures.', error);
      const again = () => void this.loadConfig();
      LoadingAlert.show(loadingText(LoadingConst.MSG_2), '', LoadingAlert.YES, again);
      return;
    }
    // Stands outside the try, so an error in the log-in itself is not taken for a failed load and
    // answered with a retry.
    this.onConfigComplete();
  }

  private reach(condition: number): void {
    this.flag |= condition;
    this.allComplete();
  }

  private askUser(): void {
    // The width is 0 when this container is not on a stage.
    platform.getUserInfoCompat(this.stage?.stageWidth ?? 0, (user) => this.__userInfoComplete(user));
  }

  private askLanguage(): void {
    // The language is looked for in three places: the server's answer for this player, then the
    // browser's language among those in the list, and last the player's own choice on the screen.
    // A list that can't be had counts as empty and so leads on towards that choice.
    LoadRequest.send(getLanguageUrl(getUrlParameter('openid')), (text) => {
      const language = languageIn(text);
      if (language) this.takeLanguage(language);
      else loadLanguages((list) => this.takeLanguage(browserLanguage(list ?? [])));
    });
  }

  private takeLanguage(language: string | undefined): void {
    if (!language) {
      this.setLanguage();
      return;
    }
    LoadingConst.LANGUAGE = language;
    this.allComplete();
  }

  private prepareTexts(): void {
    // Nothing waits for the fonts; the start goes on while they load.
    void fonts.load();
    TextField.default_fontFamily = LoadingConst.IS_MOBILE ? 'SimHei' : 'SimSun';
    TextField.default_bold = !LoadingConst.IS_MOBILE;
    TextField.offset_size = TEXT_OFFSET;
    DisplayObject.wholePixels = !LoadingConst.IS_MOBILE;
  }

  private fitStage(stage: Stage): void {
    if (LoadingConst.IS_MOBILE) {
      stage.scaleMode = 'fixedHeight';
      stage.orientation = 'portrait';
      // With IS_MZ the stage keeps the frame rate it already has.
      if (!LoadingConst.IS_MZ) stage.frameRate = LoadingConst.MOBILE_FRAME_RATE;
    } else stage.scaleMode = 'noScale';
  }

  private readConfiguration(): void {
    // Falls back to an empty object, so that the fields can be read without a check here and in
    // later methods.
    LoadingConst.configData = LoadingConst.LOCALITY ? {} : (page.tavrel_config ?? {});
    const { resource, iosAppLogin, iosAppPay } = LoadingConst.configData;
    if (resource) LoadingConst.res_url = LoadingConst.res_urlS = resource;
    LoadingConst.IOS_APP_LOAD = iosAppLogin ?? '';
    LoadingConst.IOS_APP_PAY = iosAppPay ?? '';
    this.readLanguage();
  }

  private readLanguage(): void {
    const { language } = LoadingConst.configData;
    // Without a configured language all the settings stay as they are, which lets getinfo tell
    // that it has to ask.
    if (!language) return;
    LoadingConst.IS_LANGUAGE = true;
    LoadingConst.LANGUAGE = language;
    LoadingConst.useLanguage();
  }
}

function languageIn(text: string | undefined | null): string | undefined {
  try {
    // Text that isn't JSON throws, and so does the JSON text null, which has no fields to read;
    // both end as undefined, like an empty answer.
    return text ? JSON.parse(text).language : undefined;
  } catch {
    return undefined;
  }
}
