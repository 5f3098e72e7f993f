import { type Label, List, type Path, type Rectangle } from '#engine';
import type { SpotsLayout } from '#engine/skin/layouts';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { mix } from '#widgets/look/index';

/** A point of a meridian. */
export interface StarPoint {
  name?: string;
  lit: boolean;
  /** The one that a raise lights. */
  next?: boolean;
}

const LIGHT = 0xbfe4ff;
const DARK = 0x22304a;
/** How wide a name is, and where it stands. */
const NAME = 60;
const [ABOVE, BELOW] = [-8, 38];

/** A point, and the way to the one after it. */
export class StarCell extends BaseItemRenderer<StarPoint> {
  declare wayPath: Path;
  declare haloRect: Rectangle;
  declare starRect: Rectangle;
  declare nameLab: Label;

  protected override draw({ name = '', lit, next = false }: StarPoint): void {
    this.starRect.color = lit ? 0xffffff : DARK;
    this.starRect.colorTo = lit ? LIGHT : mix(DARK, 0, 0.4);
    this.starRect.lineColor = lit || next ? LIGHT : mix(DARK, 0xffffff, 0.3);
    this.haloRect.visible = lit;
    this.nameLab.text = name;
    this.nameLab.alpha = lit || next ? 1 : 0.65;
    this.drawWay();
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.drawWay();
  }

  private drawWay(): void {
    const { parent, itemIndex: at } = this;
    if (!(parent instanceof List)) return;
    const { at: places = [] } = (parent.layout ?? {}) as Partial<SpotsLayout>;
    const [x, y, nextX, nextY] = places.slice(2 * at, 2 * at + 4);
    const [beforeX = 0, beforeY = 0] = at ? places.slice(2 * at - 2, 2 * at) : [];
    // The way that comes up from the last one would cross a name below.
    this.nameLab.top = beforeY > y && Math.abs(beforeX - x) < NAME / 2 ? ABOVE : BELOW;
    this.wayPath.d = nextY === undefined ? '' : `M0 0 L${nextX - x} ${nextY - y}`;
    this.wayPath.lineColor = this.data?.lit ? LIGHT : mix(DARK, 0xffffff, 0.2);
  }
}
