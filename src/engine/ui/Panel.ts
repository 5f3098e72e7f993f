/*
 * Sends children added to the panel into an inner group, and keeps two title pictures in step with
 * their fields. Until that group exists, children wait in a list, which is emptied into the group
 * once it is set. Titles may likewise be set before the skin is built, since each part takes up
 * the stored value as it arrives.
 */
import type { DisplayObject, Texture } from '../display/index.ts';
import { Control } from './Control.ts';
import type { Group } from './Group.ts';
import type { Image } from './Image.ts';

type Source = Texture | string | null;

/** A box with a title picture. What is added to it lies in its `content`, and waits for that if need be. */
export class Panel extends Control {
  declare titleDisplay: Image | undefined;
  declare titleBgDisplay: Image | undefined;
  protected readonly lookName = 'Panel';
  /** Kept for the skin. */
  titleX = 0;
  titleY = 0;
  #title: Source = '';
  #titleBg: Source = null;
  #content: Group | undefined;
  #pending: DisplayObject[] = [];

  get content(): Group | undefined {
    return this.#content;
  }

  /** The first group stays; later ones are ignored. */
  set content(content: Group | undefined) {
    if (this.#content || !content) return;
    this.#content = content;
    // Waiting children go in from index 0 in the order they came, so they lie below whatever the
    // group already holds.
    for (const [index, child] of this.#pending.entries()) content.addChildAt(child, index);
    this.#pending = [];
  }

  set elementsContent(children: readonly DisplayObject[]) {
    for (const child of children) this.addChild(child);
  }

  get title(): Source {
    return this.#title;
  }

  set title(title: Source) {
    if (title === this.#title) return;
    this.#title = title;
    if (this.titleDisplay) this.titleDisplay.source = title;
  }

  get titleBg(): Source {
    return this.#titleBg;
  }

  set titleBg(titleBg: Source) {
    if (titleBg === this.#titleBg) return;
    this.#titleBg = titleBg;
    if (this.titleBgDisplay) this.titleBgDisplay.source = titleBg;
  }

  /**
   * Skin parts don't pass through here: `Component` puts them on the panel itself with
   * `addChildAt`.
   */
  override addChild<T extends DisplayObject>(child: T): T {
    if (this.#content) return this.#content.addChild(child);
    this.#pending.push(child);
    return child;
  }

  override removeChild<T extends DisplayObject>(child: T): T {
    // Only the panel's direct children, such as skin parts, go to the base class. Others may still
    // be waiting or already be in the group, so both places are cleared.
    if (child.parent === this) return super.removeChild(child);
    this.#pending = this.#pending.filter((waiting) => waiting !== child);
    child.removeFromParent();
    return child;
  }

  override partAdded(name: string, part: DisplayObject): void {
    super.partAdded(name, part);
    if (name === 'titleDisplay') (part as Image).source = this.#title;
    // Unlike the title, an unset background leaves the part with any picture the skin gave it.
    if (name === 'titleBgDisplay' && this.#titleBg) (part as Image).source = this.#titleBg;
  }
}
