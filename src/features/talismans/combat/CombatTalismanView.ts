/*
 * Gathers the three pages of the combat talisman under one area. Each entry pairs a view with the
 * rule for its red dot and the events after which that rule has to be asked again.
 */
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import { PageArea } from '#widgets/base/PageArea';
import { CombatTalismanSkinView } from './CombatTalismanSkinView.ts';
import { CombatTalismanSmeltView } from './CombatTalismanSmeltView.ts';
import { CombatTalismanTalentView } from './CombatTalismanTalentView.ts';

const { GOODS_UPDATE, COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE, COMBAT_TALENT_SKILL } = GEvent;

/** All about the talisman that fights: what it is made of, the shapes that it takes, and its talents. */
export class CombatTalismanView extends PageArea {
  /**
   * The order has to match the three titles given to PageAreaLook in the skin. An event missing
   * from an entry would leave its dot out of date.
   */
  protected override readonly pages = [
    {
      view: CombatTalismanSmeltView,
      rule: anyRed(
        'checkCombatTalismenGradePoint',
        'checkCombatBigSkillPoint',
        'checkCombatPillPoint',
        'checkCombatPctPillPoint',
      ),
      events: [GOODS_UPDATE, COMBAT_CULTIVATE_UPDATE, COMBAT_SKILL_UPDATE],
    },
    {
      view: CombatTalismanSkinView,
      rule: anyRed('checkCombatTalismenSkinPoint'),
      events: [GOODS_UPDATE, COMBAT_CULTIVATE_UPDATE],
    },
    {
      view: CombatTalismanTalentView,
      rule: anyRed('checkCombatTalentPoint'),
      events: [COMBAT_CULTIVATE_UPDATE, COMBAT_TALENT_SKILL],
    },
  ];
}
