/*
 * Offers inspirations for jade in a pop-up and sends one purchase for each accepted tap. The view
 * keeps no count of its own: `updateView` and `__yesHandler` both read the limits and
 * `senior_vip_hurt` afresh. A purchase shows up when its event redraws the text.
 */
import { App } from '#core/App';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { MonsterCampMsgProxy, SeniorOp } from '../MonsterCampMsgProxy.ts';
import { seniorLimits } from '../rules.ts';
import { INSPIRED } from './rules.ts';

/** Sells inspirations before a senior boss: each makes the player's blows heavier until he leaves. */
export class SeniorVipInspireView extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare yesBtn: Button;
  declare noBtn: Button;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.ALPHA_BLOCKGOUND);
  }

  override initView(): void {
    this.titleLab.text = Language.getString('5');
    this.yesBtn.label = Language.getString('7');
    this.noBtn.label = Language.getString('6');
  }

  override initEvent(): void {
    this.yesBtn.addEventListener(Events.TOUCH_TAP, this.__yesHandler, this);
    this.noBtn.addEventListener(Events.TOUCH_TAP, this.__closeHandler, this);
    // `__yesHandler` leaves the window open for another purchase, so the count in the text has to
    // follow here.
    this.listen(GEvent.SENIOR_VIP_BOSS_TIMES, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { inspiration, inspirations } = seniorLimits();
    const bought = App.monsterCamp.senior_vip_hurt;
    this.descLab.textFlow = Language.getFlow('revivie4', inspiration, INSPIRED, bought, inspirations);
  }

  private __yesHandler(): void {
    const { inspiration, inspirations } = seniorLimits();
    // The count must be below the limit, but jade may equal the price. With 5 allowed, a player
    // who has 4 may buy and one who has 5 may not. A missing limit is read as 0, and then nothing
    // can be bought.
    const mayBuy = passes(
      gate(() => App.monsterCamp.senior_vip_hurt < inspirations, 'snow17'),
      gate(() => App.playerVo.fjade >= inspiration, 'moneyType6'),
    );
    const inspire = () => MonsterCampMsgProxy.sendSeniorVip(SeniorOp.INSPIRE, 1);
    // The tip waits for `sendOnce` to accept the tap, not for the purchase to be confirmed.
    if (mayBuy && sendOnce(this, inspire, GEvent.SENIOR_VIP_BOSS_TIMES))
      msgTip(Language.getString('familyghost31'));
  }
}
