import { defineFeature } from '../contributions.ts';
import { ChatManager } from './ChatManager.ts';
import { ChatMsgProxy } from './ChatMsgProxy.ts';

declare module '#core/App' {
  interface Services {
    chat: ChatManager;
  }
}

declare module '#core/text/textKeys' {
  interface TextKeys {
    chat_sealed: 1;
  }
}

export default defineFeature({ services: { chat: ChatManager }, proxies: [ChatMsgProxy] });
