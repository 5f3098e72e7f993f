import { App } from '#core/App';
import { BottomToolsBar } from '#hud/bottom/BottomToolsBar';
import { NoviceArrowManager } from '../arrow/NoviceArrowManager.ts';
import { type Arrow, Lesson } from '../Lesson.ts';

/** After a story about it: the switch with which the player takes the skills in hand. */
export class NoviceBarSwitch extends Lesson {
  protected override look: Arrow = {
    on: BottomToolsBar.instance,
    text: 'guid24',
    x: -5,
    y: -5,
    tap: 'end',
  };

  override next(): void {
    App.story.playStory('exbattle', () => this.point(BottomToolsBar.instance.switchBtn));
  }
}

/** The same switch, for whoever has the skills in hand and may leave them to themselves again. */
export class NoviceBarSwitchToAuto extends NoviceBarSwitch {
  override next(): void {
    NoviceArrowManager.instance.hideMask();
    const { barState, switchBtn } = BottomToolsBar.instance;
    const isByHand = barState === BottomToolsBar.skill && switchBtn?.visible;
    if (isByHand) App.ui.closeAll();
    this.point(isByHand ? switchBtn : null, { direction: 'right', missing: 'end' });
  }
}
