import type { Button, Scroller } from '#engine';
import { ArrowList } from './ArrowList.ts';

/** What a screen needs for its arrows to work. */
export interface ListGroup {
  itemScroller: Scroller;
  leftBtn: Button;
  rightBtn: Button;
}

/** The arrows of a screen with a list that lies sideways. @protocol */
export class BaseListGroupView {
  private arrows: ArrowList | null = null;

  preData({ itemScroller, leftBtn, rightBtn }: ListGroup): void {
    this.arrows = new ArrowList({ scroller: itemScroller, back: leftBtn, on: rightBtn });
  }

  dispose(): void {
    this.arrows?.dispose();
    this.arrows = null;
  }
}
