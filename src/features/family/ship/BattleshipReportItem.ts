/*
 * Puts a fight into one line of text, with the attacker named first, and opens its replay on a
 * tap. The skin and the choice of text both follow win.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { Events, type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { BattleshipVo } from './BattleshipManager.ts';

/** A fight in a line. */
export class BattleshipReportItem extends BaseItemRenderer<BattleshipVo> {
  declare descLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.__watchHandler, this);
  }

  protected override draw({ win, score, myInfoVo, enemyInfoVo }: BattleshipVo): void {
    // The names are quoted before parseMarkup reads the whole text, so that characters in a name
    // are not taken for markup.
    const names = [myInfoVo, enemyInfoVo].map(({ familyname = '' }) => quoted(familyname));
    const text = Language.getString(win ? 'battleship7' : 'battleship6', names[0], names[1], score);
    this.descLab.textFlow = parseMarkup(text);
    this.skinState = win ? 'won' : 'lost';
  }

  private __watchHandler(): void {
    // Taken before the dispatch, so that the fight to open does not depend on what closing the
    // list does to this row.
    const { data } = this;
    // Closes the list of reports.
    DispatcherManager.dispatch(GEvent.BATTLESHIP_ATK);
    App.ui.open(UIConst.BATTLESHIP_COMBAT, data);
  }
}
