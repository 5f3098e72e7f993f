/*
 * Offers the red bag in one of two ways, depending on isSendRedBag in App.harmony. Before it is
 * sent, the player sees himself and the button sends it; afterwards he sees the sender and the
 * button opens it. Drawing and tapping both ask isSent, and HARMONY_RED_BAG redraws the popup when
 * the state changes.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import type { HeadCell } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';
import { HarmonyMsgProxy } from '../state/HarmonyMsgProxy.ts';
import { AreaOp } from './areas.ts';

/** The red bag of whoever holds the dark shadow: he lets it fly, and the others open it. */
export class HarmonyRedBagPopUi extends PopUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare descLab: Label;
  declare openBtn: Button;

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen(GEvent.HARMONY_RED_BAG, this.redraw);
  }

  private get isSent(): boolean {
    // Accepts 1 as a number or as text; a missing value becomes NaN and counts as not sent.
    return Number(App.harmony.isSendRedBag) === 1;
  }

  protected override draw(): void {
    const { isSent } = this;
    // The sender arrives as JSON text. An empty one is replaced by '{}', since JSON.parse would
    // throw on it, and the name then stays blank.
    const { n: name, s: sex, h: head, hm: hfrm } = JSON.parse(App.harmony.sender || '{}');
    const { playerVo: own } = App;
    this.headCell.showPlayer(
      isSent ? { sex, head, hfrm } : { sex: own.sex, head: own.currentHead, hfrm: own.currentFrame },
    );
    this.nameLab.text = isSent ? String(name ?? '') : own.name;
    this.descLab.text = Language.getString(isSent ? 'dsa_bag_open' : 'dsa_bag_send');
    this.openBtn.label = Language.getString(isSent ? 'redbag05' : 'dsa_bag_fly');
  }

  private __openHandler(): void {
    // The operation is chosen at the moment of the tap, and the popup closes without waiting for
    // the answer.
    HarmonyMsgProxy.reqDarkShadowInfo(this.isSent ? AreaOp.OPEN_BAG : AreaOp.SEND_BAG);
    this.__closeHandler();
  }
}
