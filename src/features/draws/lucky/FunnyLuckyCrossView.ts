/*
 * Shows the wins of other players as lines of text, each with the winner's name and goods. The
 * lines are read anew from App.luckyDraw, where the message proxy puts the records before it sends
 * the update.
 */
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { GApp } from '#core/GApp';
import { GEvent } from '#core/tables/GEvent';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { WonRecords } from '#widgets/prizes/WonRecords';
import { goodsOf, wordsOf } from './prizes.ts';

/** What others have won, passing by. */
export class FunnyLuckyCrossView extends WonRecords {
  override initData(): void {
    const state = App.luckyDraw;
    this.show({
      lines: () =>
        state.crossRecord.flatMap(({ name, gid, count }) => {
          // Goods without a template give an empty list, which flatMap drops, so no broken line
          // appears.
          const goods = goodsOf({ [gid]: count });
          return goods.templateInfo ? Language.getString('luckyDraw01', quoted(name), ...wordsOf(goods)) : [];
        }),
      none: Language.getString('luckyDraw03'),
      event: GEvent.LUCKYDRAW_UPDATE,
      asked: () => state.crossTime,
      ask: () => {
        // Noted when asking, not when the answer comes, and kept outside the view so that it
        // outlasts it.
        state.crossTime = GApp.timer;
        CommonMsgProxy.getUiData('reqCrossRecord');
      },
    });
  }
}
