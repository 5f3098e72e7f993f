import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { showPart } from '#widgets/dialogs/showPart';
import { ActivityPage } from './ActivityPage.ts';
import type { FunnyVo } from './FunnyVo.ts';

/** The page of an activity that sells its bags for goods of its own. */
export class FunnyShopView extends ActivityPage {
  protected override draw({ type }: FunnyVo): void {
    const { descLab } = this;
    const currency = App.funny.getFunnyGoods(type);
    if (!currency || !descLab) return;
    descLab.text = Language.getString('funny79', currency.name);
    showPart(descLab, true);
  }
}
