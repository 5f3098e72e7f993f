import { clock, Events, Image, Rectangle, Tween } from '#engine';
import { complete } from '../base/viewHooks.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LingGenShowView } from './LingGenShowView.ts';
import { LoginScreen } from './LoginScreen.ts';

const NIGHT = 'eui_asset/SelectRole/spirit_root.jpg';
const LINE_MS = 700;
const INTRODUCTION_MS = 3200;
const FADE_MS = 300;
/** Reaches beyond the design on every stage. */
const BEYOND = -1200;
const SHADE = 0.45;

const cover = (color: number, fillAlpha = 1) =>
  Object.assign(new Rectangle(), {
    color,
    fillAlpha,
    left: BEYOND,
    right: BEYOND,
    top: BEYOND,
    bottom: BEYOND,
  });

/** The stage for the test of the spirit root: an introduction, the wheel, the result, and then the game loads. */
export class LingGenView extends LoginScreen {
  private static inst: LingGenView | undefined;

  private readonly night = new Image();
  private showView!: LingGenShowView;
  private onEnd: (() => void) | undefined;
  private wait = 0;

  constructor() {
    super('LingGenView');
    LingGenView.inst ??= this;
  }

  static get instance(): LingGenView {
    return LingGenView.inst ?? new LingGenView();
  }

  /** Calls back when the result has been seen. */
  override show(callback?: () => void, receiver?: unknown): void {
    this.onEnd = callback?.bind(receiver);
    super.show();
  }

  override initView(): void {
    this.night.alpha = 0;
    this.night.addEventListener(Events.COMPLETE, () => {
      this.resize();
      Tween.get(this.night).to({ alpha: 1 }, FADE_MS);
    });
    this.night.source = `${LoadingConst.res_url}${NIGHT}?v=${LoadingConst.LOCAL_ROUTE}`;
    this.addChild(cover(0x0f2a3c));
    this.addChild(this.night);
    // A house and a moon shine in it, and there are words over both.
    this.addChild(cover(0x0a1118, SHADE));
    this.showView = complete(new LingGenShowView(() => this.end()));
    this.addChild(this.showView);
  }

  override initData(): void {
    const { showView } = this;
    showView.showNameList();
    for (const [i, line] of showView.introduction.entries())
      Tween.get(line)
        .wait(LINE_MS * i)
        .to({ alpha: 1 }, LINE_MS);
    this.wait = clock.setTimeout(() => this.showWheel(), INTRODUCTION_MS);
    // Who has read it goes on at once.
    this.addEventListener(Events.TOUCH_TAP, this.showWheel, this);
  }

  override resize(): void {
    super.resize();
    this.cover(this.night);
  }

  override dispose(): void {
    if (this.destory) return;
    if (LingGenView.inst === this) LingGenView.inst = undefined;
    clock.clearTimeout(this.wait);
    for (const part of [this, this.night, ...(this.showView?.introduction ?? [])]) Tween.removeTweens(part);
    super.dispose();
  }

  private showWheel(): void {
    clock.clearTimeout(this.wait);
    this.removeEventListener(Events.TOUCH_TAP, this.showWheel, this);
    this.showView.hasShow = true;
    this.showView.showActive();
  }

  /** The result stays until the player has seen enough of it. */
  private end(): void {
    this.addEventListener(Events.TOUCH_TAP, this.leave, this);
  }

  /** The game loads behind what fades. */
  private leave(): void {
    this.removeEventListener(Events.TOUCH_TAP, this.leave, this);
    this.onEnd?.();
    Tween.get(this)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.dispose());
  }
}
