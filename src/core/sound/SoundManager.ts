import { now } from '#engine';
import { EffectSound } from './EffectSound.ts';

const ON = 1;
const ENDING = '.mp3';
/** Sounds that follow each other faster are a noise: the first one is heard alone. */
const APART = 120;

/** The sounds of the game, as long as the player wants to hear them. */
export class SoundManager {
  /** The player's setting: 1 on, 2 off. */
  soundSwitch = ON;
  private readonly players = new Map<string, EffectSound>();
  private last = Number.NEGATIVE_INFINITY;

  /** Plays an effect by its name in `SoundIds`. Each keeps its file, so that it sounds at once the next time. */
  playEffect(id: string): void {
    if (this.soundSwitch !== ON || !id || now() - this.last < APART) return;
    this.last = now();
    const player = this.players.get(id) ?? new EffectSound();
    this.players.set(id, player);
    player.play(id + ENDING);
  }

  end(): void {
    for (const player of this.players.values()) player.dispose();
    this.players.clear();
  }
}
