/*
 * Turns log entries of the mines into a time and a sentence. The shared draw chooses the text by
 * the type of the entry, and the two subclasses differ in whose name they put into it: the one in
 * the entry, or the player's own.
 */
import { App } from '#core/App';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { MineLog, type MineLogEntry } from '../protocol.ts';

/** What has happened to a mine by itself, and what somebody else has done. */
const ALONE = {
  [MineLog.SEIZED]: 'mines_log_1',
  [MineLog.ENDED]: 'mines_log_4',
  [MineLog.RAIDED]: 'mines_log_5',
} as const;
const AGAINST = {
  [MineLog.LOST]: 'mines_log_2',
  [MineLog.DEFENDED]: 'mines_log_3',
  [MineLog.RAID_ON]: 'mines_log_6',
} as const;

/** What has happened to a mine, in words. */
abstract class MineLogItem extends BaseItemRenderer<MineLogEntry> {
  declare timeLabel: Label;
  declare descLabel: Label;

  protected abstract whoOf(entry: MineLogEntry): string;

  protected override draw(data: MineLogEntry): void {
    const { type, time, floor, foe = '' } = data;
    const who = this.whoOf(data);
    const against = AGAINST[type as keyof typeof AGAINST];
    // Type 2 is found in AGAINST and its text gets name, floor and foe; type 1 is not, so its text
    // from ALONE gets name and floor. A type in neither table reads like ENDED instead of failing.
    const text = against
      ? Language.getString(against, who, floor, foe)
      : Language.getString(ALONE[type as keyof typeof ALONE] ?? ALONE[MineLog.ENDED], who, floor);
    this.timeLabel.text = DateUtil.formatDateBySec2(time);
    this.descLabel.textFlow = parseMarkup(text);
  }
}

/** Somebody of the family. */
export class DragonFLogItem extends MineLogItem {
  protected override whoOf({ name = '' }: MineLogEntry): string {
    return name;
  }
}

/** The player. */
export class DragonPLogItem extends MineLogItem {
  /**
   * Ignores the entry, since its name is optional and meant for the family's log.
   */
  protected override whoOf(): string {
    return App.playerVo.name;
  }
}
