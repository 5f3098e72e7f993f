import { TopButtonType } from '#core/tables/TopButtonType';
import { Lesson } from '#guide/Lesson';
import { TopToolsBar } from '#hud/top/TopToolsBar';

/** Points at the platform's invitation to more games. Nothing starts it by itself. */
export class NoviceTxAWard extends Lesson {
  override next(): void {
    const bar = TopToolsBar.instance;
    const more = bar.getBtnByType(TopButtonType.TX_AWARD);
    this.point(more, { on: bar, masked: true, direction: 'up', text: 'guid52' });
  }
}
