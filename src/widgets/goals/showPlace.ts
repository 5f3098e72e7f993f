import type { Image, Label } from '#engine';

const MEDALS = 3;
/** The medals of the game's own rankings; those of the contests have others. */
export const CORE_MEDAL = 'core_json.core_rank_';

/** Shows a place of a ranking in the parts of a `PlaceMark`: the first three by their medals. */
export function showPlace(
  { rankImg, rankLab }: { rankImg: Image; rankLab: Label },
  place: number,
  medal = 'widget_json.widget_icon_rank',
): void {
  const hasMedal = place <= MEDALS;
  rankImg.source = hasMedal ? `${medal}${place}_png` : null;
  rankLab.text = hasMedal ? '' : String(place);
}
