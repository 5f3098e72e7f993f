import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { Language } from '#core/text/Language';
import { GiftFrame } from '#widgets/gifts/GiftFrame';
import { gifts } from './gifts.ts';

/** Seconds between two questions to the platform. */
const PAUSE = 5;

/** Asks WeChat for its messages of the game. What follows from the answer, the platform's manager knows. */
export class SubscribePopui extends GiftFrame {
  override readonly gift = gifts.SubscribePopui;
  private lastClick = 0;

  protected override __getHandler(): void {
    const { serverSecond } = App.clock;
    if (serverSecond - this.lastClick < PAUSE) {
      msgTip(Language.getString('store003'));
      return;
    }
    this.lastClick = serverSecond;
    if (this.gift.isTaken()) return;
    const { tavrelSDK } = App;
    const answered = (answer?: Parameters<typeof tavrelSDK.wxSubscriHandler>[0]) => {
      tavrelSDK.wxSubscriHandler(answer);
      GObj.disposeObject(this);
    };
    tavrelSDK.subscribe(answered, this, tavrelSDK.wxSubvo);
  }
}
