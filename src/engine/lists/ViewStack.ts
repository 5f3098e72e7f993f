import { Group } from '../ui/Group.ts';

/** Shows one of its children, and is as large as that one. */
export class ViewStack extends Group {
  #index = 0;

  get selectedIndex(): number {
    return this.#index;
  }

  set selectedIndex(index: number) {
    this.#index = index;
    this.#showSelected();
  }

  override childResized(): void {
    this.#showSelected();
    super.childResized();
  }

  #showSelected(): void {
    for (const [place, child] of this.children.entries())
      child.visible = child.includeInLayout = place === this.#index;
  }
}
