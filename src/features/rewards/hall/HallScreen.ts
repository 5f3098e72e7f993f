import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';

/** A hall of rewards, a page each. */
export abstract class HallScreen extends TabFrame {
  private shown = -1;

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.REWARD_INDEX, (index: number) => this.showTab(index));
    this.listen(GEvent.CLOSE_BTN_CLICK, () => App.ui.close(this.id));
  }

  /** The tab that it opens with comes into view once the row has its places. */
  override initData(): void {
    super.initData();
    later(this, 100, () => this.showTab(this.tabIndex));
  }

  override dispose(): void {
    if (!this.destory) App.rewardHall.isFristClose = false;
    super.dispose();
  }

  /** Views that have a subject of their own show it as they come. */
  protected override tabShown({ index, label }: Tab): void {
    if (index === this.shown) return;
    this.shown = index;
    setScene(this, {
      relic: RELICS[label ?? ''] ?? 'gift',
      name: label ? Language.getString(label) : '',
      note: '',
      value: '',
    });
  }
}

/** By the names of the tabs, which both halls share. */
const RELICS: Readonly<Record<string, string>> = {
  hall_login: 'lanterns',
  hall_online: 'hourglass',
  hall_bank: 'piggy-bank',
  hall_sign: 'calendar',
  hall_landing: 'firework',
  hall_week_card: 'ticket',
  hall_stone: 'hammer',
  hall_parcel: 'chest',
  daily_code: 'key',
  daily_parcel: 'chest',
  daily_meal: 'house',
  secure_tab: 'shield',
  supreme_tab: 'crown',
  privilege_tab: 'imperial-crown',
  time_tab: 'sands-of-time',
  peak_tab: 'polar-star',
  ten_tab: 'token',
};
