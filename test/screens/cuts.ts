import { vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { Button, page as tab } from '#engine';
import { give, held } from '#server/core/bag';
import type { Slices } from '#server/Keeper';
import { CloseReason } from '#server/Session';
import type { StartAs } from '#server/startAs';
import { canReach, nameOf, popup, visibleIn } from '../hour/eyes.ts';
import { startGame, type TestGame } from '../startGame.ts';
import { enter, type Page } from './pages.ts';
import { buttonsOf } from './presses.ts';

/** Where the connection is lost: before a request arrives, or before its answer does. */
type Lost = 'requests' | 'answers';

/** What came of a press, and of a second one after a while. */
interface Course {
  /** What it has changed at the server: the names of slices. */
  done: string[];
  doneAgain: string[];
  /** What the player has read of it. */
  told: string[];
  warnings: readonly string[];
  /** So much jade has the first press taken. */
  paid: number;
}

const WEALTH = 1_000_000;
/** So often a fault is looked for again. */
const AGAIN = 2;
/** Numbers differ from time to time. */
const NUMBER = /\d[\d,.]*/g;

const slicesOf = ({ player }: TestGame): Slices => JSON.parse(player.text).slices;
const changed = (before: Slices, after: Slices): string[] =>
  Object.keys(after).filter((name) => JSON.stringify(after[name]) !== JSON.stringify(before[name]));

/**
 * Presses the buttons of pages once with a connection, and twice more, each time as the same player, while it is being lost.
 * What the server has done must then be told, and what it has never heard of can be done again. Where a press costs jade, a
 * second one while answers are slow takes no more than it says.
 */
export class Cuts {
  private readonly pressed = new Set<string>();
  private game?: TestGame;
  private start: Slices = {};
  /** What the player shares with others, such as who belongs to a family. */
  private realm: Slices = {};
  private told: string[] = [];
  /** What changes without any press: with the log-in, or since others write now and then. */
  private readonly restless = new Set(['friends']);

  constructor(private readonly startAs: StartAs) {}

  async complaints({ name }: Page): Promise<string[]> {
    const open = await enter(await this.begin(), name);
    const names = new Set(open ? buttonsOf(open).map(nameOf) : []);
    const found: string[] = [];
    for (const button of names) {
      if (this.pressed.has(button)) continue;
      this.pressed.add(button);
      found.push(...(await this.faultsOf(name, button)));
    }
    return found;
  }

  /** Somebody else may have written or proposed in the very second of a press. What is the press's own shows each time. */
  private async faultsOf(name: string, button: string): Promise<string[]> {
    let faults = await this.measure(name, button);
    for (let turn = 0; faults.length && turn < AGAIN; turn++) {
      const again = await this.measure(name, button);
      faults = faults.filter((fault) => again.includes(fault));
    }
    return faults.map((fault) => `${button}${fault}`);
  }

  private async measure(name: string, button: string): Promise<string[]> {
    const found: string[] = [];
    const usual = await this.press(name, button);
    // Who only looks at something looks again.
    if (!usual?.done.length) return found;
    const paid = usual.paid ? await this.payTwice(name, button) : 0;
    if (usual.paid > 0 && paid > 2 * usual.paid)
      found.push(`: takes ${usual.paid} jade, but ${paid} for two presses while answers are slow`);
    if (usual.paid < 0 && paid < usual.paid)
      found.push(`: gives ${-usual.paid} jade, but ${-paid} for two presses while answers are slow`);
    for (const lost of ['requests', 'answers'] as const) {
      const course = await this.press(name, button, lost);
      const faults = course ? this.compare(usual, course, lost) : [];
      found.push(...faults.map((fault) => `, when ${lost} are lost: ${fault}`));
    }
    return found;
  }

  private compare(usual: Course, course: Course, lost: Lost): string[] {
    // Some of it goes out again by itself, for the rest there is another press.
    const done = lost === 'requests' ? [...course.done, ...course.doneAgain] : course.done;
    const undone = usual.done.filter((slice) => !done.includes(slice) && !this.restless.has(slice));
    const untold = usual.told.filter((text) => !course.told.includes(text));
    return [
      ...undone.map((slice) => `${slice} stays as it was`),
      ...(lost === 'answers' ? untold.map((text) => `nobody says ${text}`) : []),
      ...course.warnings.filter(
        (line) => !usual.warnings.includes(line) && !line.startsWith('Not connected'),
      ),
    ];
  }

  /** The same player in the same world, on a new page. */
  private async begin(): Promise<TestGame> {
    vi.restoreAllMocks();
    const before = this.game;
    if (before) {
      before.player.session?.close(CloseReason.STOPPED);
      before.player.restore(structuredClone(this.start));
      before.player.realm.restore(structuredClone(this.realm));
    }
    const game = await startGame(before ? { reload: before } : { startAs: this.startAs });
    if (!before) give(game.player, { tid: StaticData.TID_JADE_ID, count: WEALTH });
    await game.advance(1500);
    if (before) for (const name of changed(this.start, slicesOf(game))) this.restless.add(name);
    else [this.start, this.realm] = [slicesOf(game), JSON.parse(game.player.realm.text).slices];
    this.game = game;
    this.listen();
    return game;
  }

  private listen(): void {
    vi.spyOn(tab, 'reload').mockReturnValue();
    vi.spyOn(App.socket, 'leave').mockReturnValue();
    vi.spyOn(App.scene, 'enter').mockReturnValue();
    const hear = (text: unknown) => void this.told.push(String(text).replace(NUMBER, '#'));
    vi.spyOn(App.msgtip, 'show').mockImplementation(hear);
    vi.spyOn(App.goods, 'showWon').mockImplementation(() => hear('what was won'));
  }

  /** The page as a new one shows it, and a press of its button that says Yes to what is asked. Answers whether there was one. */
  private async reach(name: string, button: string) {
    const game = await this.begin();
    const open = await enter(game, name);
    const find = () => open?.stage && buttonsOf(open).find((part) => nameOf(part) === button);
    const tap = async () => {
      const target = find();
      if (!target || !canReach(game.stage, target)) return false;
      game.tap(target);
      await game.advance(500);
      const yes = visibleIn(popup() ?? target).find(
        (part) => part instanceof Button && /yesBtn/.test(nameOf(part)),
      );
      if (yes) game.tap(yes);
      await game.advance(500);
      return true;
    };
    return { game, tap };
  }

  /** What it costs to press again before the first answer is there. Then the question may name a price that has risen since. */
  private async payTwice(name: string, button: string): Promise<number> {
    const { game, tap } = await this.reach(name, button);
    const before = held(game.player, StaticData.TID_JADE_ID);
    game.slow(2000);
    if (await tap()) await tap();
    await game.advance(5000);
    game.slow(0);
    return before - held(game.player, StaticData.TID_JADE_ID);
  }

  private async press(name: string, button: string, lost?: Lost): Promise<Course | undefined> {
    const { game, tap } = await this.reach(name, button);
    const jade = held(game.player, StaticData.TID_JADE_ID);
    this.told = [];
    const logged = game.warnings.length;
    const before = slicesOf(game);
    if (lost) game.silence(lost);
    if (!(await tap())) return undefined;
    if (lost) await game.loseConnection(() => game.advance(2000));
    await game.advance(3000);
    const between = slicesOf(game);
    const paid = jade - held(game.player, StaticData.TID_JADE_ID);
    const { told } = this;
    this.told = [];
    for (let over = popup(); over; over = popup()) GObj.disposeObject(over as never);
    if (lost === 'requests' && !(await tap())) return undefined;
    await game.advance(2000);
    return {
      done: changed(before, between),
      doneAgain: changed(between, slicesOf(game)),
      told,
      warnings: game.warnings.slice(logged),
      paid,
    };
  }
}
