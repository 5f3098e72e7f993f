import { PillView } from '#widgets/growth/looks/PillView';
import { forcePills } from '../core/growth/force.ts';

/** Pills that a soul eats. Takes the part that stands for soul and kind. */
export class SoulPillView extends PillView {
  protected override draw(part: number): void {
    this.offer(forcePills, part, { text: 'looks_pills_one' });
  }
}
