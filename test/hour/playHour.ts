import { App } from '#core/App';
import { startGame, type TestGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { books } from './books.ts';
import { Newcomer } from './Newcomer.ts';

export interface Minute {
  minute: number;
  /** How often the player had to do something. */
  taps: number;
  chapter: number;
  level: number;
  power: number;
  realm: number;
  /** The grade of the achievements. */
  grade: number;
  /** Free cells for gear. */
  cells: number;
  waitsFor: string;
}

export interface Report {
  table: Minute[];
  /** What a player would write to the makers. */
  complaints: string[];
  /** What was logged as going wrong. */
  warnings: string[];
  /** The lessons that were played, by the name of their class, with the minute. */
  lessons: Record<string, number>;
  /** The books of the client before a reload, and what the server says afterwards. */
  reloads: [before: object, after: object][];
}

/** Plays a new role for some minutes, with a reload after half of them and another one at the end. */
export async function playHour(minutes = 60): Promise<Report> {
  let game = await enter(await startGame({ startAs: {} }));
  await loadAllCode();
  const refusals = listen(game);
  const newcomer = new Newcomer(game, refusals);
  const report: Report = { table: [], complaints: [], warnings: [], lessons: {}, reloads: [] };
  for (let minute = 1; minute <= minutes; minute++) {
    const taps = newcomer.diary.length;
    for (let second = 0; second < 60; second++) {
      await newcomer.play(1);
      const lesson = App.guide.currNovice?.constructor.name;
      if (lesson) report.lessons[lesson] ??= minute;
    }
    report.table.push({ minute, taps: newcomer.diary.length - taps, ...standing() });
    if (minute !== Math.ceil(minutes / 2) && minute !== minutes) continue;
    report.warnings.push(...game.warnings);
    const before = books();
    game = await enter(await startGame({ reload: game }));
    report.reloads.push([before, books()]);
    newcomer.game = game;
  }
  report.complaints.push(...newcomer.complaints);
  return report;
}

async function enter(game: TestGame): Promise<TestGame> {
  App.scene.watched = false;
  App.scene.enterWorld();
  return game;
}

/** Every notice of the sample server says no to something. */
function listen({ player }: TestGame): string[] {
  const refusals: string[] = [];
  const notice = player.notice.bind(player);
  player.notice = (key, ...values) => {
    refusals.push(key);
    notice(key, ...values);
  };
  return refusals;
}

function standing(): Omit<Minute, 'minute' | 'taps'> {
  const { pro, taskTemplate } = App.task.taskTurnVo;
  const { title = '', maxValue } = taskTemplate;
  return {
    chapter: App.playerVo.chapter,
    level: App.playerVo.grade,
    power: App.player.totalCap,
    realm: App.player.turnupInfo.grade,
    grade: App.achievement.achievementVo.g,
    cells: App.player.emptyEquipBagSize,
    waitsFor: `${title} (${pro} of ${maxValue})`,
  };
}

/** A row a minute. Whoever changes a price, a gate or a drop reads this table. */
export function tableOf(rows: readonly Minute[]): string {
  const names = Object.keys(rows[0] ?? {});
  const line = (values: readonly unknown[]) =>
    values
      .map((value, column) => (column < names.length - 1 ? String(value).padStart(8) : `  ${value}`))
      .join('');
  return [names, ...rows.map((row) => Object.values(row))].map(line).join('\n');
}
