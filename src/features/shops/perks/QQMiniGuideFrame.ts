import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Image, Tween } from '#engine';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { gifts } from './gifts.ts';

/** From the right edge, where the platform has its menu. */
const RIGHT = 80;
const [HIGH, LOW] = [60, 90];
const MS = 1000;

/** An arrow shows where the platform's menu keeps the game at hand, until it is both on top and on the desktop. */
export class QQMiniGuideFrame extends GiftFrame {
  override readonly gift = gifts.QQMiniGuideFrame;

  override initData(): void {
    super.initData();
    const { wanbaSDK } = App.tavrelSDK;
    if (!wanbaSDK.qqgameHasTop() || !wanbaSDK.qqgameHasDesktop()) this.point();
  }

  private point(): void {
    const arrow = new Image();
    arrow.source = 'qqminiguide_json.qqminiguide_arrow_png';
    arrow.touchEnabled = false;
    arrow.right = RIGHT;
    arrow.y = HIGH;
    App.layer.topLayer.addChild(arrow);
    Tween.get(arrow, { loop: true }).to({ y: LOW }, MS).to({ y: HIGH }, MS);
    this.once(GEvent.DISPOSE, () => {
      Tween.removeTweens(arrow);
      GObj.disposeObject(arrow);
    });
  }
}
