import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { type Markup, markup, quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { BarrageRecord } from '../../social/comments/protocol.ts';

/** What people write is no markup; the server's own words come by the ids of notices. */
function words(text = ''): Markup {
  const notice = TemplateManager.getNoticetempById(text);
  return notice ? markup(notice) : quoted(text);
}

const lineOf = ({ name, text }: BarrageRecord): string =>
  `${Language.getString('leisure5', words(name), words(text))}\n`;

/** What was said in the garden. */
export class BarragePopUi extends PopUI {
  declare textLab: Label;

  override initEvent(): void {
    this.listen(GEvent.LEISURE_BARRAGE_UPDATE, this.updateView);
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    this.textLab.textFlow = parseMarkup(App.leisure.chatInfo.map(lineOf).join(''));
  }
}
