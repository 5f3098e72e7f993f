import { Label } from '#engine';

/** From the words to the end of a branch, and what the ground needs above and below them. */
const SIDE = 66;
const ABOVE = 14;
const LEAVES = 6;
const GOLD = '#e8c27a';

/** Words in a wreath: something is at its highest, or done for good. It stands where the button was that led there. */
export class Laurels extends Label {
  #won = true;

  /** Off for words that say what is still to come. */
  set won(won: boolean) {
    if (won === this.#won) return;
    this.#won = won;
    this.redraw();
  }

  override get area(): { x: number; y: number; width: number; height: number } {
    const { x, y, width, height } = super.area;
    if (!width || !this.#won) return { x, y, width, height };
    return { x: x - SIDE, y: y - ABOVE, width: width + 2 * SIDE, height: height + 2 * ABOVE };
  }

  override draw(context: CanvasRenderingContext2D): void {
    if (this.#won) this.paintWreath(context);
    super.draw(context);
  }

  private paintWreath(context: CanvasRenderingContext2D): void {
    const { x, y, width, height } = this.area;
    const light = context.createLinearGradient(x, 0, x + width, 0);
    for (const [stop, strength] of [
      [0, 0],
      [0.5, 0.24],
      [1, 0],
    ])
      light.addColorStop(stop, `rgba(232, 194, 122, ${strength})`);
    context.fillStyle = light;
    context.fillRect(x, y + 3, width, height - 6);
    for (const line of [y + 2, y + height - 3.5]) context.fillRect(x, line, width, 1.5);
    for (const side of [-1, 1]) {
      context.save();
      context.translate(x + width / 2 + (side * width) / 2, y + height / 2);
      context.scale(-side, 1);
      paintBranch(context);
      context.restore();
    }
  }
}

/** Bent around what stands at its right. */
function paintBranch(context: CanvasRenderingContext2D): void {
  context.fillStyle = context.strokeStyle = GOLD;
  context.lineWidth = 1.6;
  context.beginPath();
  context.arc(SIDE - 20, 0, 21, Math.PI * 0.68, Math.PI * 1.32);
  context.stroke();
  for (let leaf = 0; leaf < LEAVES; leaf++) {
    const turn = Math.PI * (0.68 + (leaf / (LEAVES - 1)) * 0.64);
    for (const out of [-1, 1]) {
      context.save();
      context.translate(SIDE - 20 + Math.cos(turn) * 21, Math.sin(turn) * 21);
      context.rotate(turn + Math.PI / 2 + out * 0.62);
      context.beginPath();
      context.ellipse(5, 0, 5.4, 2.3, 0, 0, Math.PI * 2);
      context.fill();
      context.restore();
    }
  }
}
