/** How far the player is with the monsters, as the server last told. */
export class MonterRecordBtnVo {
  /** The present stage, from 0. */
  stage = 0;
  /** Stages whose prizes are claimed, as bits. */
  awardStatus = 0;
  /** The finished tasks of each stage, counted from 1. Nothing stands there before the server has told. */
  taskOkList?: (readonly number[] | undefined)[];
}
