import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { shrinkToFit } from '#widgets/base/shrinkToFit';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** Somebody in a fight, as its list shows him. */
export interface ListedFighter {
  name: string;
  /** In percent. */
  life: number;
  sex?: number;
  head?: number | string;
  /** A model in place of a head. */
  beast?: string;
  /** Belongs to the player's family. */
  isKin?: boolean;
  /** Whom the player fights now. */
  isChosen?: boolean;
  /** The server second at which he stands up again. */
  until?: number;
  /** A tap on him. */
  choose?: () => void;
}

const WIDTH = 80;

/** A fighter's head, name and life. */
export class FighterItem extends BaseItemRenderer<ListedFighter> {
  declare headCell: HeadCell;
  declare beastView: SubjectView;
  declare nameLab: Label;
  declare familyImg: DisplayObject;
  declare proBar: ProgressBar;
  declare proLab: Label;

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, () => this.data?.choose?.());
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { name, life, sex = 1, head = 1, beast, isKin = false, isChosen = false } = this.data;
    this.skinState = isChosen ? 'selected' : undefined;
    this.headCell.visible = !beast;
    this.beastView.show({ beast });
    this.headCell.setHeadData(Number(head) || 1, 0, sex);
    this.nameLab.text = name;
    shrinkToFit(this.nameLab, WIDTH);
    this.familyImg.visible = isKin;
    this.proBar.value = life;
    this.proLab.text = Language.getString('public096', life);
    this.alpha = life > 0 ? 1 : 0.55;
  }
}
