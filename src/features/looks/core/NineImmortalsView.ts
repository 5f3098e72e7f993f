/*
 * Pairs the page on which the nine immortals are raised and fed with the page of their rankings.
 * Each entry in `pages` brings its view, the rule for its red dot and the events that concern it.
 * `NineView` makes its `Fodder` when events are set up and refreshes it after the inherited
 * update.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { anyRed } from '#redpoint/anyRed';
import { IconManager } from '#widgets/base/IconManager';
import { PageArea } from '#widgets/base/PageArea';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { GreatPage } from '#widgets/growth/looks/GreatPage';
import type { LookRecord } from '#widgets/growth/looks/lookCard';
import { ImmortalRankView } from '../mounts/rankViews.ts';
import { type EntryButton, Fodder } from './Fodder.ts';
import { nineImmortals } from './greatLooks.ts';
import { nineMedicine } from './medicines.ts';

/** The nine immortals of the player. */
export class NineView extends GreatPage {
  declare medianBtn: EntryButton;
  declare seeBtn: EntryButton;
  declare helpBtn: EntryButton;
  protected override readonly look = nineImmortals;
  private fodder: Fodder | undefined;

  override initEvent(): void {
    super.initEvent();
    this.fodder = new Fodder(this, [[this.medianBtn, nineMedicine]], 'looks_rules_nine');
  }

  /**
   * The optional call covers an update that comes before `initEvent` has made the fodder.
   */
  override updateView(): void {
    super.updateView();
    this.fodder?.update();
  }

  /** Each has a sign of its own: their swords look like those of others. */
  protected override cardOf(record: LookRecord): Partial<GalleryLook> {
    // `cost` is read as the id of the goods; `parseInt` stops at the first character that is no
    // digit. Where no goods are found, the inherited card stands alone.
    const goods = TemplateManager.getGoodsTempsById(Number.parseInt(String(record.temp.cost), 10));
    const sign = goods ? { figure: undefined, relic: IconManager.getCardIcon(goods.icon) } : {};
    // The inherited card is spread last, so a `figure` or `relic` that it sets wins over the sign.
    return { ...sign, ...super.cardOf(record) };
  }
}

/** The nine immortals, and who leads their rankings. */
export class NineImmortalsView extends PageArea {
  protected override readonly pages = [
    {
      view: NineView,
      rule: anyRed('checkNineStepRedPoint'),
      events: [GEvent.GOODS_UPDATE, GEvent.IMM_INFO_UPDATE],
    },
    {
      view: ImmortalRankView,
      rule: anyRed(['checkNineRankRedPoint', MasterType.WEAPON_SKIN]),
      events: [GEvent.NINE_RANK_INFO, GEvent.NINE_WORSHIP_INFO],
    },
  ];
}
