import { ActivityFrame } from '#activities/ActivityFrame';
import { passRewards, passTasks } from './activities.ts';

/** What the days of the pass bring: tasks for everybody, and rewards for its owners. */
export class PrivilegeBuyFrame extends ActivityFrame {
  protected override readonly activities = [passTasks, passRewards];
}
