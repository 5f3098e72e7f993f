import { HELD_EVENTS } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';

/** The rooms of the family, by the numbers under which others open them. */
export const FamilyTab = { MEMBERS: 0, TREASURY: 1, ALTAR: 2, SKILLS: 3 } as const;

const record = [GEvent.FAMILY_INFO_UPDATE, GEvent.FAMILYLAR_INFO_UPDATE];

/** Their tabs and dots. The feature that owns a room adds its view. */
export const familyTabs = {
  members: {
    index: FamilyTab.MEMBERS,
    label: 'family_members',
    dot: { rule: anyRed('checkApplyRedPoint', 'checkFamilyUpgrade', 'checkFamilyWelfare'), events: record },
  },
  treasury: {
    index: FamilyTab.TREASURY,
    label: 'family_treasury',
    dot: { rule: anyRed('checkFamilyTaskRedPoint'), events: [...record, GEvent.TASK_FAMILY_UPDATE] },
  },
  altar: {
    index: FamilyTab.ALTAR,
    label: 'family_altar',
    dot: {
      rule: anyRed(
        'checkFamilylarRedPoint',
        'checkFamilylarWeekRewardRedPoint',
        'checkFamilylarUpgradeRedPoint',
      ),
      events: [...record, ...HELD_EVENTS],
    },
  },
  skills: {
    index: FamilyTab.SKILLS,
    label: 'family_skills',
    dot: { rule: anyRed('checkFamilySkillRedPoint'), events: [...record, GEvent.FAMILY_SKILL_UPDATE] },
  },
} as const;
