/*
 * Shows the rewards for levels on a track with two lines and claims all that are due with one
 * request. The track is handed functions instead of finished values, so each call reads the
 * current level and claim marks. Places count from 0 and grades of the track from 1, which is why
 * grades are lowered by one before they are looked up. Changes of level, card or marks lead to
 * update, which refreshes the track and the buttons.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GOLD_CARD } from '#core/gates/ways';
import { hasBit } from '#core/hasBit';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { setScene } from '#widgets/figure/SceneView';
import type { RewardTrack } from '#widgets/goals/RewardTrack';
import type { Track } from '#widgets/goals/Track';
import { datesOf } from './calendar.ts';
import { isLevelDue } from './dots.ts';
import { levelGoods, levels } from './goals.ts';
import { RevelryMsgProxy } from './RevelryMsgProxy.ts';

/**
 * The index of a line selects its goods and its claim mark: 0 is for everybody, 1 for owners of
 * the gold card.
 */
const LINES = [0, 1];

/** Rewards for levels: one for everybody, one for owners of the gold card. A claim takes all that wait. */
export class RevelryUpgradeView extends BaseUI {
  declare timeLab: Label;
  declare track: RewardTrack;
  declare cardBtn: Button;
  declare getBtn: Button;

  override initView(): void {
    setScene(this, { name: Language.getString('revelry_name_levels'), relic: 'lanterns' });
    this.timeLab.text = datesOf();
  }

  override initEvent(): void {
    this.cardBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openPrivilege(...GOLD_CARD));
    this.getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    const events = [GEvent.REVELRY_UPGRADE_AWARD, GEvent.LEVEL_CHANGE, GEvent.SUPREME_CARD_UPDATE];
    this.listen(events, this.update);
  }

  override initData(): void {
    // The track has to get its data before update asks it to refresh.
    this.track.show(this.levelTrack());
    this.update();
  }

  private get due(): (readonly [place: number, line: number])[] {
    return levels().flatMap((_, place) =>
      LINES.filter((line) => isLevelDue(place, line)).map((line) => [place, line] as const),
    );
  }

  private update(): void {
    this.track.update();
    setScene(this, { value: Language.getString('revelry4', standing.level()) });
    showPart(this.cardBtn, !App.supreme.supremeVO.isGold);
    const isDue = this.due.length > 0;
    showPart(this.getBtn, isDue);
    showDot(this.getBtn, isDue);
  }

  private claim(): void {
    // The goods are gathered from what is due at the tap. The request itself names no level.
    const goods = this.due.flatMap(([place, line]) => goodsList(levelGoods(place, line)));
    takeGoods(this, goods, () => RevelryMsgProxy.sendUpgradeAward(), GEvent.REVELRY_UPGRADE_AWARD);
  }

  private levelTrack(): Track {
    const needs = levels();
    return {
      length: needs.length,
      // The count is also the last grade reached as long as the levels ascend: needs of 10, 20 and
      // 30 at level 25 give 2.
      reached: () => needs.filter((level) => level <= standing.level()).length,
      great: [needs.length],
      goods: (grade) => LINES.map((line) => goodsList(levelGoods(grade - 1, line))),
      state: (grade, line) => {
        const { award_state_0, award_state_1 } = App.revelry.upgradeRewStateDict;
        // The claim mark is asked first, so a claimed reward never shows as claimable. The lowest
        // bit belongs to grade 1: a mark of 5 means grades 1 and 3.
        if (hasBit(line ? award_state_1 : award_state_0, grade - 1)) return 'claimed';
        return isLevelDue(grade - 1, line) ? 'claimable' : 'open';
      },
      // Whichever step is tapped, everything due is claimed, just as with the button.
      claim: () => this.claim(),
      writeGrade: ({ gradeLab }, grade) => {
        gradeLab.text = String(needs[grade - 1]);
      },
    };
  }
}
