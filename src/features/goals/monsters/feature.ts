/*
 * Hooks the hunt into the game: its manager as a service, its message proxy, its frame, its dot
 * rule and its entry in the top bar. The entry shows while the manager says that the hunt is open.
 * The frame is loaded on demand by a dynamic import.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { MonterRecordManager } from './MonterRecordManager.ts';
import { MonterRecordMsgProxy } from './MonterRecordMsgProxy.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    monterRecord: MonterRecordManager;
  }
}

const FRAME = 'MonterRecordFrame';

/**
 * The name declared here is the one defined under rules and named by the entry's dot, so the three
 * must agree.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkMonterRecord(): boolean;
  }
}

export default defineFeature({
  services: { monterRecord: MonterRecordManager },
  proxies: [MonterRecordMsgProxy],
  frames: { [FRAME]: () => import('./MonterRecordFrame.ts') },
  rules: { checkMonterRecord: () => App.monterRecord.checkMonterRecord() },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.MONTERRECORD,
      place: 230,
      label: 'monsters_entry',
      open: () => App.ui.openMain(FRAME),
      show: () => App.monterRecord.isOpen,
      dot: 'checkMonterRecord',
      events: [GEvent.MONTER_RECORD_UPDATE, GEvent.TASK_MONTERRECORD_UPDATE],
    },
  ],
});
