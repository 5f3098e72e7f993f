/*
 * Announces the rebirth feature to the game: its growths, rules, guide, hub tab and the top bar
 * entry for the peak. The page and the entry both depend on isBeforePeak, so they change over
 * together.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { turnupTabs } from '../ladders/turnupTabs.ts';
import { NoviceReincarnate } from './NoviceReincarnate.ts';
import { isBeforePeak, peak, rebirths } from './rebirth.ts';
import { rebirthRules } from './rules.ts';

/**
 * Shared by the jump and the top bar entry, so both land on the same tab.
 */
const openRebirth = () => void App.ui.openMain(UIConst.TURNPALL, turnupTabs.revolve.index);

/**
 * Declares the check that the entry below names in its dot.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkPeakComplateRed(): boolean;
  }
}

/**
 * The page is imported only when its tab asks for the view. The entry listens to the same three
 * events on which the page redraws.
 */
export default defineFeature({
  growth: { rebirths, peak },
  rules: rebirthRules,
  jumps: { [way.rebirth]: openRebirth },
  guides: { ID_REINCARNATE: NoviceReincarnate },
  fulfilments: {
    [Measure.REBIRTH]: { screen: UIConst.TURNPALL, when: () => RedPointUtils.checkRevolveLifeRedPoint() },
  },
  tabs: {
    [UIConst.TURNPALL]: [
      { ...turnupTabs.revolve, id: 'RevolveLifeFrame', view: () => import('./RevolveLifeFrame.ts') },
    ],
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.PEAK,
      place: 980,
      label: 'rebirth_peak_entry',
      open: openRebirth,
      show: isBeforePeak,
      dot: 'checkPeakComplateRed',
      events: [GEvent.GOODS_UPDATE, GEvent.REVOLVELIFE_UPDATE, GEvent.ACTIVE_PEAK],
    },
  ],
});
