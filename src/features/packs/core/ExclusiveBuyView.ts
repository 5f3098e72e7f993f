import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';

/** One offer after the other: the next one shows once this one is bought. */
export class ExclusiveBuyView extends ActivityPage {
  protected override bagsOf(): readonly FunnyBagData[] {
    return [App.funny.getExclusiveBagData()].filter((bag) => bag !== undefined);
  }
}
