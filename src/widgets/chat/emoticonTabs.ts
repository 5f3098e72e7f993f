import { App } from '#core/App';
import { EmoticonSet } from '#core/chat/emoticons';
import { type Layout, tiles } from '#engine/skin/layouts';
import type { Emoticon, Sender } from './EmoticonItemView.ts';

/** The emoticons of a panel's tab, the first one 0. The last tab has those that the player owns. */
export function emoticonsOf(tab: number, sender: Sender): Emoticon[] {
  const selectedIndex = tab + 1;
  const emoticons = App.chat.initConfig();
  const numbers =
    selectedIndex === EmoticonSet.SPECIAL
      ? Object.keys(App.playerVo.emoticon).map(Number)
      : Array.from({ length: emoticons.countOf(selectedIndex) }, (_, index) => index + 1);
  return numbers.map((index) => ({
    ...sender,
    index,
    selectedIndex,
    needVipGrade: emoticons.needOf(selectedIndex),
    isCelebrity: selectedIndex === EmoticonSet.CELEBRITY,
  }));
}

/** The common ones are small. */
export function emoticonLayout(tab: number): Layout {
  const [count, size] = tab === 0 ? [7, 54] : [4, 104];
  return tiles({ columns: count, columnWidth: size, rowHeight: size });
}
