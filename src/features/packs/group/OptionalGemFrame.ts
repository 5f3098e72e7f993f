/*
 * Shows the gem board as the one activity of its frame.
 */
import { ActivityFrame } from '#activities/ActivityFrame';
import { optionalGem } from './activities.ts';

export class OptionalGemFrame extends ActivityFrame {
  protected override readonly activities = [optionalGem];
}
