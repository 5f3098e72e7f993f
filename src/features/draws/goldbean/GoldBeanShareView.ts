/*
 * Fills a tab with a row of seats and, below it, the bean tasks that are about sharing. The tasks
 * are read once in `initData`, and their rows redraw themselves; the seats also follow
 * `SHARE_DOGZ_UPDATE`, through one collection that stays bound to its list.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import type { Seat } from '#widgets/teams/PlayerSeat';
import { SharePlayerItem, seatsOf } from '../../sharing/hub/SharePlayerItem.ts';
import { beansTime } from './beansTime.ts';
import { GoldBeanTaskItem } from './GoldBeanTaskView.ts';

const SHARING = 2;
const SEATS = 5;

/** Beans for telling others of the game, and who has come by it. */
export class GoldBeanShareView extends BaseUI {
  declare itemGroup: List;
  declare itemList: List;
  private readonly seats = new ArrayCollection<Seat>();

  override initView(): void {
    this.itemGroup.itemRenderer = GoldBeanTaskItem;
    this.itemList.itemRenderer = SharePlayerItem;
    this.itemList.dataProvider = this.seats;
  }

  override initEvent(): void {
    this.listen(GEvent.SHARE_DOGZ_UPDATE, this.showFriends);
  }

  override initData(): void {
    setScene(this, { name: Language.getString('bean_share_name'), relic: 'letter' });
    // Without a lucky event the end is undefined, and `beansTime` then falls back to the end of
    // the stall.
    beansTime(this, App.funny.goldBeanLucky?.endTime);
    const tasks = Object.values(App.task.goldBeanTaskDict).filter(
      ({ taskTemplate }) => Number(taskTemplate.p2) === SHARING,
    );
    this.itemGroup.dataProvider = new ArrayCollection(tasks.sort(App.task.taskCompareFun8));
    this.showFriends();
  }

  private showFriends(): void {
    const { goldBeanData = [] } = App.share;
    // There are five seats whatever has come in: with two records, places 2 to 4 get an empty
    // object; with seven, the last two are left out.
    this.seats.replaceAll(seatsOf(Array.from({ length: SEATS }, (_, place) => goldBeanData[place] ?? {})));
  }
}
