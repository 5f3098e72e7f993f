/*
 * Fills a page with one row per kill goal and a line about the next goal. The rows are built anew
 * in initData, which also runs again at each REVELRY_BOSS_UPDATE, while the list stays bound to
 * the same collection from initView on.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List, parseMarkup } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { setScene } from '#widgets/figure/SceneView';
import { datesOf } from './calendar.ts';
import { type CarnivalGoal, goalsOf, Kind, needOf } from './goals.ts';
import { killsText } from './RevelryBossItem.ts';

/** Rewards for every so many bosses of tales. */
export class RevelryBossView extends BaseUI {
  declare timeLab: Label;
  /** The next goal in words. */
  declare goalLab: Label;
  declare itemList: List;
  readonly isShort = true;
  private readonly rows = new ArrayCollection<{ key: number; data: CarnivalGoal }>();

  override initView(): void {
    setScene(this, { name: Language.getString('revelry_name_bosses'), relic: 'skull' });
    this.timeLab.text = datesOf();
    this.itemList.dataProvider = this.rows;
  }

  override initEvent(): void {
    this.listen(GEvent.REVELRY_BOSS_UPDATE, this.initData);
  }

  override initData(): void {
    const rows = [...goalsOf(Kind.KILLS)].map(([key, data]) => ({ key, data }));
    this.rows.replaceAll(rows);
    // Takes the first in table order that is still unmet: goals of 3, 5 and 10 with 5 kills give
    // 10. Once all are met the last one stays.
    const next = rows.find(({ data }) => needOf(data) > App.revelry.killMultiBossCount) ?? rows.at(-1);
    this.goalLab.textFlow = parseMarkup(next ? killsText(next.data) : '');
  }
}
