/*
 * Carries the diary between client and server: requests go out through static methods, and answers
 * come in through the two handlers. A list replaces the one in `App.diary` and is announced with
 * DIARY_LIST. A result shows a notice, and a successful entry also asks for the list again, so the
 * writer sees the new line.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { msgTip } from '#core/globals';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { escapeMarkup } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { DiaryCode, type DiaryLine } from './protocol.ts';

const In = Incoming.DiaryMsgProxy;
const Out = Outgoing.DiaryMsgProxy;

const NOTICES: Readonly<Record<number, TextKey>> = {
  [DiaryCode.DONE]: 'supervip06',
  [DiaryCode.CLAIMED]: 'diary_3',
  [DiaryCode.NOT_REACHED]: 'diary_4',
  [DiaryCode.LATER]: 'diary_5',
};

declare module '#core/net/bodies' {
  interface Bodies {
    [In.diaryResult]: { code?: number };
    [In.diaryList]: readonly DiaryLine[];
  }
}

export class DiaryMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.hear(In.diaryResult, this.__resultHandler);
    // A diary without a line comes without a body.
    this.hearSignal(In.diaryList, this.__listHandler);
  }

  static sendDiaryList(): void {
    App.socket.sendArgs(Out.sendDiaryList);
  }

  /** Writes a line. */
  static sendFriendListReq(words: string): void {
    // The words are the fourth argument; the server skips the three before them.
    App.socket.sendArgs(Out.sendFriendListReq, null, null, null, words);
  }

  static sendReceiveReward(bag: number): void {
    App.socket.sendArgs(Out.sendReceiveReward, null, bag);
  }

  private __resultHandler({ code }: { code?: number }): void {
    // Claims that fail change no line, so only DONE asks for the list.
    if (code === DiaryCode.DONE) DiaryMsgProxy.sendDiaryList();
    // A missing code counts as 0, which has no notice, so nothing is shown.
    const notice = NOTICES[code ?? 0];
    if (notice) msgTip(Language.getString(notice));
  }

  private __listHandler(lines?: readonly DiaryLine[] | null): void {
    // Name and words are escaped, so the font tag is the only markup in a line: a typed `<b>` is
    // read as `&lt;b&gt;`. `DiaryItem` looks for `</font>:` to add its space, so the two must
    // change together.
    App.diary.diaryInfoList = (lines ?? []).map(
      ({ n, s }) => `<font color='#0dbafa'>${escapeMarkup(n)}</font>:${escapeMarkup(s)}`,
    );
    DispatcherManager.dispatch(GEvent.DIARY_LIST);
  }
}
