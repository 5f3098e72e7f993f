/*
 * Runs the bars of the map inside a test game: views are shown, fed with records or server events
 * and tapped, then their children, texts and sent messages are checked. Several helpers find parts
 * by their position among the children, so the order in which a view adds them matters here.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { type Container, Events, type TextField, type ToggleButton } from '#engine';
import { startGame, type TestGame } from '#test/startGame';
import { Alert } from '#widgets/dialogs/Alert';
import { BattleAttr } from '../../battle/BattleAttr.ts';
import { BAR, BossHpBar } from './BossHpBar.ts';
import { DamageRankItem } from './DamageRankItem.ts';
import { DamageRankList } from './DamageRankList.ts';
import { MapExitBar } from './MapExitBar.ts';
import { type HpRecord, NpcHpView } from './NpcHpView.ts';
import { RoleHpView } from './RoleHpView.ts';
import { ShowAvatarBar } from './ShowAvatarBar.ts';

let game: TestGame;
// Each test gets a game of its own that already stands in a map.
beforeEach(async () => {
  game = await startGame();
  App.scene.$enter({ data: { mapId: 7001, w: 2000, h: 2000 } });
});

/**
 * Every call makes a new object. The views compare records by identity, so two foes with equal
 * values are still two foes.
 */
const foe = (lefthp: number, maxhp = 100, more: Partial<HpRecord> = {}): HpRecord => ({
  id: 1,
  x: 0,
  y: 0,
  name: 'Tiger',
  attr: Object.assign(new BattleAttr(), { lefthp, maxhp }),
  ...more,
});

describe('the life of a foe', () => {
  const view = () => NpcHpView.instance;
  // NpcHpView adds its percentage last.
  const percent = () => (view().children.at(-1) as TextField).text;

  it('is that of the foe on show, and never more or less than there can be', () => {
    const tiger = foe(50);
    view().show(tiger);
    expect(percent()).toBe('50.00%');
    // Another object than the one on show, so the text has to stay.
    view().progress(foe(20));
    expect(percent()).toBe('50.00%');
    for (const [lefthp, maxhp, text] of [
      [33, 99, '33.33%'],
      [150, 100, '100.00%'],
      [-20, 100, '0.00%'],
      [0, 0, '0.00%'],
    ] as const) {
      // Changes the attributes in place, because progress only accepts the very record that was
      // shown.
      Object.assign(tiger.attr, { lefthp, maxhp });
      view().progress(tiger);
      expect(percent()).toBe(text);
    }
    view().hide();
    expect(view().parent).toBeNull();
  });

  it('leaves with the map', () => {
    view().show(foe(50));
    App.scene.$enter({ data: { mapId: 7002, w: 2000, h: 2000 } });
    expect(view().parent).toBeNull();
  });

  it('comes with the ranking of those who fight a boss, when the server sends one', () => {
    view().show(foe(50, 100, { isboss: true }));
    const ranks = view().children.find((child) => child instanceof DamageRankList)!;
    expect(ranks.visible).toBe(false);
    const list = [{ uid: 1, rank: 1, name: 'Stone Ox', score: 12 }];
    // A ranking of another type must not bring up the list of damage.
    DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA, { type: RankType.cap, list });
    expect(ranks.visible).toBe(false);
    DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA, { type: RankType.boss_damage, list });
    expect(ranks.visible).toBe(true);
  });

  it('asks for that ranking no more often when the player turns from the boss and back', async () => {
    App.scene.row = { server: true };
    const boss = foe(50, 100, { isboss: true });
    game.sent.length = 0;
    for (let turn = 0; turn < 4; turn++) {
      view().show(foe(50));
      view().show(boss);
      await game.advance(100);
    }
    // The four turns took 400 ms, so this makes 2800 since the first request, still within the
    // 3000 between two. The next 6000 lead to 8800 and pass the marks at 3000 and 6000: three
    // requests in all.
    await game.advance(2400);
    expect(game.sent).toHaveLength(1);
    await game.advance(6000);
    expect(game.sent).toHaveLength(3);
  });
});

describe('a boss’s bars', () => {
  /** Front bar in pixels, and how many bars are left. */
  const read = (bar: BossHpBar) => {
    // By the order of the fields in BossHpBar: frame, back, fill, sign, count.
    const [, , fill, , count] = bar.children;
    return [fill.visible ? fill.width : 0, count.visible ? (count as Container).numChildren : 0];
  };
  const start = (percent: number) => {
    const bar = new BossHpBar();
    bar.start(3, percent);
    return bar;
  };

  // Three bars are 696 pixels. Half is 348, which leaves 116 in the front bar. The full 696 leaves
  // a remainder of 0, which counts as a whole bar. At 0.01 percent nothing is left after rounding,
  // and the front bar is hidden.
  it.each([
    { percent: 50, front: BAR / 2 },
    { percent: 100, front: BAR },
    { percent: 0.01, front: 0 },
  ])('show $percent%', ({ percent, front }) => {
    expect(read(start(percent))[0]).toBe(front);
  });

  // From 90 percent, 626 pixels, a loss of 50 leads to 278: the gap is 1.5 bars, and 1.5 * 12
  // gives 18. A loss of 8 leads to 570, a gap of about 0.24 bars, which is below the limit of 0.3
  // and gets the speed 2.
  it.each([
    { lost: 50, speed: 18 },
    { lost: 8, speed: 2 },
  ])('run down by $speed pixels a frame after $lost% are lost', ({ lost, speed }) => {
    const bar = start(100);
    // The first blow shows at once.
    bar.progress(90);
    // Uses up the first change, for which the shown life jumps straight to the real one. Only from
    // the second on does it run down by the speed.
    bar.step(90);
    bar.progress(90 - lost);
    // Reads a private field, which the type checker would refuse with plain access.
    const before = Reflect.get(bar, 'shown');
    bar.step(90 - lost);
    expect(before - Reflect.get(bar, 'shown')).toBe(speed);
  });
});

it('shows another player’s life, full when the next one is', () => {
  const view = GObj.create(RoleHpView);
  view.show({ name: 'Fallen Leaf', attr: foe(25).attr });
  expect([view.proLab.text, view.proBar.value]).toEqual(['25.00%', 25]);
  view.show({ name: 'Stone Ox', attr: foe(100).attr });
  expect([view.nameLab.text, view.proLab.text, view.proBar.value]).toEqual(['Stone Ox', '100.00%', 100]);
});

it('ranks five, and below them the player', () => {
  const list = new DamageRankList();
  // The player's own row comes first here although it is drawn lowest: the constructor adds it
  // before any other.
  const texts = () =>
    list.children
      .filter((child) => child instanceof DamageRankItem)
      .map((line) => line.children.map((f) => (f as TextField).text));
  const players = (count: number) =>
    Array.from({ length: count }, (_, i) => ({ uid: i, rank: i + 1, name: `P${i + 1}`, score: 100 - i }));
  App.playerVo.name = 'Wandering Cloud';
  list.updateData({ order: 9, score: 12_345, list: players(8) });
  expect(texts().map(([rank, name]) => `${rank} ${name}`)).toEqual([
    '9 Wandering Cloud',
    '1 P1',
    '2 P2',
    '3 P3',
    '4 P4',
    '5 P5',
  ]);
  // A shorter list takes rows 3 to 5 off again, and the null after it must leave everything as it
  // was.
  list.updateData({ order: 1, score: 1, list: players(2) });
  list.updateData(null);
  expect(texts().map(([rank]) => rank)).toEqual(['1', '1', '2']);
});

describe('the way out', () => {
  it('asks first, with the words of the map', () => {
    const bar = GObj.create(MapExitBar);
    const exit = vi.fn();
    bar.setExitCall(exit);
    // An empty text is ignored, so the usual question is still there to be read.
    bar.changeAlertTxt('');
    const usual = bar.alert;
    bar.changeAlertTxt('Flee?');
    game.tap(bar);
    expect([usual.length > 0, Alert.instance.contextLab.text, exit.mock.calls.length]).toEqual([
      true,
      'Flee?',
      0,
    ]);
    // Only the answer runs the call; the tap on the bar merely opened the question.
    game.tap(Alert.instance.yesBtn);
    expect(exit).toHaveBeenCalledTimes(1);
  });

  it('takes its question along when the map ends', () => {
    const bar = GObj.create(MapExitBar);
    game.tap(bar);
    expect(Alert.instance.parent).not.toBeNull();
    bar.dispose();
    expect([Alert.instance.parent, bar.parent]).toEqual([null, null]);
  });
});

/** Buttons made of pictures alone are not there for a finger where pictures don't load. */
const tap = (button: ToggleButton) => button.dispatch(Events.TOUCH_TAP);

// Each tap asks for the opposite of App.scene.avatarHide, not of what the button shows. Nothing
// changes that value between the first two taps, so both send 1. Setting it by hand stands for the
// server's consent, after which a tap sends 0.
it('asks the server to hide the others, as long as it has not said yes', () => {
  const bar = GObj.create(ShowAvatarBar);
  bar.show();
  const tips = vi.spyOn(App.msgtip, 'show');
  game.sent.length = 0;
  tap(bar.avatarBtn);
  tap(bar.avatarBtn);
  expect(game.sent.map(([, hide]) => hide)).toEqual([1, 1]);
  App.scene.avatarHide = true;
  tap(bar.avatarBtn);
  expect([game.sent.at(-1)?.[1], bar.avatarBtn.selected]).toEqual([0, false]);
  expect(tips.mock.calls.map(([text]) => text)).toEqual([
    ...Array(2).fill('Other players are hidden'),
    'Other players are shown',
  ]);
  // The wish was lost with the connection.
  DispatcherManager.dispatch(KsEvent.GAME_RECONNECTION);
  // The last tap had switched the button off, but the scene still hides the others, and the button
  // goes back to that.
  expect(bar.avatarBtn.selected).toBe(true);
});
