/*
 * Keeps the log-in's pictures by key and puts them on four bitmaps: two backgrounds, an advert and
 * a banner. When a queued picture is done, its callback fetches the texture by key and hands it to
 * a bitmap. On phones the main background is drawn here; elsewhere that bitmap is hidden and
 * LoadingFullView, which reads its textures from this queue, fills the stage with the same key.
 * The backgrounds are fitted again whenever the stage changes size, while advert and banner keep
 * their places within the view.
 */
import { Bitmap, Events, type Label, parseMarkup, type Texture, Tween } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { label } from '../base/look.ts';
import { complete } from '../base/viewHooks.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { platform } from '../platform.ts';
import { coverArea } from './coverArea.ts';
import { LoadingFullView } from './LoadingFullView.ts';
import { PictureQueue } from './PictureQueue.ts';

type Callback = () => void;

const WIDTH = 496;
const HEIGHT = 880;
const BANNER_TOP = 400;
const FADE_MS = 250;
/** Shown while a build is under review. */
const TEST_BANNER = 2;
const LOADING = 'eui_asset/Loading/';

/** The pictures behind every step of the log-in. Each screen takes it as its lowest child when it opens. */
export class LoginBackView extends LoadingBaseUI {
  private static inst: LoginBackView | undefined;

  private readonly pictures = new PictureQueue();
  private readonly background = new Bitmap();
  /** Lies below everything and takes the place of the first. */
  private readonly secondBackground = new Bitmap();
  private readonly banner = new Bitmap();
  private readonly advert = new Bitmap();
  /**
   * Both labels are missing until the first background is shown; showBackByName() takes a missing
   * one as the sign to create them.
   */
  private bottomText: Label | undefined;
  private topText: Label | undefined;

  constructor() {
    super('LoginBackView');
    // Set this early so that a call to instance while complete() is still running finds this
    // object and doesn't build a second one.
    LoginBackView.inst ??= this;
  }

  static get instance(): LoginBackView {
    return LoginBackView.inst ?? complete(new LoginBackView());
  }

  override initView(): void {
    this.width = WIDTH;
    this.height = HEIGHT;
    this.horizontalCenter = this.verticalCenter = 0;
    this.touchEnabled = this.touchChildren = false;
    Object.assign(this.banner, { horizontalCenter: 3, y: BANNER_TOP });
    // Later children lie higher: the second background at the bottom, the banner on top. The
    // channel texts are added afterwards and so lie above all four.
    for (const part of [this.secondBackground, this.background, this.advert, this.banner])
      this.addChild(part);
  }

  /** Loads what the log-in needs, one picture after another, and calls back when the last has come or failed. */
  start(callback: Callback, receiver?: unknown): void {
    const { LOADING_BG, LOADING_AD_IMG } = LoadingConst;
    const { IS_MOBILE } = LoadingConst;
    const back = IS_MOBILE ? platform.getLoadingBackUrl() : platform.getPCLoadingBackUrl();
    const advert = IS_MOBILE ? platform.getMobieAdverUrl() : platform.getPcAdverUrl();
    // The background is queued first, so the player sees it before the smaller pictures are
    // fetched. The platform's own loading screen goes just before it appears.
    this.pictures.load(LOADING_BG, back, () => {
      platform.hideWxLoading();
      this.showBackByName(LOADING_BG);
    });
    if (!IS_MOBILE) LoadingFullView.instance.show();
    if (advert) this.pictures.load(LOADING_AD_IMG, advert, () => this.showAdImg());
    this.pictures.load(LoadingConst.PROG_BACK, LoadingConst.PROG_BACK_URL);
    this.pictures.load(LoadingConst.PROG_THUMB, LoadingConst.PROG_THUMB_URL);
    this.pictures.load(LoadingConst.PROG_THUMB_RUN, LoadingConst.PROG_THUMB_RUN_URL);
    if (LoadingConst.IS_QQGAME)
      this.pictures.load(LoadingConst.LOADING_QQGAME_GUIDE, LoadingConst.LOADING_QQGAME_GUIDE_URL);
    // The caller's callback hangs on this last picture. If that is already there, the callback
    // runs at once, without waiting for those queued above.
    this.loadSingleImage(
      LoadingConst.LOADING_VEK_GUIDE,
      LoadingConst.LOADING_VEK_GUIDE_URL,
      callback,
      receiver,
    );
  }

  /** Wide windows show other backgrounds while a role is made. Nobody waits for them. */
  loadRoleBacks(): void {
    const back = LoadingConst.IS_MOBILE ? '' : platform.getPCBigLoadingBackUrl();
    if (!back) return;
    // Both pictures share this callback: the full view looks up the key it wants and keeps its
    // present picture if that one hasn't come.
    const arrived = () => LoadingFullView.instance.showBigBg();
    this.pictures.load(LoadingConst.LOADING_CR_BIG_BACK, `${LOADING}loading_cr_bigbg_pc.jpg`, arrived);
    this.pictures.load(LoadingConst.LOADING_BIG_BACK, back, arrived);
  }

  getTextureByName(key: string): Texture | undefined {
    return this.pictures.get(key);
  }

  /** Calls back when the picture is there or can't be had. */
  loadSingleImage(key: string, path: string, callback: Callback, receiver?: unknown): void {
    // A picture that is already there is answered within this call, so callers must be ready for
    // that. The platform step below then doesn't run; it belongs to a real load.
    if (this.pictures.get(key)) {
      callback.call(receiver);
      return;
    }
    this.pictures.load(key, path, () => {
      callback.call(receiver);
      platform.gameStartgame(() => this.updateReport());
    });
  }

  showBackByName(key: string): void {
    if (!this.bottomText) this.initChannelTxt();
    this.background.texture = this.pictures.get(key) ?? null;
    // Off phones the bitmap gets its texture but stays hidden, since the full view draws the same
    // key across the stage.
    this.background.visible = LoadingConst.IS_MOBILE;
    this.cover();
    appear(this.background);
    LoadingFullView.instance.updateBigBg(key);
    LoadingFullView.instance.show();
  }

  /**
   * Uses the lower bitmap and hides the upper, without a fade. On phones a later showBackByName()
   * makes the upper one visible again, and it covers this one.
   */
  showBackByTestName(key: string): void {
    this.secondBackground.texture = this.pictures.get(key) ?? null;
    this.background.visible = false;
    this.cover();
  }

  showBackBannerByName(key: string): void {
    this.banner.texture = this.pictures.get(key) ?? null;
    this.banner.visible = true;
    appear(this.banner);
  }

  showAdImg(): void {
    // Visibility is left alone here, so an advert that arrives after the banner stays hidden.
    this.advert.texture = this.pictures.get(LoadingConst.LOADING_AD_IMG) ?? null;
    this.advert.horizontalCenter = LoadingConst.IS_MOBILE ? 100 : 200;
    // This gives 880 - 450 = 430, only 30 below the banner's top at 400. The two share that strip,
    // which is why updateBanner() hides the advert.
    this.advert.y = HEIGHT - 450;
  }

  initChannelTxt(): void {
    const look = { size: 14, lineSpacing: 4, textAlign: 'center', horizontalCenter: 0 } as const;
    this.bottomText = this.addChild(label('', { ...look, y: 742 }));
    this.topText = this.addChild(label('', { ...look, y: 25 }));
    this.updateChannelTxt();
  }

  updateChannelTxt(): void {
    // May be called before the labels exist; initChannelTxt() calls it again once they do.
    if (!this.bottomText || !this.topText) return;
    this.bottomText.textFlow = parseMarkup(platform.getChannelTxt());
    this.topText.text = platform.getChannelTxt1();
  }

  /** Type 0 is about charging, 1 about VIP. */
  updateBanner(type = 0): void {
    // A local version ahead of the server's, such as 12 against 11, overrides the type that was
    // asked for. With equal versions the caller's type holds.
    const underReview = LoadingConst.LOCAL_VER_XYX > LoadingConst.SERVER_VER_XYX;
    const path = platform.getLoadingBannerUrl(underReview ? TEST_BANNER : type);
    if (!path) return;
    this.loadSingleImage(LoadingConst.LOADING_BANNER, path, () => {
      this.showBackBannerByName(LoadingConst.LOADING_BANNER);
      this.advert.visible = false;
    });
  }

  /** The platform may have another picture by now. */
  updateBackImg(_key?: string): void {
    this.replaceBackground(platform.getLoadingBackUrl());
  }

  updateBackFyImg(): void {
    this.replaceBackground(`${LOADING}loading_charge_mobile_fg.jpg`);
  }

  updateReport(): void {
    platform.gameReport(6, { event: 'af_complete_loading' });
  }

  override dispose(): void {
    if (this.destory) return;
    if (LoginBackView.inst === this) LoginBackView.inst = undefined;
    // These are the two pictures that appear() fades; a running fade would otherwise go on
    // changing them after disposal.
    for (const part of [this.background, this.banner]) Tween.removeTweens(part);
    super.dispose();
    // The queue goes last, after the display objects that use its textures.
    this.pictures.dispose();
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.stage!.addEventListener(Events.RESIZE, this.cover, this);
    // The stage may have changed size while the view was off it and heard no resize.
    this.cover();
  }

  protected override onRemovedFromStage(): void {
    // Without this, a view that has left the stage would still be called on each resize.
    this.stage?.removeEventListener(Events.RESIZE, this.cover, this);
    super.onRemovedFromStage();
  }

  private replaceBackground(path: string): void {
    const { LOADING_BG_ISNEW } = LoadingConst;
    this.loadSingleImage(LOADING_BG_ISNEW, path, () => this.showBackByTestName(LOADING_BG_ISNEW));
  }

  /** Backgrounds keep their proportions and leave no part of the stage bare, however long the phone is. */
  private cover(): void {
    // Off the stage both sizes are 0 and the design size of 496 by 880 holds. A stage of 400 by
    // 1000 gives an area of 496 by 1000.
    const { stageWidth = 0, stageHeight = 0 } = this.stage ?? {};
    for (const picture of [this.background, this.secondBackground])
      coverArea(picture, this, Math.max(WIDTH, stageWidth), Math.max(HEIGHT, stageHeight));
  }
}

/**
 * An earlier fade is stopped first, or two of them would set the same alpha. Each call starts
 * again from invisible.
 */
function appear(picture: Bitmap): void {
  Tween.removeTweens(picture);
  picture.alpha = 0;
  Tween.get(picture).to({ alpha: 1 }, FADE_MS);
}
