/*
 * Registers the collection with the game: its manager as App.gather, the message that fills the
 * record, the growth with its red point, the lesson, the task's way and the dialogs. An incoming
 * message updates the record and raises GATHER_INFO_UPDATE, on which the open dialog redraws
 * itself.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { roleDoors } from '../role/roleDoors.ts';
import { collection } from './collection.ts';
import { GatherManager } from './GatherManager.ts';
import { NoviceNodeRoleGatherEquip } from './NoviceNodeRoleGatherEquip.ts';

declare module '#core/App' {
  interface Services {
    gather: GatherManager;
  }
}

/**
 * Partial, because a message may carry just some of the record's fields.
 */
declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.GatherMsgProxy.message666]: Partial<typeof App.gather.record>;
  }
}

class GatherMsgProxy extends stateMessages({
  [Incoming.GatherMsgProxy.message666]: {
    // A function, so App.gather is looked up when it is needed and not while this module loads.
    record: () => App.gather.record,
    event: GEvent.GATHER_INFO_UPDATE,
  },
}) {}

/** Worn gear counts: better pieces may be what lacks. */
const mayRaise = () =>
  partsOf(collection).some((suit) => canRaise(collection, suit)) || RedPointUtils.checkMoreEquipRedPoint();

/**
 * The red point rule takes a position from 0 and turns it into a suit's number, so position 0 asks
 * about suit 1. The dialogs are imported on demand, which keeps their code out of the start.
 */
export default defineFeature({
  services: { gather: GatherManager },
  proxies: [GatherMsgProxy],
  growth: { collection },
  rules: { checkGatherPointByIndex: (position) => canRaise(collection, position + 1) },
  guides: { ID_ROLE_GATHER_ARRAY: NoviceNodeRoleGatherEquip },
  fulfilments: { [Measure.COLLECTION]: { screen: UIConst.ROLE, when: mayRaise } },
  entries: [{ bar: 'top', type: TopButtonType.SUIT_GATHER, ...roleDoors.gatherBtn }],
  jumps: { [way.collection]: () => void App.ui.popupByName(UIConst.ROLE, 'GatherFramePopUi') },
  popups: {
    GatherFramePopUi: () => import('./GatherFramePopUi.ts'),
    GatherSuitAttributeView: () => import('./GatherSuitAttributeView.ts'),
  },
});
