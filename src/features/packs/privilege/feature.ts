/*
 * Registers the pass with the client: its activities, windows, icons, red dots and the entry in
 * the top bar. The windows are imported only when they are asked for. The entry opens the frame
 * with tasks and rewards; the popup that sells the pass is reached from there.
 */
import type { FunnyBagData } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { TopButtonType } from '#core/tables/TopButtonType';
import { isWaiting, pass, passRewards, passTasks } from './activities.ts';
import './parts.ts';

/** What stands on the groups of tasks. */
const BANNERS: Record<string, string> = {
  privilegebuy_banner1: 'swords',
  privilegebuy_banner2: 'anvil',
  privilegebuy_banner3: 'book',
};

/**
 * Makes the rules below known by type, so they can be called through RedPointUtils.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkPrivilegeBuyRewardRedPoint(): boolean;
    checkPrivilegeBuyTaskRedPoint(): boolean;
    checkPrivilegeBuyTaskItemRedPoint(record: object): boolean;
  }
}

export default defineFeature({
  activities: [pass, passTasks, passRewards],
  frames: { PrivilegeBuyFrame: () => import('./PrivilegeBuyFrame.ts') },
  popups: { PrivilegeBuyPopui: () => import('./PrivilegeBuyPopui.ts') },
  icons: { getPrivilegeBuyIcon: (name) => `relic/${BANNERS[String(name)] ?? 'ticket'}.png` },
  rules: {
    // Lit while at least one task of the group can be claimed.
    checkPrivilegeBuyTaskItemRedPoint: (group) => isWaiting(group as FunnyBagData[]),
    checkPrivilegeBuyTaskRedPoint: () => App.funny.isLit(passTasks),
    checkPrivilegeBuyRewardRedPoint: () => App.funny.isLit(passRewards),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.PRIVILEGE_BUY,
      place: 740,
      label: 'pass_entry',
      open: () => App.ui.openMain('PrivilegeBuyFrame'),
      activity: passTasks,
      dot: 'checkPrivilegeBuyRewardRedPoint',
    },
  ],
});
