/*
 * Gives the rows for sect members their common part: head, title and name, after which updateState
 * of the subclass sets its own controls. A subclass that overrides initEvent has to call this one,
 * or its row no longer follows MARTIALT_LIST.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { SectMember } from '../state/protocol.ts';

/** A member with whom the head of the sect can do something. */
export abstract class MemberRow extends BaseItemRenderer<SectMember> {
  declare headCell: HeadCell;
  declare titleLab: Label;
  declare nameLab: Label;

  override initEvent(): void {
    this.listen(GEvent.MARTIALT_LIST, this.dataChanged);
  }

  protected override draw(data: SectMember): void {
    const { fgrade, fsname = '', name } = data;
    this.headCell.showPlayer(data);
    // The title text belongs to the player's own sect; a grade of 0 or none reads as grade 1.
    this.titleLab.text =
      Language.getString(`martialart_appell_${App.martialArt.info.fid}`, fgrade || 1) + fsname;
    this.nameLab.text = name;
    this.updateState(data);
  }

  protected abstract updateState(member: SectMember): void;
}
