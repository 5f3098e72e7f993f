import { clock } from '../clock/index.ts';
import { Bitmap, Container, type Texture } from '../display/index.ts';
import { Events } from '../events/index.ts';
import type { AnimationData, ArmatureData, PictureData, SlotData } from './SkeletonData.ts';
import { place, ROOT, type Transform } from './Transform.ts';
import { colourAt, numberAt, stepAt } from './tracks.ts';

const BONE_TRACKS = ['x', 'y', 'rotation', 'scaleX', 'scaleY'] as const;

/** One part of the figure: its slot, and what shows it. */
interface Limb {
  slot: SlotData;
  bitmap: Bitmap;
}

/**
 * A figure of bones with pictures on them. Its origin is that of the armature. It plays whether or not it is on the
 * stage, and raises COMPLETE when the last round of an animation is over.
 */
export class SkeletonDisplay extends Container {
  readonly animations: readonly string[];
  readonly #armature: ArmatureData;
  readonly #textureOf: (picture: string) => Texture | undefined;
  readonly #places = new Map<string, Transform>();
  readonly #limbs: Limb[];
  #animation: AnimationData | undefined;
  #time = 0;
  #duration = Number.POSITIVE_INFINITY;

  /** `textureOf` gives nothing for a picture that the atlas lacks; its slot then stays empty. */
  constructor(armature: ArmatureData, textureOf: (picture: string) => Texture | undefined) {
    super();
    this.#armature = armature;
    this.#textureOf = textureOf;
    this.animations = Object.keys(armature.animations);
    for (const bone of armature.bones) this.#places.set(bone.name, { ...ROOT });
    this.#limbs = armature.slots.map((slot) => ({ slot, bitmap: this.addChild(new Bitmap()) }));
    this.#pose();
  }

  /** Plays an animation from its start, the first one unless named; 0 times is without end. False: there is none. */
  play(name: string = this.animations[0], times = 0): boolean {
    const animation = this.#armature.animations[name];
    if (!animation || this.disposed) return false;
    this.#animation = animation;
    this.#time = 0;
    this.#duration = times > 0 ? times * animation.duration : Number.POSITIVE_INFINITY;
    this.#pose();
    clock.onFrame(this.#advance, this);
    return true;
  }

  /** Stands still in the pose that it has now. */
  stop(): void {
    clock.offFrame(this.#advance, this);
  }

  override dispose(): void {
    this.stop();
    super.dispose();
  }

  #advance(ms: number): void {
    this.#time = Math.min(this.#time + ms, this.#duration);
    const over = this.#time === this.#duration;
    if (over) this.stop();
    if (over || this.stage) this.#pose();
    if (over) this.dispatch(Events.COMPLETE);
  }

  #pose(): void {
    const length = this.#animation?.duration ?? 0;
    // The last moment of the last round is the end of the animation, not its start.
    const time = this.#time === this.#duration ? length : this.#time % length || 0;
    this.#poseBones(time);
    for (const limb of this.#limbs) this.#poseLimb(limb, time);
  }

  #poseBones(time: number): void {
    for (const bone of this.#armature.bones) {
      const tracks = this.#animation?.bones?.[bone.name];
      const moved = { ...bone };
      for (const track of BONE_TRACKS) {
        const keys = tracks?.[track];
        if (keys) moved[track] = numberAt(keys, time);
      }
      place(this.#places.get(bone.name)!, bone.parent ? this.#places.get(bone.parent)! : ROOT, moved);
    }
  }

  #poseLimb({ slot, bitmap }: Limb, time: number): void {
    const { alpha, tint, picture } = this.#animation?.slots?.[slot.name] ?? {};
    const name = picture ? stepAt(picture, time) : slot.picture;
    const shown = name === undefined ? slot.pictures[0] : slot.pictures.find((each) => each.name === name);
    const texture = shown && this.#textureOf(shown.name);
    bitmap.visible = !!texture;
    if (!texture) return;
    bitmap.texture = texture;
    bitmap.alpha = alpha ? numberAt(alpha, time) : (slot.alpha ?? 1);
    bitmap.tint = tint ? colourAt(tint, time) : (slot.tint ?? 0xffffff);
    this.#hang(bitmap, texture, shown, this.#places.get(slot.bone)!);
  }

  #hang(bitmap: Bitmap, texture: Texture, picture: PictureData, bone: Transform): void {
    place(SCRATCH, bone, picture);
    bitmap.anchorX = texture.width / 2;
    bitmap.anchorY = texture.height / 2;
    Object.assign(bitmap, SCRATCH);
  }
}

const SCRATCH: Transform = { ...ROOT };
