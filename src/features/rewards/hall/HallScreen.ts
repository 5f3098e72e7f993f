import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab } from '#widgets/base/tabs';
import { setScene } from '#widgets/figure/SceneView';

/** A hall of rewards, a page each. */
export abstract class HallScreen extends TabFrame {
  declare landImg: Image;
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
    const [relic, view] = PAGES[label ?? ''] ?? OTHERS;
    const [land] = String(this.landImg.source).split('-');
    this.landImg.source = `${land}-${view}.jpg`;
    setScene(this, {
      relic,
      name: label ? Language.getString(label) : '',
      note: '',
      value: '',
    });
  }
}

/** By the names of the tabs, which both halls share: the subject, and what stands around it at which hour. */
const PAGES: Readonly<Record<string, readonly [relic: string, view: string]>> = {
  hall_login: ['lanterns', 'pavilion-lantern-hall'],
  hall_online: ['hourglass', 'dusk-gate-stupa-time'],
  hall_bank: ['piggy-bank', 'dawn-pagoda-bush-bank'],
  hall_sign: ['wax-seal', 'mist-gate-pine-seals'],
  hall_landing: ['firework', 'dusk-pavilion-lantern-welcome'],
  hall_week_card: ['ticket', 'dawn-gate-willow-week'],
  hall_stone: ['hammer', 'rain-stupa-rock-stones'],
  hall_parcel: ['chest', 'frost-pagoda-lantern-parcel'],
  daily_code: ['key', 'aurora-gate-crystal-code'],
  daily_parcel: ['chest', 'frost-pagoda-lantern-parcel'],
  daily_meal: ['house', 'dawn-pavilion-broadleaf-meal'],
  secure_tab: ['shield', 'mist-gate-rock-safety'],
  supreme_tab: ['crown', 'dusk-pagoda-gate-supreme'],
  privilege_tab: ['imperial-crown', 'pagoda-maple'],
  time_tab: ['sands-of-time', 'dawn-stupa-rock-time'],
  peak_tab: ['polar-star', 'aurora-pagoda-pine-peak'],
  ten_tab: ['token', 'dusk-gate-lantern-ten'],
};
const OTHERS = ['gift', 'pavilion-lantern-hall'] as const;
