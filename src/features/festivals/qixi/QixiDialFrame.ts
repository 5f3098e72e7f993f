import { qixiDial } from './activities.ts';
import { QixiFrame } from './QixiFrame.ts';

/** The night of the magpies. */
export class QixiDialFrame extends QixiFrame {
  protected override readonly activities = [qixiDial];
}
