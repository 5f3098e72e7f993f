import type { RankVO } from '#core/ranks/records';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { PlayerNotice } from '#widgets/announcements/PlayerNotice';

/** What the server tells of one of the great: the key of a text, and what that takes beside the name. */
type Behavior = Partial<RankVO> & { ActionType?: TextKey; item?: string | number };

/** Tells for a moment what one of the great has done. */
export class HigherUpsBehaviorPopUi extends PlayerNotice {
  protected override readonly stays = 2000;
  /** It comes by itself, and is in nobody's way. */
  protected override readonly blocks = false;

  protected override draw({ ActionType, item, ...player }: Behavior = {}): void {
    const text =
      ActionType &&
      Language.getPattern(ActionType) &&
      Language.getString(ActionType, quoted(player.name ?? ''), ...(item === undefined ? [] : [item]));
    super.draw({ ...player, text });
  }
}
