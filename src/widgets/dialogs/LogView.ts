/*
 * Turns the entries of DebugTool's log into one block of text with a count beside it, and rebuilds
 * both from scratch at each LOG_UPDATE.
 */
import { DebugTool } from '#core/debug/DebugTool';
import { GEvent } from '#core/tables/GEvent';
import { escapeMarkup } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { setScene } from '../figure/SceneView.ts';

const WARNING = 2;

/** What the game has logged since the log was opened to the player, warnings in red. */
export class LogView extends PopUI {
  declare descTxt: Label;

  override initView(): void {
    // An entry is escaped before the font tag goes around it: its own markup stays plain text,
    // while the red still works.
    const lines = DebugTool.instance.logArr.map(({ type, info: [text] }) => {
      const line = escapeMarkup(text);
      return type === WARNING ? `<font color='#d50000'>${line}</font>` : line;
    });
    setScene(this, { note: Language.getString('log_entries'), value: lines.length });
    this.descTxt.textFlow = parseMarkup(lines.join('\n') || Language.getString('list_empty'));
  }

  override initEvent(): void {
    this.listen(GEvent.LOG_UPDATE, this.initView);
  }
}
