import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { setScene } from '#widgets/figure/SceneView';

/** What was recharged, and the jade that comes back for it. */
export class RebateView extends ActivityPage {
  protected override draw({ actData }: FunnyVo): void {
    setScene(this, {
      note: Language.getString('activity_recharged'),
      value: TolvaneUtil.moneyText(actData.p1 ?? 0),
    });
  }
}
