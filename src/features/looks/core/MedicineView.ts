/*
 * Offers a medicine to the look numbered `part` through the inherited `offer`, with
 * `looks_pills_one` as its label.
 */
import type { Growth } from '#core/growth/Growth';
import { PillView } from '#widgets/growth/looks/PillView';
import type { GreatState } from './greatState.ts';

/** Medicine for one of the great looks. */
export class MedicineView extends PillView {
  protected override draw(medicine: Growth<GreatState>, part: number): void {
    this.offer(medicine, part, { text: 'looks_pills_one' });
  }
}
