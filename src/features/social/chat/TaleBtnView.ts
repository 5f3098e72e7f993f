/*
 * Puts two buttons over the world's talk, one for announcements and one for the board with
 * bounties, and decides when they show, light up and open something. Both dots are tied to the
 * same event, which the tap handlers send after changing the state that is shared under 'paytask'.
 * Whether there is a board is also asked from outside, to make room for the buttons.
 */
import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { day } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';

const BOARD = 'PayTaskFrame';
const BOARD_SWITCH = 1144;
const [NEWS, NEWS_BEFORE] = [1149, 1157];

const bounties = neighbour('paytask', {
  isred: false as boolean,
  readNotice: () => {},
  newtask: false as boolean,
  conDict: { openday: 0 },
});
const askForBoard = request<[kind: 1 | 2]>(Outgoing.PayTaskMsgProxy.requestInfo);

/** Whether there is a board with bounties to go to. */
export const hasBoard = () => App.ui.hasPopup(BOARD) && isopen(BOARD_SWITCH);

/** Over the talk of the world: the ways to what is announced, and to the board with bounties. */
export class TaleBtnView extends BaseUI {
  declare announceBtn: Button;
  declare payTaskBtn: Button;

  override initEvent(): void {
    this.announceBtn.addEventListener(Events.TOUCH_TAP, this.__announceHandler, this);
    this.payTaskBtn.addEventListener(Events.TOUCH_TAP, this.__boardHandler, this);
  }

  override initData(): void {
    // The two kinds are asked for one by one, and not at all where there is no board.
    if (hasBoard()) for (const kind of [1, 2] as const) askForBoard(kind);
    // An open switch is not enough: some feature must also have contributed the way
    // 'openAnnounce'.
    showPart(this.announceBtn, isopen(NEWS) && 'openAnnounce' in contributedTable('ways'));
    const events = [GEvent.PAYTASK_UPDATE_ITEM];
    dots(
      this,
      { on: this.announceBtn, rule: () => bounties.isred, events },
      { on: this.payTaskBtn, rule: () => RedPointUtils.checkPayTaskRedPoint(), events },
    );
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.NONE_BLOCKGOUND);
  }

  private __announceHandler(): void {
    // With both switches open, NEWS wins and the second one does not count.
    if (!isopen(NEWS) && !isopen(NEWS_BEFORE)) return;
    if (isopen(NEWS)) SwitchHelps.openAnnounce();
    else SwitchHelps.openAnnouncePre();
    // Read first, told second: the rule of the dot looks at isred again when the event arrives.
    bounties.readNotice();
    DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
  }

  private __boardHandler(): void {
    // hasBoard does not ask for the day, so the button can be there before openday is reached. The
    // tap checks it here.
    if (!isopen(BOARD_SWITCH) || !passes(day(bounties.conDict.openday))) return;
    if (bounties.newtask) {
      // Cleared before the events, so that listeners who look at newtask find it already false.
      bounties.newtask = false;
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE);
      DispatcherManager.dispatch(GEvent.PAYTASK_UPDATE_ITEM);
    }
    App.ui.popupByName(UIConst.CHAT, BOARD);
  }
}
