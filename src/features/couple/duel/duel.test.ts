/*
 * Tests the couples' duel from the arena to the result, and the edge panel by itself. The first
 * test runs once for each of the two places that lead to the arena, and checks the messages sent
 * as well as the way back. The second feeds the panel single fighters to check names and life at
 * their limits.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { BattleAttr } from '#scene/battle/BattleAttr';
import { rolls } from '#scene/battle/rolls';
import { startGame } from '#test/startGame';
import { CpArenaPlayerView, type Fighter, Side } from './CpArenaPlayerView.ts';
import { CP_ARENA_MAP } from './scene.ts';

const { CpArenaMsgProxy: Out } = Outgoing;

it.each([
  ['the couple', 'CpArenaView', UIConst.CPFRAME],
  ['the contests', 'SportsCpArenaView', UIConst.SPORTS],
])(
  'fights beside the partner, reports the fight once, and leads back to the arena of %s',
  async (_of, arena, frame) => {
    const game = await startGame({ startAs: { day: 20, chapter: 90, married: 12, cpArena: 1 } });
    // Fixed rolls make the fight take the same course each time, so its outcome can be expected.
    rolls.seed = 1;
    App.scene.enterWorld();
    await game.until(() => App.scene.mapId, 'the map');
    const home = App.scene.mapId;
    // Lets up to 60 seconds of game time pass, one by one, and ends early once the condition
    // holds. Running out isn't an error here; the steps after it fail instead.
    const wait = async (isThere: () => unknown) => {
      for (let second = 0; second < 60 && !isThere(); second++) await game.advance(1000);
    };
    await game.open(arena);
    game.tap('goBtn');
    await wait(() => game.part('rivalList.4'));
    // The last of the list are the weakest.
    game.tap('rivalList.4');
    game.tap('fightBtn');
    await wait(() => App.scene.mapId === CP_ARENA_MAP);
    await wait(() => game.part('confirmBtn'));
    expect(game.textOf('descLab')).toMatch(/^Couple score \d+ \(\+\d+\)/);
    // Keeps just the two reports on the fight: the first hit and the end. Comparing the whole list
    // also proves that neither was sent twice.
    const reports = game.sent.filter(([id, op]) => id === Out.sendCpArenaOver || op === 7);
    expect(reports).toEqual([
      [Out.sendCpArenaOp, 7],
      [Out.sendCpArenaOver, null, 1],
    ]);
    game.tap('confirmBtn');
    await wait(() => App.scene.mapId === home && game.part('fightBtn'));
    expect(App.ui.getUIById(frame)).toBeDefined();
    // The empty roleList shows that the observer cleaned up on leaving the map.
    expect([App.cpArena.info.nc, App.cpArena.roleList, game.warnings]).toEqual([4, [], []]);
  },
);

// Eight letters are still shown whole, while nine are cut to six and dots. Life above the maximum
// reads 100%, and life below zero 0%.
it.each([
  ['Moonleaf', 123, 'Moonleaf', '12.3%'],
  ['Moonleafs', 1999, 'Moonle...', '100%'],
  ['Bo', -5, 'Bo', '0%'],
])('shows %s with the life left', async (name, lefthp, shown, life) => {
  const game = await startGame();
  const view = new CpArenaPlayerView();
  const attr = Object.assign(new BattleAttr(), { lefthp, maxhp: 1000 });
  // Given before the panel is shown, so this also covers data that has to wait for the skin.
  view.preData([{ name, sex: 1, head: 1, attr } as Fighter], Side.OTHER);
  view.show();
  await game.advance(100);
  expect(['titleLab', 'roleList.0.nameLab', 'roleList.0.proLab'].map((path) => game.textOf(path))).toEqual([
    'Enemy Team',
    shown,
    life,
  ]);
});
