/*
 * Lets the master water the pool and announces it to the world. A tap sends the request and sets
 * isWatering; the next news of the pool redraws the window, and once it shows a watering,
 * tellWorld posts the message and closes. Others see whose task it is instead of the button.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { Channel } from '#core/chat/channels';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { PoolOp, RIPE } from '../league/rules.ts';
import { WulinLeagueMsgProxy } from '../league/WulinLeagueMsgProxy.ts';
import { poolNotice } from './notice.ts';

/** The master waters the pool here, once a day. */
export class YaoChiPopFrame extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare costLab: Label;
  declare descLab2: Label;
  declare playBtn: Button;
  /**
   * Tells the player's own watering from news that came for another reason, so that merely having
   * the window open announces nothing.
   */
  private isWatering = false;

  override initView(): void {
    this.titleLab.text = Language.getString('yaochi02');
    this.descLab.text = Language.getString('yaochi03');
    this.playBtn.label = Language.getString('yaochi06');
  }

  override initEvent(): void {
    this.playBtn.addEventListener(Events.TOUCH_TAP, this.__playHandler, this);
    // The same news has two listeners: one redraws, the other may dispose of the window, so the
    // redrawing is registered first.
    this.listen(GEvent.YAOCHI_PEACH_INFO, this.initData);
    this.listen(GEvent.YAOCHI_PEACH_INFO, this.tellWorld);
    // The heartbeat puts the dot out when RIPE comes while the window is open.
    this.listen(KsEvent.HEARTBEAT, this.updateDot);
  }

  override initData(): void {
    const { isMaster, masterInfo, yaochiInfo } = App.wulinLeague;
    this.costLab.text = Language.getString('yaochi04', yaochiInfo.wc, 1);
    this.descLab2.text = isMaster ? '' : Language.getString('yaochi05', masterInfo.name ?? '');
    showPart(this.descLab2, !isMaster);
    showPart(this.playBtn, isMaster);
    this.updateDot();
  }

  private updateDot(): void {
    const { isMaster, yaochiInfo } = App.wulinLeague;
    showDot(this.playBtn, isMaster && yaochiInfo.wc <= 0 && DateUtil.getAmTime() < RIPE);
  }

  private __playHandler(): void {
    // The tap is checked again with the latest state, as the pool may have been watered since the
    // window opened.
    if (App.wulinLeague.yaochiInfo.wc > 0) msgTip(Language.getString('yaochi13'));
    else if (DateUtil.getAmTime() > RIPE) msgTip(Language.getString('yaochi16'));
    else {
      // Set before sending, so that it already stands when the answer comes.
      this.isWatering = true;
      WulinLeagueMsgProxy.sendYaoChiPlay(PoolOp.WATER);
    }
  }

  /** The pool has been watered: whoever did it says so, and is done here. */
  private tellWorld(): void {
    // While wc is still 0 the window goes on waiting, with isWatering kept for later news.
    if (!this.isWatering || App.wulinLeague.yaochiInfo.wc <= 0) return;
    ChatMsgProxy.sendChatMsg(Channel.WORLD, Language.getString('yaochi17') + poolNotice());
    GObj.disposeObject(this);
  }
}
