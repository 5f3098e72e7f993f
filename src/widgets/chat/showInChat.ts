import { App } from '#core/App';
import { ChatMsgProxy } from '#core/chat/ChatMsgProxy';
import { HORNLESS_VIP, type ItemShow } from '#core/chat/ItemShow';
import { chapter } from '#core/gates/gates';
import { type Gate, gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { Alert } from '../dialogs/Alert.ts';
import { OutputAlert } from '../dialogs/OutputAlert.ts';

/**
 * Shows the world something that the player has raised, by master type, sub type and grade. The world hears of one thing
 * at a time; whoever comes too early reads so.
 */
export function showInChat(item: ItemShow): void {
  if (!App.chat.mayShowItem()) return;
  ChatMsgProxy.sendItemShow({ star: 0, pro: '1', cap: 1, sumCap: 1, sw: 0, ...item });
  msgTip(Language.getString('chat39'));
}

/** The same for what only grown players with a horn can show. They are asked first. */
export function askToShow(name: string, item: ItemShow): void {
  const { CHAT_CH, CHAT_GRADE, CHAT_VIP, TID_HORN_ID } = StaticData;
  const isGrown = () => standing.level() >= CHAT_GRADE && standing.vip() >= CHAT_VIP;
  const isFree = standing.vip() >= HORNLESS_VIP;
  const horn: Gate = {
    test: () => App.chat.horn > 0 || isFree,
    refuse: () => OutputAlert.show(TID_HORN_ID, 1),
  };
  const gates = [
    chapter(CHAT_CH),
    gate(isGrown, 'public142', CHAT_GRADE, CHAT_VIP),
    gate(() => item.gr > 0, 'role45'),
    horn,
  ];
  if (!passes(...gates) || !App.chat.mayShowItem()) return;
  const question = Language.getString('chat38', name);
  const cost = isFree ? '' : `\n${Language.getString('chat_show_cost', App.chat.horn)}`;
  Alert.show(question + cost, null, null, () => showInChat(item));
}
