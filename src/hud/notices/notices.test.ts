import { beforeEach, expect, it } from 'vitest';
import { startGame, type TestGame } from '#test/startGame';
import { TopBulletinBar } from './TopBulletinBar.ts';

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

const tell = (op: number, ...texts: string[]) =>
  game.receive(
    21,
    texts.map((text) => ({ op, text })),
  );

/** What passes, each with its rounds. */
async function watch(): Promise<string[]> {
  const { msgTxt } = TopBulletinBar.instance;
  const seen: string[] = [];
  let last = -Infinity;
  while (TopBulletinBar.instance.parent) {
    if (msgTxt.x > last) seen.push(msgTxt.text);
    last = msgTxt.x;
    await game.advance(100);
  }
  return seen;
}

it('lets news pass in turn, what the server says first', async () => {
  tell(2, 'Hello');
  expect(TopBulletinBar.instance.parent).toBeNull();
  tell(1, 'one', 'two');
  tell(16, 'three');
  tell(7, 'rest');
  expect(await watch()).toEqual(['one', 'one', 'rest', 'rest', 'rest', 'two', 'three', 'three']);
});
