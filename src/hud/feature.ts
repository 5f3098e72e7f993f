/*
 * Puts the HUD's bars into the UI when the game is set up. `BARS` gives their order, and a name
 * for which no feature contributed a bar is passed over.
 */
import { App } from '#core/App';
import { contributedTable, defineFeature } from '#core/contributions';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { BARS } from './bars.ts';
import { signIcon } from './base/families.ts';

export default defineFeature({ setup: $barToolsInit, icons: { getTopToolsBtnIcon: signIcon } });

function $barToolsInit(): void {
  StaticData.IS_BANGSCREEN = true;
  const bars = contributedTable('bars');
  for (const name of BARS) {
    const bar = bars[name];
    if (bar) App.uiset.addBar(instanceOf(bar));
  }
}
