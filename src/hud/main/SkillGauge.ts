import { Container, registerPart, Shape } from '#engine';

const COLOR = 0x0e151c;
const ALPHA = 0.72;
/** Corners of a full circle. */
const CORNERS = 48;

/**
 * The gauge over a round icon: a shade that gives way clockwise from the top. A mask would do the same, but on each
 * frame it costs more than the rest of the dock.
 */
export class SkillGauge extends Container {
  private readonly shade = this.addChild(new Shape());

  /** How much is filled, in percent. */
  set progress(percent: number) {
    const radius = this.width / 2;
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
