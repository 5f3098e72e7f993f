/*
 * Shows the player's finds as coloured lines of text in a popup. Like the list of chances it asks
 * the server on opening, draws from App.funny at once and draws again on the update event.
 */
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type DisplayObject, type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

/** What the player has taken out of the tomb. */
export class TreasureTombRecordPopUi extends PopUI {
  declare descLab: Label;
  /** Says that there is nothing yet. */
  declare emptyLab: DisplayObject;

  override initEvent(): void {
    this.listen(GEvent.TREASURE_TOMB_UPDATE, this.showRecord);
  }

  override initData(): void {
    FunnyMsgProxy.sendOptionalGrand('own_choice_person_1');
    this.showRecord();
  }

  private showRecord(): void {
    const { name, tlist } = App.funny.treasureTombRecord ?? { name: '', tlist: [] };
    // Goods without a template or a name give no line, so the hint for an empty record can also
    // appear when the list has entries. The name is quoted because the lines are parsed as markup
    // afterwards.
    const lines = tlist.flatMap((tid) => {
      const goods = TemplateManager.getGoodsTempsById(tid);
      if (!goods?.name) return [];
      const found = `<font color='${GoodsQuality.getColorByQuality(goods.qua)}'>${goods.name}</font>`;
      return Language.getString('optional_grand4', quoted(name), found);
    });
    this.descLab.textFlow = parseMarkup(lines.join('\n'));
    this.emptyLab.visible = !lines.length;
  }
}
