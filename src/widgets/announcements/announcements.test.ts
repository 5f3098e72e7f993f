/*
 * Checks in which order announcements begin and what holds them back: the turn, a newer one of the
 * same kind, patience, a hold, a story, a boss fight or a popup. The helper `announce` notes each
 * name in `begun` as it begins and leaves its end callback in `over`, so a test decides when the
 * next may follow.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { realmName } from '#core/gates/realmName';
import { Incoming } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { type Container, Label } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '../dialogs/Alert.ts';
import { type Announcement, Turn } from './Announcements.ts';

let game: TestGame;
let begun: string[];
/**
 * Belongs to the announcement that began last; the next one to begin overwrites it.
 */
let over: () => void;

beforeEach(async () => {
  game = await startGame({ startAs: {} });
  begun = [];
});

/** Announces something that lasts until `over` is called. */
function announce(name: string, turn: Announcement['turn'], options: Partial<Announcement> = {}): void {
  const begin = (done: () => void) => {
    begun.push(name);
    over = done;
  };
  App.announcements.add({ turn, begin, ...options });
}

// "goods" begins at once as nothing else runs. "next map" replaces the waiting "first map", and
// still comes after "other skill", though announced earlier, because of its turn.
it('lets one thing after the other be seen, and only the newest of a kind', () => {
  announce('goods', Turn.GOODS);
  announce('first map', Turn.MAP, { kind: 'map' });
  announce('skill', Turn.SKILL);
  announce('next map', Turn.MAP, { kind: 'map' });
  announce('other skill', Turn.SKILL);
  // Four announcements begin, so the fifth call ends the last one a second time, which must do no
  // harm.
  for (let i = 0; i < 5; i++) over();
  expect(begun).toEqual(['goods', 'skill', 'other skill', 'next map']);
});

it('drops what is no news any more, and goes on when somebody forgets to end', async () => {
  announce('endless', Turn.SKILL);
  // Kept aside because `over` will belong to "power" by the time the late end is tried.
  const forgotten = over;
  announce('map', Turn.MAP, { patience: 5000 });
  announce('power', Turn.POWER);
  // Long enough for the map's patience of 5000 ms to run out and for the endless one to be given
  // up.
  await game.advance(13_000);
  // On the road a boss may be there, and nothing covers him.
  await game.until(() => begun.length > 1, 'what comes next');
  expect(begun).toEqual(['endless', 'power']);
  announce('goods', Turn.GOODS);
  // The late call must not end "power", or "goods" would begin.
  forgotten();
  expect(begun).toEqual(['endless', 'power']);
});

it('lets nothing begin while the great skill has the stage', async () => {
  App.announcements.hold(500);
  announce('skill', Turn.SKILL);
  // At 400 ms the hold of 500 still lasts; 200 ms more make 600, and the skill begins.
  await game.advance(400);
  expect(begun).toEqual([]);
  await game.advance(200);
  expect(begun).toEqual(['skill']);
});

it('lets a story be told to its end', () => {
  App.announcements.isTold = true;
  announce('skill', Turn.SKILL);
  expect(begun).toEqual([]);
  App.announcements.isTold = false;
  expect(begun).toEqual(['skill']);
});

it('goes on after one that fails', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // It throws before it could call its end callback, so the queue must move on by itself.
  const begin = () => {
    throw new Error('a picture that lacks');
  };
  App.announcements.add({ turn: Turn.SKILL, begin });
  announce('power', Turn.POWER);
  expect(begun).toEqual(['power']);
});

it('covers no fight with a boss, but goes on over a frame', async () => {
  App.announcements.isFighting = true;
  announce('power', Turn.POWER);
  expect(begun).toEqual([]);
  await game.open(UIConst.BAG);
  announce('skill', Turn.SKILL);
  expect(begun).toEqual(['skill']);
  // With the frame closed the fight counts again, so ending the skill doesn't let "power" begin
  // until `isFighting` is false.
  App.ui.closeAll();
  over();
  expect(begun).toEqual(['skill']);
  App.announcements.isFighting = false;
  expect(begun).toEqual(['skill', 'power']);
});

it('tells of the map once no popup lies over it', async () => {
  Alert.show2({ text: 'Sure?' });
  announce('what is new', Turn.CELEBRATION, { onMap: true });
  await game.advance(2000);
  expect(begun).toEqual([]);
  game.tap('noBtn');
  await game.advance(2000);
  expect(begun).toEqual(['what is new']);
});

it('tells of a new realm, and says nothing of the one that the player comes with', async () => {
  // Gives the texts of the banner's labels, or undefined when no banner is there.
  const tell = async (grade: number) => {
    game.receive(Incoming.PlayerMsgProxy.turnupInfo, { 1: grade });
    await game.advance(1000);
    const [banner] = App.announcements.line.children as Container[];
    return banner?.children.flatMap((part) => (part instanceof Label ? part.text : []));
  };
  // From 0, grade 5 is what the player comes with and stays untold; the step to 6 is news.
  App.player.turnupInfo.grade = 0;
  expect([await tell(5), await tell(6)]).toEqual([undefined, ['New realm:', realmName(6)]]);
});
