import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { StaticData } from '#core/tables/StaticData';
import { answers } from '#engine/bench/answers';
import { ratio } from '#engine/bench/compare';
import { scriptOnly } from '#engine/bench/scriptOnly';
import { rolls } from '#scene/battle/rolls';
import type { MapData } from '#scene/MapData';
import { enterGame } from './enterGame.ts';

const BARS = '#bars';
const READY = 'ready';
const START = 'chapter:30,level:60,vip:5,goods:all';
/** So many turns ask for all pictures, and teach the browser what is worth compiling. */
const WARM_UP = 50;
/** By fewer the figure trembles. */
const TURNS = 72;

/** What the days bring announces itself over the bars. */
const calendar = neighbour('calendar', { isShow: false as boolean });

type Turn = () => void;
type BenchPage = Window & { benches(): Promise<string[]>; measure(file: string): Promise<unknown> };

/** This page is one of the two games; its bench has nothing to tell by itself. */
export const isOneOfTwo = () => window !== window.parent;

/**
 * How many times longer something takes in a game with all bars than in one without. Both play the same fight in turns,
 * each in a frame of this page, which runs the same file.
 */
export async function barsCost(file: string): Promise<number> {
  const withBars = await openGame(file, BARS);
  const without = await openGame(file, '');
  const value = await ratio(withBars.turn, without.turn, TURNS);
  for (const { frame } of [withBars, without]) frame.remove();
  return value;
}

/** Plays one of the two games, and hands out what is to be measured there. The one without bars has never had any. */
export async function beOneOfTwo(map: () => Promise<MapData>, turn: Turn): Promise<never> {
  await enterGame(START);
  // The dock would release the big skill by itself, and the two would no longer fight the same fight.
  StaticData.SKILL_AUTO_CHAPTER = Number.POSITIVE_INFINITY;
  // At some hours an event would announce itself over the fight, and only where there are bars.
  calendar.isShow = true;
  // Nor is a lesson a part of the bars that it points at.
  App.guide.do = () => {};
  return scriptOnly(async () => {
    rolls.seed = 1;
    App.scene.$enter({ data: await map(), row: location.hash === BARS ? {} : { bars: 0 } });
    for (let i = 0; i < WARM_UP; i++) {
      turn();
      await answers();
    }
    window.frameElement?.dispatchEvent(new CustomEvent<Turn>(READY, { detail: turn }));
    return new Promise<never>(() => {});
  });
}

function openGame(name: string, hash: string): Promise<{ frame: HTMLIFrameElement; turn: Turn }> {
  const frame = document.createElement('iframe');
  Object.assign(frame, { width: 496, height: 880, src: location.pathname + hash });
  return new Promise((done) => {
    frame.addEventListener(READY, (event) => done({ frame, turn: (event as CustomEvent<Turn>).detail }));
    frame.addEventListener('load', async () => {
      const page = frame.contentWindow as BenchPage;
      const file = (await page.benches()).find((path) => path.endsWith(name));
      if (file) await page.measure(file);
    });
    document.body.append(frame);
  });
}
