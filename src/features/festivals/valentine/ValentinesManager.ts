import { instanceOf } from '#core/services';

/** The player's place on the board of two hearts, as the server last told of it. */
export class ValentinesVo {
  layer = 1;
  position = 0;
  /** The goods of the layer's cells: "tid,count|tid,count". */
  preview = '';
  /** The face that is still to be shown. */
  roll = 0;
  /** What each layer brings in the end: the goods of the layers, with ";" between them. */
  bigpreview = '';
}

export class ValentinesManager {
  readonly valentinesVo = new ValentinesVo();

  static get instance(): ValentinesManager {
    return instanceOf(ValentinesManager);
  }
}
