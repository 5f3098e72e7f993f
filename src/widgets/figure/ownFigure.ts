import { App } from '#core/App';
import { RoleVO } from '#core/player/RoleVO';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { StaticData } from '#core/tables/StaticData';
import type { Subject } from './SubjectView.ts';

interface Dress {
  sex?: number;
  b?: string | number;
  w?: string | number;
  wing?: string | number;
  spirit?: string | number;
}

/** The player from head to foot: `setScene(this, { figure: ownFigure() })`. */
export function ownFigure(): NonNullable<Subject['figure']> {
  const { sex, b, w, wing } = App.playerVo;
  return dressed({ sex, b, w, wing });
}

/** Another player, as far as is known what they wear; the player as they are. */
export function figureOfPlayer(player: Dress & { uid?: string | number }): NonNullable<Subject['figure']> {
  const isOwn = !!player.uid && String(player.uid) === String(App.playerVo.uid);
  return isOwn ? ownFigure() : dressed(player);
}

function dressed({ sex, b = '', w = '', wing = '', spirit }: Dress): NonNullable<Subject['figure']> {
  const look = Object.assign(new RoleVO(), { sex: sex || StaticData.SEX_BOY, b, w, wing });
  return {
    [AvatarConsts.PART_BODY]: look.b,
    [AvatarConsts.PART_WEAPON]: look.w,
    [AvatarConsts.PART_WING]: look.wing,
    ...(spirit && { [AvatarConsts.PART_SOUL]: `${spirit}` }),
  };
}
