import { instanceOf } from '../services.ts';
import { EffectSound } from './EffectSound.ts';

const ON = 1;
const ENDING = '.mp3';

/** The sounds of the game, as long as the player wants to hear them. */
export class SoundManager {
  /** The player's setting: 1 on, 2 off. */
  soundSwitch = ON;
  private readonly players = new Map<string, EffectSound>();

  static get instance(): SoundManager {
    return instanceOf(SoundManager);
  }

  /** Plays an effect by its name in `SoundIds`. Each keeps its file, so that it sounds at once the next time. */
  playEffect(id: string): void {
    if (this.soundSwitch !== ON || !id) return;
    const player = this.players.get(id) ?? new EffectSound();
    this.players.set(id, player);
    player.play(id + ENDING);
  }

  end(): void {
    for (const player of this.players.values()) player.dispose();
    this.players.clear();
  }
}
