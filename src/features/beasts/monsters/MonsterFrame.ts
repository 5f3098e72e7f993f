import { LandFrame } from '#widgets/base/LandFrame';

/** The monsters at home, and the door that they come through. */
export class MonsterFrame extends LandFrame {
  protected override readonly lands = [
    ['peach-dusk-lantern-monsters'],
    ['peach-aurora-gate-lantern-door'],
  ] as const;
}
