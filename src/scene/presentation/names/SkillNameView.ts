/*
 * Lets the name of a skill rise from a given place, as a picture or as words, and takes it away
 * again. A name is set first, then start registers the view with the avatar layer, and each update
 * plays one more frame of the script. The end of the script disposes the view, which here means
 * emptying it while bitmap and label stay for another name.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { Bitmap, Container, Label, type Texture } from '#engine';
import { frameScript } from '../../frameScript.ts';

/**
 * From the values in start, size grows from 1 to 2.5 in five frames and falls to 1.2 in two; alpha
 * climbs from 0.3 to 1 and is back at 0 after frame 70.
 */
const pop = frameScript<SkillNameView>([
  [
    1,
    5,
    (view) => {
      view.alpha += 0.14;
      view.size += 0.3;
    },
  ],
  [
    6,
    7,
    (view) => {
      view.y += 5;
      view.size -= 0.65;
    },
  ],
  [8, 50, (view) => (view.y -= 2)],
  [
    51,
    70,
    (view) => {
      view.y -= 1;
      view.alpha -= 0.05;
    },
  ],
  [71, 71, (view) => GObj.disposeObject(view)],
]);

const LETTERS = { style: 'title', size: 32, textColor: 0xf8dc96, stroke: 3, strokeColor: 0x4a2410 } as const;

/** The name of a skill, which pops over its caster: a picture, or words in the player's language. */
export class SkillNameView extends Container {
  protected nameBmp: Bitmap | null = null;
  private nameLab: Label | null = null;
  private _enterFrame = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  get size(): number {
    return this.scaleX;
  }

  set size(scale: number) {
    this.scaleX = this.scaleY = scale;
  }

  setName(picture: Texture): void {
    this.nameBmp ??= this.addChild(new Bitmap());
    this.nameBmp.texture = picture;
    this.nameBmp.x = -picture.width / 2;
  }

  setWords(words: string): void {
    this.nameLab ??= this.addChild(Object.assign(new Label(), LETTERS));
    this.nameLab.text = words;
    this.nameLab.x = -this.nameLab.width / 2;
  }

  /** Without a name there is nothing to show. */
  start(x: number, y: number): void {
    if (!this.nameBmp?.texture && !this.nameLab?.text) return;
    this._enterFrame = 0;
    this.x = x;
    this.y = y;
    this.alpha = 0.3;
    this.size = 1;
    App.avatarLayer.registerEffect(this);
  }

  update(): void {
    pop(this, ++this._enterFrame);
  }

  recycle(): void {
    // Both are emptied, or a view that has shown a picture would show it again beside the next
    // words.
    if (this.nameBmp) this.nameBmp.texture = null;
    if (this.nameLab) this.nameLab.text = '';
    this.removeFromParent();
    App.avatarLayer.unregisterEffect(this);
  }

  override dispose(): void {
    this.recycle();
  }
}
