/*
 * Shows the league's weapon on a figure and as an item, counts down to the end of the show, and
 * leads to the tower. Everything hangs on the weapon's tid: its template gives the name and the
 * figure, and the tid itself gives the item.
 */
import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { ComConst } from '#core/tables/ComConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { type Button, Events } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { TOWER_TAB } from '../../../wars/league/rules.ts';
import { godEnd } from './godEnd.ts';

/** The weapon of a god, which waits for the master of the league. */
export class FunnyGodView extends BaseUI {
  declare figureView: SubjectView;
  declare goodsItem: GoodsItemView;
  declare countDownTxt: TimeLabel;
  declare lookRankBtn: Button;

  override initEvent(): void {
    this.lookRankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.openMain(UIConst.LINGXIAO, TOWER_TAB));
    // Only the look is settled here, once, when the events are set up.
    this.lookRankBtn.skinState = isFrameOpen(UIConst.LINGXIAO) ? undefined : 'later';
  }

  override initData(): void {
    const tid = App.wulinLeague.getLingxiaoWeaponTid();
    const template = TemplateManager.getGoodsTempsById(tid);
    // The second piece of p7 names the weapon's picture. Without a template or a second piece it
    // is undefined, and the figure is left out while name and item are still set.
    const weapon = String(template?.p7 ?? '').split(ComConst.SPL1)[1];
    const figure = weapon ? { [AvatarConsts.PART_WEAPON]: `${weapon}${StaticData.SEX_BOY}` } : undefined;
    setScene(this, { name: template?.name ?? '', relic: 'crown' });
    if (figure) this.figureView.show({ figure });
    this.goodsItem.data = goodsOf(tid, 1);
    if (godEnd() > App.clock.serverSecond) this.countDownTxt.countTo(godEnd(), { left: 'groupPurchase01' });
  }
}
