/*
 * Hands WonRecords the public notices of big finds, together with the way to ask for them and the
 * time of the last request.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GApp } from '#core/GApp';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { WonRecords } from '#widgets/prizes/WonRecords';

const KEY = 'red_packet_big_record';

/** Who has found much in a red bag, passing by. */
export class RedBagRecordView extends WonRecords {
  override initData(): void {
    const { redbagInfo } = App.chat;
    this.show({
      lines: () => redbagInfo.notices,
      none: Language.getString('bags_nobody'),
      event: GEvent.RED_BAG_NOTICS_UPDATE,
      // The time is kept in redbagInfo, not in the view, so it outlasts this view. Before any
      // request it reads as 0.
      ask: () => {
        redbagInfo.crossTime = GApp.timer;
        CommonMsgProxy.getUiData(KEY);
      },
      asked: () => redbagInfo.crossTime ?? 0,
    });
  }
}
