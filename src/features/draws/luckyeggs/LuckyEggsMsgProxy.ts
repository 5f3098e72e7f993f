/*
 * Carries the egg's messages both ways. Draws and claims go out with the id of today's activity
 * bag; an update from the server is merged into luckyEggsVO and then announced to the windows.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { MessageProxy } from '#core/net/MessageProxy';
import { GEvent } from '#core/tables/GEvent';
import { Incoming, Outgoing } from '#core/tables/messages';
import { cradle, cradleRewards, today } from './activities.ts';
import type { EggAward, EggNotice } from './LuckyEggsManager.ts';

const Out = Outgoing.LuckyEggsMsgProxy;

interface Info {
  egg_total_score?: number;
  redis_egg_roll?: (EggNotice | null)[];
  awardList?: EggAward[];
  egg_status?: number;
}

declare module '#core/net/bodies' {
  interface Bodies {
    [Incoming.LuckyEggsMsgProxy.luckyEggsUpdate]: Info;
  }
}

export class LuckyEggsMsgProxy extends MessageProxy {
  /** Rocks the egg so often. */
  static sendLuckyEggs(count: number): void {
    send(Out.sendLuckyEggs, count, today(cradle)?.bagList[0]?.id);
  }

  /** Claims a reward by its number. */
  static sendLuckyEggsReward(index: number): void {
    // The index says which reward is meant; the id is that of the day's first bag.
    send(Out.sendLuckyEggsReward, index, today(cradleRewards)?.bagList[0]?.id);
  }

  protected override addEvent(): void {
    this.hear(Incoming.LuckyEggsMsgProxy.luckyEggsUpdate, (info: Info) => {
      const egg = App.luckyEggs.luckyEggsVO;
      const {
        egg_total_score: score,
        redis_egg_roll: notices,
        egg_status: status,
        awardList: rewards,
      } = info;
      // Fields the message leaves out are dropped, or they would overwrite known values with
      // undefined. A status of 0 is kept.
      const news = Object.entries({ score, notices, status, rewards });
      Object.assign(egg, Object.fromEntries(news.filter(([, value]) => value !== undefined)), {
        hasInfo: true,
      });
      // Comes after the merge, so listeners read the new score. It carries this message's own
      // prizes, undefined if there were none, and not the older ones still held in luckyEggsVO.
      DispatcherManager.dispatch(GEvent.LUCKY_EGGS_UPDATE, rewards);
    });
  }
}

/** On days without an egg nothing is sent. */
function send(id: number, value: number, bag: number | undefined): void {
  if (bag) App.socket.sendArgs(id, undefined, undefined, value, bag);
}
