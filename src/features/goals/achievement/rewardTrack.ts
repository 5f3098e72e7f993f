import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Owner } from '#core/time/later';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { GradeLabels, Track } from '#widgets/goals/Track';
import { AchievementMsgProxy } from './AchievementMsgProxy.ts';
import { Claim, lastGrade, lastNormalGrade, type Reward, rewardState, rewardTexts } from './AchievementVo.ts';

const HONOUR = 0xfe9142;

/** The grades of the running series, as far as the player's track goes. */
export function rewardTrack(view: Owner): Track {
  const own = App.achievement.achievementVo;
  const length = lastGrade(own);
  const stages = App.config.getDataByName(ConfigConst.ACHIEVEMENT_STAGE) ?? [];
  return {
    length,
    reached: () => own.g,
    rewards: 2,
    great: stages.length ? [...stages.filter((grade) => grade < length), length] : [],
    goods: goodsOf,
    state: (grade, line) => rewardState(own, { grade, line }),
    claim: (grade, line) =>
      claimRewards(view, [{ grade, line }], () => AchievementMsgProxy.sendReward(Claim.ONE, grade, line)),
    writeGrade,
  };
}

/** Claims rewards for which the bags have room, and none twice. */
export function claimRewards(view: Owner, rewards: readonly Reward[], request: () => void): void {
  const goods = rewards.flatMap(({ grade, line }) => goodsOf(grade)[line]);
  withBagRoom(goods, () => void sendOnce(view, request, GEvent.ACHIEVEMENT_INFO, { isQuick: true }));
}

/** Honour grades count anew after the last normal one. */
export function writeGrade({ captionLab, gradeLab }: GradeLabels, grade: number): void {
  const honour = grade - lastNormalGrade();
  gradeLab.text = honour > 0 ? Language.getString('achievement9', honour) : String(grade);
  // On the rail a disc has the ink that can be read on it.
  if (!captionLab) return;
  showPart(captionLab, honour <= 0);
  gradeLab.textColor = honour > 0 ? HONOUR : Color.D;
}

function goodsOf(grade: number) {
  return rewardTexts(App.achievement.achievementVo, grade).map(goodsList);
}
