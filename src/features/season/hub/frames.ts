import type { Activity } from '#activities/Activity';
import { ActivityFrame } from '#activities/ActivityFrame';
import type { FunnyVo } from '#activities/FunnyVo';
import {
  seasonCharge,
  seasonLogin,
  seasonRank,
  seasonShop,
  seasonSign,
  seasonTask,
} from '../core/activities.ts';
import { recordOf } from '../core/records.ts';

/** Of two seasons that are there at once, such a frame shows the one that ends later. */
class SeasonPageFrame extends ActivityFrame {
  protected override get shown(): FunnyVo[] {
    const [{ type }] = this.activities as readonly Activity[];
    const record = recordOf(type);
    return record?.isExist ? [record] : [];
  }
}

export class SeasonLoginFrame extends SeasonPageFrame {
  override readonly activities = [seasonLogin];
}

export class SeasonSignFrame extends SeasonPageFrame {
  override readonly activities = [seasonSign];
}

export class SeasonTaskFrame extends SeasonPageFrame {
  override readonly activities = [seasonTask];
}

export class SeasonShopFrame extends SeasonPageFrame {
  override readonly activities = [seasonShop];
}

export class SeasonChargeFrame extends SeasonPageFrame {
  override readonly activities = [seasonCharge];
}

/** Here the last season stands beside the present one. */
export class SeasonRankFrame extends ActivityFrame {
  override readonly activities = [seasonRank];
}
