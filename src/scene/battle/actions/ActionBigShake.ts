import { ActionConst } from '../../ActionConst.ts';
import { ActionShake } from './ActionShake.ts';

/** A quake: three rounds, stronger than any other shake. */
export class ActionBigShake extends ActionShake {
  override get type(): number {
    return ActionConst.BIG_SHAKE;
  }

  override update(): void {
    this.bigShake();
  }
}
