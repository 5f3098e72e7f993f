/*
 * Feeds the red bag messages to the client and checks what `App.chat.redbagInfo` keeps of them:
 * the bags, the counts, the state of opening and the records. The last test changes the
 * configuration templates instead and reads the limits that result.
 */
import { beforeEach, expect, it } from 'vitest';
import { startGame, type TestGame } from '#test/startGame';
import { App } from '../App.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { GEvent } from '../tables/GEvent.ts';

let game: TestGame;

beforeEach(async () => {
  game = await startGame();
});

it('keeps the red bags and what the player has had of them', () => {
  const { redbagInfo: info } = App.chat;
  const heard: string[] = [];
  for (const event of [GEvent.RED_BAG_UPDATE, GEvent.RED_BAG_COUNT_UPDATE, GEvent.RED_BAG_OPEN_UPDATE])
    DispatcherManager.addListener(event, () => heard.push(event));
  game.receive(569, [
    { id: 4, type: 1 },
    { id: 5, type: 2, consume: 100 },
  ]);
  // A single bag joins those of the list, while one with the id 0 is dropped. The count of 2
  // covers bags 5 and 6, which have type 2, but not bag 4.
  game.receive(568, { id: 6, type: 2 });
  game.receive(568, { id: 0, type: 2 });
  expect([Object.keys(info.redBagList), info.playerRedbBagCount]).toEqual([['4', '5', '6'], 2]);

  game.receive(570, { redosrpn: 3, totalOrd: 50, isReceiveOrd: 1 });
  // The null count leaves 3 in place and the total stays 50, but `isReceiveOrd` falls back to
  // false when a message doesn't carry it.
  game.receive(570, { redosrpn: null, apn: 0 });
  expect([info.sysCount, info.totalOrd, info.isReceiveOrd]).toEqual([3, 50, false]);
  game.receive(571, { state: 2, msg: 80, vipGrade: 6 });
  // An answer with nothing but a state clears the message and VIP grade of the one before.
  game.receive(571, { state: -3 });
  expect([info.state, info.msg, info.vipGrade]).toEqual([-3, '0', 0]);
  expect(new Set(heard).size).toBe(3);
});

it('refills the records in place, with names as they are written', () => {
  // Taken once and read after both messages: a new array in its place would leave this one stale.
  const { notices } = App.chat.redbagInfo;
  game.receive(573, [{ text: '[name] has won [count]', name: '<b>Mei', count: 80 }]);
  expect(notices).toEqual(['[&lt;b&gt;Mei] has won 80']);
  game.receive(573, []);
  expect(notices).toEqual([]);
});

// The second value is the time of type 1 and the fourth that of type 2, so "1,2,3,4" gives 2 and
// 4. In "1800,0,3600" the second is 0 and the fourth is absent, which gives 3600 and 5400. Type 3
// has 1 in each row.
it.each([
  ['', [3600, 5400, 1], [10, 5]],
  ['1800,0,3600', [3600, 5400, 1], [10, 5]],
  ['1,2,3,4', [2, 4, 1], [10, 5]],
])('reads the configuration "%s", and its own where that is silent', (RED_BAG_TIME, times, counts) => {
  const configured = { RED_BAG_TIME, RED_BAG: '', RED_BAG_NUM: '7,1,2' };
  for (const [name, value] of Object.entries(configured))
    Object.assign(TemplateManager.allTemplateData?.configtemp ?? {}, { [name]: { tid: name, value } });
  const { redbagInfo: info } = App.chat;
  expect([1, 2, 3].map((type) => info.showEndTime(type))).toEqual(times);
  expect([info.sysMaxCount, info.oneMaxCount]).toEqual(counts);
  expect(info.sendPointArr).toEqual(['7']);
});
