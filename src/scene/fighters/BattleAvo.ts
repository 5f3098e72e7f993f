import type { AvatarRecord } from '../AvatarView.ts';

/** Somebody who goes with a role. */
export class BattleAvo implements AvatarRecord {
  id: number | string = 0;
  name = '';
  x = 0;
  y = 0;
  model = '';
  /** 105 for a mythical animal. */
  type = 0;
  /** The place in the formation of gods or mythical animals, from 1 on. */
  gid = 0;
  showName = true;
}

/** A god or a mythical animal that has come to help: its looks, and where it appears. */
export class GodBattleVo {
  name = '';
  model = '';
  gx = 0;
  gy = 0;
}
