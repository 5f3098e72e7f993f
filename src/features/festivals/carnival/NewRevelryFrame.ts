import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TabFrame } from '#widgets/base/TabFrame';

/** What the server is asked for whenever the carnival opens. */
const DATA = ['open_carnival', 'BossFrame'];

/** The first eight days of a server: first victories, collections, and rewards for all that players do anyway. */
export class NewRevelryFrame extends TabFrame {
  constructor(id?: string) {
    super(id);
    for (const key of DATA) CommonMsgProxy.getUiData(key);
  }
}
