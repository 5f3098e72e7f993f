import { lookBy, SHARED } from '#core/growth/Look';
import { PillView } from './PillView.ts';

/** Pills that make looks stronger. Some strengthen all looks of a kind in percent, others a single one. */
export class PctPillView extends PillView {
  /** Without an eater it offers the pills that all share. */
  protected override draw(master: number, eater: number): void {
    const look = lookBy(master);
    if (!look) return;
    if (eater)
      this.offer(look.soulPills, eater, { text: look.shared ? 'looks_pills_all' : 'looks_pills_one' });
    else this.offer(look.pctPills, SHARED, { text: 'looks_pills_all', inPercent: true });
  }
}
