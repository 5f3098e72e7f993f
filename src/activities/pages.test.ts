/*
 * Opens each activity page in one shared game at four moments of its time and taps all its plain
 * buttons. It then looks at the messages sent and the calls to pay: a page that isn't on show may
 * only ask, and one that is over may not lead to paying. Each page's row comes from the features,
 * so a new activity with a page is covered without a change here.
 */
import { beforeAll, expect, it, onTestFinished, vi } from 'vitest';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { loadClass } from '#core/loadClass';
import { Outgoing } from '#core/tables/messages';
import { Button, type Container, type DisplayObject, ToggleButton } from '#engine';
import { runActivity } from '#test/runActivity';
import { startGame, type TestGame } from '#test/startGame';
import type { TabView } from '#widgets/base/tabs';
import { gameFeatures } from '../gameFeatures.ts';
import type { Activity } from './Activity.ts';

/** Every page of an activity opens before, during and after its time. Its row is enough to be tried here. */
const pages = Object.values(gameFeatures)
  .flatMap(({ activities = [] }) => activities)
  .filter(({ page }) => page);

let game: TestGame;
beforeAll(async () => {
  game = await startGame();
});

const HOUR = 3600;
/** Hours from now: when it begins, ends, and is no longer on show. */
const TIMES = {
  before: [1, 2, 3],
  during: [-1, 1, 2],
  ended: [-2, -1, 1],
  gone: [-3, -2, -1],
};

const { CommonMsgProxy, FunnyMsgProxy, RankMsgProxy } = Outgoing;
/** They only ask what there is: records, rankings, choices. */
const READS: readonly number[] = [
  CommonMsgProxy.getUiData,
  FunnyMsgProxy.sendFunnyData,
  FunnyMsgProxy.sendGodWealthRecord,
  FunnyMsgProxy.sendLotteryRecord,
  FunnyMsgProxy.sendOptionalGrand,
  FunnyMsgProxy.sendRealRechargeTurn,
  RankMsgProxy.getRankList,
  RankMsgProxy.sendGeneralRank,
  RankMsgProxy.sendGeneralRankSoringTwo,
];

const goods = [{ tempId: 500100001, count: 2 }];
/**
 * One bag for each of the statuses 0, 1 and 2, so that a page shows its buttons in all three
 * states at once.
 */
const bagList = ([0, 1, 2] as const).map((status) => ({
  status,
  rewardList: goods,
  conditionList: [{ value: 301901601, p1: 1 }],
  totalFinish: 5,
  haveGet: status === 2 ? 1 : 0,
  totalGet: 1,
}));

it.each(pages.map((row) => [`${row.type} ${row.group ?? ''}`, row] as const))(
  '%s shows the true state at any time',
  async (_name, row: Activity) => {
    // Replaces the way to pay, so that a tap is counted but opens nothing.
    const paying = vi.spyOn(SwitchHelps, 'openRecharge').mockReturnValue();
    for (const [time, [start, end, gone]] of Object.entries(TIMES)) {
      // The game and the spy serve all four times, so both are emptied before each.
      game.sent.length = 0;
      paying.mockClear();
      const at = (hours: number) => App.clock.serverSecond + hours * HOUR;
      // The show begins with the activity but may outlast it: in `ended`, it closed an hour ago
      // and is shown for another hour.
      const times = { startTime: at(start), endTime: at(end), showStart: at(start), showEnd: at(gone) };
      const record = await runActivity(game, row, { ...times, bagList });
      const view = GObj.create((await loadClass(row.page!)) as new () => TabView);
      // Also clears the view away when an expectation below fails, as the game goes on to the next
      // page.
      onTestFinished(() => GObj.disposeObject(view));
      game.stage.addChild(view);
      view.preData?.(record);
      await game.advance(300);
      // The buttons are collected before the first tap. A tap may hide or remove others, so each
      // is checked again when its turn comes.
      for (const button of buttonsOf(view)) if (button.isVisible && button.stage) game.tap(button);
      // What isn't on show takes nothing from the player.
      const acts = game.sent.filter(([id]) => !READS.includes(Number(id)));
      // The time stands in the compared values so that a failure names it.
      if (time === 'before' || time === 'gone') expect([time, acts]).toEqual([time, []]);
      // Nobody is led to pay for what can no longer be reached.
      if (time === 'ended' || time === 'gone') expect([time, paying.mock.calls]).toEqual([time, []]);
      GObj.disposeObject(view);
      App.ui.closeAll();
    }
    expect(game.warnings).toEqual([]);
  },
);

/**
 * Collects buttons depth first. A `ToggleButton` is left out itself, as tapping it would switch
 * rather than act, but its children are still searched.
 */
function buttonsOf(object: DisplayObject): Button[] {
  const children = (object as Container).children ?? [];
  const isButton = object instanceof Button && !(object instanceof ToggleButton);
  return [...(isButton ? [object] : []), ...children.flatMap(buttonsOf)];
}
