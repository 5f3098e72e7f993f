/*
 * Shows how many portions of reiki wait and how much richer separations make them, and asks for
 * them all at one tap. Everything shown is derived again in `initData`, which runs on both
 * practice events, so the button and its dot follow the state of App.magicPractice and not the tap
 * itself.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { separations } from './growth.ts';
import { MagicPracticeMsgProxy } from './MagicPracticeMsgProxy.ts';

/** A request for all portions that wait. */
const ALL = [1, 0, 0] as const;

/** Collects the reiki that friends have left behind as they practised. */
export class TransmitPopUI extends PopUI {
  declare waitingLab: Label;
  declare bonusLab: Label;
  declare collectBtn: Button;

  override initEvent(): void {
    this.listen([GEvent.MAGIC_PRACTICE_TRANSMIT, GEvent.MAGIC_PRACTICE_UPDATE], this.initData);
    this.collectBtn.addEventListener(Events.TOUCH_TAP, () =>
      sendOnce(this, () => MagicPracticeMsgProxy.sendTransmit(...ALL), GEvent.MAGIC_PRACTICE_TRANSMIT),
    );
  }

  override initData(): void {
    const { transmitInfo, info } = App.magicPractice;
    const { rtn = 0 } = transmitInfo;
    // Entries count from 0 and hold totals: with two separations made, entry 1 gives 40, not 20 +
    // 40. With none made, index -1 finds nothing and the label stays empty.
    const { bonus = 0 } = separations()[info.sepNum - 1] ?? {};
    this.waitingLab.text = rtn
      ? Language.getString('practice_portions', rtn)
      : Language.getString('practice_no_portions');
    this.bonusLab.text = bonus ? Language.getString('practice_richer', bonus) : '';
    this.collectBtn.enabled = rtn > 0;
    showDot(this.collectBtn, rtn > 0);
  }
}
