/*
 * Registers the mounts with the rest of the game: their look and growths, red points, jump,
 * lesson, task fulfilment and tab. The tab imports its page on demand, whereas the rules and the
 * lesson are loaded together with this registration.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { talismanTabs } from '../../talismans/frame/talismanTabs.ts';
import { mounts } from './mounts.ts';
import { NoviceMountActivate } from './NoviceMountActivate.ts';
import { mayFeed, mountRules } from './rules.ts';

/**
 * Declares two of the rules that mountRules implements, so that its Partial<RedPointRules> type
 * accepts their names.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneMountRedPoint(template: UpgradeTemp): boolean;
    mountRedHandler(group: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  looks: { mounts },
  growth: { mounts: mounts.raise, mountPills: mounts.soulPills, mountPctPills: mounts.pctPills },
  rules: mountRules,
  jumps: { [way.mounts]: () => App.ui.openMain(UIConst.TALISMAN) },
  guides: { ID_MOUNT_ACTIVATE: NoviceMountActivate },
  fulfilments: { [Measure.MOUNT_PILLS]: { screen: UIConst.TALISMAN, when: mayFeed } },
  tabs: {
    [UIConst.TALISMAN]: [{ ...talismanTabs.mount, id: 'MountView', view: () => import('./MountView.ts') }],
  },
});
