import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { LayerManager } from '#core/screens/LayerManager';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { countdown } from '#core/time/later';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';

/** How somebody who has fallen comes back. */
export interface Revival {
  /** By himself, at this second of the server. */
  until?: number;
  /** By himself after so many seconds, where the server names none. */
  wait?: number;
  /** What the player reads until then, with the seconds. */
  waiting?: TextKey;
  /** How the seconds are written. */
  left?: (seconds: number) => string | number;
  /** How often he may still pay for it. */
  tries?: { left: () => number; most: () => number };
  /** In jade, for whoever doesn't want to wait. */
  price?: number;
  /** What the player calls that money, where it has another name here. */
  goods?: string;
  /** Sends the payment. */
  revive?: () => void;
  /** The time is over. */
  over?: () => void;
}

/** Stands on the map while the player lies there. */
export class ReviveView extends BaseUI {
  declare descLab: Label;
  declare revivieBtn: Button;
  protected revival: Revival = {};
  private stop = () => {};

  constructor(id = 'ReviveView') {
    super(id);
    this.horizontalCenter = 0;
    this.bottom = 330;
  }

  /** Another way back takes the place of the one before. */
  show(revival: Revival = this.revival): void {
    this.stop();
    this.revival = revival;
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
    this.completeSkin();
    this.updateView();
  }

  hide(): void {
    this.stop();
    this.forgetQuestion();
    this.removeFromParent();
  }

  override dispose(): void {
    if (this.destory) return;
    this.forgetQuestion();
    super.dispose();
  }

  /** Nobody is asked to pay for standing up who stands, or has left. */
  private forgetQuestion(): void {
    Alert.hide(this.pay, this);
  }

  override initEvent(): void {
    this.revivieBtn.addEventListener(Events.TOUCH_TAP, this.__revivieHandler, this);
  }

  updateView(): void {
    const { until, waiting = 'revivie2', left = Number, tries, revive, over } = this.revival;
    this.revivieBtn.label = Language.getString(tries ? 'campaign56' : 'revivie1');
    showPart(this.revivieBtn, !!revive);
    if (tries) {
      const color = tries.left() > 0 ? Color.B_S : Color.C_S;
      this.descLab.textFlow = Language.getFlow('campaign63', color, tries.left(), tries.most());
    }
    if (until === undefined) return;
    const { label } = this.revivieBtn;
    const tick = (seconds: number) => {
      if (!tries) this.descLab.text = Language.getString(waiting, left(seconds));
      // Whoever doesn't pay until then has lost, unless a friend still stands.
      else if (!seconds) this.revivieBtn.label = label;
      else {
        const time = Language.getString('public067', Language.getString('public029', seconds));
        this.revivieBtn.label = `${label} ${time}`;
      }
    };
    this.stop = countdown(this, until, tick, over);
  }

  protected __revivieHandler(): void {
    const { tries, price = 0, goods } = this.revival;
    if (tries && tries.left() <= 0) {
      msgTip(Language.getString('campaign53'));
      return;
    }
    if (goods && this.isShort) {
      msgTip(Language.getString('mount03', goods));
      return;
    }
    const text = goods ? Language.getString('hj_31', price, goods) : Language.getString('revivie3', price);
    Alert.show2({ text, confirmCall: this.pay, thisObj: this });
  }

  private get isShort(): boolean {
    return App.playerVo.fjade < (this.revival.price ?? 0);
  }

  protected pay(): void {
    const { goods, revive } = this.revival;
    if (this.isShort) {
      msgTip(Language.getString('moneyType6'));
      return;
    }
    revive?.();
    if (goods) msgTip(Language.getString('hj_33'));
  }
}
