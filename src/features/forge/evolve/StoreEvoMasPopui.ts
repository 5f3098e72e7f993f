/*
 * Fills the tips of the evolution master with what the phase reached gives and what the phase
 * after it would give. draw passes an empty object on to the base class; the phase, the templates
 * and the progress are read afresh from App.store and evolutionMaster in updateView and
 * updateData, so no copy of them can go stale here.
 */
import { App } from '#core/App';
import { templateOf } from '#core/growth/attributes';
import { Color } from '#core/tables/Color';
import { MaxLevel } from '#core/tables/MaxLevel';
import { Language } from '#core/text/Language';
import { parseMarkup } from '#engine';
import { showPart } from '#widgets/dialogs/showPart';
import { MasterTips } from '#widgets/tips/MasterTips';
import { peakText } from '../core/caps.ts';
import { evolutionMaster } from './evolution.ts';

const NORMAL = MaxLevel.EVOLUTION_NORMAL;

/** The master who rewards evolving all ten slots. */
export class StoreEvoMasPopui extends MasterTips<object> {
  protected override readonly row = [evolutionMaster, 1] as const;

  protected override draw(): void {
    super.draw({});
  }

  override updateView(): void {
    super.updateView();
    // A missing template for the following phase is what marks the top, so the table decides when
    // this text shows.
    if (!templateOf(evolutionMaster, 1, App.store.storeEvoPhase + 1))
      this.maxLabel.text = Language.getString('store009');
  }

  override updateData(): void {
    const phase = App.store.storeEvoPhase;
    const [now, next] = [phase, phase + 1].map((at) => templateOf(evolutionMaster, 1, at));
    // Without progress the line counts 0 and 0 and keeps the colour of an unmet goal.
    const { have = 0, need = 0, all = false } = evolutionMaster.progress(1) ?? {};
    this.itemIcon.source = 'game_json.evolution_master_png';
    this.skillName.text = Language.getString('store123', phase);
    showPart(this.currGroup, !!now);
    this.currLab.text = peakText('store125', phase, NORMAL);
    this.currAttrLab.text = now?.desc ?? '';
    this.currAttrLab.textColor = Color.B;
    const colour = all ? Color.B_S : Color.C_S;
    this.nextLab.textFlow = parseMarkup(peakText('store126', phase + 1, NORMAL, colour, have, need));
    this.nextAttrLab.text = next?.desc ?? '';
    this.nextAttrLab.textColor = Color.E;
  }
}
