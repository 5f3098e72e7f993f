/*
 * Asks the player one question at a time in a shared dialog and reports the answer through
 * callbacks. The static `show` fills in defaults and passes on to the instance, which stores the
 * callbacks, fills the parts and enters the popup layer. A tap goes through `cancel` or `confirm`
 * to `answer`, which hides the dialog before it calls back. The callbacks, receiver and values
 * belong to the current question only, and `hide` clears them.
 */
import { Events, type Image, type Label, parseMarkup, resources } from '#engine';
import { LoadingLayer } from '../LoadingLayer.ts';
import { loadingText } from '../loadingText.ts';
import type { PictureButton } from '../screens/pictureButton.tsx';
import { alertLook } from './LoadingAlert.look.tsx';
import { LoadingBaseUI } from './LoadingBaseUI.ts';
import { complete } from './viewHooks.ts';

// biome-ignore lint/suspicious/noExplicitAny: each caller knows the arguments it has given
type Answer = (...values: any[]) => void;

const MARGINS = 6;
/**
 * The order must match `places` in `showPictures`, which pairs the two lists by index.
 */
const PICTURES = [
  'loading_json.alert_borderbg_png',
  'loading_json.alert_back_png',
  'loading_json.alert_close_png',
  'loading_json.alert_cancel_png',
  'loading_json.alert_confirm_png',
];

/** The one message dialog before the game. It reads well before its pictures are there. */
export class LoadingAlert extends LoadingBaseUI {
  static readonly YES = 1;
  static readonly NO = 2;

  private static inst: LoadingAlert | undefined;

  declare borderImg: Image;
  declare backImg: Image;
  declare titleLab: Label;
  declare contentLab: Label;
  declare closeBtn: PictureButton;
  declare cancelBtn: PictureButton;
  declare confirmBtn: PictureButton;
  private onConfirm: Answer | undefined;
  private onCancel: Answer | undefined;
  private receiver: unknown;
  private values: unknown[] | undefined;

  constructor() {
    super('LoadingAlert');
    this.skinName = alertLook;
    this.horizontalCenter = this.verticalCenter = 0;
    LoadingAlert.inst ??= this;
  }

  static get instance(): LoadingAlert {
    // `show` writes to the parts before the dialog enters the stage, so they have to be built here
    // already.
    return LoadingAlert.inst ?? complete(new LoadingAlert());
  }

  /** Flags are `YES`, `NO` or both, which is the usual. */
  static show(
    content: unknown,
    title?: string,
    flags?: number,
    onConfirm?: Answer,
    receiver?: unknown,
    values?: unknown[],
    onCancel?: Answer,
  ): void {
    LoadingAlert.instance.show(
      content,
      title || loadingText('提示'),
      flags || LoadingAlert.YES | LoadingAlert.NO,
      onConfirm,
      receiver,
      values,
      onCancel,
    );
  }

  override initEvent(): void {
    this.closeBtn.addEventListener(Events.TOUCH_TAP, this.cancel, this);
    this.cancelBtn.addEventListener(Events.TOUCH_TAP, this.cancel, this);
    this.confirmBtn.addEventListener(Events.TOUCH_TAP, this.confirm, this);
  }

  show(
    content: unknown,
    title: string,
    flags: number,
    onConfirm?: Answer,
    receiver?: unknown,
    values?: unknown[],
    onCancel?: Answer,
  ): void {
    // A question that is still open is replaced, and its callbacks are dropped without being
    // called.
    Object.assign(this, { onConfirm, onCancel, receiver, values });
    this.showPictures();
    this.titleLab.text = title;
    this.setContext(content);
    this.placeButtons(flags);
    LoadingLayer.instance.addToLayer(this, 1);
  }

  setContext(content: unknown): void {
    const text = String(content ?? '');
    // Only a closing tag makes it markup: "a < b" stays plain text, and null or undefined shows as
    // an empty message.
    if (text.includes('</')) this.contentLab.textFlow = parseMarkup(text);
    else this.contentLab.text = text;
  }

  hide(): void {
    this.onConfirm = this.onCancel = this.receiver = this.values = undefined;
    this.removeFromParent();
  }

  override dispose(): void {
    if (LoadingAlert.inst === this) LoadingAlert.inst = undefined;
    // One of them may stand aside.
    this.cancelBtn?.dispose();
    this.confirmBtn?.dispose();
    super.dispose();
  }

  /** Once somebody knows them. */
  private showPictures(): void {
    const { borderImg, backImg, closeBtn, cancelBtn, confirmBtn } = this;
    const places = [borderImg, backImg, closeBtn.face, cancelBtn.face, confirmBtn.face];
    for (const [i, key] of PICTURES.entries()) if (resources.has(key)) places[i].source = key;
  }

  private placeButtons(flags: number): void {
    // Takes both out first, so that a button from the last question doesn't stay when the new
    // flags leave it out.
    this.cancelBtn.removeFromParent();
    this.confirmBtn.removeFromParent();
    // The language may have been chosen since the last time.
    this.cancelBtn.label = loadingText('取消');
    this.confirmBtn.label = loadingText('确定');
    // The close button answers like cancel and shows only when there is no confirm button.
    this.closeBtn.visible = !(flags & LoadingAlert.YES);
    const buttons = [
      ...(flags & LoadingAlert.NO ? [this.cancelBtn] : []),
      ...(flags & LoadingAlert.YES ? [this.confirmBtn] : []),
    ];
    // Equal gaps before, between and after the buttons. With a width of 435 and buttons of 132,
    // two give (435 - 6 - 264) / 3 = 55, so they stand at 55 and 242; one gives 297 / 2 = 148.5.
    const gap = (this.width - MARGINS - this.confirmBtn.width * buttons.length) / (buttons.length + 1);
    for (const [i, button] of buttons.entries()) {
      button.x = gap + (button.width + gap) * i;
      this.addChild(button);
    }
  }

  private cancel(): void {
    this.answer(this.onCancel);
  }

  private confirm(): void {
    this.answer(this.onConfirm);
  }

  private answer(callback: Answer | undefined): void {
    // Read before `hide` clears them. Hiding comes before the call, so that a callback can open
    // the next question without having it closed again.
    const { receiver, values = [] } = this;
    this.hide();
    callback?.apply(receiver, values);
  }
}
