import { Image } from '#engine';

/** The land of a frame with tabs, which each of them shows at another hour. */
export class TabLand extends Image {
  /** By tab; further ones begin again. */
  lands: readonly { source: string }[] = [];

  showTab(index: number): void {
    const land = this.lands[index % this.lands.length];
    if (land) this.source = land.source;
  }
}
