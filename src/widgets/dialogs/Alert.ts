import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { type LayerKind, LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { ClockManager } from '#core/time/ClockManager';
import { countdown } from '#core/time/later';
import { type Button, Events, type Label, parseMarkup, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { cutAtIcons, IconRow } from './iconText.ts';

type Call = (...values: never[]) => unknown;

/** A question to the player. Whatever is left out has its usual form: a notice with OK and Cancel. */
export interface Question {
  /** Plain, with markup, or with icons by their names in braces. */
  text?: string;
  title?: string | null;
  /** `Alert.YES`, `Alert.NO`, or both together. */
  flag?: number | null;
  confirmCall?: Call | null;
  /** The receiver of all calls. */
  thisObj?: unknown;
  /** The values that the confirm and cancel calls get. */
  callArg?: readonly unknown[] | null;
  cancelCall?: Call | null;
  yesText?: string | null;
  noText?: string | null;
  /** Puts YES on the left. */
  exchangeBtn?: boolean | null;
  /** Leaving the dialog by other ways than its buttons never counts as NO, whatever the channel. */
  unableCloseEvent?: boolean | null;
  /** Whatever isn't YES is a NO: also to close the dialog, or to let its time run out. Other questions wait for it. */
  needsAnswer?: boolean;
  /** Seconds until the dialog closes by itself. */
  countdown?: number | null;
  hierarchy?: LayerKind | null;
}

/** The heights between which the message area grows. */
const minContnetHeight = 95;
const maxContnetHeight = 420;
const MESSAGE_MARGIN = 20;

const BUTTON_WIDTH = 102;
const BUTTON_PADDING = 18;
/** What the dialog's edges take of its width. */
const EDGES = 6;

/** The band in which a line with icons is centred. */
const ICON_ROW = { x: 44, y: 62, width: 286 };

const platform = neighbour('tavrelSDK', { isFKGame: (): boolean => false });
const guide = neighbour('guide', { execute: (_lesson: string, _step: number, _target: Button): void => {} });

/**
 * The game's one confirmation dialog. A new question takes the place of an open one, whose calls are forgotten; one that needs
 * an answer gives way only to itself. Only its buttons run calls; the close button and a tap beside it just close.
 */
export class Alert extends BaseUI {
  static readonly YES = 1;
  static readonly NO = 2;

  declare titleLab: Label;
  declare contextLab: Label;
  declare contentScroller: Scroller;
  declare yesBtn: Button;
  declare noBtn: Button;

  private question: Question = {};
  private upViewCall: Call | null = null;
  private waiting: Parameters<Alert['show']>[] = [];
  private iconRow: IconRow | null = null;
  private baseHeight = 0;
  private stopCountdown = () => {};

  static get instance(): Alert {
    const alert = instanceOf(Alert);
    alert.completeSkin();
    return alert;
  }

  static show(
    text: string,
    title?: string | null,
    flag?: number | null,
    confirmCall?: Call | null,
    thisObj?: unknown,
    callArg?: readonly unknown[] | null,
    cancelCall?: Call | null,
    yesText?: string | null,
    noText?: string | null,
    exchangeBtn?: boolean | null,
    unableCloseEvent?: boolean | null,
    countdown?: number | null,
    hierarchy?: LayerKind | null,
    /** Runs when the tries that the question is about have changed. */
    upViewCall?: Call | null,
  ): void {
    const question = { text, title, flag, confirmCall, thisObj, callArg, cancelCall, yesText, noText };
    Alert.instance.show(
      { ...question, exchangeBtn, unableCloseEvent, countdown, hierarchy },
      upViewCall ?? null,
    );
  }

  static show2(question: Question): void {
    Alert.instance.show(question);
  }

  /** Closes the dialog if it still asks for this call, or would do so next. */
  static hide(confirmCall: Call, thisObj?: unknown): void {
    const alert = Alert.instance;
    const asksForIt = (one: Question) => one.confirmCall === confirmCall && one.thisObj === thisObj;
    alert.waiting = alert.waiting.filter(([question]) => !asksForIt(question));
    if (alert.parent && asksForIt(alert.question)) alert.dispose();
  }

  constructor() {
    super('Alert');
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.baseHeight = this.height;
  }

  override initEvent(): void {
    this.yesBtn.addEventListener(Events.TOUCH_TAP, () => this.answer(this.question.confirmCall));
    this.noBtn.addEventListener(Events.TOUCH_TAP, () => this.answer(this.question.cancelCall));
    this.listen([GEvent.FIREMORA_INFO, GEvent.CAMPAIGN_NUM], this.__refreshHandler);
  }

  show(question: Question, upViewCall: Call | null = null): void {
    const isAgain = (one: Question) => one.text === question.text;
    this.waiting = this.waiting.filter(([one]) => !isAgain(one));
    if (this.parent && this.question.needsAnswer && !isAgain(this.question)) {
      this.waiting.push([question, upViewCall]);
      return;
    }
    this.clear();
    this.question = question;
    this.upViewCall = upViewCall;
    this.titleLab.text = question.title || this.subject || Language.getString('5');
    this.noBtn.label = question.noText || Language.getString('6');
    this.showCountdown(question.countdown ?? 0);
    this.showMessage(String(question.text ?? ''));
    this.placeButtons();
    const layer = question.hierarchy ?? LayerManager.TOP;
    LayerManager.instance.addToLayer(this, layer, LayerManager.BLCAK_BLOCKGOUND);
    guide.execute(GuideConst.TYPE_SHOP, GuideConst.STEP_3, this.yesBtn);
  }

  /** What is asked is about the screen that it comes from. What is only told is a notice. */
  private get subject(): string | undefined {
    if (this.question.flag === Alert.YES) return undefined;
    const popups = App.layer.topLayer.screens.filter((popup) => popup !== this);
    const screen = popups.at(-1) ?? App.ui.getExistUIFrame();
    return (screen as { titleLab?: Label } | undefined)?.titleLab?.text;
  }

  /** Only closes: the dialog is used again. */
  override dispose(): void {
    if (!this.parent) return;
    const { cancelCall, unableCloseEvent, needsAnswer } = this.question;
    this.answer(needsAnswer || (platform.isFKGame() && !unableCloseEvent) ? cancelCall : null);
  }

  /** With the game's end. */
  end(): void {
    this.clear();
    super.dispose();
  }

  /** The call comes once the dialog is closed, since it may ask a question. Those that wait come after that one. */
  private answer(call: Call | null | undefined): void {
    const { thisObj, callArg } = this.question;
    this.clear();
    this.removeFromParent();
    call?.apply(thisObj, (callArg ?? []) as never[]);
    const next = this.parent ? undefined : this.waiting.shift();
    if (next) this.show(...next);
  }

  private clear(): void {
    this.question = {};
    this.upViewCall = null;
    this.stopCountdown();
    this.contentScroller.stopAnimation();
    this.contentScroller.scrollV = 0;
    GObj.disposeObject(this.iconRow);
    this.iconRow = null;
    this.height = this.baseHeight;
  }

  private showMessage(text: string): void {
    const pieces = cutAtIcons(text);
    if (pieces.length > 1) {
      this.contextLab.text = '';
      this.iconRow = this.addChild(new IconRow(pieces));
      const { x, y, width } = ICON_ROW;
      const scale = Math.min(width / this.iconRow.width, 1);
      Object.assign(this.iconRow, { x: x + (width - this.iconRow.width * scale) / 2, y });
      this.iconRow.scaleX = this.iconRow.scaleY = scale;
      return;
    }
    if (text.includes('</')) this.contextLab.textFlow = parseMarkup(text);
    else this.contextLab.text = text;
    this.layoutNow();
    const needed = Math.min(this.contextLab.height + MESSAGE_MARGIN, maxContnetHeight);
    this.height = this.baseHeight + Math.max(needed - minContnetHeight, 0);
  }

  /** The end of the countdown closes the dialog without a call. */
  private showCountdown(seconds: number): void {
    const label = this.question.yesText || Language.getString('7');
    this.yesBtn.label = label;
    if (seconds <= 0) return;
    const end = ClockManager.instance.serverSecond + seconds;
    const tick = (left: number) => {
      this.yesBtn.label = `${label} ${Language.getString('public067', left)}`;
    };
    this.stopCountdown = countdown(this, end, tick, () =>
      this.question.needsAnswer ? this.dispose() : this.answer(null),
    );
  }

  /** One button stands in the middle, two share the width in equal gaps. */
  private placeButtons(): void {
    const flag = this.question.flag || Alert.YES | Alert.NO;
    this.noBtn.visible = (flag & Alert.NO) > 0;
    this.yesBtn.visible = (flag & Alert.YES) > 0;
    const buttons = [this.noBtn, this.yesBtn].filter((button) => button.visible);
    if (this.question.exchangeBtn) buttons.reverse();
    for (const button of buttons) {
      const text = button.labelDisplay?.textWidth ?? 0;
      button.width = Math.max(text + 2 * BUTTON_PADDING, BUTTON_WIDTH);
    }
    const taken = buttons.reduce((sum, button) => sum + button.width, EDGES);
    const gap = (this.width - taken) / (buttons.length + 1);
    let x = gap;
    for (const button of buttons) {
      button.x = x;
      x += button.width + gap;
    }
  }

  private __refreshHandler(): void {
    this.upViewCall?.apply(this.question.thisObj);
  }
}
