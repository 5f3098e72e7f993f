import { GObj } from '#core/GObj';
import { later } from '#core/time/later';
import { type Image, Tween } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

const ROLL_MS = 900;
const TURNS = 720;

/** A die that rolls once. What it shows comes from the server, so that is asked when it lies still. */
export class TaskLeaderAnimeView extends PopUI {
  declare dieImg: Image;
  private over = (): void => {};

  protected override draw(over: () => void): void {
    this.over = over;
    Tween.get(this.dieImg).to({ rotation: TURNS }, ROLL_MS);
    later(this, ROLL_MS, () => {
      GObj.disposeObject(this);
      this.over();
    });
  }
}
