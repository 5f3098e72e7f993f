import { Events, Image, type Label, parseMarkup } from '#engine';
import { LoadingLayer } from '../LoadingLayer.ts';
import { loadingText } from '../loadingText.ts';
import { LoadingBaseUI } from './LoadingBaseUI.ts';
import { label, panel } from './look.ts';
import { PictureButton } from './PictureButton.ts';
import { complete } from './viewHooks.ts';

// biome-ignore lint/suspicious/noExplicitAny: each caller knows the arguments it has given
type Answer = (...values: any[]) => void;

const WIDTH = 435;
const HEIGHT = 250;
const BUTTON = { width: 88, height: 40 };
const BUTTON_TOP = 170;
const MARGINS = 6;

/** The one message dialog before the game. It reads well before its pictures are there. */
export class LoadingAlert extends LoadingBaseUI {
  static readonly YES = 1;
  static readonly NO = 2;

  private static inst: LoadingAlert | undefined;

  private titleLab!: Label;
  private contentLab!: Label;
  private closeBtn!: PictureButton;
  private cancelBtn!: PictureButton;
  private confirmBtn!: PictureButton;
  private onConfirm: Answer | undefined;
  private onCancel: Answer | undefined;
  private receiver: unknown;
  private values: unknown[] | undefined;

  constructor() {
    super('LoadingAlert');
    LoadingAlert.inst ??= this;
  }

  static get instance(): LoadingAlert {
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

  override initView(): void {
    this.width = WIDTH;
    this.height = HEIGHT;
    this.horizontalCenter = this.verticalCenter = 0;
    const border = new Image();
    Object.assign(border, { source: 'loading_json.alert_borderbg_png', width: WIDTH, height: HEIGHT });
    border.nineSlice = { x: 24, y: 21, width: 133, height: 7 };
    const back = new Image();
    Object.assign(back, { source: 'loading_json.alert_back_png', x: -22, y: -20 });
    this.titleLab = label('', { size: 20, y: 14, left: 0, right: 0, textAlign: 'center' });
    this.contentLab = label('', {
      size: 18,
      lineSpacing: 5,
      textAlign: 'center',
      verticalAlign: 'middle',
      width: 380,
      height: 100,
      y: 52,
      horizontalCenter: 0,
    });
    this.closeBtn = new PictureButton({
      width: 40,
      height: 40,
      source: 'loading_json.alert_close_png',
      label: '',
    });
    this.closeBtn.right = this.closeBtn.top = 4;
    this.cancelBtn = this.answerButton('loading_json.alert_cancel_png', 'slate');
    this.confirmBtn = this.answerButton('loading_json.alert_confirm_png', 'jade');
    for (const part of [panel(), border, back, this.titleLab, this.contentLab, this.closeBtn])
      this.addChild(part);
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
    Object.assign(this, { onConfirm, onCancel, receiver, values });
    this.titleLab.text = title;
    this.setContext(content);
    this.placeButtons(flags);
    LoadingLayer.instance.addToLayer(this, 1);
  }

  setContext(content: unknown): void {
    const text = String(content ?? '');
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

  private answerButton(source: string, plate: 'jade' | 'slate'): PictureButton {
    const button = new PictureButton({ ...BUTTON, source, plate });
    button.y = BUTTON_TOP;
    return button;
  }

  private placeButtons(flags: number): void {
    this.cancelBtn.removeFromParent();
    this.confirmBtn.removeFromParent();
    // The language may have been chosen since the last time.
    this.cancelBtn.label = loadingText('取消');
    this.confirmBtn.label = loadingText('确定');
    this.closeBtn.visible = !(flags & LoadingAlert.YES);
    const buttons = [
      ...(flags & LoadingAlert.NO ? [this.cancelBtn] : []),
      ...(flags & LoadingAlert.YES ? [this.confirmBtn] : []),
    ];
    const gap = (WIDTH - MARGINS - BUTTON.width * buttons.length) / (buttons.length + 1);
    for (const [i, button] of buttons.entries()) {
      button.x = gap + (BUTTON.width + gap) * i;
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
    const { receiver, values = [] } = this;
    this.hide();
    callback?.apply(receiver, values);
  }
}
