/*
 * Draws one row of the sect's member list and marks the player's own. The badge group on the name
 * label is set up with the view, updated with each member and released along with the events.
 */
import { App } from '#core/App';
import { toChars } from '#core/globals';
import { Color } from '#core/tables/Color';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { SectMember } from '../state/protocol.ts';

/** A member: office or title, name and power. */
export class MartialArtInfoItem extends BaseItemRenderer<SectMember> {
  declare positionLab: Label;
  declare nameLab: Label;
  declare capLab: Label;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  protected override draw({ uid, name, cap, dutyId, fsname, blueInfo }: SectMember): void {
    // Names of offices differ by sect: office 3 in sect 2 uses the key martialart_2_3. Without an
    // office the member's title is shown, or else the general one.
    this.positionLab.text = dutyId
      ? Language.getString(`martialart_${App.martialArt.info.fid}_${dutyId}`)
      : fsname || Language.getString('martialart_duty_0');
    this.nameLab.text = name;
    this.capLab.text = toChars(cap);
    // Compared as text, so that a number and a string with the same digits match.
    const isOwn = String(uid) === String(App.playerVo.uid);
    // Both colours are set explicitly, so a row that showed the player before doesn't keep the
    // mark for someone else.
    for (const label of [this.positionLab, this.nameLab, this.capLab])
      label.textColor = isOwn ? Color.B : Color.A;
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, blueInfo);
  }
}
