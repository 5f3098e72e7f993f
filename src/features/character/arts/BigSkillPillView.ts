import { PillView } from '#widgets/growth/looks/PillView';
import { artPills } from './arts.ts';

/** Pills that all big skills share. */
export class BigSkillPillView extends PillView {
  protected override draw(pill: number): void {
    this.offer(artPills, pill, { text: 'arts_pills_shared' });
  }
}
