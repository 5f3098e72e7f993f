/*
 * Joins three views under one row of tabs, with a ground picture that changes with the tab.
 * Showing a tab clears the manager's state and swaps the picture; showing its view dispatches the
 * switch event.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import type { Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { fairyDot } from './rules.ts';

/**
 * Looked up by a tab's index, so the order must follow TABS: index 1 gets the merge ground.
 */
const GROUNDS = [
  'fairy_json.fairy_battlebg_png',
  'fairy_json.fairy_mergebg_png',
  'fairy_json.fairy_mbg_png',
] as const;

const TABS: readonly Tab[] = [
  {
    id: 'FairyHelpView',
    index: 0,
    button: 'helpBtn',
    label: 'fairy_01',
    // A function, so the view's module is loaded when this is called and not together with the
    // frame.
    view: () => import('./FairyHelpView.ts'),
    dot: fairyDot,
  },
  {
    id: 'FairyMergeView',
    index: 1,
    button: 'mergeBtn',
    label: 'fairy_02',
    view: () => import('./FairyMergeView.ts'),
  },
  {
    id: 'FairyMelthingView',
    index: 2,
    button: 'melthingBtn',
    label: 'fairy_03',
    view: () => import('./FairyMelthingView.ts'),
  },
];

/** The three things to do with fairy items. Each of them begins anew. */
export class FairyView extends TabFrame {
  declare bgImg: Image;

  constructor() {
    super('FairyView');
    // It fills its place in the frame.
    this.horizontalCenter = this.verticalCenter = undefined;
  }

  protected override findTabs(): Tab[] {
    // A copy, so that changes to the returned array cannot reach the shared list.
    return [...TABS];
  }

  override preData(tab?: number): void {
    // Without a tab number the first tab, 0, is opened.
    super.preData(tab || 0);
  }

  protected override tabShown({ index }: Tab): void {
    App.fairyManager.clearAll();
    this.bgImg.source = GROUNDS[index];
  }

  protected override showView(view: TabView): void {
    super.showView(view);
    DispatcherManager.dispatch(GEvent.FAIRY_TAB_SWITCH);
  }
}
