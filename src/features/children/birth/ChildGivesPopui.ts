/*
 * Turns each child in the child info into one row of text, a coloured name above what the child
 * gives, when the popup gets its data. The rows are finished strings, so a later change to a child
 * shows only once initData runs again.
 */
import { App } from '#core/App';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { attributeLines, shownValue } from '#core/text/attributeLines';
import { escapeMarkup } from '#core/text/escapeMarkup';
import { ArrayCollection, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { givesOf } from '../raising/growth.ts';
import type { ChildAttributes } from './ChildAttriItem.ts';

/** What each of the player's children gives. */
export class ChildGivesPopui extends PopUI {
  declare childList: List;

  override initData(): void {
    const { childInfo } = App.child;
    const rows = childInfo.all.map(({ subType = 0, qua, childName }, index): ChildAttributes => {
      const given = attributeLines({ tid: 0, ...givesOf(childInfo, subType) });
      const lines = given.map((line) => `${line.name} +${shownValue(line)}`).join('   ');
      const colour = GoodsQuality.getColorStringByQuality(qua);
      // The content is markup, so the name is escaped: an angle bracket in it would otherwise be
      // read as a tag.
      return { index, content: `<font color='${colour}'>${escapeMarkup(childName)}</font>\n${lines}` };
    });
    this.childList.dataProvider = new ArrayCollection(rows);
  }
}
