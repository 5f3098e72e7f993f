/*
 * Shows in two labels what the couple's tokens give, the player's own and the partner's share.
 * Both are computed by rules.ts from the same cpTokenInfo, once at the start and again whenever
 * the partner's news arrives.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { loveGives, ownGives } from './rules.ts';

/** What the tokens give: the player's own, and what the partner's add. */
export class CpTokenAttrView extends PopUI {
  declare ownLab: Label;
  declare loveLab: Label;

  override initEvent(): void {
    this.listen(GEvent.CP_PARTNER_UPINFO, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { cpTokenInfo } = App.cp;
    for (const [label, given] of [
      [this.ownLab, ownGives(cpTokenInfo)],
      [this.loveLab, loveGives(cpTokenInfo)],
    ] as const) {
      // The tid of 0 only fills the shape of a row, and one in given would replace it.
      const lines = attributeLines({ tid: 0, ...given }, { attack: attackMean }).map(
        (line) => `${line.name} <font color='${Color.B_S}'>+${shownValue(line)}</font>`,
      );
      // Without attributes the joined text is empty, and the label says so instead of staying
      // blank.
      label.textFlow = parseMarkup(lines.join('\n') || Language.getString('tokens_nothing'));
    }
  }
}
