/*
 * Types awkward strings into every field of a table of places, presses the button beside it, and
 * expects to read them back unchanged. Each place is a test with a game of its own, while its
 * strings go in one after the other within that game. A place opens its screen once; the taps and
 * the search for the field are repeated for each string.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { type Label, List, type TextInput } from '#engine';
import { ChatPanel } from '#widgets/chat/ChatPanel';
import { findPart } from './eyes.ts';
import { startGame, type TestGame } from './startGame.ts';

/** Markup, a record, tokens and places, the id of a notice, quotes. Every field has room for them. */
const TYPED = ['<b>[name]</b> &lt;i', '{"ac":1,"urt":1,"text":"x"}', '[gid] {0} $& {}', '9000001', `"'{}'"`];

/** Where players type, and where they or others read it. */
interface Place {
  open: (game: TestGame) => unknown;
  /** Leads to the field, each time anew. */
  taps?: string;
  /**
   * Left out, the field is `sendLab` and the button `sendBtn`; the test fills these in as it takes
   * the place apart.
   */
  field?: string;
  button?: string;
  /** A sign that may not stand there. */
  except?: string;
  /** A label, or that of each row of a list. */
  read: string;
}

const places: Record<string, Place> = {
  'to the world': { open: (game) => game.open(UIConst.CHAT, 0), read: 'chatList.textLab' },
  'to the realm': { open: (game) => game.open(UIConst.CHAT, 1), read: 'chatList.textLab' },
  'beside a fight': {
    // No window holds the panel here, so it goes straight onto the stage and gets its size by
    // hand.
    open: ({ stage }) => stage.addChild(Object.assign(GObj.create(ChatPanel), { width: 420, height: 440 })),
    read: 'playList.textLab',
  },
  'to a friend': {
    open: async (game) => {
      const { friendSys } = App;
      // The list of friends may still be empty at the start, so this waits for its first entry.
      friendSys.talkTo(await game.until(() => friendSys.friendList[0], 'the friend'));
    },
    read: 'chatList.textLab',
  },
  'into the diary': { open: (game) => game.open('DiaryFrame'), read: 'lineList.wordsLab' },
  'onto a red bag': {
    open: () => App.ui.popupByName(UIConst.CHAT, 'RedBagListFrame'),
    taps: 'sendBtn',
    field: 'wordsInput',
    read: 'bagList.wordsLab',
  },
  'into a command': {
    open: async (game) => {
      await App.ui.popupByName(null, 'GMOrderFrame');
      await game.advance(100);
      game.stage.layoutNow();
      game.tap('orderList.0.orderBtn');
    },
    field: 'inputList.0.keyLab',
    button: 'sureBtn',
    except: "'",
    read: '_txt',
  },
};

it.each(Object.entries(places))('shows what is typed %s as it was typed', async (_where, place) => {
  const goods = `${StaticData.TID_POINT_ID}x90000`;
  const game = await startGame({ startAs: { chapter: 60, vip: 10, friends: 1, master: 1, goods } });
  const { open, taps, field = 'sendLab', button = 'sendBtn', except, read } = place;
  await open(game);
  await game.advance(300);
  // With `'` excepted only the last string drops out, and four are typed; without an exception all
  // five are.
  for (const words of TYPED.filter((text) => !except || !text.includes(except))) {
    if (taps) game.tap(taps);
    const input = findPart(game.stage, field) as TextInput;
    input.text = '';
    input.type(words);
    game.tap(button);
    await game.advance(300);
    // A row may hold more than the words, and rows of earlier strings may still be there, so one
    // text that contains them is enough.
    expect(textsOf(game, read)).toContainEqual(expect.stringContaining(words));
    await game.advance(6000);
  }
});

/**
 * `chatList.textLab` gives the text of `textLab` in each row of the list. `_txt` has no second
 * part, which works only because the part found is no `List`: its own text is then the single
 * entry.
 */
function textsOf(game: TestGame, path: string): string[] {
  game.stage.layoutNow();
  const [name, part] = path.split('.');
  const found = findPart(game.stage, name) as List | Label;
  if (!(found instanceof List)) return [found.text];
  return found.children.map((row) => (row as unknown as Record<string, Label>)[part].text);
}
