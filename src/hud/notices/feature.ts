import { complete } from '#boot/base/viewHooks';
import { defineFeature } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { ChatVO } from '#core/player/ChatVO';
import { GEvent } from '#core/tables/GEvent';
import { ChatNoticeView } from './ChatNoticeView.ts';
import { TipPopManager } from './TipPopManager.ts';
import { TopBulletinBar } from './TopBulletinBar.ts';

declare module '#core/App' {
  interface Services {
    /** The class itself: its static member asks. */
    chatNotice: typeof ChatNoticeView;
  }
}

export default defineFeature({
  services: { chatNotice: () => ChatNoticeView },
  popups: { FuchaungPopUi: () => import('./FuchaungPopUi.ts') },
  setup() {
    DispatcherManager.addListener(GEvent.CHAT_UPDATE, (line: ChatVO) =>
      TopBulletinBar.instance.__chatDataUpdateHandler(line),
    );
    // It hears of tasks and chapters from the first one on.
    complete(TipPopManager.instance);
  },
});
