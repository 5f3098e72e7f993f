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

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { fgrade, fsname = '', name } = this.data;
    this.headCell.showPlayer(this.data);
    this.titleLab.text =
      Language.getString(`martialart_appell_${App.martialArt.info.fid}`, fgrade || 1) + fsname;
    this.nameLab.text = name;
    this.updateState(this.data);
  }

  protected abstract updateState(member: SectMember): void;
}
