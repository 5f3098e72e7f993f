import { LandFrame } from '#widgets/base/LandFrame';

/** Knights, the masks and shadows of a theatre, and the ancestors. */
export class KnightFrame extends LandFrame {
  protected override readonly lands = [
    ['heaven-gate-lantern-knights'],
    ['heaven-pavilion-lantern-masks', 0xffe3d0],
    ['heaven-pagoda-willow-shadows', 0x7a6fc4],
    ['heaven-stupa-pine-ancestors', 0xd8d2ff],
  ] as const;
}
