import { AvatarConsts } from './AvatarConsts.ts';
import { StaticData } from './StaticData.ts';

const { SEX_BOY } = StaticData;

/** The kinds of goods that form sets, in the order in which screens show them. A kind is the goods id / 100000. */
export const GoodsSonList = {
  EQUIP_TYPE_ARRAY: [2001, 2006, 2002, 2007, 2003, 2008, 2004, 2009, 2005, 2010],
  /** What a piece grows, by kind % 1000 - 1: 1 attack, 2 health. */
  ATTR_TYPE: [1, 2, 2, 2, 2, 1, 2, 1, 1, 1],
  COLOR_EQUIP_TYPE_ARRAY: [2011, 2016, 2012, 2017, 2013, 2018, 2014, 2019, 2015, 2020],
  IMMORTAL_EQUIP_TYPE_ARRAY: [2021, 2022, 2023, 2024, 2025, 2026, 2027, 2028],
  IMMORTAL_SUIT_EQUIP_TYPE_ARRAY: [2031, 2032, 2033, 2034, 2035, 2036, 2037, 2038, 2039, 2040],
  /** Ring positions of a soul. */
  SOULRING_EQUIP_TYPE_ARRAY: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
  /** Goods id / 1000. */
  DEVISUIT_EQUIP_TYPE_ARRAY: [343001, 343006, 343002, 343007, 343003, 343008, 343004, 343009, 343005, 343010],
  TENMOUNT_EQUIP_TYPE_ARRAY: [13001, 13004, 13002, 13005, 13003, 13006],
  RUNE_TYPE_ARRAY: [7001, 7002, 7003, 7004, 7005, 7006, 7007, 7008, 7009, 7010, 7011],

  /** Look keys, the first field in `p7` of goods that change a figure. */
  AVATAR_LIST: Array.from({ length: 22 }, (_, index) => 210001 + index),
  /** Look key to the part it changes; sex -1 is the player's own. */
  AVATAR_DIC: {
    210001: { part: AvatarConsts.PART_WEAPON, sex: SEX_BOY },
    210002: { part: AvatarConsts.PART_BODY, sex: -1 },
    210003: { part: AvatarConsts.PART_WING, sex: SEX_BOY },
    210004: { part: AvatarConsts.PART_MOUNT, sex: SEX_BOY },
    210005: { part: AvatarConsts.PART_BODY, sex: SEX_BOY },
    210006: { part: AvatarConsts.PART_BODY, sex: SEX_BOY },
    210009: { part: AvatarConsts.PART_BODY, sex: SEX_BOY },
    210012: { part: AvatarConsts.PART_BODY, sex: SEX_BOY },
    210013: { part: AvatarConsts.PART_BODY, sex: SEX_BOY },
  } as Record<number, { part: string; sex: number } | undefined>,

  /** The nodes of the demon-knife circle. */
  DEMON_KNIFE_CIRCLE: {
    1: { pointx: 210, pointy: 10 },
    2: { pointx: 46, pointy: 84 },
    3: { pointx: 10, pointy: 252 },
    4: { pointx: 106, pointy: 374 },
    5: { pointx: 106, pointy: 487 },
    6: { pointx: 106, pointy: 600 },
    7: { pointx: 106, pointy: 713 },
    8: { pointx: 196, pointy: 797 },
    9: { pointx: 288, pointy: 713 },
    10: { pointx: 288, pointy: 600 },
    11: { pointx: 288, pointy: 487 },
    12: { pointx: 288, pointy: 378 },
    13: { pointx: 396, pointy: 252 },
    14: { pointx: 361, pointy: 84 },
    15: { pointx: 210, pointy: 126 },
    16: { pointx: 111, pointy: 216 },
    17: { pointx: 202, pointy: 306 },
    18: { pointx: 302, pointy: 216 },
  } as Record<number, { pointx: number; pointy: number }>,
};
