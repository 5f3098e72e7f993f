import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Events, type Group } from '#engine';
import { EntryBtn } from '../base/EntryBtn.ts';
import { openEntry } from '../base/entries.ts';
import { type Offer, offers, runs } from './activities.ts';

const POPUP = 'DiscountGifView';

/** The button of one flash sale. It beckons until it is first tapped. */
class TopDiscountGif extends EntryBtn {}

/** A button for each flash sale that runs, as long as there is something left in it. */
export class FlashSales {
  readonly seckillBtnDic = new Map<Offer['id'], TopDiscountGif>();

  constructor(private readonly column: Group) {}

  get lit(): boolean {
    return [...this.seckillBtnDic.values()].some((button) => button.showRedPoint);
  }

  update(): void {
    for (const [id, button] of this.seckillBtnDic) {
      const offer = offers.findFunnyVoById(id);
      if (offer && isOpen(offer)) continue;
      this.seckillBtnDic.delete(id);
      button.dispose();
    }
    if (!App.topToolsBar.checkDiscountGif() || !App.ui.hasPopup(POPUP)) return;
    for (const offer of offers.discountGifDic) {
      if (!this.seckillBtnDic.has(offer.id) && isOpen(offer)) this.add(offer);
    }
  }

  private add({ id, backicon }: Offer): void {
    const button = GObj.create(TopDiscountGif, {
      bar: 'left',
      type: backicon ?? 'seckill2_left',
      family: 'shop',
      label: 'left_flash_sale',
      litAtFirst: true,
      open: () => App.ui.popupByName(null, POPUP, offers.findFunnyVoById(id)),
    });
    button.addEventListener(Events.TOUCH_TAP, () => openEntry(button.entry));
    this.seckillBtnDic.set(id, button);
    this.column.addChild(button);
  }
}

/** Something is left, and the sale before it, if there is one, is over. */
function isOpen(offer: Offer): boolean {
  const { id, p4 } = offer;
  return runs(offer) && !offers.determineSeckillFunnyBuy(id) && (!p4 || offers.determineSeckillFunnyBuy(p4));
}
