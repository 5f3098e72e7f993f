import { App } from '#core/App';
import type { OtherPlayerVo } from '#core/player/OtherPlayerVo';

type Grades = Record<string, number>;

/** Cards of knights with their stars and grades, and talismans, of another player. */
export function collectionOf(player: OtherPlayerVo): { stars: Grades; grades: Grades; talismans: Grades } {
  const { yx = {}, yxup = {} } = player.cardInfo as { yx?: Grades; yxup?: Grades };
  const { hd = {} } = player.fabaoInfo as { hd?: Grades };
  return { stars: yx, grades: yxup, talismans: hd };
}

/** Whose card is asked for a tab. */
export const cardOnTop = { uid: '0' };

/** Whether that player has collected anything, as far as is known. */
export function hasCollection(): boolean {
  const player = App.chat.playerInfoList[cardOnTop.uid];
  if (!player) return false;
  const { stars, talismans } = collectionOf(player);
  return Object.keys({ ...stars, ...talismans }).length > 0;
}
