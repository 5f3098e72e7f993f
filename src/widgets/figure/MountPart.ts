import { AvatarConsts } from '#core/tables/AvatarConsts';
import { AvatarPart } from './AvatarPart.ts';

/** A mount walks whatever its rider does. */
export class MountPart extends AvatarPart {
  override get action(): string {
    return super.action;
  }

  override set action(_action: string) {
    super.action = AvatarConsts.ACTION_WALK;
  }
}
