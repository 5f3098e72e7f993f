import { LEFT } from '#activities/sample';
import { amountsOf, type Cost } from '#core/goods/enough';
import { mailBook } from '#server/core/mailBook';
import type { Player } from '#server/Player';

/** Whether the letters of what was left bring at least these goods. All that a day has left comes together. */
export function isLeft(player: Player, goods: Cost): boolean {
  const sent = mailBook(player)
    .mails.filter(({ title }) => title === LEFT.title)
    .flatMap((mail) => mail.goods);
  const countOf = (tid: number) => sent.reduce((sum, one) => sum + (one.tid === tid ? one.count : 0), 0);
  return amountsOf(goods).every(({ tid, count }) => countOf(tid) >= count);
}
