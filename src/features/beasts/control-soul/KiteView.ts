/*
 * Draws a kite as a stack of pictures, one for each piece, dark and faint where a piece is
 * missing. The layers are kept between calls of show, and their alpha remembers what was shown
 * last.
 */
import { App } from '#core/App';
import { Group, Image, motion, registerPart, type Size } from '#engine';
import { IconManager } from '#widgets/base/IconManager';

const SIDE = 232;
/** What is still missing shows where it belongs. */
const MISSING = { tint: 0x1c2733, alpha: 0.3 } as const;
const THERE = { tint: 0xffffff, alpha: 1 } as const;
const FLIGHT = { look: { y: 120, scale: 0.6, alpha: 0 }, ms: 520 } as const;

/** A kite as far as the player has put it together. */
export class KiteView extends Group {
  private kite = 0;
  private readonly layers: Image[] = [];

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  show(kite: number): void {
    const parts = App.controlSoulManager.getTotalPartSubType(kite);
    // Layers are added but not taken away. For a kite with fewer pieces the spare ones get no
    // source below.
    while (this.layers.length < parts.length) this.layers.push(this.addChild(new Image()));
    const isSame = this.kite === kite;
    this.kite = kite;
    for (const [index, layer] of this.layers.entries()) {
      const part = parts[index];
      const isThere = App.controlSoulManager.getUpgradeStar(part) > 0;
      // Has to be read before the next line sets alpha. After a change of kite the old alpha tells
      // nothing, so nothing flies.
      const isNew = isSame && isThere && layer.alpha < 1;
      Object.assign(layer, isThere ? THERE : MISSING, { width: SIDE, height: SIDE });
      layer.source = part ? IconManager.getControlPart(kite, part) : null;
      // It flies to its place.
      if (isNew) motion.come(layer, FLIGHT.look, FLIGHT);
    }
  }

  protected override measure(): Size {
    return { width: SIDE, height: SIDE };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    KiteView: KiteView;
  }
}

registerPart('KiteView', KiteView);
