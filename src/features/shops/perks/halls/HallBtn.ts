/*
 * Two top bar buttons show a picture while the mouse is over them; each subclass only names its
 * picture. Rolling over creates the tip, rolling out or removing the button's events disposes of
 * it, and on mobile no hover listeners are added.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Events } from '#engine';
import { EntryBtn } from '#hud/base/EntryBtn';
import { QQHallTip } from './QQHallTip.ts';

/** Of the picture, from the button's lower left corner. */
const [LEFT, BELOW] = [15, 4];

/** A button that shows a mouse what waits behind it. */
abstract class HallBtn extends EntryBtn {
  protected abstract readonly tipImage: string;
  private tip: QQHallTip | null = null;

  override initEvent(): void {
    super.initEvent();
    if (App.tavrelSDK.isMobile()) return;
    App.stage.stage.hoverEnabled = true;
    this.addEventListener(Events.ROLL_OVER, () => {
      if (this.tip) return;
      this.tip = GObj.create(QQHallTip);
      const { x, y } = this.localToGlobal(-LEFT, this.height + BELOW);
      // Keeps the tip from leaving the screen on the left: an x of -5 becomes 0.
      this.tip.show(this.tipImage, Math.max(x, 0), y);
    });
    this.addEventListener(Events.ROLL_OUT, this.hideTip, this);
  }

  override removeEvent(): void {
    super.removeEvent();
    // The tip lies in the top layer, not in the button, so it would outlast the button without
    // this.
    this.hideTip();
  }

  private hideTip(): void {
    this.tip?.hide();
    this.tip = null;
  }
}

export class TopToolsQQHallBtn extends HallBtn {
  protected override readonly tipImage = 'blueicon_json.blueicon_tips1_png';
}

export class TopToolsBlueDiamondBtn extends HallBtn {
  protected override readonly tipImage = 'blueicon_json.blueicon_tips2_png';
}
