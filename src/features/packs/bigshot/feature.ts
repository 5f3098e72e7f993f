/*
 * Registers the activities, the frame, the button in the top bar and the rules for its red dot.
 * The dot asks checkBigShotRp, which asks the rule for a single bag about each reward in turn.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { exchange, month, treasure, week } from './activities.ts';
import { BigShotData } from './BigShotData.ts';
import './parts.ts';

/** The points of today reach for it, and nobody has fetched it. */
function checkBigShotBagRp(bag: object): boolean {
  const { status, conditionList } = bag as FunnyBagData;
  // A bag without a condition needs 0 points and is due at once.
  const need = conditionList[0]?.value ?? 0;
  return status !== BagStatus.DONE && App.funny.bigShotData.getExchangScore() >= need;
}

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBigShotRp(): boolean;
    checkBigShotBagRp(bag: object): boolean;
  }
}

export default defineFeature({
  activities: [treasure, exchange, week, month],
  // The one instance that views and rules reach as App.funny.bigShotData.
  funny: () => ({ bigShotData: new BigShotData() }),
  frames: { BigShotFrame: () => import('./BigShotFrame.ts') },
  rules: {
    checkBigShotBagRp,
    checkBigShotRp: () => {
      const [record] = App.funny.bigShotScore;
      // Without a record, or with one that does not exist at present, there is no dot, whatever
      // the bags say.
      return !!record?.isExist && record.bagList.some((bag) => RedPointUtils.checkBigShotBagRp(bag));
    },
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.BIG_SHOT,
      place: 610,
      label: 'bigshot_entry',
      open: () => App.ui.openMain('BigShotFrame'),
      activity: week,
      dot: 'checkBigShotRp',
    },
  ],
});
