/*
 * Holds two tables by channel: the events that belong to a channel, and other names for some of
 * them. Both are built once, when the class is loaded. A channel without an entry gives undefined.
 */
import { ChannelType } from './ChannelType.ts';

/**
 * Counts from 1: `numbered('carnet_', 30)` runs from carnet_1 to carnet_30.
 */
const numbered = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i + 1}`);

/**
 * 7 + 5 = 12 names in one array, which two channels share.
 */
const rewards = [...numbered('af_login_reward', 7), ...numbered('af_level_reward', 5)];

/** Which analytics events a channel wants, and under which name. */
export class AfReportType {
  static readonly adjustUploadInof: Record<string, readonly string[]> = {
    [ChannelType.KELB_BILO]: rewards,
    [ChannelType.KELB_BILOIOS]: rewards,
    [ChannelType.KELB_AG]: [
      'LoadNativeSCVTFileStart',
      'LoadNativeSCVTFileEnd',
      'DownloadABStart',
      'DownloadABEnd',
      'SelectServerCompleted',
      'CornerCreationCompleted',
      'ReceiveNewRoleReward',
      'FirstEquipmentCompleted',
      '1thLevelpass',
      '1thPracticeHeavenBook',
      '2thLevelpass',
      '3thLevelpass',
      '1thPetCollection',
      '4thLevelpass',
      '1stChargeTurntable',
      '1stPetCultivationCompleted',
      '5thLevelpass',
      'ChallengeMonsterTower',
      '2thPetActivated',
      '10thLevelpass',
      'MemorialTaletActivated',
    ],
    [ChannelType.KELB_GJF]: numbered('carnet_', 30),
  };

  /**
   * Leads from an event's name to the other one. The spread adds seven pairs, from
   * af_login_reward1 with login_reward1 to af_login_reward7 with login_reward7.
   */
  static readonly adjustOtherInof: Record<string, Readonly<Record<string, string>>> = {
    [ChannelType.KELB_GJF]: {
      LoadNativeSCVTFileEnd: 'createRole_arrive',
      CornerCreationCompleted: 'createRole_finish',
      '1stChargeTurntable': 'pay_ok',
      ...Object.fromEntries(numbered('login_reward', 7).map((name) => [`af_${name}`, name])),
    },
  };
}
