/*
 * Gives RaisePopup the table by which guides grow, and the scene for the guide being raised.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import type { Scene } from '#widgets/figure/SceneView';
import { noteOf } from '#widgets/growth/looks/figureOf';
import { RaisePopup } from '#widgets/growth/RaisePopup';
import { soulGuides } from '../core/growth/guides.ts';
import { modelOf } from './guides.ts';

/** Raises a guide that the player has. */
export class SoulGuideUpPopUi extends RaisePopup {
  protected override readonly growth = soulGuides;

  /**
   * The power is the stored one, without the preview of grade 1 that SoulGuideView has, because
   * that view opens this popup only for a guide with a grade.
   */
  protected override sceneOf(guide: number, grade: number): Scene {
    return {
      name: templateOf(soulGuides, guide)?.name,
      note: noteOf(grade),
      value: App.soul.soulGuideInfo.capDic[guide] ?? 0,
      beast: modelOf(guide),
    };
  }
}
