/*
 * Registers the pagoda with the core: its state, messages, activities, frame and entry in the top
 * bar. The frame is imported only when it is asked for.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { checkShiFangPoint, keyPacks, pagoda, pagodaRank } from './activities.ts';
import { ShiFangManager } from './ShiFangManager.ts';
import { ShiFangMsgProxy } from './ShiFangMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    shifang: ShiFangManager;
  }
}

/**
 * Lets the frame and its items call the rule through RedPointUtils with its type known.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkShiFangPoint(): boolean;
  }
}

export default defineFeature({
  services: { shifang: ShiFangManager },
  proxies: [ShiFangMsgProxy],
  activities: [pagoda, pagodaRank, keyPacks],
  frames: { [UIConst.SHIFANG]: () => import('./ShiFangFrame.ts') },
  rules: { checkShiFangPoint },
  entries: [
    {
      bar: 'top',
      type: 'shifang',
      label: 'shifang_entry',
      open: UIConst.SHIFANG,
      activity: pagoda,
      events: [GEvent.GOODS_UPDATE],
    },
  ],
});
