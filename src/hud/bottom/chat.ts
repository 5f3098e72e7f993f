import { neighbour } from '#core/neighbours';
import type { ChatVO } from '#core/player/ChatVO';
import { Color } from '#core/tables/Color';
import { parseMarkup, type TextRun } from '#engine';

/** Points that somebody has put up for all; `maon` counts how often the player has opened it. */
interface RedBag {
  maon?: number;
}

const chat = neighbour('chat' as string, {
  redbagInfo: { redBagList: {} as Record<string, RedBag> },
  getFormatBulletinString: ({ text }: ChatVO): string => text,
  isLocalChatHaveUnreadMsg: (): boolean => false,
  isFamilyHaveUnreadMsg: (): boolean => false,
  isApprentUnreadMsg: (): boolean => false,
  isMarryHaveUnreadMsg: (): boolean => false,
});
const family = neighbour('family', { info: { isJoin: false } });
const apprentice = neighbour('apprentice', { isOpenTask: (): boolean => false });
const couple = neighbour('cp', { isMarried: false });

/** The tabs of the chat screen that may hold something new for the player, the first one first. */
const TABS: readonly (readonly [tab: number, isUnread: () => boolean])[] = [
  [1, () => chat.isLocalChatHaveUnreadMsg()],
  [3, () => family.info.isJoin && chat.isFamilyHaveUnreadMsg()],
  [4, () => apprentice.isOpenTask() && chat.isApprentUnreadMsg()],
  [5, () => couple.isMarried && chat.isMarryHaveUnreadMsg()],
];

/** The tab with unread lines; 0 without any. */
export function unreadTab(): number {
  return TABS.find(([, isUnread]) => isUnread())?.[0] ?? 0;
}

/** A red bag that the player hasn't opened yet. */
export function closedRedBag(): RedBag | undefined {
  return Object.values(chat.redbagInfo.redBagList).find(({ maon }) => !maon);
}

/** A line as it reads in the bar. What players say stays as it was typed. */
export function chatLine(line: ChatVO): TextRun[] {
  if (!line.uid) return parseMarkup(chat.getFormatBulletinString(line));
  return [{ text: `${line.name}: `, color: Color.D }, { text: line.text }];
}
