import { App } from '#core/App';
import type { Listener } from '#core/events/GDispatcher';
import { GObj } from '#core/GObj';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankKey } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { RankBoard } from '#widgets/goals/RankBoard';
import { pageKey } from './CpArenaManager.ts';
import type { CpRankListVo, CpRankVo } from './records.ts';
import { COUPLE_BOX, PERSONAL_BOX } from './rules.ts';

const PLACES = 20;
const COUPLES = pageKey(RankType.COUPLES_SPORT_RANK, 1);
const PLAYERS = pageKey(RankType.COUPLES_SPORT_PERSINAL_RANK, 1);

/**
 * The page is of an earlier week, or names another score of the player's than he has: he or the partner has won since.
 * Last week's champions come without a score.
 */
function isOutdated({ type, utime, score }: CpRankListVo): boolean {
  const { t, cspoint, mypoint } = App.cpArena.info;
  const own = { [COUPLES]: cspoint, [PLAYERS]: mypoint }[type] ?? score;
  return utime < t || score !== own;
}

/** Shows a page of the arena's rankings as it is known, and whenever it arrives. */
export function askPage(
  view: Listener,
  rankType: RankKey,
  page: number,
  draw: (record: CpRankListVo | undefined) => void,
): void {
  const key = pageKey(rankType, page);
  view.listen(GEvent.CP_RANK_UPDATE_DATA, (record: CpRankListVo) => {
    if (record.type === key) draw(record);
  });
  const ask = () => {
    const known = App.cpArena.getData(key);
    const stamp = known && !isOutdated(known) ? known.rtime : undefined;
    askIfOlder(stamp, () => RankMsgProxy.sendRankList(rankType, page));
  };
  ask();
  view.listen(GEvent.CP_ARENA_INFO_UPDATE, ask);
  draw(App.cpArena.getData(key));
}

const rankOf = (place: number) => (place > 0 ? place : Language.getString('public042'));

interface Ranking {
  rankType: RankKey;
  /** The place of its length in the configuration. */
  length: number;
  box: number;
  nameOf: (entry: CpRankVo) => string;
  value?: (score: number) => string;
  own: (place: number, score: number) => string;
}

function showRanking(board: RankBoard, { rankType, length, box, nameOf, value, own }: Ranking): void {
  board.show(rankType, {
    places: App.config.getDataByName(ConfigConst.COUPLES_SPORT_RANK_SHOW)?.[length] || PLACES,
    value: value ?? ((score) => Language.getString('511', score)),
    own,
    box: (place) => GObj.create(BoxFrame).show(box, 0, place, App.cpArena.getRankRewardType(rankType, place)),
    ask: (view, type, take) =>
      askPage(view, type, 1, (record) =>
        take({
          // A place without a name is vacant.
          list: (record?.list ?? [])
            .flatMap((entry) => ({ ...entry, name: nameOf(entry) }))
            .filter(({ name }) => name),
          place: record?.order,
          score: record?.score,
        }),
      ),
  });
}

/** The couples by their scores. */
export class CpArenaCpRankView extends RankBoard {
  override initData(): void {
    showRanking(this, {
      rankType: RankType.COUPLES_SPORT_RANK,
      length: 1,
      box: COUPLE_BOX,
      nameOf: ({ name1, name2 }) => (name1 && name2 ? Language.getString('cp_arena_two', name1, name2) : ''),
      own: (place, score) =>
        `${Language.getString('CpArena4', rankOf(place))}  ${Language.getString('CpArena3', score)}`,
    });
  }
}

/** Each player by himself, with the dan that he has reached. */
export class CpArenaRankView extends RankBoard {
  override initData(): void {
    showRanking(this, {
      rankType: RankType.COUPLES_SPORT_PERSINAL_RANK,
      length: 0,
      box: PERSONAL_BOX,
      nameOf: ({ name }) => name,
      value: (score) => `${score} · ${App.cpArena.getScoreDanName(score)}`,
      own: (place, score) =>
        `${Language.getString('rank0', rankOf(place))}  ${Language.getString('fairysland8', score)}`,
    });
  }
}
