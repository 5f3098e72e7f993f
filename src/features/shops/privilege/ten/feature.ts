/*
 * Hooks the card into the game: its sale, its popup, its red dot and a tab in two halls. Both tabs
 * are made from one description, so they open and light up under the same conditions. Views are
 * imported only when they are asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { registerPart } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { HallTab, PRIVILEGE_HALL } from '../hall/tabs.ts';
import { tenPrivilege } from './activity.ts';
import { TenPrivilegeRewardItem } from './TenPrivilegeRewardItem.ts';

declare module '#engine/ui/parts' {
  interface PartKinds {
    TenPrivilegeRewardItem: TenPrivilegeRewardItem;
  }
}

// The declaration above serves only the type check; this call makes the name known at run time,
// and both have to use the same one.
registerPart('TenPrivilegeRewardItem', TenPrivilegeRewardItem);

/** Something of today is left to take. */
function isLit(): boolean {
  const card = App.privilege.tenPrivilegeVo;
  // An expired card gives no dot, even with goods left.
  if (!card || App.clock.hasCome(card.endTime)) return false;
  return Object.values(card.goodsMap).some((place) => !!place?.count);
}

const isOffered = () => !StaticData.HIDE_RECHARGE && !!App.funny.tenPrivilegeVo?.isExist;

const tab = {
  label: 'ten_tab' as const,
  view: () => import('./TenPrivilegeView.ts'),
  // The second gate keeps the tab open without a sale as long as the privilege check passes.
  gates: () => [
    { test: () => App.playerVo.chapter >= StaticData.TEN_PRIVILEGE_CHAPTER },
    { test: () => isOffered() || App.privilege.checkTenPrivilege() },
  ],
  dot: {
    rule: anyRed(isLit, 'checkTenPrivilegeChildPoint'),
    events: [GEvent.TEN_PRIVILEGE_REWARD_INFO, GEvent.TEN_PRIVILEGE_EXPIRE, GEvent.CHILD_ALONE],
  },
};

export default defineFeature({
  activities: [tenPrivilege],
  popups: { TenPrivilegePrePopUi: () => import('./TenPrivilegePrePopUi.ts') },
  tabs: {
    [UIConst.REWARDHALL]: [{ id: 'TenPrivilegeView', index: 8, button: 'tenprivilegeBtn', ...tab }],
    [PRIVILEGE_HALL]: [{ id: 'HallTenPrivilegeView', index: HallTab.TEN, button: 'tenPrivilegeBtn', ...tab }],
  },
  rules: { checkTenPrivilegePoint: isLit },
});
