import { App } from '#core/App';
import type { Player } from '#server/Player';
import { startGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { keepDay, openDay } from './keptDays.ts';
import { enter, listen } from './playHour.ts';
import { Regular } from './Regular.ts';

export interface Day {
  day: number;
  taps: number;
  chapter: number;
  level: number;
  power: number;
  realm: number;
  /** Seconds lost, by what held the player. */
  held: string;
}

const DAY = 24 * 60;

export interface Trial {
  /** Keeps the world of each morning in this folder. */
  keep?: string;
  /** Goes on from such a morning. */
  from?: string;
}

/** Plays a new role for some minutes each day, and tells of each day as it ends. */
export async function playMonth(
  days: number,
  minutes: number,
  tell: (day: Day, player: Player) => void,
  { keep, from }: Trial = {},
): Promise<string[]> {
  const morning = from ? await openDay(from) : undefined;
  let game = morning?.game ?? (await startGame({ startAs: { day: 1 }, isNew: true }));
  await loadAllCode();
  enter();
  const regular = new Regular(game, listen(game));
  for (let day = morning?.day ?? 1; day <= days; day++) {
    const taps = regular.diary.length;
    await regular.play(60 * minutes);
    const today = {
      day,
      taps: regular.diary.length - taps,
      chapter: App.playerVo.chapter,
      level: App.playerVo.grade,
      power: App.player.totalCap,
      realm: App.player.turnupInfo.grade,
      held: Object.entries(regular.held)
        .map(([what, seconds]) => `${what} ${seconds}`)
        .join(', '),
    };
    tell(today, game.player);
    // The last tap is answered first.
    await new Promise((next) => setTimeout(next, 20));
    App.socket.leave();
    game.world.game.moveBy((DAY - minutes) * 60_000);
    game = await startGame({ reload: game });
    enter();
    regular.game = game;
    regular.newDay();
    if (keep) keepDay(game, day + 1, keep);
  }
  return [...regular.complaints];
}
