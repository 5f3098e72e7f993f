import { Container, type DisplayObject, Events, Label, List } from '#engine';
import type { TabView } from '../base/tabs.ts';
import { paintSleeper, SLEEPER } from './sleeper.ts';

/** From the panda's paws to the words, and how high a place must be for both. */
const GAP = 12;
const ROOMY = 240;

/** Says that a list has nothing to show, once that is known. It stands in the same group as the list or its scroller. */
export class EmptyNote extends Label {
  private list: List | undefined;

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.list ??= listIn(this.parent);
    this.list?.addEventListener(Events.LAYOUT_COMPLETE, this.update, this);
    this.update();
  }

  override get area(): { x: number; y: number; width: number; height: number } {
    const { x, y, width, height } = super.area;
    if (!this.isRoomy || !width) return { x, y, width, height };
    const wide = Math.max(width, SLEEPER.width);
    const above = SLEEPER.height + GAP;
    return { x: x + (width - wide) / 2, y: y - above, width: wide, height: height + above };
  }

  override draw(context: CanvasRenderingContext2D): void {
    const { x, y, width } = this.area;
    if (this.isRoomy) paintSleeper(context, x + width / 2, y + SLEEPER.height);
    super.draw(context);
  }

  private get isRoomy(): boolean {
    return (this.parent?.height ?? 0) >= ROOMY;
  }

  /** A page that ends below its content is to have room for the panda. */
  private update(): void {
    this.visible = this.list?.dataProvider?.length === 0;
    const hasRoom = (this.parent?.minHeight ?? 0) >= ROOMY;
    this.minHeight = this.visible && !hasRoom && isOnShortPage(this) ? ROOMY : undefined;
  }
}

function isOnShortPage({ parent }: DisplayObject): boolean {
  return !!parent && (!!(parent as TabView).isShort || isOnShortPage(parent));
}

function listIn(object: DisplayObject | null): List | undefined {
  if (object instanceof List) return object;
  const children = object instanceof Container ? object.children : [];
  for (const child of children) {
    const found = listIn(child);
    if (found) return found;
  }
  return undefined;
}
