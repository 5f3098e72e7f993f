/*
 * Draws one talent as a cell with icon, grade, lock and dot, and opens CombatTalentSkillView when
 * tapped. The list hands it a template as data, and lookOf joins that with the current state of
 * talismanTalents. Importing the module registers the part, which the list in the skin asks for by
 * name.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Events, registerPart } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { type CellLook, GrowthRow } from '#widgets/growth/GrowthCell';
import { CombatTalentSkillView } from './CombatTalentSkillView.ts';
import { pointsBefore, talismanTalents } from './growth.ts';

/** A talent in its place. A tap tells of it, and raises it. */
export class CombatTalismanTalentItem extends GrowthRow<UpgradeTemp> {
  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, CombatTalentSkillView, null, this.data));
    // A point spent on one talent can unlock others, so every row listens for itself.
    this.listen(
      [GEvent.COMBAT_TALENT_SKILL, GEvent.COMBAT_SKILL_UPDATE, GEvent.COMBAT_CULTIVATE_UPDATE],
      this.dataChanged,
    );
  }

  protected override lookOf(template: UpgradeTemp): CellLook {
    const { tid, name, qua } = template;
    const talent = UpgradeTemplate.getSubTypeByTid(tid);
    // ttp counts all points and tp those left, so the difference is what was spent. With 6 and 3
    // that is 3, and a talent that waits for 3 is open; the gate in talismanTalents reckons the
    // same way.
    const { tp, ttp } = talismanTalents.state().combattalismenvo;
    return {
      icon: IconManager.getCombatIcon(tid),
      quality: qua,
      text: name,
      grade: talismanTalents.grade(talismanTalents.state(), talent),
      locked: ttp - tp < pointsBefore(talent),
      dot: RedPointUtils.checkSingleCombatTalentSkillPoint(template),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    CombatTalismanTalentItem: CombatTalismanTalentItem;
  }
}

registerPart('CombatTalismanTalentItem', CombatTalismanTalentItem);
