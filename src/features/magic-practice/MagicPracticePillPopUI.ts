import { PillView } from '#widgets/growth/looks/PillView';
import { practicePills, WHOLE } from './growth.ts';

/** Offers the pills that strengthen whoever practises. */
export class MagicPracticePillPopUI extends PillView {
  override initData(): void {
    this.offer(practicePills, WHOLE, { text: 'magic_practice53' });
  }
}
