import type { Image } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { ImmotalEvoVo } from '../core/ImmotalEvoVo.ts';

export const Direction = { UP: 1, RIGHT: 2, DOWN: 3, LEFT: 4 } as const;
export type Direction = (typeof Direction)[keyof typeof Direction];

const { UP, DOWN, LEFT } = Direction;

/** Dark and lit. */
const UPRIGHT = ['immortalevo_json.immevo_arrowD1_png', 'immortalevo_json.immevo_arrow1_png'] as const;
const LEVEL = ['immortalevo_json.immevo_arrowD2_png', 'immortalevo_json.immevo_arrow2_png'] as const;

/** What an arrow joins; places without a node leave it as it is. */
export interface EvoPair {
  preVo?: ImmotalEvoVo;
  nextVo?: ImmotalEvoVo;
}

/** Leads from a node of an evolution to the next one, and is lit once the first is finished. */
export class ImmEvoArrow extends BaseUI {
  declare arrow: Image;
  private way: Direction = UP;

  set direction(direction: Direction) {
    this.way = direction;
    this.arrow.scaleY = direction === DOWN ? -1 : 1;
    this.arrow.scaleX = direction === LEFT ? -1 : 1;
  }

  set status(status: 0 | 1) {
    const pictures = this.way === UP || this.way === DOWN ? UPRIGHT : LEVEL;
    this.arrow.source = pictures[status];
  }

  set data({ preVo, nextVo }: EvoPair) {
    if (preVo && nextVo) this.status = preVo.isFinish ? 1 : 0;
  }
}
