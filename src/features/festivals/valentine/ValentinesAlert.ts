/*
 * Lets the player pick a number of dice and sends them as one throw. The run control comes from
 * the board's frame, so the flags set here decide how that frame treats the server's answer.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { DICE } from './activities.ts';
import { ValentinesMsgProxy } from './ValentinesMsgProxy.ts';
import type { ValentinesRunControl } from './ValentinesRunControl.ts';

const MOST = 99;

/** Throws many dice at once. The player stands at once where the last one leads. */
export class ValentinesAlert extends PopUI {
  declare countPicker: CountPicker;
  declare sureBtn: Button;
  private run?: ValentinesRunControl;

  protected override draw(run?: unknown): void {
    this.run = run as ValentinesRunControl;
    const { countPicker } = this;
    // The picker keeps a range from 1 to 99 even with no dice held: 0 gives 1, 40 gives 40 and 250
    // gives 99.
    countPicker.maxCount = Math.max(1, Math.min(heldCount(DICE), MOST));
    countPicker.selectedCount = countPicker.maxCount;
  }

  override initEvent(): void {
    this.sureBtn.addEventListener(Events.TOUCH_TAP, this.__sureHandler, this);
  }

  private __sureHandler(): void {
    const { run, countPicker } = this;
    const bag = App.funny.getValentinesFunny()?.bagList[0];
    if (!bag || !run || run.isPlay) return;
    const { selectedCount: count } = countPicker;
    const send = () => ValentinesMsgProxy.sendRoll('', bag.id, count);
    // Flags change only if the request went out. With several dice the play flag stays off, so the
    // answer starts no spin.
    if (sendOnce(run, send, GEvent.VALENTINES_INFO)) {
      // A single throw is shown like any other.
      run.isPlay = count === 1;
      run.isZentia = count > 1;
    }
    GObj.disposeObject(this);
  }
}
