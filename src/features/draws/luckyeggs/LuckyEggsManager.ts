import { App } from '#core/App';
import { instanceOf } from '#core/services';

/** Somebody's luck with the egg. */
export interface EggNotice {
  name: string;
  gid?: number;
}

/** Goods that the egg has given. */
export interface EggAward {
  tid: number;
  count: number;
}

class LuckyEggsVO {
  score = 0;
  /** Some places may still be empty. */
  notices: (EggNotice | null)[] = [];
  rewards: EggAward[] = [];
  /** The claimed rewards, as a mask. */
  status = 0;
  hasInfo = false;
}

/** The egg in the cradle: how much it has grown, and whom it has made happy. */
export class LuckyEggsManager {
  readonly luckyEggsVO = new LuckyEggsVO();

  static get instance(): LuckyEggsManager {
    return instanceOf(LuckyEggsManager);
  }

  /** What others have won stands with the wealth dish, and is asked for there. */
  requestData(): void {
    App.wealthDish.requestData();
  }
}
