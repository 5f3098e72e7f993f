/*
 * Shortens an overlong line of talk first and escapes its markup afterwards, so that the cut can't
 * fall inside an escape.
 */
import type { ChatVO } from '#core/player/ChatVO';
import { escapeMarkup } from '#core/text/escapeMarkup';
import { TalkLine } from '#widgets/chat/TalkLine';
import { LONGEST_LINE } from './protocol.ts';

const CUT = LONGEST_LINE + 1;

/** A line of a private talk. */
export class FriendChatItemView extends TalkLine {
  protected override textOf({ text }: ChatVO): string {
    return escapeMarkup(text.length < CUT ? text : `${text.slice(0, CUT)}...`);
  }
}
