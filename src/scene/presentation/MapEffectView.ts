import { App } from '#core/App';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import type { MapEffect } from '../MapEffectAction.ts';
import { EffectSheetPlayer } from './EffectSheetPlayer.ts';

/** An effect that belongs to the place: it plays so many times, or for as long as the map is there. */
export class MapEffectView extends EffectSheetPlayer {
  playing = false;
  private effect: MapEffect | null = null;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  play(effect: MapEffect): void {
    if (effect === this.effect) return;
    this.effect = effect;
    this.x = effect.x ?? 0;
    this.y = effect.y ?? 0;
    this.start(effect.name, AvatarConsts.B_B, effect.loop);
    this.register();
  }

  override register(): void {
    this.playing = true;
    App.avatarLayer.registerEffect(this, this.effect?.below);
  }

  override unregister(): void {
    this.playing = false;
    App.avatarLayer.unregisterEffect(this);
  }

  /** Ready for another effect. */
  override recycle(): void {
    super.recycle();
    this.effect = null;
    this.blendMode = 'normal';
    this.touchEnabled = this.touchChildren = false;
    this.visible = true;
    this.rotation = 0;
    this.filters = null;
  }

  protected override complete(): void {
    if (!((this.effect?.loop ?? 0) > 0)) this.restart();
    else if (--this.loops <= 0) {
      this.unregister();
      // Nothing of it stays on the ground, even if nobody holds it.
      this.forgetSheet();
    }
  }
}
