import { AvatarConsts } from '#core/tables/AvatarConsts';
import { KsEvent } from '#core/tables/KsEvent';
import type { SkeletonDisplay } from '#engine';
import { BonesDisplay } from './BonesDisplay.ts';

/** Somebody on bones, who plays what is asked for. Raises COMPLETE at its end, with an `error` if it could not play. */
export class BonesMovie extends BonesDisplay {
  private animation: string = AvatarConsts.ACTION_STAND;
  private times = 0;

  /** So many times, or without end. What is asked for too early begins when the armature is there. */
  play(animation: string, times = 0): void {
    this.animation = animation;
    this.times = times;
    if (!this.bones || this.bones.play(animation, times)) return;
    this.dispatch(KsEvent.COMPLETE, { error: `${this.source} has no animation ${animation}` });
  }

  stop(): void {
    this.bones?.stop();
  }

  protected override begin(bones: SkeletonDisplay): void {
    bones.addEventListener(KsEvent.COMPLETE, () => this.dispatch(KsEvent.COMPLETE));
    this.play(this.animation, this.times);
  }
}
