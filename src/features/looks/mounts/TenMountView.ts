/*
 * Holds the three pages of the mounts and ties each to the rule for its red dot and the events
 * upon which that may change.
 */
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import { PageArea } from '#widgets/base/PageArea';
import { MountRankView } from './rankViews.ts';
import { anyHarness, canRise } from './rules.ts';
import { TenMountEquipView } from './TenMountEquipView.ts';
import { TenMountUpgradeView } from './TenMountUpgradeView.ts';

const { GOODS_UPDATE, MOUNT_UPDATE, TENMOUNT_SKILL_INFO, TENMOUNT_RANK_INFO, TENMOUNT_WORSHIP_INFO } = GEvent;

/** All that is done with the ten mounts: they are raised and ridden, fitted out, and ranked. */
export class TenMountView extends PageArea {
  /**
   * The order counts: pages are opened by their index, 1 being the harness, and the titles in
   * mounts.skin.tsx stand in the same order.
   */
  protected override readonly pages = [
    {
      view: TenMountUpgradeView,
      rule: canRise,
      events: [GOODS_UPDATE, MOUNT_UPDATE, TENMOUNT_SKILL_INFO],
    },
    { view: TenMountEquipView, rule: anyHarness, events: [GOODS_UPDATE, MOUNT_UPDATE] },
    {
      view: MountRankView,
      rule: anyRed(['checkNineRankRedPoint', 31]),
      events: [TENMOUNT_RANK_INFO, TENMOUNT_WORSHIP_INFO],
    },
  ];
}
