/*
 * Opens a question before a player is put on the blacklist, and sends the request only from the
 * confirm callback.
 */
import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { gate, passes } from '#core/gates/passes';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { Alert } from '../dialogs/Alert.ts';

/** Asks whether the player wants to hear nothing more of somebody. */
export function askToBlock({ uid, name }: { uid: number | string; name: string }): void {
  const { BLACKLIST_LIMIT } = MaxLevel;
  // There must be strictly fewer entries than the limit: at the limit itself the gate fails and no
  // question appears.
  if (!passes(gate(() => App.chat.blacklistNum < BLACKLIST_LIMIT, 'chat_blocked_all', BLACKLIST_LIMIT)))
    return;
  Alert.show2({
    text: Language.getString('chat_block_ask', name),
    confirmCall: () => ChatMsgProxy.sendAddBlackList({ uid, name }),
  });
}
