/*
 * Lists the red bags in the order in which they are worth opening, and offers the way to put up
 * one. Opening the view asks for fresh data but draws at once from App.chat.redbagInfo; the events
 * in RED_BAG_EVENTS draw it again. The same gates decide how the send button looks and whether a
 * tap gets through.
 */
import { App } from '#core/App';
import { type RedBag, RedBagType } from '#core/chat/RedBagInfo';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { vip } from '#core/gates/gates';
import { areOpen, gate, passes } from '#core/gates/passes';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { RED_BAG_EVENTS } from './cover.ts';
import { SendRedBagFrame } from './SendRedBagFrame.ts';

const KEY = 'RedBagListFrame';

/** The red bags of house and players, and the way to put up one. */
export class RedBagsView extends BaseUI {
  declare bagList: List;
  declare sendBtn: Button;
  declare needLab: Label;
  readonly isShort = true;
  private readonly bags = new ArrayCollection<RedBag>();

  override initView(): void {
    this.bagList.dataProvider = this.bags;
  }

  override initEvent(): void {
    this.sendBtn.addEventListener(Events.TOUCH_TAP, this.__sendHandler, this);
    this.listen(RED_BAG_EVENTS, this.update);
  }

  override initData(): void {
    CommonMsgProxy.getUiData(KEY);
    this.update();
  }

  private update(): void {
    const { redbagInfo: info } = App.chat;
    const { redBagList, sysMaxCount, sysCount, sendVipGrade, sendCount, apn } = info;
    // Object.values gives a new array, so sorting in place leaves redBagList alone.
    this.bags.replaceAll(Object.values(redBagList).sort(byTurn));
    setScene(this, {
      relic: 'envelopes',
      name: Language.getString('bags_title'),
      note: Language.getString('bags_left_today'),
      value: Math.max(0, sysMaxCount - sysCount),
    });
    // Without any bags to send, the label names the VIP grade that sending needs instead of a
    // count.
    this.needLab.text = sendCount
      ? Language.getString('bags_sent_today', apn, sendCount)
      : Language.getString('seat_vip', sendVipGrade);
    // Changes only the look; the tap is still heard and goes through passes() below.
    this.sendBtn.skinState = areOpen(...this.gates) ? undefined : 'later';
  }

  /**
   * Built anew at each reading, so grade and counts are current. With a sendCount of 2, an `apn`
   * of 1 passes and 2 doesn't.
   */
  private get gates() {
    const { sendVipGrade, sendCount, apn } = App.chat.redbagInfo;
    return [vip(sendVipGrade), gate(() => apn < sendCount, 'bags_sent_all')];
  }

  private __sendHandler(): void {
    if (passes(...this.gates)) App.ui.popup(UIConst.CHAT, SendRedBagFrame);
  }
}

/** What can be opened comes first; of those the house's, and the newest. */
function byTurn(a: RedBag, b: RedBag): number {
  // The weights 4, 2 and 1 keep each rule above the sum of those after it. A house bag that is
  // free and untouched gets 7, a player's 6, a player's bag already tried 4, and a blocked,
  // untouched house bag 3.
  const rank = (bag: RedBag) =>
    (App.chat.redbagInfo.obstacle(bag) ? 0 : 4) +
    (bag.maon ? 0 : 2) +
    (bag.type === RedBagType.SYSTEM ? 1 : 0);
  // Equal ranks fall back to the higher id.
  return rank(b) - rank(a) || b.id - a.id;
}
