/*
 * Opens the showroom's screens in one running game and checks how they look and respond: no
 * visible text runs past the sides of its room, a tap on a gallery card selects it and reports
 * that once, and an empty list shows its notice until an item is added. The game starts once, with
 * the showroom as an extra feature, so warnings logged in one case are still there in the next.
 */
import { beforeAll, expect, it } from 'vitest';
import {
  type Container,
  type DisplayObject,
  Events,
  type ItemRenderer,
  Label,
  type List,
  Scroller,
} from '#engine';
import { startGame, type TestGame } from '../startGame.ts';
import { showroom } from './rooms.ts';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ startAs: { chapter: 30, goods: 'all' }, feature: showroom });
});

/** The texts that can be seen; what scrolls sideways may go on beyond the edge. */
function textsIn(object: DisplayObject): Label[] {
  if (!object.isVisible || (object instanceof Scroller && object.horizontal !== 'off')) return [];
  const inner = ((object as Container).children ?? []).flatMap(textsIn);
  return object instanceof Label && object.text ? [object, ...inner] : inner;
}

it.each(Object.keys(showroom.frames ?? {}))('%s keeps its long texts inside', async (id) => {
  const room = await game.open<Container>(id);
  await game.advance(300);
  const left = room.localToGlobal(0, 0).x;
  const beyond = textsIn(room).filter((label) => {
    const start = label.localToGlobal(0, 0).x - left;
    // A text that starts at 20 with a textWidth of 100 and a scaleX of 0.5 ends at 70, so a room
    // 60 wide would report it.
    return start < 0 || start + label.textWidth * label.scaleX > room.width;
  });
  expect(beyond.map(({ text }) => text)).toEqual([]);
  expect(game.warnings).toEqual([]);
});

it('tells which card of a gallery is chosen', async () => {
  const { bodyList } = await game.open<Container & { bodyList: List }>('ShowCompanions');
  game.stage.layoutNow();
  const chosen: number[] = [];
  bodyList.addEventListener(Events.CHANGE, () => chosen.push(bodyList.selectedIndex));
  game.tap(bodyList.getRendererAt(4) as ItemRenderer);
  expect([chosen, bodyList.getRendererAt(4)?.selected]).toEqual([[4], true]);
});

it('says that a list is empty until something comes', async () => {
  const { bodyList } = await game.open<Container & { bodyList: List }>('ShowBattleEmpty');
  const words = () => {
    // No frame runs between adding the item and asking again, so the layout has to be brought up
    // to date here.
    game.stage.layoutNow();
    return textsIn(game.stage).some(({ text }) => text === 'Nothing here yet');
  };
  expect(words()).toBe(true);
  bodyList.dataProvider?.addItem({ place: 4, player: { name: 'Bao' } });
  expect(words()).toBe(false);
});
