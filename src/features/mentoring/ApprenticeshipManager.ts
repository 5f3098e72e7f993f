import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import type { RewardSteps } from '#core/growth/rewardSteps';
import { instanceOf } from '#core/services';
import { ConfigConst } from '#core/tables/ConfigConst';
import { ApprenticeShipInfo } from './ApprenticeShipInfo.ts';
import { ApprenticeVo, type Member, Position } from './ApprenticeVo.ts';
import { stagesOf } from './rules.ts';

const DEFAULT_CONDITION = 5;

export class ApprenticeshipManager {
  readonly apprenticeVo = new ApprenticeVo();
  readonly wallInfo = new ApprenticeShipInfo();

  static get instance(): ApprenticeshipManager {
    return instanceOf(ApprenticeshipManager);
  }

  /** The VIP grade that opens each pupil's place. */
  get unlockConfig() {
    return App.config.getDataByName(ConfigConst.MENTOR_POSITION);
  }

  get taskStudStageConfig() {
    return App.config.getDataByName(ConfigConst.MENTOR_LEARNER_GROWING_REWARD);
  }

  get taskTeacherStageConfig() {
    return App.config.getDataByName(ConfigConst.MENTOR_TEACHER_GROWING_REWARD);
  }

  /** How many places the player's own VIP grade opens. */
  get unlock(): number {
    return (this.unlockConfig ?? []).filter((need) => standing.vip() >= need).length;
  }

  /** Every place of the player's school is taken. */
  get isFull(): boolean {
    const { position, studylist } = this.apprenticeVo;
    return position === Position.MENTOR && studylist.length >= this.unlock;
  }

  /** The VIP grade from which on somebody may teach. */
  get condition(): number {
    return Number(TemplateManager.getConfigValue(ConfigConst.MENTOR_CONDITION)) || DEFAULT_CONDITION;
  }

  /** The growth with which a pupil may graduate. */
  get graduation(): number {
    return Number(TemplateManager.getConfigValue(ConfigConst.MENTOR_GROWING)) || Number.POSITIVE_INFINITY;
  }

  /** Whether the player belongs to somebody's school, or has one. */
  isOpenTask(): boolean {
    const { position, studscorelist } = this.apprenticeVo;
    return position === Position.PUPIL || studscorelist.length > 0;
  }

  /** The pupil's own rewards. */
  get ownStages(): RewardSteps {
    const { ds, state } = this.apprenticeVo;
    return stagesOf(this.taskStudStageConfig, ds, state);
  }

  /** The mentor's rewards for a pupil. */
  stagesFor({ ds, state }: Pick<Member, 'ds' | 'state'>): RewardSteps {
    return stagesOf(this.taskTeacherStageConfig, ds, state);
  }

  /** The pupil has learnt enough, or has caught up with the mentor. */
  get mayGraduate(): boolean {
    const { position, ds, myteacherinfo } = this.apprenticeVo;
    const hasCaughtUp = standing.vip() >= (myteacherinfo?.vip ?? Number.POSITIVE_INFINITY);
    return position === Position.PUPIL && (ds >= this.graduation || hasCaughtUp);
  }
}
