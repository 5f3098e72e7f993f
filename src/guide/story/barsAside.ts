import { App } from '#core/App';
import { contributedTable } from '#core/contributions';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import type { BarView } from '#hud/base/BarView';

/**
 * Takes the bars away while a story plays, and brings back those that it took. A story without a word ends before it
 * has said that it begins: so both events ask whether one plays now.
 */
export function putBarsAside(): void {
  let taken: BarView[] = [];
  const arrange = () => {
    if (!App.story.storyInfo.currNameId) {
      for (const bar of taken) bar.show();
      taken = [];
    } else if (!taken.length) {
      taken = Object.values(contributedTable('bars'))
        .map(instanceOf)
        .filter((bar) => bar.parent);
      for (const bar of taken) bar.hide();
    }
  };
  DispatcherManager.addListener(GEvent.UI_OUT, arrange);
  DispatcherManager.addListener(GEvent.UI_ENTER, arrange);
}
