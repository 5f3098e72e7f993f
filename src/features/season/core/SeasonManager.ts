import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';
import { BagStatus } from '#activities/records';
import { isClaimed } from '#activities/rules/tracks';
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { instanceOf } from '#core/services';
import { dueQuests, questTable } from './quests.ts';

const ORDER = 30530;
const OLD_ORDER = 30520;

/** The lines of a war order. */
export const Line = { FREE: 0, PAID: 1 } as const;

/** By line: the claimed levels, as lists of 32-bit words. */
type ClaimedLevels = Record<number, readonly number[] | undefined>;

/** What the war order of a season comes to, and when its boss may be fought again. */
export class SeasonManager {
  /** The second before which nobody comes back to the boss. */
  checkTime = 0;

  static get instance(): SeasonManager {
    return instanceOf(SeasonManager);
  }

  /** The war order of a season. */
  warVo(season: number): FunnyVo | undefined {
    const { funny } = App;
    return funny.getCurrSeasnFunnyByType(ORDER, season) ?? funny.getCurrSeasnFunnyByType(OLD_ORDER, season);
  }

  /** Works out which levels can be claimed. A war order may come as one box that is the pattern of all levels. */
  newWarStatus(record?: FunnyVo | null): void {
    if (!record) return;
    if (record.bagList.length === 1) record.bagList.push(...this.levelsOf(record));
    const points = record.actData.p1 ?? 0;
    const { bitMap = {} } = (record.actData.p5 ?? {}) as { bitMap?: ClaimedLevels };
    for (const bag of record.bagList) {
      const [condition] = bag.conditionList;
      // The other boxes are for sale.
      if (!condition || condition.value > 0) continue;
      const { p1: line = Line.FREE, p2: need = 0 } = condition;
      bag.haveFinish = points;
      if (isClaimed(bitMap[line], bag.sort)) bag.status = BagStatus.DONE;
      else bag.status = points >= need ? BagStatus.CLAIMABLE : BagStatus.UNMET;
    }
  }

  /** A box for each line of every level, the free one first. */
  private levelsOf({ p3, p4, bagList: [pattern] }: FunnyVo): FunnyBagData[] {
    const system = Number.parseInt(String(p4), 10);
    return Array.from({ length: Number(p3) || 0 }, (_, index) => index + 1).flatMap((level) =>
      [Line.FREE, Line.PAID].map((line) => {
        const bag = pattern.copy({ sort: level, status: BagStatus.UNMET });
        bag.conditionList[0] = { ...bag.conditionList[0], value: 0, p1: line, p2: 0 };
        this.sevenDayBox(bag, system, line + 1);
        return bag;
      }),
    );
  }

  /** Takes what a level needs and brings from its preview: points and an extra number, then the goods. */
  sevenDayBox(bag: FunnyBagData, system: number, track: number): void {
    const preview = TemplateManager.getPreviewByKey(`${system}_${track}_${bag.sort}`);
    if (!preview) return;
    const [[need = 0, extra = 0] = [], ...goods] = parseNotation(
      preview.split('|').filter(Boolean).join('|'),
      'rows',
    );
    Object.assign(bag.conditionList[0], { p2: need, p3: extra });
    bag.rewardList = goods.map(([tempId, count]) => ({ tempId, count }));
  }

  /** The quests of a season that have a step to claim. */
  getSeasonTaskGetArr(season: number): number[] | undefined {
    const quests = questTable();
    const order = this.warVo(season);
    return quests && order && dueQuests(order, quests);
  }
}
