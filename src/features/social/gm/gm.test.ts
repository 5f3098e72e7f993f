/*
 * Runs the game master's commands through the real panel: tapping a row, typing into the fields
 * and sending. The first tests hand the client a script of their own and compare what it sends.
 * The last two use the server's own orders and look at what became of the role, its goods and its
 * mail.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import type { GmScript } from '#core/chat/ChatManager';
import { UIConst } from '#core/tables/UIConst';
import { Events, type List, type TextInput } from '#engine';
import { held } from '#server/core/bag';
import { mailBook } from '#server/core/mailBook';
import { role } from '#server/core/records';
import { findPart } from '#test/eyes';
import { startGame, type TestGame } from '#test/startGame';
import { OWN_ID } from './protocol.ts';

/**
 * The numbers of the messages: the list of commands that comes in, and the order that goes out.
 */
const [LIST, ORDER] = [1209, 30002];
const JADE = 101201601;

/** Opens the form of a command that the server has sent. */
async function openForm(game: TestGame, script: GmScript): Promise<void> {
  // The form puts this id in place of OWN_ID, hence the 1001 in the expected orders.
  App.playerVo.uid = 1001;
  game.receive(LIST, { GmInfo: [script] });
  await App.ui.popupByName(UIConst.CHAT, 'GMOrderFrame');
  game.stage.layoutNow();
  // The received list holds one script, so the first row is the one to open.
  game.tap('orderList.0.orderBtn');
}

function type(game: TestGame, path: string, text: string): void {
  // Rows are made by the layout, so the field can't be found before it has run.
  game.stage.layoutNow();
  const input = findPart(game.stage, path) as TextInput;
  input.text = text;
  // The row and the search take over the text when they hear CHANGE, so it is sent along with the
  // new text.
  input.dispatch(Events.CHANGE);
}

const namesIn = (game: TestGame) => {
  game.stage.layoutNow();
  // A form without values still has to give an empty list of names, even if no list is found.
  const list = findPart(game.stage, 'inputList') as List | undefined;
  return (list?.children ?? []).map((row) => (row as unknown as { data: { name: string } }).data.name);
};

// The value '$&' would turn into the matched place if it were used as a plain replacement text, so
// it shows that values go in as typed. The last case shows that a place without quotes is left
// alone, and that just the first OWN_ID is filled in.
it.each([
  ['', [], ''],
  [`'\${item}' '\${count}' ${OWN_ID}`, ['item', 'count'], `'{}' '$&' 1001`],
  [`give '\${a long name}','\${n}'`, ['a long name', 'n'], `give '{}','$&'`],
  [`say \${hello} ${OWN_ID} ${OWN_ID}`, [], `say \${hello} 1001 ${OWN_ID}`],
])('fills the command %j with what was typed', async (script, names, order) => {
  const game = await startGame();
  await openForm(game, { id: '7', script });
  expect(namesIn(game)).toEqual(names);
  // Takes as many values as the command has places: none for the first case, both for the second.
  for (const [index, value] of ['{}', '$&'].slice(0, names.length).entries())
    type(game, `inputList.${index}.keyLab`, value);
  // Drops what was sent while the panel opened, so that just the order is compared.
  game.sent.length = 0;
  game.tap('sureBtn');
  expect(game.sent).toEqual([[ORDER, order]]);
});

it('runs a command again with new values, but none that would end early', async () => {
  const game = await startGame();
  await openForm(game, { id: 1, name: 'Rise', script: `level '\${to}'` });
  game.sent.length = 0;
  // The form stays open between the rounds. The third value holds quotes and is refused by the
  // form, so two orders are expected from three taps.
  for (const value of ['5', '6', "7' 'x"]) {
    type(game, 'inputList.0.keyLab', value);
    game.tap('sureBtn');
  }
  expect(game.sent).toEqual([
    [ORDER, "level '5'"],
    [ORDER, "level '6'"],
  ]);
});

it('serves game masters alone', async () => {
  const game = await startGame({ startAs: { chapter: 10 } });
  // Sent past the panel, since the server itself has to refuse an order from an ordinary player.
  // The grade stays 0, and the list that the panel asks for comes back empty.
  App.socket.sendArgs(ORDER, `vip ${game.player.id} '5'`);
  await App.ui.popupByName(null, 'GMOrderFrame');
  await game.advance(100);
  expect([role(game.player).vipGrade, App.chat.GmInfo]).toEqual([0, []]);
});

it('lets a game master find goods by their names, and send them', async () => {
  const game = await startGame({ startAs: { chapter: 10, master: 1, vip: 3 } });
  await App.ui.popupByName(null, 'GMOrderFrame');
  await game.advance(100);
  // A value that was left out is no 0.
  const { vipGrade } = role(game.player);
  // The server's pattern wants at least one character between the quotes, so this is refused
  // instead of being read as 0.
  App.socket.sendArgs(ORDER, `vip ${game.player.id} ''`);
  await game.advance(100);
  expect(role(game.player).vipGrade).toBe(vipGrade);
  const jade = held(game.player, JADE);
  game.stage.layoutNow();
  // Rows follow the order in which the server lists its commands: 3 is goods, and 4 further down
  // is mail.
  game.tap('orderList.3.orderBtn');
  type(game, 'searchLab', 'jade');
  game.stage.layoutNow();
  game.tap('goodsList.0');
  // The first field was filled by choosing the goods, so just the count at index 1 is typed.
  type(game, 'inputList.1.keyLab', '30');
  game.tap('sureBtn');
  await game.advance(100);
  expect(held(game.player, JADE) - jade).toBe(30);

  game.tap('closeBtn');
  const { mails } = mailBook(game.player);
  // The new letter is found by its place, after those that were there before.
  const before = mails.length;
  game.tap('orderList.4.orderBtn');
  // Here the goods are typed by number instead of chosen: goods, count and reader, in the order of
  // the fields.
  for (const [index, value] of [JADE, 5, game.player.id].entries())
    type(game, `inputList.${index}.keyLab`, String(value));
  game.tap('sureBtn');
  await game.advance(100);
  expect(mails.slice(before)).toMatchObject([{ send_type: 7, goods: [{ tid: JADE, count: 5 }] }]);
});
