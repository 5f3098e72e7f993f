import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { heldCount } from '#core/goods/held';
import { attributesAt } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { costOf, headroom } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { ATTACK, attackMean, attributeLines, shownValue } from '#core/text/attributeLines';
import { Language } from '#core/text/Language';
import type { TextKeys } from '#core/text/textKeys';
import type { Button, Label } from '#engine';
import { PopUI } from '../../base/PopUI.ts';
import type { GoodsItemView } from '../../goods/GoodsItemView.ts';
import { followGrowth } from '../followGrowth.ts';
import type { RaiseButton } from '../RaiseButton.ts';

interface PillOptions {
  /** Whom they strengthen. */
  text: keyof TextKeys;
  /** All that they add counts in percent. */
  inPercent?: boolean;
}

/**
 * Offers pills, one or all at once: how many were eaten of those that may be, and what they add. Its skin is a
 * `PillLook`.
 */
export abstract class PillView extends PopUI {
  declare closeBtn: Button;
  declare goodsItem: GoodsItemView;
  declare nameTxt: Label;
  declare useedTxt: Label;
  declare haveTxt: Label;
  declare descTxt: Label;
  declare attrsTxt: Label;
  declare useBtn: RaiseButton;
  declare allUseBtn: RaiseButton;

  /** Shows the pills of a growth, for one of its parts. */
  protected offer<State extends object>(
    pills: Growth<State>,
    part: number,
    { text, inPercent = false }: PillOptions,
  ): void {
    const update = () => this.updateInfo(pills, part, inPercent);
    this.descTxt.text = Language.getString(text);
    followGrowth(this, pills, update);
    this.listen(GEvent.GOODS_UPDATE, update);
    this.useBtn.raise(pills, part, 1);
    this.allUseBtn.raise(pills, part);
    update();
  }

  private updateInfo(pills: Growth, part: number, inPercent: boolean): void {
    const { grade, limit } = headroom(pills, part);
    const pill = Object.assign(GObj.create(GoodsInfo), { tid: costOf(pills, part, grade)[0].tid });
    this.goodsItem.data = pill;
    this.nameTxt.text = pill.templateInfo?.name ?? '';
    this.nameTxt.textColor = GoodsQuality.getColorByQuality(pill.quality);
    this.useedTxt.text = Number.isFinite(limit)
      ? Language.getString('imm5', grade, limit)
      : Language.getString('looks_eaten', grade);
    this.haveTxt.text = Language.getString('414', heldCount(pill.tid));
    const linesAt = (eaten: number) =>
      attributeLines(attributesAt(pills, part, eaten), { attack: attackMean }).map((line) => ({
        ...line,
        // The lower attack of the first pills may be rounded away.
        name: line.key === ATTACK ? Language.getString('attr01') : line.name,
        rate: line.rate || inPercent,
      }));
    // What is still 0 has no line yet.
    const now = linesAt(grade);
    const lines = linesAt(grade + 1).map((line) => {
      const before = now.find(({ key }) => key === line.key) ?? { ...line, value: 0 };
      const [value, next] = [shownValue(before), shownValue(line)];
      // Halves that are rounded away don't look like a gain.
      return `${line.name} +${value}${grade < limit && next !== value ? `  →  +${next}` : ''}`;
    });
    this.attrsTxt.text = lines.join('\n');
  }
}
