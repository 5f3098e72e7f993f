import { Container, type DisplayObject, Events, Label, List } from '#engine';

/** Says that a list has nothing to show, once that is known. It stands in the same group as the list or its scroller. */
export class EmptyNote extends Label {
  private list: List | undefined;

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.list ??= listIn(this.parent);
    this.list?.addEventListener(Events.LAYOUT_COMPLETE, this.update, this);
    this.update();
  }

  private update(): void {
    this.visible = this.list?.dataProvider?.length === 0;
  }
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
