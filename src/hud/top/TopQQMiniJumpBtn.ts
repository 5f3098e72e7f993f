import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { DateUtil } from '#core/text/DateUtil';
import { later } from '#core/time/later';
import { EntryBtn } from '../base/EntryBtn.ts';

const WAIT = 1000;
/** The first days of a server, in which new players are shown the way. */
const FIRST_DAYS = 4;

/** The way into the platform's other entrance. A new player is led there as soon as the button is there. */
export class TopQQMiniJumpBtn extends EntryBtn {
  override initData(): void {
    super.initData();
    const { tavrelSDK, playerVo } = App;
    const isNew = tavrelSDK.wanbaSDK.isWanbaJH()
      ? !playerVo.isopen
      : tavrelSDK.isNew && DateUtil.getDayNumber() <= FIRST_DAYS;
    if (isNew) later(this, WAIT, () => SwitchHelps.openQQMiniJump());
  }
}
