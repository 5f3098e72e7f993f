import { App } from '#core/App';
import { openSdk } from './openSdk.ts';

/** The customer service of some channels, which only their own script knows. @protocol */
export class WXZhiMaManager {
  /** Opens the conversation, and tells the service who speaks. */
  openWXZhiMa(): void {
    const channel = openSdk().platformSdk;
    const open = channel?.openCustomerServiceConversation;
    if (typeof open !== 'function') return;
    const sessionFrom = JSON.stringify({ params: `user_name=${App.playerVo.name}` });
    open.call(channel, { sessionFrom });
  }
}
