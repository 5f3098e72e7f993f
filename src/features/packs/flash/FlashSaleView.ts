import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { Language } from '#core/text/Language';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { setScene } from '#widgets/figure/SceneView';

/** What the player has recharged, and the packs that it opens. */
export class FlashSaleView extends ActivityPage {
  protected override draw({ actData }: FunnyVo): void {
    setScene(this, {
      note: Language.getString('activity_recharged'),
      value: TolvaneUtil.moneyText(actData.p1 ?? 0),
    });
  }
}
