/*
 * Turns a tab's index into the emoticons it offers and the grid that holds them. The sender's
 * fields are copied into each emoticon, so a tapped cell can work out its channel from its own
 * data.
 */
import { App } from '#core/App';
import { EmoticonSet, emoticonSize } from '#core/chat/emoticons';
import { type Layout, tiles } from '#engine/skin/layouts';
import type { Emoticon, Sender } from './EmoticonItemView.ts';

/** The emoticons of a panel's tab, the first one 0. The last tab has those that the player owns. */
export function emoticonsOf(tab: number, sender: Sender): Emoticon[] {
  // Tabs count from 0 and sets from 1.
  const selectedIndex = tab + 1;
  const emoticons = App.chat.initConfig();
  // Owned emoticons keep their own numbers, so { 4: 1 } gives [4]; other sets run from 1 to their
  // count.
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

export function emoticonLayout(tab: number): Layout {
  const size = emoticonSize(tab + 1);
  return tiles({ columns: tab === 0 ? 7 : 4, columnWidth: size, rowHeight: size });
}
