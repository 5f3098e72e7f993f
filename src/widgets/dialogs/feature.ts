import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { defineFeature } from '#core/contributions';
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

declare module '#core/text/textKeys' {
  interface TextKeys {
    connection_lost: 0;
    connection_reload: 0;
    look_activated: 0;
    look_evolved: 0;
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
  boxes: { 407: ({ total }) => CommonMsgProxy.getTreasureHeaven(total) },
});
