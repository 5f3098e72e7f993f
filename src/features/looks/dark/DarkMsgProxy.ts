/*
 * Writes the server's news of parts, skills and suits into App.darkSeries and then sends the event
 * of each message. News of suits also carries the state of the dark form, and showForm listens to
 * that event to open the skill view when the form begins.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import type { FieldRules } from '#core/net/applyFields';
import type { OfParts } from '#core/net/bodies';
import { stateMessages } from '#core/net/stateMessages';
import { GEvent } from '#core/tables/GEvent';
import { Incoming } from '#core/tables/messages';
import { BsSkillToolView } from '#hud/skills/BsSkillToolView';
import type { DarkSeriesManager } from './DarkSeriesManager.ts';

const { PlayerMsgProxy: Tell } = Incoming;

type Fields = FieldRules<keyof DarkSeriesManager>;

/**
 * The number in the key picks the entry: g_7 with the value 3 sets entry 7 of the chosen table to
 * 3.
 */
const levels = (into: 'parts' | 'suits' | 'skills'): Fields => ({ 'g_#': { into, whole: true } });
/**
 * A function, so that the record is looked up when a message arrives and not when this module
 * loads.
 */
const record = () => App.darkSeries;

declare module '#core/net/bodies' {
  interface Bodies {
    [Tell.darkEquipReturn]: OfParts<'g'>;
    [Tell.darkSkillReturn]: OfParts<'g'>;
    /**
     * The fields of the form are optional, as a message may bring only levels or places.
     */
    [Tell.darkSuitReturn]: OfParts<'g' | 'p'> &
      Partial<Pick<DarkSeriesManager, 'bsTatus' | 'bsSkill' | 'endTime' | 'cdTime'>>;
  }
}

/** News of the dark series. Levels come as `g_<part>`, suits in the fight as `p_<place>`. */
export class DarkMsgProxy extends stateMessages({
  [Tell.darkEquipReturn]: { record, fields: levels('parts'), event: GEvent.DARK_EQUIP_RETURN },
  [Tell.darkSkillReturn]: { record, fields: levels('skills'), event: GEvent.DARK_SKILL_RETURN },
  [Tell.darkSuitReturn]: {
    record,
    fields: {
      ...levels('suits'),
      'p_#': { into: 'places', whole: true },
      bsTatus: {},
      bsSkill: {},
      endTime: {},
      cdTime: {},
    },
    event: GEvent.DARK_SUIT_RETURN,
  },
}) {
  private isDark = false;

  protected override addEvent(): void {
    super.addEvent();
    DispatcherManager.addListener(GEvent.DARK_SUIT_RETURN, this.showForm, this);
  }

  /** The dark form has skills of its own, however the player came to it. */
  private showForm(): void {
    const { bsTatus } = App.darkSeries;
    // News of suits can come again while the form lasts, so the view opens only when the state
    // turns from false to true. The state is kept each time, which lets the view open again after
    // the form has ended.
    if (bsTatus && !this.isDark) BsSkillToolView.instance.show();
    this.isDark = bsTatus;
  }
}
