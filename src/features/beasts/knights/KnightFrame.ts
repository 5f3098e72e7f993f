import { Events, type Image } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';

/** Where each page stands, and in which light. */
const STAGES: readonly (readonly [land: string, light: number])[] = [
  ['gate-lantern-knights', 0xffffff],
  ['pavilion-lantern-masks', 0xffe3d0],
  ['pagoda-willow-shadows', 0x7a6fc4],
  ['stupa-pine-ancestors', 0xd8d2ff],
];

/** Knights, the masks and shadows of a theatre, and the ancestors. */
export class KnightFrame extends TabFrame {
  declare landImg: Image;

  override initView(): void {
    super.initView();
    this.toggles.addEventListener(Events.CHANGE, this.dress, this);
  }

  private dress(): void {
    const [land, light] = STAGES[this.tabIndex] ?? STAGES[0];
    this.landImg.source = `scene/heaven-${land}.jpg`;
    this.landImg.tint = light;
  }
}
