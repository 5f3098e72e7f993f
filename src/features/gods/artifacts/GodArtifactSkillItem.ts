/*
 * Draws one level of an artifact's skill as a row of a list, from a template and a lock that the
 * list's owner has worked out. Registering the class at the end ties it to its part name, so
 * importing the module is enough to make the row available.
 */
import type { UpgradeTemp } from '#core/tables/templates';
import { type DisplayObject, type Label, parseMarkup, registerPart } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';

/** A level of an artifact's skill, locked until the artifact is far enough. */
export interface ArtifactSkill {
  skillTemp: UpgradeTemp;
  lock: boolean;
}

const DIM = 0.5;

export class GodArtifactSkillItem extends BaseItemRenderer<ArtifactSkill> {
  declare bg: DisplayObject;
  declare nameLab: Label;
  declare desLab: Label;
  declare star: DisplayObject;
  /** The step that it needs. */
  declare level: Label;
  declare lock: DisplayObject;

  protected override draw({ skillTemp, lock }: ArtifactSkill): void {
    this.nameLab.text = skillTemp.name ?? '';
    this.desLab.textFlow = parseMarkup(skillTemp.desc ?? '');
    this.level.text = String(skillTemp.p5 ?? '');
    this.lock.visible = lock;
    const { bg, nameLab, desLab, star, level } = this;
    // Both strengths are written, so a row drawn again after its level is unlocked loses the
    // dimming.
    for (const part of [bg, nameLab, desLab, star, level, this.lock]) part.alpha = lock ? DIM : 1;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    GodArtifactSkillItem: GodArtifactSkillItem;
  }
}

registerPart('GodArtifactSkillItem', GodArtifactSkillItem);
