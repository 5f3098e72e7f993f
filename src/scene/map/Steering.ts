import { StaticData } from '#core/tables/StaticData';
import type { PathPoint } from '../MapData.ts';
import { GamepadManager } from './GamepadManager.ts';

interface Walker {
  readonly x: number;
  readonly y: number;
  readonly isIdle: boolean;
  readonly isDie: boolean;
  paths: readonly PathPoint[] | null | undefined;
}

/** So far ahead lies the point to which the player goes, and by so much the finger must turn for another one. */
const AHEAD = 200;
const TURN = 0.1;

/** The player goes where the joystick points. The fight waits, and goes on where the finger lets go. */
export class Steering {
  private heading: number | null = null;

  get isOn(): boolean {
    return this.heading !== null;
  }

  update(player: Walker, { w, h }: { w: number; h: number }): void {
    const heading = player.isDie ? null : GamepadManager.instance.heading;
    const was = this.heading;
    if (heading === null) {
      this.heading = null;
      if (was !== null) player.paths = null;
      return;
    }
    if (was !== null && Math.abs(heading - was) < TURN && !player.isIdle) return;
    this.heading = heading;
    const [x, y] = [player.x + Math.cos(heading) * AHEAD, player.y + Math.sin(heading) * AHEAD];
    player.paths = [{ x: within(x, w), y: within(y, h) }];
  }
}

/** The edge of the map is as far as one can go. */
function within(place: number, size: number): number {
  const { ROLE_SAFE_MARGIN: edge } = StaticData;
  return Math.trunc(Math.min(size - edge, Math.max(edge, place)));
}
