import { LoaderManager } from '#core/loading/LoaderManager';
import type { LoaderVO } from '#core/loading/LoaderVO';
import { ComConst } from '#core/tables/ComConst';
import type { HelpType } from '#core/tables/HelpType';
import { PATH } from '#core/tables/PATH';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '../../base/PopUI.ts';

type Topic = (typeof HelpType)[keyof typeof HelpType];

/** A text whose first price is an amount of money, not of the game's own gold. */
const PRICE = /^[^元]*[1-9]元(?!宝)/;

/** The rules of a feature, as its question mark opens them. */
export class HelpDescFrame extends PopUI {
  declare titleLab: Label;
  declare descTxt: Label;
  private type: Topic | undefined;

  protected override draw(type?: Topic, title?: string): void {
    this.type = type ?? this.type;
    if (title) this.titleLab.text = title;
    if (!this.type) return;
    // Else rules that failed to load once would stay away until the next reconnection.
    LoaderManager.instance.forgetFailures();
    LoaderManager.load(`${ComConst.RES_URL}${PATH.staticdata}desc.json`, this.__loadComplete, this);
  }

  private __loadComplete(record: LoaderVO<Record<string, string>>): void {
    const text = Language.withHours(record.data?.[this.type ?? ''] ?? '');
    record.dispose();
    if (!text || this.destory) return;
    this.descTxt.textFlow = parseMarkup(PRICE.test(text) ? TolvaneUtil.tranString(text) : text);
  }
}
