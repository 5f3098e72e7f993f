import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { whenConnected } from '#core/net/whenConnected';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { canTakeGift, type Gift, goodsOfGift, leadsOn } from './Gift.ts';

/**
 * The screen or tab of a `Gift`: what it brings, and the button that takes it. `giftScreens` makes it from the row, so
 * only a screen that does more than its row says is a class of its own. A popup has its look already, frames and tabs
 * bring one around `GiftParts`:
 *
 *     SecureFrame: <Frame family="clan" scene={{ … }} titleKey="…"><GiftParts /></Frame>
 */
export abstract class GiftFrame extends BaseUI {
  declare goodsList: List;
  /** What there is to know; its skin says it. */
  declare descLab: Label | undefined;
  declare getBtn: Button;
  /** Takes the place of the button afterwards. */
  declare getImg: DisplayObject;
  declare moreBtn: Button | undefined;
  abstract readonly gift: Gift;
  private wasTaken = false;

  /**
   * What a platform lets through may come late, or twice. While it asks the player, a phone may end the connection: he has
   * done his part, so the claim goes out afterwards.
   */
  protected readonly claimOnce = (): void => {
    const { claim, events } = this.gift;
    if (this.isOver) this.sayTaken();
    else sendOnce(this, () => whenConnected(claim), events[0]);
  };

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    const { texts, more } = this.gift;
    this.getBtn.label = Language.getString(texts?.claim ?? '104');
    if (this.moreBtn && more) this.moreBtn.label = Language.getString(more.label);
  }

  override initEvent(): void {
    const { gift } = this;
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.__getHandler, this);
    this.moreBtn?.addEventListener(Events.TOUCH_TAP, () => gift.more?.go(this.claimOnce));
    this.listen(gift.events, this.__changeHandler);
    dots(this, { on: this.getBtn, rule: () => canTakeGift(gift) && leadsOn(gift), events: gift.events });
  }

  override initData(): void {
    this.wasTaken = this.gift.isTaken();
    this.goodsList.dataProvider = new ArrayCollection(goodsOfGift(this.gift));
    this.showState();
  }

  private showState(): void {
    const { isTaken, more, stays } = this.gift;
    const hasMore = !!more && !isTaken() && (more.show?.() ?? true);
    showPart(this.getBtn, (!this.isOver || !!stays) && !(hasMore && more.instead));
    showPart(this.getImg, isTaken());
    this.getBtn.skinState = leadsOn(this.gift) ? undefined : 'later';
    if (this.moreBtn) showPart(this.moreBtn, hasMore);
    // The larger button is the one that leads on now.
    this.skinState = hasMore && !canTakeGift(this.gift) ? 'ahead' : undefined;
  }

  private __changeHandler(): void {
    const { texts, isTaken, closes } = this.gift;
    this.showState();
    // Of other gifts it hears, too, also while another tab is on show.
    const isNew = isTaken() && !this.wasTaken;
    this.wasTaken = isTaken();
    if (!isNew) return;
    if (closes) GObj.disposeObject(this);
    if (texts?.thanks) Alert.show(Language.getString(texts.thanks), null, Alert.YES);
  }

  protected __getHandler(): void {
    const { gift, claimOnce } = this;
    const { texts, through } = gift;
    if (this.isOver) this.sayTaken();
    else if (!through && !canTakeGift(gift)) msgTip(Language.getString(texts?.closed ?? '406'));
    else withBagRoom(goodsOfGift(gift), through ? () => through(claimOnce) : claimOnce);
  }

  /** There is nothing more to claim. */
  private get isOver(): boolean {
    return this.gift.isTaken() && !this.gift.again?.();
  }

  private sayTaken(): void {
    msgTip(Language.getString(this.gift.texts?.taken ?? 'public127'));
  }
}
