import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { WonRecords } from '#widgets/prizes/WonRecords';

/** Whose VIP grade has kept shares whole, passing by. The server tells it with each bag that the player opens. */
export class RedBagVipRecordView extends WonRecords {
  override initData(): void {
    const { redbagInfo } = App.chat;
    this.show({
      lines: () => redbagInfo.vipNotices,
      none: Language.getString('bags_nobody'),
      event: GEvent.RED_BAG_VIP_NOTICS_UPDATE,
    });
  }
}
