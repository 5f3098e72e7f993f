/*
 * Shows what a caught box may hold and counts down to the second at which it can be opened. Bag id
 * and second come in with the popup; the button sends the opening and closes the popup.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { sendOnce } from '#core/net/sendOnce';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { GEvent } from '#core/tables/GEvent';
import { type Button, Events } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { layerOf, qualityOf, Shot } from './activities.ts';

/** A box that was caught: what may be in it, and when it opens. It opens with its bag and that second. */
export class ArcheryPopui extends PopUI {
  declare goodsList: PreviewList;
  declare timeLab: TimeLabel;
  declare openBtn: Button;
  private bag = 0;

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, () => {
      const send = () => PlayerMsgProxy.sendArchery(this.bag, Shot.OPEN);
      // Closes only if the request has gone out; otherwise the popup stays and the player can tap
      // again.
      if (sendOnce(this, send, GEvent.FUNNY_USER_UPDATE)) this.dispose();
    });
  }

  protected override draw(id?: unknown, end?: unknown): void {
    this.completeSkin();
    this.bag = Number(id) || 0;
    const bag = App.funny.archeryVo?.bagList.find((one) => one.id === this.bag);
    // The key is made of range and quality. If the bag is no longer there, the preview stays
    // empty.
    this.goodsList.goods = bag
      ? TemplateManager.getPreviewGInfoByKey(`598_${layerOf(bag)}_${qualityOf(bag)}`)
      : [];
    const second = Number(end) || 0;
    // A box that is due can be opened at once. For the others the button waits for `onEnd` below.
    this.openBtn.enabled = App.clock.serverSecond >= second;
    this.timeLab.countTo(second, {
      over: 'archery_ready',
      onEnd: () => {
        this.openBtn.enabled = true;
      },
    });
  }
}
