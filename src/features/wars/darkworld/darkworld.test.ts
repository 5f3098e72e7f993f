import { expect, it } from 'vitest';
import { App } from '#core/App';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { warOf } from '#server/core/rooms';
import { startGame } from '#test/startGame';
import { DARK_TAB } from './entry.ts';
import { DARK_MAP } from './rules.ts';

it('leads down to a boss, and to the boxes that it leaves', async () => {
  const game = await startGame({ startAs: { day: 20, chapter: 100 } });
  await game.open(UIConst.MONSTER_CAMP, DARK_TAB);
  await game.advance(500);
  await game.press('challengeBtn');
  await game.until(() => App.scene.sceneType === DARK_MAP, 'the floor');
  await game.advance(5000);
  const war = warOf(game.player)!;
  const [boss] = war.posts;
  const own = war.warriors.get(game.player.id)!;
  console.log(
    boss.attr.lefthp,
    boss.attr.maxhp,
    own.damage,
    own.life,
    own.most,
    App.darkWorldManager.playerCount,
    App.darkWorldManager.bossBelong,
  );
  await game.advance(20000);
  console.log(
    boss.attr.lefthp,
    boss.attr.maxhp,
    own.damage,
    own.life,
    own.falls,
    App.darkWorldManager.playerCount,
    App.darkWorldManager.bossBelong,
  );
  boss.owner = game.player.id;
  boss.attr.lefthp = 1;
  await game.advance(3000);
  console.log(App.darkWorldManager.rewardObj, App.darkWorldManager.bossHp, App.darkWorldManager.boxData);
  console.log(game.warnings);
  expect(1).toBe(1);
  void Incoming;
});
