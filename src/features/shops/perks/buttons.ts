import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { whenConnected } from '#core/net/whenConnected';
import { isRoadFree } from '#core/player/onFreeRoad';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { EntryBtn } from '#hud/base/EntryBtn';
import { openEntry } from '#hud/base/entries';
import { Alert } from '#widgets/dialogs/Alert';
import type { Gift } from '#widgets/gifts/Gift';
import { gifts } from './gifts.ts';
import { arrivals } from './launch.ts';

const WAIT = 1000;
/** The first days of a server, in which new players are shown the way. */
const FIRST_DAYS = 4;

/** Claims a gift for the way by which the player has just come. Thanks follow once the server has given it. */
function claimOnArrival(gift: Gift): void {
  const thank = () => {
    if (!gift.isTaken()) return;
    DispatcherManager.removeListener(GEvent.PRIVILEGE_REWARD_UPDATE, thank);
    Alert.show(Language.getString('platform2'), null, Alert.YES);
  };
  DispatcherManager.addListener(GEvent.PRIVILEGE_REWARD_UPDATE, thank);
  whenConnected(gift.claim);
}

/** Members find the screen of their gift open, again and again until it is taken: as soon as they have a moment. */
export class MemberGiftBtn extends EntryBtn {
  private isDue = true;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.PRIVILEGE_REWARD_UPDATE, () => {
      this.isDue = true;
    });
    this.listen(KsEvent.HEARTBEAT, this.invite);
  }

  private invite(): void {
    if (!this.isDue || !this.showRedPoint || !isRoadFree()) return;
    this.isDue = false;
    openEntry(this.entry);
  }
}

export class TopWanbaJumpBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    const gift = gifts.WanbaJumpFrame;
    if (arrivals.WanbaJumpFrame() && !gift.isTaken()) claimOnArrival(gift);
  }
}

/** The way into the platform's other entrance. A new player is led there as soon as the button is there. */
export class TopQQMiniJumpBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    const gift = gifts.QQMiniJumpFrame;
    const { tavrelSDK, playerVo } = App;
    const isNew = tavrelSDK.wanbaSDK.isWanbaJH()
      ? !playerVo.isopen
      : tavrelSDK.isNew && DateUtil.getDayNumber() <= FIRST_DAYS;
    if (arrivals.QQMiniJumpFrame() && !gift.isTaken()) claimOnArrival(gift);
    else if (isNew) later(this, WAIT, () => SwitchHelps.openQQMiniJump());
  }
}

/** The channel may bring the picture of its own button. */
export class TopAwySvipBtn extends EntryBtn {
  protected override showIcon(key: string): void {
    const picture = App.tavrelSDK.getAllStatus('buttonIcon');
    if (typeof picture === 'string') this.iconView.source = picture;
    else super.showIcon(key);
  }
}
