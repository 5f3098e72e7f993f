import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { canRaise } from '#core/growth/raiseState';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { way } from '#core/tasks/sample/ways';
import { roleDoors } from '../role/roleDoors.ts';
import { collection } from './collection.ts';
import { GatherManager } from './GatherManager.ts';
import { NoviceNodeRoleGatherEquip } from './NoviceNodeRoleGatherEquip.ts';

declare module '#core/App' {
  interface Services {
    gather: GatherManager;
  }
}

class GatherMsgProxy extends stateMessages({
  [Incoming.GatherMsgProxy.message666]: {
    record: () => App.gather.record,
    event: GEvent.GATHER_INFO_UPDATE,
  },
}) {}

export default defineFeature({
  services: { gather: GatherManager },
  proxies: [GatherMsgProxy],
  growth: { collection },
  rules: { checkGatherPointByIndex: (position) => canRaise(collection, position + 1) },
  guides: { ID_ROLE_GATHER_ARRAY: NoviceNodeRoleGatherEquip },
  entries: [{ bar: 'top', type: TopButtonType.SUIT_GATHER, ...roleDoors.gatherBtn }],
  jumps: { [way.collection]: () => void App.ui.popupByName(UIConst.ROLE, 'GatherFramePopUi') },
  popups: {
    GatherFramePopUi: () => import('./GatherFramePopUi.ts'),
    GatherSuitAttributeView: () => import('./GatherSuitAttributeView.ts'),
  },
});
