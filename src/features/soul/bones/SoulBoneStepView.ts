/*
 * Raises a bone by stages in the common popup, with `boneStages` as its growth. The caller passes
 * a template, which is turned into the sub type that the base class works with; the base then asks
 * for the scene of that bone and stage.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { templateOf } from '#core/growth/attributes';
import type { UpgradeTemp } from '#core/tables/templates';
import { attackMean } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { Scene } from '#widgets/figure/SceneView';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { floating } from './bones.ts';
import { boneStages } from './growth.ts';

/** Leads a bone from stage to stage, with more of its kind. */
export class SoulBoneStepView extends RaisePopup {
  protected override readonly growth = boneStages;
  protected override readonly style = { attack: attackMean };

  /** Opens with the template of the bone. */
  protected override draw(bone?: UpgradeTemp): void {
    // The base class takes a number, so the template can't be handed on as it is. Without one, the
    // sub type is looked up for tid 0.
    super.draw(UpgradeTemplate.getSubTypeByTid(bone?.tid ?? 0));
  }

  protected override sceneOf(bone: number, stage: number): Scene {
    const template = templateOf(boneStages, bone);
    return {
      name: template?.name,
      note: Language.getString('465', stage),
      value: App.soulBone.soulBoneInfo.stepCapDic[bone] ?? 0,
      ...(template && { figure: floating(template) }),
    };
  }
}
