/*
 * Lays out the guide lesson for the team waves as plain data: it enters at the boss button of the
 * right toolbar, while TeamCopyFrame runs its second step on filling and its third on closing.
 */
import { GuideConst } from '#core/tables/GuideConst';
import { type Arrow, type Entry, Lesson, type Steps } from '#guide/Lesson';
import { RightToolsBar } from '#hud/side/RightToolsBar';

/** To the waves that teams fight. */
export class NoviceMultiPlayerCopy extends Lesson {
  protected override report = GuideConst.TYPE_MULTIPLAYER_COPY;
  protected override look: Arrow = { direction: '' };
  protected override entry: Entry = {
    at: () => RightToolsBar.instance.bossBtn,
    on: RightToolsBar.instance,
    direction: 'right',
    text: 'guid16',
  };
  protected override steps: Steps = {
    [GuideConst.STEP_1]: {},
    [GuideConst.STEP_2]: { tap: 'end' },
    [GuideConst.STEP_3]: 'end',
    [GuideConst.STEP_4]: 'hide',
  };
}
