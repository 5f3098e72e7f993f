import { expect, it, vi } from 'vitest';
import { game as sample } from '#content/load';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { resources, page as tab } from '#engine';
import { canReach, nameOf, popup } from '../hour/eyes.ts';
import { startGame } from '../startGame.ts';
import { differences, lookAt, some } from './facts.ts';
import { enter, viewer, wantedPages } from './pages.ts';
import { buttonsOf, isOther } from './presses.ts';

const HOUR = 3_600_000;
/** So many buttons of a page are pressed. */
const MOST = 8;
const YES = /(yes|buy|sure|ok|get)Btn/;
/** By then a page has shown what it missed, or has given up waiting. */
const SETTLED = 9000;

/**
 * The connection breaks after a press: the server has done what was asked for, and nobody has heard of it. Once it is back, the
 * page says the same as one that is opened anew. Takes long: `PAGES` asks for it.
 */
it.runIf(!!process.env.PAGES)(
  'pages know what came of a press whose answer was lost',
  async () => {
    const game = await startGame({ startAs: viewer });
    vi.spyOn(App.scene, 'enter').mockReturnValue();
    vi.spyOn(tab, 'reload').mockReturnValue();
    const get = resources.get.bind(resources);
    vi.spyOn(resources, 'get').mockImplementation((key) => (sample.world.json[key] as never) ?? get(key));
    const books = () => JSON.stringify(game.player.record.slices);
    const buttonIn = (view: Parameters<typeof buttonsOf>[0], name: string) =>
      buttonsOf(view).find((part) => nameOf(part) === name && canReach(game.stage, part));

    const complaints: string[] = [];
    const pressed = new Set<string>();
    for (const { name } of wantedPages()) {
      const first = await enter(game, name);
      const names = first ? [...new Set(buttonsOf(first).map(nameOf))] : [];
      for (const button of names.filter((one) => !pressed.has(one)).slice(0, MOST)) {
        pressed.add(button);
        const open = await enter(game, name);
        const target = open && buttonIn(open, button);
        if (!open || !target) continue;
        const before = books();
        const silence = vi.spyOn(game.player, 'send').mockReturnValue();
        game.tap(target);
        await game.advance(300);
        const question = popup();
        const yes = question && buttonsOf(question).find((part) => YES.test(nameOf(part)));
        if (yes && canReach(game.stage, yes)) game.tap(yes);
        await game.advance(300);
        const isDone = books() !== before;
        await game.loseConnection(() => silence.mockRestore());
        for (let over = popup(); over; over = popup()) GObj.disposeObject(over as never);
        await game.advance(SETTLED);
        if (!isDone || !open.stage) continue;
        const live = lookAt(open);
        const anew = await enter(game, name);
        const { old, missing } = anew ? differences(live, anew) : { old: [], missing: [] };
        if (old.length + missing.length && !isOther(old, missing))
          complaints.push(`${name} ${button}: still says ${some(old)} ## anew says ${some(missing)}`);
      }
    }
    vi.restoreAllMocks();
    expect(complaints).toEqual([]);
  },
  HOUR,
);
