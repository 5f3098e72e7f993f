import { ActivityFrame } from '#activities/ActivityFrame';
import { rain } from './activities.ts';

/** Red packets fall from the sky. */
export class RedPacketRainFrame extends ActivityFrame {
  protected override readonly activities = [rain];
}
