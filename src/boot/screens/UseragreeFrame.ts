/*
 * Asks for consent before going on. The caller hands a callback to `show`; agreeing runs it and
 * disposes of the page, while refusing leads, after one question, to the platform's exit. Two
 * panels share the place: the summary is filled once, the detail anew at each tap on a link, and
 * `turnTo` swaps them.
 */
import { Button, type EngineEvent, Events, type Label } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { label } from '../base/look.ts';
import { complete } from '../base/viewHooks.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { loadingText } from '../loadingText.ts';
import { color } from '../look/index.ts';
import { platform } from '../platform.ts';
import { AgreementPanel } from './AgreementPanel.tsx';
import { agreementText, getUseragreeInfo } from './agreements.ts';

type Callback = () => void;

/**
 * A key among the agreement texts; if it isn't there, the summary is empty.
 */
const SUMMARY = 'kelb_desc';
/** Room for the links under the summary. */
const FOOTER = 36;

/** The agreements as a page of their own, where a refusal closes the game: a summary, and each text in full. */
export class UseragreeFrame extends LoadingBaseUI {
  /**
   * The parts marked with `!` exist from `initView` on and must not be used before.
   */
  private summary!: AgreementPanel;
  /** One of the texts in full. */
  private detail!: AgreementPanel;
  private links!: Label;
  private returnBtn!: Button;
  private onAgree: Callback | undefined;
  /**
   * Not reset when the player stays after the question, so the next refusal leaves at once.
   */
  private hasAsked = false;

  constructor() {
    super('UseragreeFrame');
  }

  override initView(): void {
    this.horizontalCenter = this.verticalCenter = 0;
    this.summary = complete(
      new AgreementPanel(
        { agree: () => this.agree(), close: () => this.__closeBtnHander() },
        { footer: FOOTER },
      ),
    );
    // It has no handlers for agreeing or closing; the way back is the return button, which needs
    // the larger footer.
    this.detail = complete(new AgreementPanel({}, { footer: 63 }));
    this.detail.visible = false;
    this.links = label('', { size: 16, textAlign: 'center', horizontalCenter: 0, y: 470 });
    const link = (text: string, value: string) => ({
      text: loadingText(text),
      link: value,
      underline: true,
      color: color.good,
    });
    // The values come back as the event's data, and `__linkHandler` turns them into numbers.
    this.links.textFlow = [link('用户协议', '0'), { text: '      ' }, link('隐私协议', '1')];
    this.links.touchEnabled = true;
    this.returnBtn = new Button();
    Object.assign(this.returnBtn, {
      label: loadingText('返回'),
      horizontalCenter: 0,
      y: 524,
      visible: false,
    });
    for (const part of [this.summary, this.detail, this.links, this.returnBtn]) this.addChild(part);
  }

  override initEvent(): void {
    this.links.addEventListener(Events.LINK, this.__linkHandler, this);
    this.returnBtn.addEventListener(Events.TOUCH_TAP, this.__returnHandler, this);
  }

  override initData(): void {
    this.summary.read(loadingText('用户条约及隐私政策'), agreementText(SUMMARY));
  }

  show(callback: Callback, receiver?: unknown): void {
    // A later call replaces the callback, but doesn't add the page to the layer twice.
    this.onAgree = callback.bind(receiver);
    this.visible = true;
    if (!this.parent) LoadingLayer.instance.addToLayer(this);
  }

  private __linkHandler({ data }: EngineEvent<string>): void {
    // The data is a string, and '0' alone would count as true. As a number, '0' gives false for
    // the user agreement and '1' gives true for the privacy policy.
    const isPrivacy = !!Number(data);
    this.detail.read(loadingText(isPrivacy ? '隐私协议' : '用户协议'), getUseragreeInfo(0, isPrivacy));
    this.turnTo(true);
  }

  private __returnHandler(): void {
    this.turnTo(false);
  }

  private turnTo(detail: boolean): void {
    // The return button belongs to the detail and the links to the summary, so each pair changes
    // as one.
    this.detail.visible = this.returnBtn.visible = detail;
    this.summary.visible = this.links.visible = !detail;
  }

  private agree(): void {
    // The callback runs first, while the page is still there.
    this.onAgree?.();
    this.dispose();
  }

  /** The first time it asks; after that the player knows what it means. */
  private __closeBtnHander(): void {
    // Shared by both ways: called directly on a repeated refusal, handed to the alert on the
    // first.
    const leave = () => platform.exitMiniProgram();
    if (this.hasAsked) {
      leave();
      return;
    }
    this.hasAsked = true;
    const question = loadingText(
      "是否拒绝用户协议和隐私条款？\n<font color='#d50000'>(确认拒绝无法进入游戏)</font>",
    );
    LoadingAlert.show(question, '', LoadingAlert.YES | LoadingAlert.NO, leave);
  }
}
