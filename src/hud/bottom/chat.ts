import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import type { ChatVO } from '#core/player/ChatVO';
import { Color } from '#core/tables/Color';
import { parseMarkup, type TextRun } from '#engine';

const PICTURE = '☺';

const family = neighbour('family', { info: { isJoin: false } });
const apprentice = neighbour('apprentice', { isOpenTask: (): boolean => false });
const couple = neighbour('cp', { isMarried: false });
const sect = neighbour('martialArt', { info: { fid: 0 } });

/** The tabs of the chat screen that may hold something new for the player, the first one first. */
const TABS: readonly (readonly [tab: number, isUnread: () => boolean])[] = [
  [1, () => App.chat.isLocalChatHaveUnreadMsg()],
  [3, () => family.info.isJoin && App.chat.isFamilyHaveUnreadMsg()],
  [4, () => apprentice.isOpenTask() && App.chat.isApprentUnreadMsg()],
  [5, () => couple.isMarried && App.chat.isMarryHaveUnreadMsg()],
  [6, () => sect.info.fid > 0 && App.chat.isSectHaveUnreadMsg()],
];

/** The tab with unread lines; 0 without any. */
export function unreadTab(): number {
  return TABS.find(([, isUnread]) => isUnread())?.[0] ?? 0;
}

/** A line as it reads in the bar. What players say stays as it was typed; their pictures are seen in the chat. */
export function chatLine(line: ChatVO): TextRun[] {
  const isPicture = App.chat.getEmoticonPathStr(line) !== '';
  const words = isPicture ? [{ text: PICTURE }] : parseMarkup(App.chat.getFormatBulletinString(line));
  return line.uid ? [{ text: `${line.name}: `, color: Color.D }, ...words] : words;
}
