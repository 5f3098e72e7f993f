/*
 * Registers the couple's frame, its marriage tab and the red dot rule for the whole. Dots travel
 * upwards: the tab's rule combines four causes, and allCpRedHandler then asks whether any tab of
 * the frame is red.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { isAnyTabRed } from '#widgets/base/tabs';
import { isCalledToWall } from '../core/callToWall.ts';
import { isRepairDue, isRingDue } from '../ring/rules.ts';
import { coupleTabs } from './coupleTabs.ts';

/**
 * In allCpRedHandler the opening check stands first, so the tabs aren't asked while the couple's
 * pages are still closed to the player.
 */
export default defineFeature({
  frames: { [UIConst.CPFRAME]: () => import('./CpFrame.ts') },
  tabs: {
    [UIConst.CPFRAME]: [
      {
        ...coupleTabs.marriage,
        id: 'CpMarriageFrame',
        view: () => import('./CpMarriageFrame.ts'),
        dot: {
          rule: anyRed(isCalledToWall, isRepairDue, isRingDue, 'checkMarryGift'),
          events: [
            ...HELD_EVENTS,
            GEvent.CP_CPINFO,
            GEvent.CP_WALL_PROPOSEINFO,
            GEvent.DOUBLE_REPAIR_INFO,
            GEvent.RING_SKILL_UPDATEINFO,
            GEvent.RING_UPDATEINFO,
            GEvent.MARRY_GIFT_STATE,
          ],
        },
      },
    ],
  },
  rules: { allCpRedHandler: () => App.godScript.checkOpenCP() && isAnyTabRed(UIConst.CPFRAME) },
});
