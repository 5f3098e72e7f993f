import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { pairOf } from '#core/growth/pairs';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { Events } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { RingCell } from '#widgets/bodies/RingCell';
import type { CellLook } from '#widgets/growth/GrowthCell';
import { childSkills } from './growth.ts';

/** A skill of a child. */
export interface SkillEntry {
  /** The kind of child. */
  skinSubType?: number;
  /** The skill's first template. */
  skillId: string;
  /** The master type of growth for skills that it brings. */
  type?: number;
  /** It is only to be looked at. */
  isLock?: boolean;
}

/** A skill with its grade. One that is only to be looked at explains itself at a tap. */
export class ChildSkillItem extends RingCell<SkillEntry> {
  private isPreview = false;

  override initEvent(): void {
    this.listen([GEvent.CHILD_SKILL_UPGRADE, GEvent.GOODS_UPDATE], this.dataChanged);
    this.addEventListener(Events.TOUCH_TAP, this.__tapHandler, this);
  }

  override dataChanged(): void {
    this.isPreview = !!this.data?.isLock;
    super.dataChanged();
  }

  /** Shows the skill alone, without what the player has made of it. */
  hideLock(): void {
    if (!this.initFinish || !this.data) return;
    this.isPreview = true;
    this.cell.look = this.lookOf(this.data);
  }

  protected override lookOf({ skinSubType = 0, skillId, type }: SkillEntry): CellLook {
    const template = TemplateManager.upgradeTempCate?.getGradeTempByTId(Number(skillId));
    if (!template) return {};
    const skill = UpgradeTemplate.getSubTypeByTid(template.tid);
    const look = { icon: IconManager.getChildSkillIcon(skill), quality: template.qua };
    if (this.isPreview) return look;
    const part = pairOf(skinSubType, skill);
    const grade = childSkills.grade(App.child.childInfo, part);
    const isFixed = template.qua === GoodsQuality.QUALITY_8;
    const known = isFixed ? Language.getString('childage25') : Language.getString('public028', grade);
    return {
      ...look,
      locked: !grade,
      text: grade ? known : '',
      dot: type !== MasterType.CHILD_GROWTH && canRaise(childSkills, part),
    };
  }

  private __tapHandler(): void {
    if (this.isPreview && this.data) App.ui.popupByName(null, 'ChildSkillPop', Number(this.data.skillId));
  }
}
