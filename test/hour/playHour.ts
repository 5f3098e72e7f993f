import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GEvent } from '#core/tables/GEvent';
import { SceneType } from '#scene/SceneType';
import { startGame, type TestGame } from '../startGame.ts';
import { loadAllCode } from './allCode.ts';
import { books } from './books.ts';
import { HOME, LONGEST_FIGHT, Newcomer } from './Newcomer.ts';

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
  /** Fights elsewhere than on the road. */
  away: number;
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

/** Milliseconds after which a tap has been answered, and has led wherever it leads. */
const ANSWER = 2000;
/** What the character earns in so many milliseconds waits for the player's return. */
const ABSENCE = 600_000;
/** Notices that say no to nothing: an absence was paid, a mentor has been found, a family looks at a request, a fight was left. */
const GOOD_NEWS = ['s13', 'mentor_new_mentor', 'family_asked', 'fight_over_meanwhile'];

/** Plays a new role for some minutes. After half of them, and at the end, the player leaves for a while. */
export async function playHour(minutes = 60): Promise<Report> {
  let game = await startGame({ startAs: { day: 1 }, isNew: true });
  await loadAllCode();
  enter();
  const refusals = listen(game);
  const lessons = hearLessons();
  const newcomer = new Newcomer(game, refusals);
  const report: Report = { table: [], complaints: [], warnings: [], lessons: {}, reloads: [] };
  for (let minute = 1; minute <= minutes; minute++) {
    const taps = newcomer.diary.length;
    await newcomer.play(60);
    for (const lesson of lessons.splice(0)) report.lessons[lesson] ??= minute;
    report.table.push({ minute, taps: newcomer.diary.length - taps, ...standing() });
    // What the player did in it, for whoever wonders about a row: DIARY=42 npx vitest run test/hour
    if (minute === Number(process.env.DIARY)) console.log(newcomer.diary.slice(taps).join('\n'));
    if (minute !== Math.ceil(minutes / 2) && minute !== minutes) continue;
    // A fight among many goes on without him, and would be won meanwhile. The last tap may have led into one.
    await game.advance(ANSWER);
    for (let wait = 0; wait < LONGEST_FIGHT && !HOME.includes(App.scene.sceneType); wait++) {
      await newcomer.play(1);
      await game.advance(ANSWER);
    }
    report.warnings.push(...game.warnings);
    const before = books();
    App.socket.leave();
    game.world.game.moveBy(ABSENCE);
    game = await startGame({ reload: game });
    enter();
    report.reloads.push([before, books()]);
    newcomer.game = game;
    hearLessons(lessons);
  }
  report.complaints.push(...newcomer.complaints);
  return report;
}

/** Whoever fights away from the road looks at it: some maps say by a window that nothing more can be won there. */
export function enter(): void {
  const { scene } = App;
  const enterMap = scene.$enter.bind(scene);
  scene.$enter = (map) => {
    scene.watched = !HOME.includes(map.data.type ?? SceneType.CHAPTER);
    enterMap(map);
  };
  scene.watched = false;
  scene.enterWorld();
}

/** The lessons as they begin, by the names of their classes. */
function hearLessons(lessons: string[] = []): string[] {
  DispatcherManager.addListener(GEvent.GUIDE_START, () => {
    lessons.push(App.guide.currNovice?.constructor.name ?? '');
  });
  return lessons;
}

/** The notices of the sample server that say no to something. */
export function listen({ player }: TestGame): string[] {
  const refusals: string[] = [];
  const notice = player.notice.bind(player);
  player.notice = (key, ...values) => {
    if (!GOOD_NEWS.includes(key)) refusals.push(key);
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
    away: Number(!HOME.includes(App.scene.sceneType)),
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
