/*
 * Plays the road and the feedback through a started game, with the server's answers included. The
 * first tests look at a single function and its bits, the next one claims a gift, and another
 * holds the table of content.ts against the gates of the real frames and tabs. The last fills in
 * the feedback popup and compares what is sent.
 */
import { describe, expect, it } from 'vitest';
import { App } from '#core/App';
import { isFrameOpen } from '#core/gates/frameCheck';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { ArrayCollection } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { held } from '#server/core/bag';
import { findPart } from '#test/eyes';
import { startGame } from '#test/startGame';
import { isTabOpen, tabsOf } from '#widgets/base/tabs';
import type { FeedBackItem } from './FeedBackItem.ts';
import type { FeedBackPopuiView } from './FeedBackPopuiView.ts';
import { Opens } from './opens.ts';
import { type FunctionTemp, PreviewVo } from './PreviewVo.ts';

/**
 * By default the function opens with chapter 20, and no VIP grade in these tests reaches 99. Its
 * tid of 37 lies beyond the first 32 bits on purpose: it needs a second word.
 */
const preview = (changes: Partial<FunctionTemp> = {}) =>
  new PreviewVo({ tid: 37, name: '', open: '13,20', rurl: '', vip: 99, reward: '', ...changes });

describe('a function to come', () => {
  it.each([
    ['open without a condition', { open: '' }, { isOpen: true, openDesc: '', isRed: true, isShow: false }],
    ['ahead', {}, { isOpen: false, openDesc: 'Chapter 20', isRed: false, isShow: true, isBoard: false }],
    ['of another kind', { open: '1,999' }, { openDesc: '', isShow: true }],
    ['opened early by the VIP grade', { vip: 3 }, { isShow: false, isBoard: false }],
    ['hidden', { open: '', hide: true }, { isRed: false }],
  ])('%s', async (_, changes, expected) => {
    // Chapter 10 is short of the 20 that the default row needs, while VIP grade 3 just meets the
    // row that asks for 3.
    await startGame({ startAs: { chapter: 10, vip: 3 } });
    expect(preview(changes)).toMatchObject(expected);
  });

  it('reads its bit, and takes a missing word for 0', async () => {
    const game = await startGame();
    App.preview.indexDict[37] = preview();
    const state = () => [App.preview.indexDict[37].status, App.preview.indexDict[37].board];
    // Bit 37 is bit 5 of the second word, since 37 = 32 + 5, so open has it set. In broad the only
    // word is -1, with all its 32 bits set: a reader that wrapped round to the first word would
    // find a 1 there and fail.
    game.receive(96, { open: [0, 1 << 5], broad: [-1] });
    expect(state()).toEqual([true, false]);
  });
});

// The second tap follows at once, before the first has had its 700 milliseconds. The jade may
// still grow by 20 only, the amount in one row, and no other gift may be left waiting.
it('announces what has opened and gives its reward once', async () => {
  const game = await startGame({ startAs: { chapter: 7 } });
  expect(RedPointUtils.checkRewardRedPoint()).toBe(true);
  const jade = held(game.player, StaticData.TID_JADE_ID);
  await game.open(UIConst.PREREWARD);
  const button = findPart(game.stage, 'getBtn');
  if (!button) throw new Error('no button');
  game.tap(button);
  game.tap(button);
  await game.advance(700);
  expect(held(game.player, StaticData.TID_JADE_ID)).toBe(jade + 20);
  expect([RedPointUtils.checkRewardRedPoint(), !!findPart(game.stage, 'getBtn')]).toEqual([false, false]);
});

/** Where each function of the road is, by its name. The wings aren't here: their page is there before them. */
const doors: Record<string, string> = {
  Honours: UIConst.VIP,
  Market: UIConst.SHOP,
  Realm: UIConst.TURNPALL,
  'Skill Book': UIConst.SEALEDBOOK,
  Gems: 'GemView',
  Meridians: UIConst.TENDONS,
  Scripts: UIConst.GOD_SCRIPT,
  Knights: UIConst.KNIGHT,
  'God Suit': 'GodSuitNewView',
  'Divine Beasts': UIConst.ANIMALS,
  Monsters: 'MonsterView',
  Gods: UIConst.GOD_WILL,
  Hallows: 'HallowsFrame',
  Shura: 'ShuraFrame',
};

it('says of each function when it opens', async () => {
  await startGame({ startAs: { chapter: 100, day: 9 } });
  // Both chapter and grade are first raised to 999 and then the one under test is set back, so
  // nothing but that one can keep the door shut. A door may be a frame or a tab in one: for a tab,
  // the frame and the tab both have to be open.
  const isOpenAt = (door: string, far: object) => {
    Object.assign(App.playerVo, { chapter: 999, grade: 999 }, far);
    const frame = App.uiset.getView(door)?.fid ?? door;
    const tab = tabsOf(frame).find(({ id }) => id === door);
    return isFrameOpen(frame) && (!tab || isTabOpen(frame, tab));
  };
  // A function without a door gives an empty list, which flatMap drops. The others are tried one
  // step before their need and right at it: a need of 20 is tried at 19 and 20.
  const told = App.preview.list.flatMap(({ name, open }) => {
    if (!doors[name]) return [];
    const [kind, need] = open.split(',').map(Number);
    const field = kind === Opens.LEVEL ? 'grade' : 'chapter';
    return [[name, [need - 1, need].map((far) => isOpenAt(doors[name], { [field]: far }))]];
  });
  // The expected names come from doors and not from the table, so a door whose function has gone
  // from the table fails as well.
  expect(Object.fromEntries(told)).toEqual(
    Object.fromEntries(Object.keys(doors).map((name) => [name, [false, true]])),
  );
});

it('takes feedback once every question is answered at some length, and asks for one name', async () => {
  const game = await startGame({ startAs: { chapter: 20, day: 3 } });
  const popup = (await App.ui.popupByName(null, 'FeedBackPopuiView')) as FeedBackPopuiView;
  popup.questionList.dataProvider = new ArrayCollection(['1', '2', '4']);
  await game.advance(700);
  const [first, long, short] = popup.questionList.children as FeedBackItem[];
  expect([first, long, short].map(({ descBg1 }) => descBg1.visible)).toEqual([false, true, true]);
  // Fills in the fields, taps, and returns just the messages that this tap has sent. An empty list
  // means that the popup held the answers back.
  const answer = (name: string, desc: string, brief: string) => {
    Object.assign(long.desc1, { text: name });
    for (const { desc2 } of [first, long]) Object.assign(desc2, { text: desc });
    Object.assign(short.desc1, { text: brief });
    const before = game.sent.length;
    game.tap('submitBtn');
    return game.sent.slice(before);
  };
  // Each of these has one thing wrong: a blank answer, a name of a single letter, and an answer of
  // 9 characters.
  expect(answer('Li', '  ', 'ok')).toEqual([]);
  expect(answer('L', 'ten letters', 'ok')).toEqual([]);
  expect(answer('Li', 'too short', 'ok')).toEqual([]);
  const answered = { name: 'Li', desc: 'ten letters' };
  // The name stands in the second question alone but goes out with the first too, without the
  // spaces around it. The short question has only its one line, which travels as the name beside
  // an empty desc.
  expect(answer(' Li ', 'ten letters', 'ok')).toEqual([
    [1010, 3, null, null, { 1: answered, 2: answered, 3: { name: 'ok', desc: '' } }],
  ]);
  await game.advance(700);
  expect(App.playerVo.hadFeedBack).toBe(true);
  // A later message with zeros clears hasAnswer but doesn't take back the feedback already given.
  game.receive(1159, { s_1: 0, s_3: 0 });
  expect([App.playerVo.hasAnswer, App.playerVo.hadFeedBack]).toEqual([false, true]);
});
