/*
 * Pins down the order of three sect lists: members, candidates for disciples, and score boxes.
 */
import { expect, it } from 'vitest';
import { scoreBoxes } from './provoke/MartialArtAwardFrame.ts';
import { byChoice, candidatesOf } from './seat/candidates.ts';
import { MartialArtListVO } from './state/MartialArtListVO.ts';
import type { SectMember } from './state/protocol.ts';

const member = (uid: number, cap = 0, more: Partial<SectMember> = {}): SectMember => ({
  uid,
  cap,
  name: `M${uid}`,
  fgrade: 1,
  ...more,
});

it('keeps members who are known, and sorts them by office and power', () => {
  const sect = new MartialArtListVO();
  // Uid 3 holds office 109 but is unknown until the second assignment, so there is no head at
  // first. Uid 77 stays unknown and is not listed.
  sect.dumap = { 109: 3, 209: 2, 309: 77 };
  sect.mids = { 1: member(1, 900), 2: member(2, 5) };
  expect([sect.chairmanVo, sect.memberList.map(({ uid }) => uid)]).toEqual([null, [2, 1]]);
  // Adds to the members already there. Office goes before power: uid 2 with 5 precedes uid 4 with
  // 950.
  sect.mids = { 3: member(3, 1), 4: member(4, 950) };
  expect(sect.memberList.map(({ uid, dutyId }) => [uid, dutyId])).toEqual([
    [3, 109],
    [2, 209],
    [4, 0],
    [1, 0],
  ]);
  expect(sect.chairmanVo?.uid).toBe(3);
});

it('fills the list of disciples up with placeholders, and never names the head', () => {
  const real = [1, 2, 3, 4, 5, 6].map((uid) => member(uid, 0, { fgrade: uid }));
  const fillers = [0, -1, -2, -3, -4, -5, -6, -7].map((uid) => member(uid));
  const hidden = member(9, 0, { type: 1 });
  const list = candidatesOf([...real, ...fillers, hidden], [], { 109: 1 });
  // Uid 1 is the head and uid 9 has type 1, so both drop out; five fillers bring the list to ten.
  expect(list.map(({ uid }) => uid)).toEqual([2, 3, 4, 5, 6, 0, -1, -2, -3, -4]);
  expect([...real].sort(byChoice([2])).map(({ uid }) => uid)).toEqual([2, 6, 5, 4, 3, 1]);
});

it('shows the boxes that can be claimed first', () => {
  expect(scoreBoxes([100, 200, 300], 250, 1).map(({ index }) => index)).toEqual([2, 3, 1]);
});
