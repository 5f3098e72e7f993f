/*
 * Shows one banner in a popup, chosen by the number handed to draw. The texts come from the
 * language table, and whether the banner is held comes from App.wulinLeague.buffInfo. It is
 * redrawn when the banners change and on the hourly event, since the time left is counted in
 * hours.
 */
import { App } from '#core/App';
import { Color } from '#core/tables/Color';
import { ComConst } from '#core/tables/ComConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { type Image, type Label, parseMarkup } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';

const HOURS = 24;
const HOUR = 3600;

/** What a banner gives, to whom, and how long it still flies. */
export class BannerBuffFrame extends PopUI {
  declare iconView: Image;
  declare attrLab: Label;
  declare nameTxt: Label;
  declare descTxt: Label;
  declare stateTxt: Label;
  declare timeTxt: Label;
  declare scopeTxt: Label;
  override initEvent(): void {
    this.listen([GEvent.BUFF_INFO_UPDATE, KsEvent.UPDATE_HOUR1], this.redraw);
  }

  protected override draw(chosen?: unknown): void {
    // A missing, zero or unreadable choice falls back to banner 1.
    const banner = Number(chosen) || 1;
    // One text holds name, effect and condition in this order; parts that are missing become
    // empty.
    const [name = '', effect = '', condition = ''] = Language.getString(`buff0${banner}`).split(
      ComConst.SPL1,
    );
    const isHeld = App.wulinLeague.buffInfo[banner] >= 1;
    this.iconView.source = IconManager.getBuffIconByIcon(String(banner));
    this.attrLab.text = Language.getString('taichen14');
    this.scopeTxt.text = Language.getString('league_condition');
    this.nameTxt.text = name;
    this.descTxt.textFlow = parseMarkup(effect);
    // Only a banner that is not held names its condition.
    if (isHeld) this.stateTxt.text = Language.getString('public009');
    else this.stateTxt.textFlow = Language.getFlow('appell10', condition);
    this.stateTxt.textColor = isHeld ? Color.B : Color.C;
    // Counts the hour that has begun as a whole one: 50,000 seconds into the day is hour 13, which
    // leaves 11.
    const left = HOURS - Math.floor(DateUtil.getAmTime() / HOUR);
    this.timeTxt.text = isHeld
      ? `${Language.getString('teamcopy30')}: ${Language.getString('public064', left)}`
      : Language.getString('public010');
  }
}
