import { expect, it } from 'vitest';
import { App } from '#core/App';
import { PlayerMsgProxy } from '#core/player/PlayerMsgProxy';
import { DarkOp } from '#core/tables/DarkOp';
import { rolls } from '#scene/battle/rolls';
import { chapterBossMapId } from '#scene/mapIds';
import { roomOf } from '#server/core/rooms';
import type { StartAs } from '#server/startAs';
import { startGame } from './startGame.ts';

/** More than anybody strikes off a boss in a fight. */
const ENDLESS = 1e12;
/** Milliseconds in which skills that were ready at the beginning are cast, and in which all forms last. */
const [OPENING, LASTS] = [5000, 14_000];

interface Room {
  foes: { attr: { lefthp: number; maxhp: number } }[];
}

/** Takes the dark form with the latest suit. */
function takeDarkForm(): void {
  const { darkSeries } = App;
  const suit = darkSeries.getBattleInfoArr().findLast(Boolean) ?? 0;
  darkSeries.bsSkill = Number(darkSeries.getdarkSuitTemp(suit)?.p1);
  PlayerMsgProxy.sendDarkSuitUp(DarkOp.FORM, darkSeries.bsSkill);
}

/** What the player strikes off a boss while a form lasts, in it or in the own body. */
async function damage(startAs: StartAs, form: 'none' | 'beast' | 'dark', seed: number): Promise<number> {
  const game = await startGame({ startAs });
  App.scene.enterWorld();
  await game.advance(1000);
  App.flash.allbs = true;
  rolls.seed = seed;
  App.scene.enter(chapterBossMapId(App.playerVo.chapter));
  const boss = () => (roomOf(game.player) as unknown as Room | undefined)?.foes[0]?.attr;
  await game.advance(OPENING);
  const attr = boss()!;
  attr.maxhp = attr.lefthp = ENDLESS;
  App.flash.allbs = form !== 'beast';
  if (form === 'dark') takeDarkForm();
  await game.advance(LASTS);
  expect(App.playerVo.isBs).toBe(form !== 'none');
  return ENDLESS - boss()!.lefthp;
}

it.each([
  { day: 10, chapter: 75 },
  { day: 14, chapter: 120 },
])(
  'a form is no weaker than the own body, in chapter $chapter',
  async (startAs) => {
    const sums = { none: 0, beast: 0, dark: 0 };
    for (const form of ['none', 'beast', 'dark'] as const)
      for (const seed of [7919, 15_838]) sums[form] += await damage(startAs, form, seed);
    expect(sums.beast).toBeGreaterThan(1.15 * sums.none);
    // It strikes players, too, and so no harder than others do.
    expect(sums.dark).toBeGreaterThan(0.85 * sums.none);
  },
  60_000,
);
