import { ownNumber } from '../reserve.ts';

/** Where a line is said. */
export const Channel = {
  /** What befalls players, told by the server. */
  BULLETIN: 1,
  WORLD: 2,
  SECT: 3,
  /** What the server has to say itself. */
  NOTICE: 7,
  LOCAL: 8,
  SECRET_NEWS: 9,
  /** The server's own lines among those of the players. */
  WORLD_NEWS: 10,
  MARRIAGE: 11,
  MARRIAGE_NEWS: 12,
  FAMILY: 13,
  APPRENTICE: 14,
  /** A bulletin that is seen at the top of the map only. */
  HEADLINE: 16,
} as const;

/** What passes at the top of the road. */
export const NEWS: readonly number[] = [Channel.BULLETIN, Channel.NOTICE, Channel.HEADLINE];
/** Where everybody listens. */
export const PUBLIC: readonly number[] = [Channel.WORLD, Channel.LOCAL];
/** Where those who belong together talk. */
export const CIRCLES: readonly number[] = [
  Channel.SECT,
  Channel.MARRIAGE,
  Channel.FAMILY,
  Channel.APPRENTICE,
];

/** Tells the server that the player has seen what a circle has said: its channel. */
export const SEEN = ownNumber('message', 'chat seen');

/** The tabs of the chat, each with its channels. */
const TABS = {
  chatList: [Channel.WORLD, Channel.WORLD_NEWS],
  localChatList: [Channel.LOCAL],
  familyChatList: [Channel.FAMILY],
  apprentChatList: [Channel.APPRENTICE],
  marryList: [Channel.MARRIAGE, Channel.MARRIAGE_NEWS],
  martialArtList: [Channel.SECT],
  systemList: [Channel.BULLETIN],
  secretNewsList: [Channel.SECRET_NEWS],
} as const satisfies Record<string, readonly number[]>;

export type ChatTab = keyof typeof TABS;

const tabs = new Map(
  Object.entries(TABS).flatMap(([tab, channels]) => channels.map((channel) => [channel as number, tab])),
) as Map<number, ChatTab>;

/** The tab that shows a channel. Bulletins for the top of the map have none. */
export function tabOf(channel: number): ChatTab | undefined {
  return tabs.get(channel);
}
