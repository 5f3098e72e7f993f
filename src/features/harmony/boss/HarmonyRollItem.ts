/*
 * Draws one row with the head and name of a player who rolls; his number stays blank until `key`
 * is set. A row without a name is left as it was.
 */
import { App } from '#core/App';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';

interface Roll {
  list: { name?: string; sex?: number; head?: number | string; hfrm?: number; roll?: number };
  /** Whether the rolls are shown already. */
  key?: boolean;
}

/** Somebody who rolls for what a boss has left. */
export class HarmonyRollItem extends BaseItemRenderer<Roll | undefined> {
  declare headImg: HeadCell;
  declare nameLab: Label;
  declare rollValueLab: Label;

  override dataChanged(): void {
    const { list, key } = this.data ?? {};
    if (!this.initFinish || !list?.name) return;
    const { name, sex = 0, head = 0, hfrm = 0, roll = 0 } = list;
    this.headImg.showPlayer({ sex, head: Math.trunc(Number(head)), hfrm });
    this.nameLab.text = Language.getString('imm146', name);
    this.rollValueLab.text = key ? Language.getString('campaign44', roll) : '';
  }

  override dispose(): void {
    // The rolls are shared by the rows and live outside them. Only the first dispose of a row
    // empties them, so a repeated call can't wipe rolls that came in since.
    if (!this.disposed) App.campaign.rollVal = [];
    super.dispose();
  }
}
