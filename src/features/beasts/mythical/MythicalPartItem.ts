/*
 * Draws one part of an animal as a cell with its level below, and opens the raising popup for it.
 * preData stores the part id and hands over to initData, which builds the look from the part's
 * template, its level in App.ma and the red point rules.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { IconManager } from '#widgets/base/IconManager';
import type { GrowthCell } from '#widgets/growth/GrowthCell';
import { mythicalPartAttr, mythicalPartCost, mythicalParts } from './growth.ts';
import { MythicalPartPopui } from './MythicalPartPopui.ts';

/** A part of an animal, on the wheel around it. */
export class MythicalPartItem extends BaseUI {
  declare cell: GrowthCell;
  declare levelLab: Label;
  private part = 0;

  override preData(part?: number): void {
    // Without an argument the stored part stays, so a bare call only redraws.
    this.part = part ?? this.part;
    this.initData();
  }

  override initData(): void {
    const { part } = this;
    // Part ids start at 1, so 0 means that no part has been given yet.
    if (!this.initFinish || !part) return;
    const template = templateOf(mythicalParts, part);
    const level = App.ma.getPartLv(part);
    this.cell.look = {
      icon: IconManager.getGoodsBigIconURL(Number.parseInt(String(template?.cost), 10)),
      quality: template?.qua,
      locked: !level,
      dot: RedPointUtils.checkMaPartRed(part),
    };
    // A closed one has its lock.
    this.levelLab.text = level ? Language.getString('pinion12', level) : '';
  }

  __openPopHandler(): void {
    // The popup gets the same attribute and cost functions that mythicalParts works with, so both
    // count alike.
    App.ui.popup(UIConst.MYTHICAL_ANI, MythicalPartPopui, null, {
      masType: mythicalParts.master,
      subType: this.part,
      attrFunc: mythicalPartAttr,
      costFunc: mythicalPartCost,
    });
  }
}
