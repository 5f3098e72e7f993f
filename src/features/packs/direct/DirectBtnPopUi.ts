import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { inTime } from '#core/time/inTime';
import { ArrayCollection, type DisplayObject, type List, tiles } from '#engine';
import { BarPopup } from '#hud/base/BarPopup';
import { SceneType } from '#scene/SceneType';
import { DirectBuyPopUi } from './DirectBuyPopUi.ts';

/** Wide enough for the name of an offer. */
const BUTTON = { width: 92, height: 64 } as const;
const GAP = 6;
const MARGIN = 13;
const MOST_COLUMNS = 3;

/** How many buttons stand side by side, and how large their panel is. */
export function panelOf(count: number, room: number): { columns: number; width: number; height: number } {
  const [across, down] = [BUTTON.width + GAP, BUTTON.height + GAP];
  const columns = Math.max(1, Math.min(Math.floor((room - MARGIN) / across), MOST_COLUMNS, count));
  const height = Math.ceil(count / columns) * down + 3 * MARGIN;
  return { columns, width: columns * across + 2 * MARGIN, height };
}

/** Beside the button in the column: all offers that are open to the player now. */
export class DirectBtnPopUi extends BarPopup {
  declare btnList: List;

  override preData(anchor?: DisplayObject): void {
    if (anchor) Object.assign(this, anchor.localToGlobal(5, 30));
  }

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.CLOSE_DIRECT, this.dispose);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.showOffers);
  }

  override initData(): void {
    if (App.funny.directTriggerVo.map(showOnce).some(Boolean)) this.dispose();
    else this.showOffers();
  }

  private readonly showOffers = inTime(this, () => {
    const offers = App.funny.directTriggerVo.filter((offer) => App.funny.checkDirectBuy(offer));
    if (!offers.length) {
      this.dispose();
      return;
    }
    const { columns, width, height } = panelOf(offers.length, (this.stage?.width ?? Infinity) - this.x);
    this.btnList.layout = tiles({ columns, gap: GAP });
    this.btnList.dataProvider = new ArrayCollection(offers);
    Object.assign(this, { width, height });
  });
}

/** Some offers open by themselves, once, while the player is on the way. */
function showOnce(offer: FunnyVo): boolean {
  const asks = offer.actData.p2 === 1 && Number(offer.p1) === 1;
  if (!asks || App.scene.sceneType !== SceneType.CHAPTER) return false;
  offer.actData.p2 = 0;
  const isOpen = App.funny.checkDirectBuy(offer);
  if (isOpen) App.ui.popup(null, DirectBuyPopUi, null, offer);
  return isOpen;
}
