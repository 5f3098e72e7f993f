import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';

/** What a grade opens, in the first condition of its bag. */
export const Privilege = { NONE: 0, INVESTMENT: 1, STICKERS: 2 } as const;

/** The grade that the player has. */
export const reachedGrade = (record: Pick<FunnyVo, 'p2'> | null): number =>
  Number.parseInt(String(record?.p2 ?? 0), 10) || 0;

/** The player's fame. `App.celebrity` */
export class CelebrityManager {
  /** The grades from which players may invest, and have the stickers of celebrities. */
  investLv = 0;
  agateLv = 0;
  isInvest = false;
  isAgate = false;
  /** Days of this event with a log-in. */
  days = 0;

  /** Whether the stickers of the chat are open to the player. */
  get isCelebrity(): boolean {
    return this.isAgate;
  }

  /** Follows the grades. What a player may do once stays so. */
  updateClock(record: FunnyVo): void {
    const reached = reachedGrade(record);
    for (const [place, { conditionList }] of record.bagList.entries()) {
      const grade = place + 1;
      const kind = conditionList[0]?.p1;
      if (kind === Privilege.INVESTMENT) {
        this.investLv = grade;
        this.isInvest ||= reached >= grade;
      } else if (kind === Privilege.STICKERS) {
        this.agateLv = grade;
        this.isAgate ||= reached >= grade;
      }
    }
  }

  /** What a place of the ranking brings. Those behind the last bound get what that brings. */
  getRankItem(rank: number): GoodsInfo[] {
    return this.tierOf(rank)?.getGoods() ?? [];
  }

  /** The least that it asks for; 0 where the server names nothing. */
  getRankNeed(rank: number): number {
    return this.tierOf(rank)?.conditionList[0]?.p1 ?? 0;
  }

  private tierOf(rank: number) {
    const tiers = App.funny.celebrityRankVo?.bagList ?? [];
    return tiers.find(({ totalFinish }) => totalFinish >= rank) ?? tiers.at(-1);
  }
}
