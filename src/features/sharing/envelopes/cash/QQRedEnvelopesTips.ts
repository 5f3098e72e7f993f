/*
 * Shows today's envelope closed or open and sends the request to open it. A tap does not change
 * the picture itself: the record is updated by the answer, its event asks for a redraw, and draw
 * then finds the day opened and adds amount and effect.
 */
import { App } from '#core/App';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { SoundIds } from '#core/tables/SoundIds';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Container, Events, type Label, parseMarkup } from '#engine';
import type { MeanEffect } from '#widgets/base/MeanEffect';
import { PopUI } from '#widgets/base/PopUI';
import { CashOp, QQRedBagMsgProxy } from './QQRedBagMsgProxy.ts';
import { inYuan, isOpened } from './rules.ts';

/** Today's envelope. Any tap opens it, also the one that closes the popup. */
export class QQRedEnvelopesTips extends PopUI {
  declare effectGroup: Container;
  declare stateLab: Label;
  declare moneyLab: Label;
  private fromId = 0;
  private effect: MeanEffect | null = null;

  /** With a source the way back leads to all envelopes. */
  protected override draw(fromId = 0): void {
    // Kept for dispose, which needs it long after draw has returned; 0 means there is no way back.
    this.fromId = fromId;
    const { redEnvelopesInfo: info } = App.redEnvelopes;
    const day = DateUtil.getDayNumber2();
    const opened = isOpened(info, day);
    this.skinState = opened ? 'open' : undefined;
    this.stateLab.textFlow = parseMarkup(opened ? Language.getString('qqCou_3') : '');
    // The amounts lie in the record under numbered keys, so day 2 reads m_2. Before the opening
    // the label is emptied.
    this.moneyLab.text = opened ? inYuan(info[`m_${day}`]) : '';
    if (opened) this.shine();
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen([GEvent.RED_ENVELOPES_UP, KsEvent.UPDATE_HOUR24], this.redraw);
  }

  override dispose(): void {
    // A second call must stop here, or it would bring up the popup of all envelopes once more.
    if (this.destory) return;
    super.dispose();
    if (this.fromId) App.ui.popupByName(null, 'QQRedEnvelopesPopUi');
  }

  /** The button ends the popup before that hears of the tap. */
  override __closeHandler(): void {
    // The request has to go first, because closing ends this popup.
    this.__openHandler();
    super.__closeHandler();
  }

  private shine(): void {
    // draw can run repeatedly while the envelope is open; keeping the first effect stops further
    // ones from piling up in the group.
    if (this.effect) return;
    this.effect = this.effectGroup.addChild(App.uiEffFactory.getUIEffect(EffectData.OPEN_HONGBAO));
    Object.assign(this.effect, { horizontalCenter: 0, verticalCenter: 0, scaleX: 2, scaleY: 2 });
  }

  private __openHandler(): void {
    QQRedBagMsgProxy.senRedEnvelopesSignin(CashOp.OPEN);
    App.sound.playEffect(SoundIds.DROP);
  }
}
