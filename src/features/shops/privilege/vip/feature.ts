/*
 * Tells the game what this feature offers: a frame, popups, icon paths, a guide and three buttons
 * in the top bar. Views are given as functions that import them when called. The conditions of the
 * buttons come from superVip.ts, which is imported directly.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { NoviceShowFirstChargePop } from './NoviceShowFirstChargePop.ts';
import { checkSuperVipCh, hasSuperVips, isSuperVip, superVipContacts } from './superVip.ts';

/** What the three suits are named after. */
const SIGNS = ['lotus', 'lantern', 'gate'];

const form = () => import('./SuperVipFrame2.ts');

export default defineFeature({
  frames: { [UIConst.SUPER_VIP]: form },
  popups: {
    // Popups are opened by these keys, which need not match the file: this one loads
    // FirstChargeView, and VipTips loads VippreView.
    FirstChargePopUi: () => import('./FirstChargeView.ts'),
    FirstChargeNextLevelPreView: () => import('./FirstChargeNextLevelPreView.ts'),
    FirstDiscountPopUi: () => import('./FirstDiscountPopUi.ts'),
    GodSkillPreviewPopUI: () => import('./GodSkillPreviewPopUI.ts'),
    SuperVipXMPopUi: () => import('./SuperVipXMPopUi.ts'),
    VipTips: () => import('./VippreView.ts'),
  },
  icons: {
    // Suits count from 1, so 1 gives relic/lotus.png. A number above 3 finds no sign and yields a
    // path without a picture's name.
    getVipFashionIcon: (suit) => `relic/${SIGNS[Number(suit) - 1]}.png`,
    getVipTipIcon: (place) => `relic/${['robe', 'jewel-crown'][Number(place) - 1]}.png`,
  },
  guides: { ID_FIRST_CHARGE: NoviceShowFirstChargePop },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.SUPER_VIP_CH,
      label: 'super_channel_entry',
      open: UIConst.SUPER_VIP,
      show: checkSuperVipCh,
    },
    {
      bar: 'top',
      type: TopButtonType.SUPER_VIP2,
      label: 'super_entry',
      open: UIConst.SUPER_VIP,
      // A channel with a threshold of its own has a button of its own, too.
      show: () => hasSuperVips() && isSuperVip() && !checkSuperVipCh(),
      // The dot goes as soon as either value is stored, while the form needs both to count as
      // filled in.
      dot: () => !App.privilege.qqcode2 && !App.privilege.birthday2,
      events: [GEvent.PRIVILEGE_REWARD_UPDATE, GEvent.VIP_INFO_UPDATE],
    },
    {
      bar: 'top',
      type: TopButtonType.SUPER_VIP_XM,
      label: 'super_contact_entry',
      open: () => void App.ui.popupByName(null, 'SuperVipXMPopUi'),
      // One contact that is not empty is enough. The popup leaves the other label blank.
      show: () => hasSuperVips() && superVipContacts().some(Boolean),
      events: [GEvent.VIP_INFO_UPDATE],
    },
  ],
});
