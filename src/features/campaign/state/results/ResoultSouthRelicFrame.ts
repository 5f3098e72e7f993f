import { App } from '#core/App';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ResultFrame } from '#widgets/results/ResultFrame';

const SECONDS = 10;

/** The end of a visit to the south relic, where the fallen stand up again: only the time can run out. */
export class ResoultSouthRelicFrame extends ResultFrame {
  static openResultsLoseFrame(): void {
    App.ui.popup(null, ResoultSouthRelicFrame, {
      title: Language.getString('fight_time_up'),
      text: textAt(SECONDS),
      seconds: SECONDS,
      next: App.scene.wayHome(),
    });
  }

  override initView(): void {
    this.confirmBtn.label = Language.getString('7');
  }

  protected override showSeconds(seconds: number): void {
    this.descLab.text = textAt(seconds);
  }
}

/** What the player has done to the boss, and when the way home begins. */
function textAt(seconds: number): string {
  const damage = App.rank.getData(RankType.boss_damage)?.score ?? 0;
  const leaving = Language.getString('fightinglose002', seconds);
  return damage
    ? `${Language.getString('fight_wounds', NumberUtil.goodsCount(damage))}\n${leaving}`
    : leaving;
}
