/*
 * Checks that a rename reaches every place that shows the name of somebody the player knows. Two
 * clients share one world; the friend is first tied to the player as partner, pupil, family leader
 * and friend, and put into two logs. Then he takes a new name, and the names held on the player's
 * side are gathered and compared.
 */
import { expect, it } from 'vitest';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { Outgoing } from '#core/tables/messages';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Position } from '#features/mentoring/ApprenticeVo';
import { Op } from '#features/mentoring/protocol';
import { give } from '#server/core/bag';
import { startGame } from '#test/startGame';
import { wed } from '../../couple/core/sample/couples.ts';
import { Office } from '../../family/state/protocol.ts';
import { admit, familyOf, leaderOf } from '../../family/state/sample/families.ts';
import { ApprenticeshipMsgProxy } from '../../mentoring/ApprenticeshipMsgProxy.ts';
import { climber } from '../../wars/arena/sample/season.ts';
import { MineLog } from '../../wars/mines/protocol.ts';
import { note, ownLog } from '../../wars/mines/sample/mines.ts';
import { FriendSysMsgProxy } from './FriendSysMsgProxy.ts';
import { FriendOp } from './protocol.ts';

const RENAME = 1;

it('shows a new name to partner, mentor, family and friends at once', async () => {
  const game = await startGame({ startAs: { day: 10, chapter: 60, vip: 8, family: 1 } });
  const friend = await game.friend({ day: 10, chapter: 60, vip: 1, family: 0 }, 'SuLing');
  const { id } = friend.player;
  const family = familyOf(game.player)!;
  // The present leader steps down before the friend is admitted as leader, so that bossName has
  // one person to come from.
  family.offices[leaderOf(family)] = Office.DEPUTY;
  admit(game.player, family, id, Office.LEADER);
  wed(game.player, id);
  // The friend posts as a pupil and the player answers, which makes the player the mentor.
  friend.does(() => ApprenticeshipMsgProxy.sendTeacherPupil(Op.POST, 0, null, 'Teach me'));
  ApprenticeshipMsgProxy.sendTeacherPupil(Op.ANSWER, id);
  FriendSysMsgProxy.sendFriendListReq(FriendOp.ADD, null, null, String(id));
  // The wedding leads to the hub of couples.
  await game.until(() => App.ui.hasUI(UIConst.CPFRAME), 'the hub');
  await game.open(UIConst.FAMILY_FUNC);
  await game.advance(300);
  expect(App.apprentice.apprenticeVo.position).toBe(Position.MENTOR);
  note(game.player, MineLog.RAID_ON, { floor: 1, index: 1 }, id);
  // The old name is written into this entry itself, so it too has to change.
  climber(game.player).log = [{ r: 1, u: id, n: 'SuLing', a: 30 }];

  give(friend.player, { tid: StaticData.TID_RENAME_CARD, count: 1 });
  friend.send(Outgoing.CommonMsgProxy.reNameAndSex, RENAME, 'NewMoon');
  // The log of the ladder is fetched after the rename, as it was put in on the server side.
  CommonMsgProxy.getUiData('cross1v1');
  await game.advance(300);
  const { info } = App.family;
  const names = {
    partner: App.cp.partnerName,
    pupil: App.apprentice.apprenticeVo.studylist[0].name,
    leader: info.bossName,
    member: info.memberList.find(({ uid }) => uid === id)?.name,
    friend: App.friendSys.friendList[0].name,
    mines: ownLog(game.player)[0].foe,
    ladder: App.arena.crossArenaVo.log[0].n,
  };
  // A set folds equal names into one. A single place with the old name, or with none, would add a
  // second entry and fail.
  expect(new Set(Object.values(names))).toEqual(new Set(['NewMoon']));
});
