import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { FinalsRecord, LadderLog } from '../protocol.ts';

/** A line about a fight. */
abstract class LogItem<T> extends BaseItemRenderer<T> {
  declare descLab: Label;

  protected abstract readonly text: string;

  override dataChanged(): void {
    if (this.initFinish && this.data) this.descLab.textFlow = parseMarkup(this.text);
  }
}

/** One of the player's own fights on the ladder. */
export class CrossArenaHistoryItem extends LogItem<LadderLog> {
  protected override get text(): string {
    const { r, n, a } = this.data;
    return Language.getString(`crossarena50_${r}`, n, a);
  }
}

/** A fight of the finals, with its group. */
export class CrossArenaRecordItem extends LogItem<{ group: number; list: FinalsRecord }> {
  protected override get text(): string {
    const { group, list } = this.data;
    const [kind, one, other] = list;
    return Language.getString(`crossarena38_${group}_${kind}`, one, other);
  }
}
