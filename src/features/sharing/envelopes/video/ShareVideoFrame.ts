import { closeWhenOver } from '#activities/closeWhenOver';
import { TabFrame } from '#widgets/base/TabFrame';
import { shareVideo } from './activity.ts';

/** Videos of the game, and what they bring. */
export class ShareVideoFrame extends TabFrame {
  override initEvent(): void {
    super.initEvent();
    closeWhenOver(this, shareVideo);
  }
}
