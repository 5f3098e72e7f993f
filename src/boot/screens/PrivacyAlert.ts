/*
 * Keeps a consent window back until two things are there: somebody who waits for the answer and
 * the text of the policy. The static show answers at once where consent is stored, and otherwise
 * hands both callbacks to the shared instance. The request for the text goes out in initData.
 * Either side may finish first, so both call ask, and the later one opens the window. Agreeing
 * stores the consent and disposes the window, while refusing only hides it and logs the player
 * out.
 */
import { localStore } from '#engine';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { complete } from '../base/viewHooks.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { LoadingLayer } from '../LoadingLayer.ts';
import { loadingText } from '../loadingText.ts';
import { LoadRequest } from '../login/LoadRequest.ts';
import { LoginBackView } from '../login/LoginBackView.ts';
import { readReply } from '../login/replies.ts';
import { platform } from '../platform.ts';
import { AgreementPanel } from './AgreementPanel.tsx';

// biome-ignore lint/suspicious/noExplicitAny: each caller knows the values it has given
type Answer = (...values: any[]) => void;

const TEXT = 'kelb_yh_ys';
/**
 * The static show tests only whether something is stored, not for this word.
 */
const AGREED = 'yes';

/** Asks for consent to the privacy policy, once on each device. */
export class PrivacyAlert extends LoadingBaseUI {
  private static inst: PrivacyAlert | undefined;

  private panel!: AgreementPanel;
  private title = '';
  /** Nothing until it has come, or can't be had. */
  private text: string | undefined;
  /**
   * Doubles as the sign that somebody is waiting: ask does nothing while it is undefined.
   */
  private onAgree: (() => void) | undefined;
  private onRefuse: (() => void) | undefined;

  constructor() {
    super('PrivacyAlert');
    PrivacyAlert.inst ??= this;
  }

  static get instance(): PrivacyAlert {
    return PrivacyAlert.inst ?? complete(new PrivacyAlert());
  }

  /** Who has agreed before is not asked again. */
  static show(
    title = '',
    agree?: Answer,
    agreeReceiver?: unknown,
    agreeValues: unknown[] = [],
    refuse?: Answer,
    refuseReceiver?: unknown,
    refuseValues: unknown[] = [],
  ): void {
    // Stays a function even when no handler was given, so ask still sees a request and the window
    // opens.
    const onAgree = () => agree?.apply(agreeReceiver, agreeValues);
    const onRefuse = () => refuse?.apply(refuseReceiver, refuseValues);
    if (localStore.get(LoadingConst.PRIVACY_KEY)) onAgree();
    else PrivacyAlert.instance.show(title || loadingText('隐私协议'), onAgree, onRefuse);
  }

  static tryDispose(): void {
    // Goes by the field, not the getter, which would create a window only to dispose of it.
    PrivacyAlert.inst?.dispose();
  }

  override initView(): void {
    this.horizontalCenter = this.verticalCenter = 0;
    // Closing the window counts as refusing.
    const refuse = () => this.refuse();
    // They come by address: there may be no list of resources yet.
    const file = (path: string) => `${LoadingConst.res_url}${path}?v=${LoadingConst.LOCAL_ROUTE}`;
    this.panel = new AgreementPanel(
      { agree: () => this.agree(), refuse, close: refuse },
      {
        pictures: {
          title: file('privacy/frame_pop_title.png'),
          body: file('privacy/frame_pop_bg.png'),
          text: file('privacy/frame_item_bg.png'),
          close: file('privacy/frame_colse2.png'),
          agree: file('privacy/useragreement_yes.png'),
          refuse: file('privacy/useragreement_no.png'),
        },
      },
    );
    this.addChild(complete(this.panel));
  }

  override initData(): void {
    LoadRequest.send(`${LoadingConst.res_url}useragree.json`, this.textArrived, this);
  }

  show(title: string, onAgree: () => void, onRefuse: () => void): void {
    // A second call before the answer replaces the callbacks of the first, which then never run.
    Object.assign(this, { title, onAgree, onRefuse });
    this.ask();
  }

  hide(): void {
    // Without this a text that arrives after hiding would open the window again.
    this.onAgree = this.onRefuse = undefined;
    this.removeFromParent();
  }

  override dispose(): void {
    if (PrivacyAlert.inst === this) PrivacyAlert.inst = undefined;
    super.dispose();
  }

  private textArrived(reply: string | undefined): void {
    if (this.destory) return;
    // The fallback is a string, since undefined would keep ask waiting for good.
    this.text = readReply<Record<string, string>>(reply)?.[TEXT] ?? '';
    this.ask();
  }

  /** Nobody agrees to what isn't there to be read, nor taps a button that moves as the words arrive. */
  private ask(): void {
    if (!this.onAgree || this.text === undefined) return;
    this.panel.read(this.title, this.text);
    LoadingLayer.instance.addToLayer(this, 1);
  }

  private agree(): void {
    // Taken out first, because hide clears the field.
    const { onAgree } = this;
    localStore.set(LoadingConst.PRIVACY_KEY, AGREED);
    this.hide();
    onAgree?.();
    LoginBackView.instance.visible = true;
    this.dispose();
  }

  private refuse(): void {
    // The instance and its text stay, so the next show can ask without another request. Nothing is
    // stored, so the player will be asked again.
    const { onRefuse } = this;
    this.hide();
    onRefuse?.();
    LoginBackView.instance.visible = true;
    platform.logOut();
  }
}
