import { App } from '#core/App';
import { standing } from '#core/gates/standing';
import { instanceOf } from '#core/services';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { refill } from '#core/time/refill';
import { Alert } from '#widgets/dialogs/Alert';
import { askInTurn } from '#widgets/dialogs/askInTurn';
import { sportsTabs } from '../hub/sportsTabs.ts';
import { CrossArenaVO } from './CrossArenaVO.ts';
import { type ArenaRecord, type Rival, Status, type TopPlayer } from './protocol.ts';

const HOUR = 3600;
/** The prompt still comes in the hour with which the finals begin. */
const GRACE = 5;

/** The share of the player's own power up to which a rival will lose. */
const WEAKER = 0.9;

/** The arena of this server, and the ladder of all. */
export class ArenaManager {
  readonly arenaVo: ArenaRecord = {};
  readonly crossArenaVo = new CrossArenaVO();
  /** The player has read that the finals begin. */
  prompt = false;
  /** Whom he has challenged last in the arena. */
  rival: Rival | undefined;
  /** The best of the last period, the first one first. */
  top: readonly TopPlayer[] = [];
  /** The period whose best have been shown by themselves. */
  private celebrated = 0;

  static get instance(): ArenaManager {
    return instanceOf(ArenaManager);
  }

  /** A challenge is left, or has come back since the server told of them. */
  private get hasChallenge(): boolean {
    const { count = 0, time: since = 0 } = this.arenaVo;
    const { ARENA_FIGHT_COUNT: most, ARENA_COUNT_TIME: period } = StaticData;
    return refill({ count, most, since, period }, App.clock.serverSecond).count > 0;
  }

  /** Whether there is a challenge left for somebody who is weaker. Between equals luck decides. */
  canBeat({ cap }: Rival): boolean {
    return this.hasChallenge && cap <= WEAKER * App.player.totalCap;
  }

  /** Shows the best of the last period; behind them the ladder waits. */
  showTop(): void {
    App.ui.openObiterClose(UIConst.CROSS_ARENA_TOP, UIConst.SPORTS, null, sportsTabs.cross.index);
  }

  /** The same once for each period that is over. */
  celebrate(): void {
    const { period } = this.crossArenaVo;
    if (this.celebrated === period) return;
    this.celebrated = period;
    this.showTop();
  }

  /** Says once when the finals begin. */
  promptByRound(): void {
    const { status, finals_time } = this.crossArenaVo;
    const hour = Math.floor(DateUtil.getAmTime() / HOUR) * HOUR;
    const isDue = status === Status.FINALS && hour < finals_time + GRACE;
    if (this.prompt || !isDue || standing.chapter() < StaticData.CROSS_ARENA_CH) return;
    this.prompt = true;
    const text = Language.getString('crossarena37', DateUtil.hourOfDay(finals_time));
    askInTurn({ text, flag: Alert.YES });
  }
}
