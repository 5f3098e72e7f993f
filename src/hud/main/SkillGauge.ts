import { Container, registerPart, Shape } from '#engine';

const COLOR = 0x0e151c;
const ALPHA = 0.86;
/** Corners of a full circle. */
const CORNERS = 48;

/**
 * The gauge of a round button: a shade over its edge that gives way clockwise from the top. The picture lies over the
 * middle. A mask would do the same, but on each frame it costs more than the rest of the dock.
 */
export class SkillGauge extends Container {
  private readonly shade = this.addChild(new Shape());
  /** What the shade was last drawn for. */
  private drawn = { percent: Number.NaN, radius: 0 };

  /** How much is filled, in percent. */
  set progress(percent: number) {
    const radius = this.width / 2;
    // A full gauge is told of each further foe, and a new form has all bars put together anew.
    if (percent === this.drawn.percent && radius === this.drawn.radius) return;
    this.drawn = { percent, radius };
    const first = Math.ceil((percent / 100) * CORNERS);
    const turns = [percent / 100];
    for (let corner = first; corner <= CORNERS; corner++) turns.push(corner / CORNERS);
    const outline = turns.flatMap((turn) => {
      const angle = turn * 2 * Math.PI;
      return [radius + Math.sin(angle) * radius, radius - Math.cos(angle) * radius];
    });
    this.shade.clear();
    if (percent < 100) this.shade.fillPolygon([radius, radius, ...outline], COLOR, ALPHA);
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SkillGauge: SkillGauge;
  }
}

registerPart('SkillGauge', SkillGauge);
