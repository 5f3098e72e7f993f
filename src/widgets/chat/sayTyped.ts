import { App } from '#core/App';
import { ChatInput } from '#core/chat/ChatInput';
import type { Listener } from '#core/events/GDispatcher';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type TextInput } from '#engine';

const ENTER = 13;

/** A view where the player says something. */
interface TalkView extends Listener {
  sendLab: TextInput;
  sendBtn: Button;
}

/**
 * Says what is typed, as far and as often as the player may: by the button, or by Enter while he writes. The talks below
 * the view may have words begun that are meant for others.
 */
export function sayTyped(view: TalkView, say: (text: string) => void): void {
  const input = new ChatInput();
  const { prompt } = view.sendLab;
  // Nobody types what he can't say yet.
  const invite = () => {
    const { CHAT_CH } = StaticData;
    const isOpen = standing.chapter() >= CHAT_CH;
    view.sendLab.prompt = isOpen ? prompt : Language.getString('chat_opens', CHAT_CH);
    view.sendBtn.skinState = isOpen ? undefined : 'later';
  };
  invite();
  view.listen(GEvent.CHAPTER_CHANGE, invite);
  const send = () => {
    const { text } = view.sendLab;
    // Enter works under the notice of a lost connection, too. The words wait until they can go.
    if (!App.socket.isConnected()) return;
    if (text.trim() && input.submit(text, say)) view.sendLab.text = '';
  };
  view.sendBtn.addEventListener(Events.TOUCH_TAP, send, view);
  view.listen(GEvent.KEYBOARD_KEYDOWN, ({ keyCode }: { keyCode: number }) => {
    if (keyCode === ENTER && view.sendLab.focused) send();
  });
}
