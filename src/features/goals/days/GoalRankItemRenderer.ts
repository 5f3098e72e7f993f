/*
 * Draws one place of a ranking from what the place getter returns. A subclass whose rows hold
 * other data overrides that getter and inherits the drawing, as GoalCompetitionItem does. The blue
 * group on the name is set up in initView, updated with each draw and disposed of in removeEvent.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import { SMALLEST_NAME } from '#widgets/look/index';
import type { GoalRankEntry } from './GoalDayInfo.ts';

/** A place in the ranking of a day, of which nobody may hold it. */
export interface GoalPlace {
  type: number;
  /** From 0. */
  index: number;
  entry: GoalRankEntry | null | undefined;
}

const MEDALS = 3;
const NAME_ROOM = 220;

export class GoalRankItemRenderer<Data = GoalPlace | undefined> extends BaseItemRenderer<Data> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare valueLab: Label;

  protected get place(): GoalPlace | undefined {
    // The cast holds for the default data only; with any other, this getter has to be overridden.
    return this.data as GoalPlace | undefined;
  }

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  override dataChanged(): void {
    const { initFinish, place: shown } = this;
    if (!initFinish || !shown) return;
    const { type, index, entry } = shown;
    const place = index + 1;
    // Index 2 is place 3 and still gets a medal, while index 3 is place 4 and gets its number. A
    // vacant place gets neither.
    const hasMedal = place <= MEDALS;
    this.rankImg.source = entry && hasMedal ? `widget_json.widget_icon_rank${place}_png` : null;
    this.rankLab.text = entry && !hasMedal ? String(place) : '';
    this.nameLab.text = entry ? sectOf(entry) + entry.nick : '--';
    // Has to follow the text, since the room it needs depends on the sect and the name together.
    shrinkToFit(this.nameLab, NAME_ROOM, SMALLEST_NAME);
    this.valueLab.text = entry ? Language.getString(`goaltype${type}`, entry.fap) : '--';
    this.skinState = entry?.nick === App.playerVo.name ? 'own' : undefined;
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, entry?.blueInfo);
  }
}

/**
 * Without a sect this is an empty string, so the nick stands alone.
 */
function sectOf({ fid = 0 }: GoalRankEntry): string {
  return fid > 0 ? Language.getString('30', Language.getString(`martialart_name_${fid}`)) : '';
}
