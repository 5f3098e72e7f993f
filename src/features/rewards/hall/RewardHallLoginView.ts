import { LadderView } from './LadderView.ts';

/** Seven days with a log-in, whichever they are; then the next seven. */
export class RewardHallLoginView extends LadderView {
  protected readonly ladder = 'login';
}
