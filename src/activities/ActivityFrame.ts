import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import type { Label, ToggleButton } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { afterDraw } from '#widgets/dialogs/afterDraw';
import { closeAsOver } from '#widgets/dialogs/closeAsOver';
import type { Activity } from './Activity.ts';
import { hasOffers } from './bags.ts';
import { FunnyTopBtn } from './FunnyTopBtn.ts';
import type { FunnyVo } from './FunnyVo.ts';
import { words } from './words.ts';

/**
 * A frame of activities that run side by side: each has a tab with its page, comes when it begins and goes when the
 * server no longer tells of it. It opens with the place of a tab or the id of an activity.
 *
 *     export class CelebrationFrame extends ActivityFrame {
 *       override readonly activities = [celebrity, celebrityRank];
 *     }
 */
export class ActivityFrame extends TabFrame {
  declare titleLab: Label;
  /** The kinds that it shows, in their order. */
  protected readonly activities: readonly Activity[] = [];
  private readonly records = new Map<string, FunnyVo>();

  override initEvent(): void {
    super.initEvent();
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.__deliveryHandler);
    this.listen(GEvent.FUNNY_USER_UPDATE, this.updateTabs);
  }

  /** A button may lead here when all activities are over: then the frame says so and closes, once `preData` has run. */
  override initData(): void {
    super.initData();
    later(this, 0, () => {
      if (!this.isOver) return;
      msgTip(Language.getString('public035'));
      GObj.disposeObject(this);
    });
  }

  override preData(target?: unknown, ...params: unknown[]): void {
    const place = this.shown.findIndex(({ id }) => id === Number(target));
    super.preData(place < 0 ? Number(target) || 0 : place, ...params);
  }

  override updateTabs(): void {
    super.updateTabs();
    for (const button of this.tabButtons)
      button.data = App.funny.findFunnyVoById(button.data?.id ?? 0) ?? button.data;
  }

  /** The activities that have a tab now. */
  protected get shown(): FunnyVo[] {
    return this.activities.flatMap((row) =>
      App.funny
        .running(row)
        .filter(hasOffers)
        .sort((a, b) => a.sort - b.sort),
    );
  }

  protected recordOf({ id }: Tab): FunnyVo | undefined {
    return this.records.get(id);
  }

  protected override findTabs(): Tab[] {
    return this.shown.flatMap((record, index): Tab[] => {
      const { page } = App.funny.rowOf(record) ?? {};
      const id = `activity_${record.id}`;
      this.records.set(id, record);
      return page ? [{ id, index, button: `${id}Btn`, view: page }] : [];
    });
  }

  protected override createButton(tab: Tab): ToggleButton {
    const button = new FunnyTopBtn();
    button.data = this.recordOf(tab) ?? null;
    return super.createButton(tab, button);
  }

  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(this.recordOf(tab));
    return view;
  }

  /** Another activity was chosen: the frame takes its name. */
  protected override tabShown(tab: Tab): void {
    const record = this.recordOf(tab);
    if (!record) return;
    this.titleLab.text = words(record.backname) || words(record.describe);
  }

  /** What has ended leaves, and the frame with the last of them. */
  private __deliveryHandler(): void {
    if (this.isOver) closeAsOver(this, () => this.isOver);
    else afterDraw(this, () => this.readTabs());
  }

  private get isOver(): boolean {
    return !this.shown.length;
  }

  private get tabButtons(): FunnyTopBtn[] {
    return (this.tabGroup?.children ?? []).filter((button) => button instanceof FunnyTopBtn);
  }
}
