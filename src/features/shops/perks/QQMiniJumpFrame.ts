import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { gifts } from './gifts.ts';

/** Beside the platform's other entrance, players find what the days there bring. */
export class QQMiniJumpFrame extends GiftFrame {
  override readonly gift = gifts.QQMiniJumpFrame;

  override initData(): void {
    if (!App.tavrelSDK.isQQGame()) CommonMsgProxy.getUiData('every_day_welfare');
    super.initData();
  }
}
