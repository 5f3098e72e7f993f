/*
 * Hooks the dialogs into the app: their services, one config table and the claim requests of two
 * kinds of box. Alert and OutputAlert are handed over as classes, MessageTipManager as its shared
 * instance. The bare import of parts.ts is there for its side effect, registering the widgets by
 * name.
 */
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { defineFeature } from '#core/contributions';
import { TaskMsgProxy } from '#core/tasks/TaskMsgProxy';
import { ActivateTipManager } from './ActivateTipManager.ts';
import { Alert } from './Alert.ts';
import { ConnectionNotice } from './ConnectionNotice.ts';
import { MessageTipManager } from './MessageTipManager.ts';
import { OutputAlert } from './OutputAlert.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    /** The class itself: its static members ask. */
    alert: typeof Alert;
    msgtip: MessageTipManager;
    activateTip: ActivateTipManager;
    connectionNotice: ConnectionNotice;
    /** The class itself, as above. */
    outputAlert: typeof OutputAlert;
  }
}

declare module '#core/data/configShapes' {
  interface ConfigShapes {
    EXCHANGE_MATERIAL: 'rows';
  }
}

export default defineFeature({
  services: {
    alert: () => Alert,
    msgtip: () => MessageTipManager.instance,
    activateTip: ActivateTipManager,
    connectionNotice: ConnectionNotice,
    outputAlert: () => OutputAlert,
  },
  config: { EXCHANGE_MATERIAL: 'rows' },
  boxes: {
    // These boxes are claimed by the total they ask for, not by the progress made: 250 of 200
    // sends 200.
    407: ({ total }) => CommonMsgProxy.getTreasureHeaven(total),
    579: ({ total }) => TaskMsgProxy.sendChapter(total),
  },
});
