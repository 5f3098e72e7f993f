/*
 * Fills the page of talents and keeps its point count and scene up to date. The list gets its
 * templates once in initView, since the rows follow changes of grade by themselves. The handler
 * renews only the labels, the worn shape and the power, on opening and after each of its two
 * events.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import './CombatTalismanTalentItem.ts';
import { talismanTalents } from './growth.ts';
import { wornShape } from './shapes.ts';

/** So many have a place on the page. */
const max_num = 9;

/** The talents of the talisman, each row behind the one above it. */
export class CombatTalismanTalentView extends BaseUI {
  declare itemArray: List;
  declare talentLab: Label;
  declare descLab: Label;

  override initView(): void {
    // A talent without a template drops out here, so the later ones move up a place.
    const talents = partsOf(talismanTalents).flatMap((talent) => templateOf(talismanTalents, talent) ?? []);
    this.itemArray.dataProvider = new ArrayCollection<UpgradeTemp>(talents.slice(0, max_num));
  }

  override initEvent(): void {
    this.listen([GEvent.COMBAT_CULTIVATE_UPDATE, GEvent.COMBAT_TALENT_SKILL], this.__updateHandler);
  }

  override initData(): void {
    this.__updateHandler();
  }

  private __updateHandler(): void {
    const { combattalismenvo, combatTalentVo } = App.talisman;
    this.talentLab.text = Language.getString('talisman23', combattalismenvo.tp, combattalismenvo.ttp);
    this.descLab.text = Language.getString('talisman22');
    // wornShape comes first, so that note and value win over fields of the same name.
    setScene(this, {
      ...wornShape(),
      note: Language.getString('power_held'),
      value: combatTalentVo.cap,
    });
  }
}
