import { App } from '#core/App';
import { heldCount } from '#core/goods/held';
import type { RankKey } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { RankType } from '#core/tables/RankType';
import { charmRank } from './activities.ts';
import type { CharmEntry, RoseRecord } from './records.ts';

/** The feast of roses. */
export class CharmManager {
  /** Who asks for roses. */
  referrerArr: RoseRecord[] = [];
  /** Roses received and given, the newest first. */
  getList: RoseRecord[] = [];
  sendList: RoseRecord[] = [];

  init(): void {
    this.referrerArr = [];
    this.getList = [];
    this.sendList = [];
  }

  /** The bag that requests name. */
  get levelId(): number {
    return App.funny.charmRankDict[charmRank.type]?.bagList[0]?.id ?? 0;
  }

  /** The goods id of the rose. */
  get rose(): number {
    return App.config.getDataByName(ConfigConst.ROSE_CHARM_CONSUME)?.[0] ?? 0;
  }

  /** The score that a place of a list asks for. Bags stand in the order of their places. */
  getRankScore(rank: number, list: number, activity: number = charmRank.type): number {
    const { bagList = [] } = App.funny.charmRankDict[activity] ?? {};
    const bag = bagList.find(({ conditionList: [first] }) => {
      const applies = first && (!first.p2 || first.p2 === list);
      return applies && first.value >= rank;
    });
    return bag?.conditionList[0].p1 ?? 0;
  }

  /** Whether roses can be given to whoever holds a place. */
  isCharm({ uid }: Pick<CharmEntry, 'uid'>): boolean {
    return !!uid && App.topToolsBar.checkCharmRank();
  }

  /** The place of a player; 0 without one. */
  getRank(uid: number | string, type: RankKey): number {
    const { rank = [] } = App.rank.getGeneralRankByType(type) ?? {};
    return rank.find((entry) => String(entry.uid) === String(uid))?.rank ?? 0;
  }

  /** The player has roses for whoever leads the ranking, as far as that is known. */
  hasRoses(): boolean {
    const record = App.funny.charmRankDict[charmRank.type];
    const ranking = App.rank.getGeneralRankByType(RankType.ROSE_CHARM_ROUGE_RANK);
    const first = ranking?.rank.find(({ rank }) => rank === 1);
    const somebody = !ranking || (!!first && String(first.uid) !== String(App.playerVo.uid));
    return !!record?.isExist && !record.isExpired && somebody && heldCount(this.rose) > 0;
  }
}
