import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { OpenUrlConst } from '#core/tables/OpenUrlConst';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { Gifts } from '#widgets/gifts/Gift';
import { PrivilegeManager } from './PrivilegeManager.ts';
import { perk } from './perk.ts';

const { TYPE_5, TYPE_29, PRE_REWARD_5, PRE_REWARD_29 } = PrivilegeManager;

export const gifts = {
  /** For a secured account. */
  SecureFrame: {
    preview: StaticData.SECURE_PREKEY,
    isTaken: () => !!App.privilege.secure,
    claim: FunnyMsgProxy.sendGetcureReward,
    events: [GEvent.PRIVILEGE_REWARD_UPDATE],
    entry: { type: TopButtonType.SECURE, place: 770, label: 'gift_secure_entry' },
  },
  /** For newcomers, where the platform grants one. */
  EnterGameGiftFrame: perk(TYPE_5, { preview: PRE_REWARD_5, closes: true, texts: { thanks: undefined } }),
  /** From the platform, on its day of singles. */
  SingleDayFrame: perk(TYPE_29, {
    preview: PRE_REWARD_29,
    texts: { taken: 'sin2' },
    more: { label: 'sin1', go: () => App.tavrelSDK.openURL(OpenUrlConst.SINGLE_DAY_URL) },
    entry: {
      type: TopButtonType.SINGLEDAY,
      place: 700,
      label: 'gift_single_entry',
      // Offered where the platform has a page for the day.
      show: () => !!OpenUrlConst.SINGLE_DAY_URL,
    },
  }),
} satisfies Gifts;
