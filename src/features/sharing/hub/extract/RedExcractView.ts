/*
 * Shows the purse from the state in App.share.redExcractVo and lets the player empty it. Opening
 * asks for the first page; each SHARED_INFO_UPDATE then redraws the sums, while PagedList asks for
 * further pages as the player scrolls. Taking out goes to the server, whose answer comes back by
 * the same event.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { marked } from '#core/text/marked';
import { type Button, Events, type Label, type List, type Scroller } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDue } from '#widgets/base/dots';
import { PagedList } from '#widgets/base/PagedList';
import { setScene } from '#widgets/figure/SceneView';
import { ShareMsgProxy } from '../ShareMsgProxy.ts';
import { isPotFull, tokensIn } from './pot.ts';
import { RedExcractItem } from './RedExcractItem.ts';

const PAGE = 10;
/**
 * Serves both the opening and the restart of the paged list, so both begin at page 1 with the same
 * size.
 */
const askForFirst = () => ShareMsgProxy.sendRedExcract(0, 1, PAGE);

/** What the red bags hold together, and whose they are. */
export class RedExcractView extends BaseUI {
  declare friendScroller: Scroller;
  declare haveLab: Label;
  declare moneyLab: Label;
  declare extractBtn: Button;

  override initView(): void {
    (this.friendScroller.viewport as List).itemRenderer = RedExcractItem;
    new PagedList(this, this.friendScroller, {
      items: () => App.share.redExcractVo.data ?? [],
      total: () => {
        // The server tells pages, not rows, so the total is open while pages remain: page 1 of 3
        // gives infinity, page 3 of 3 gives 0. Before the first answer 0 < 0 is false and also
        // gives 0.
        const { pageNum = 0, totalPage = 0 } = App.share.redExcractVo;
        return pageNum < totalPage ? Number.POSITIVE_INFINITY : 0;
      },
      ask: (page, size) => ShareMsgProxy.sendRedExcract(0, page, size),
      events: GEvent.SHARED_INFO_UPDATE,
      size: PAGE,
      again: askForFirst,
    });
  }

  override initEvent(): void {
    this.extractBtn.addEventListener(Events.TOUCH_TAP, this.__extractHandler, this);
    this.listen(GEvent.SHARED_INFO_UPDATE, this.update);
  }

  override initData(): void {
    askForFirst();
    this.update();
  }

  override removeEvent(): void {
    // The pages gathered so far are dropped, so the next opening begins with an empty list; num
    // and money stay.
    App.share.redExcractVo.data = undefined;
  }

  private update(): void {
    const money = tokensIn();
    this.haveLab.text = Language.getString('share_have', App.share.redExcractVo.num ?? 0);
    this.moneyLab.text = marked(money.toFixed(2));
    showDue(this.extractBtn, isPotFull());
    setScene(this, {
      name: Language.getString('share_pot'),
      note: Language.getString('share_tokens'),
      value: marked(money.toFixed(2)),
    });
  }

  private __extractHandler(): void {
    // Below one whole token the player gets a tip and nothing is sent.
    if (!isPotFull()) msgTip(Language.getString('share_pot_low'));
    else sendOnce(this, () => ShareMsgProxy.sendRedExcract(1), GEvent.SHARED_INFO_UPDATE);
  }
}
