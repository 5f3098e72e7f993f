import { attributesAt, templateOf } from '#core/growth/attributes';
import type { Master } from '#core/growth/masterGrowth';
import { player } from '#core/growth/raiseState';
import { Color } from '#core/tables/Color';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, registerPart } from '#engine';
import { BaseItemRenderer } from '../../base/BaseItemRenderer.ts';
import { PopUI } from '../../base/PopUI.ts';
import { followGrowth } from '../followGrowth.ts';

/** A phase of a master: what it asks for, and what it gives. */
export interface Phase {
  phase: number;
  need: number;
  gives: string;
  isReached: boolean;
}

export class PhaseRow extends BaseItemRenderer<Phase> {
  declare phaseLab: Label;
  declare givesLab: Label;
  declare needLab: Label;

  protected override draw({ phase, need, gives, isReached }: Phase): void {
    this.phaseLab.text = Language.getString('public028', phase);
    this.givesLab.text = gives;
    this.needLab.text = isReached ? Language.getString('store081') : Language.getString('knight022', need);
    this.needLab.textColor = isReached ? Color.B : Color.C;
  }
}

/**
 * All phases of a master: `App.ui.popup(owner, PhasesPopup, null, cardTypes, type)`. Where they are levels of one thing, the
 * last value says so, and each bears its own.
 */
export class PhasesPopup extends PopUI {
  declare titleLab: Label;
  declare phaseList: List;
  private readonly phases = new ArrayCollection<Phase>([]);

  protected override draw(masters: Master, master: number, areLevels = false): void {
    followGrowth(this, masters, () => this.redraw());
    const reached = masters.grade(player.stateOf(masters), master);
    this.titleLab.text = templateOf(masters, master)?.name ?? '';
    const phases = Array.from({ length: masters.top(master) }, (_, index) => index + 1);
    // What is no attribute their templates say in words.
    const givenIn = (phase: number) =>
      attributeLines(attributesAt(masters, master, phase), { attack: attackMean })
        .map((line) => `${line.name} +${shownValue(line)}`)
        .join('   ') ||
      (templateOf(masters, master, phase)?.desc ?? '');
    this.phases.replaceAll(
      phases.map((phase) => {
        const need = masters.threshold(master, phase);
        return { phase: areLevels ? need : phase, need, gives: givenIn(phase), isReached: phase <= reached };
      }),
    );
  }

  override initView(): void {
    this.phaseList.dataProvider = this.phases;
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    PhaseRow: PhaseRow;
  }
}

registerPart('PhaseRow', PhaseRow);
