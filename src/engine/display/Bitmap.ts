/*
 * Puts a texture on the screen through a PixiJS sprite, which gives way to a nine-slice sprite
 * while an inner rectangle is set. A new texture, rectangle or crop leads to `sizeGiven`, which
 * turns the written size into a scale for the plain sprite or into a width and height for the
 * slices.
 */
import { DisplayObject } from './DisplayObject.ts';
import { colorAt, isRole } from './palettes.ts';
import { picture } from './picture.ts';
import { NineSliceSprite, Texture as PixiTexture, Sprite } from './pixi.ts';
import type { Rect, Size } from './Rect.ts';
import type { Texture } from './Texture.ts';

/** Shows a texture. A written size stretches it. */
export class Bitmap extends DisplayObject {
  /**
   * Only narrows the type: a real field would be initialised after `super()` and wipe out the node
   * set there.
   */
  declare node: Sprite | NineSliceSprite;
  private _texture: Texture | null = null;
  private _nineSlice: Rect | null = null;
  private _tint = 0xffffff;

  constructor(texture?: Texture | null) {
    super(new Sprite());
    this.node.renderable = false;
    if (texture) this.texture = texture;
  }

  get texture(): Texture | null {
    return this._texture;
  }

  set texture(texture: Texture | null | undefined) {
    const before = this._texture;
    if (texture === before) return;
    this._texture = texture ?? null;
    this.node.texture = texture ? texture.pixi : PixiTexture.EMPTY;
    // PixiJS would draw an empty picture like any other.
    this.node.renderable = !!texture;
    picture.changed = true;
    // The frames of an animation follow each other without a new layout around them.
    if (texture && texture.width === before?.width && texture.height === before.height) return;
    // The scale depends on the texture's size: a written width of 100 means 2 for a texture of 50,
    // but 4 for one of 25.
    this.sizeGiven();
    this.contentChanged();
  }

  /** Colour that the picture is multiplied with. */
  get tint(): number {
    return this._tint;
  }

  set tint(colour: number) {
    this._tint = colour;
    this.node.tint = colorAt(this, colour);
    picture.changed = true;
  }

  /** The part of the texture that stretches; the edges around it keep their size. */
  get nineSlice(): Rect | null {
    return this._nineSlice;
  }

  set nineSlice(inner: Rect | null | undefined) {
    this._nineSlice = inner ?? null;
    // `instanceof` binds tighter than `!==`, so the node is replaced only when its kind has to
    // change; another rectangle keeps it.
    if (!!inner !== this.node instanceof NineSliceSprite) {
      const texture = this._texture?.pixi ?? PixiTexture.EMPTY;
      const { tint } = this;
      this.replaceNode(inner ? new NineSliceSprite({ texture }) : new Sprite(texture));
      // The new node knows nothing of the old one's tint.
      this.tint = tint;
    }
    this.sizeGiven();
  }

  /** Looks at the texture again after it was cropped. */
  refresh(): void {
    // The texture object is still the same, so setting it again would return early.
    if (this._texture) picture.cropped.add(this._texture.pixi);
    this.sizeGiven();
    this.contentChanged();
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    // What colour a role stands for depends on the place in the tree, so it is looked up again
    // here; a plain colour needs no second look.
    if (isRole(this._tint)) this.tint = this._tint;
  }

  protected override measure(): Size {
    const texture = this._texture;
    return texture ? { width: texture.width, height: texture.height } : { width: 0, height: 0 };
  }

  protected override sizeGiven(): void {
    const texture = this._texture;
    const width = this.givenWidth;
    const height = this.givenHeight;
    // A side without a written size keeps scale 1: a texture of 64 × 12 with only a width of 128
    // is stretched by 2 and 1.
    if (this._nineSlice) this.fitSlices(this.node as NineSliceSprite);
    else if (!texture || (width === undefined && height === undefined)) this.stretch(1, 1);
    else this.stretch((width ?? texture.width) / texture.width, (height ?? texture.height) / texture.height);
  }

  private fitSlices(node: NineSliceSprite): void {
    const inner = this._nineSlice;
    const texture = this._texture;
    // The slices take the size themselves.
    this.stretch(1, 1);
    if (!texture || !inner) return;
    node.leftWidth = inner.x;
    node.topHeight = inner.y;
    // The edge is what remains beyond the inner part: with a texture 30 wide and `right` at 20, it
    // is 10.
    node.rightWidth = texture.width - inner.right;
    node.bottomHeight = texture.height - inner.bottom;
    node.width = this.givenWidth ?? texture.width;
    node.height = this.givenHeight ?? texture.height;
  }

  protected override hit(x: number, y: number): DisplayObject | null {
    if (!super.hit(x, y)) return null;
    const texture = this._texture;
    if (!texture || !this.pixelHitTest) return this;
    // From shown size back to texture pixels: x = 100 on a bitmap 128 wide hits pixel 50 of a
    // texture 64 wide.
    return texture.alphaAt((x * texture.width) / this.width, (y * texture.height) / this.height)
      ? this
      : null;
  }
}
