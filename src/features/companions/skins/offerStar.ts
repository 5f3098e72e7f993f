import type { Companion } from '#core/companions/Companion';
import { msgTip } from '#core/globals';
import type { Amount } from '#core/goods/enough';
import { player } from '#core/growth/raiseState';
import { SoundIds } from '#core/tables/SoundIds';
import { Language } from '#core/text/Language';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import type { RaiseButton } from '#widgets/growth/RaiseButton';

/** A star lacks its goods: the player reads so, and where there are more. */
export function tellMissing({ tid, count }: Amount): void {
  msgTip(Language.getString('imm22'));
  OutputAlert.show(tid, count);
}

/**
 * Lets a button activate a skin, or give it a star, up to so many. A new companion is welcomed when it comes; a star is
 * announced as it is asked for.
 */
export function offerStar(button: RaiseButton, { raise }: Companion, skin: number, most?: number): void {
  const isActive = raise.grade(player.stateOf(raise), skin) > 0;
  button.labelKey = isActive ? 'imm20' : 'public012';
  button.whenShort ??= tellMissing;
  button.raise(
    {
      ...raise,
      top: (part: number) => Math.min(raise.top(part), most ?? Number.POSITIVE_INFINITY),
      ...(isActive && { sound: SoundIds.CULTURE, texts: { ...raise.texts, sent: 'imm23' } }),
    },
    skin,
  );
}
