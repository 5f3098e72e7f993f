import { TabFrame } from '#widgets/base/TabFrame';

const PERSONS = 1;

/** Who hurts the boss of harmony most: families, and everybody by himself. */
export class HarmonyBossRankFrame extends TabFrame {
  override initData(): void {
    this.showTab(PERSONS);
  }

  override preData(index?: unknown, ...params: unknown[]): void {
    super.preData(Number(index) || PERSONS, ...params);
  }
}
