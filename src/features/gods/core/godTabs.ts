import { GEvent } from '#core/tables/GEvent';
import { anyRed, type RedRule } from '#redpoint/anyRed';
import type { TabRow } from '#widgets/base/tabs';

const { GOODS_UPDATE, GOD_WILL_INFO, FLASH_UP } = GEvent;

const dot = (events: readonly string[], ...rules: RedRule[]) => ({
  rule: anyRed(...rules),
  events: [GOODS_UPDATE, ...events],
});

/**
 * The pages of the forms, in the order that others name them by: the opening value of `UIConst.FLASH` is such an index.
 * The feature that owns a page adds its view:
 *
 *     tabs: { [UIConst.FLASH]: [{ ...formTabs.training, id: 'FlashTraView', view: () => import('./FlashTraView.ts') }] }
 */
export const formTabs = {
  main: {
    index: 0,
    button: 'mainBtn',
    label: 'forms_main',
    sign: 'tiger-head',
    dot: dot(
      [FLASH_UP, GOD_WILL_INFO, GEvent.FLASH_MAIN_SKILL, GEvent.FLASH_MAS, GEvent.FLASH_PAV_SKILL],
      'checkFlashAllRedPoint',
      'checkFlashMainSkill',
    ),
  },
  levels: {
    index: 1,
    button: 'levelsBtn',
    label: 'forms_levels',
    sign: 'upgrade',
    dot: dot([FLASH_UP], 'checkFlashUpAllRedPoint'),
  },
  talents: {
    index: 2,
    button: 'talentBtn',
    label: 'forms_talents',
    sign: 'star-formation',
    dot: dot([FLASH_UP, GEvent.FLASH_TAL_SKILL, GEvent.FLASH_GOD], 'checkFlashTalAllSkill'),
  },
  training: {
    index: 3,
    button: 'trainingBtn',
    label: 'forms_training',
    sign: 'punching-bag',
    dot: dot(
      [FLASH_UP, GEvent.FLASH_TRA, GEvent.FLASH_TRA_SKILL],
      'checkFlashTraAllSkill',
      'checkFlashTraUpRedPoint',
    ),
  },
  awakening: {
    index: 4,
    button: 'awakeningBtn',
    label: 'forms_awakening',
    sign: 'beast-eye',
    dot: dot([FLASH_UP, GEvent.FLASH_GOD, GEvent.FLASH_GOD_ITEM], 'checkAllAwakeBtn', 'checkAwakeAllPart'),
  },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;

/** The same for the gods, whose frame is `UIConst.GOD_WILL`. */
export const godTabs = {
  culture: { index: 0, button: 'groomBtn', label: 'gods_culture' },
  steps: { index: 1, button: 'advancedBtn', label: 'gods_steps' },
  battle: { index: 2, button: 'battleBtn', label: 'gods_battle' },
} satisfies Record<string, Omit<TabRow, 'id' | 'view'>>;
