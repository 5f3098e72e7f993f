import { Language } from '#core/text/Language';
import { type DisplayObject, Events, type Label, motion, type ProgressBar } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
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
  /** On a map on which players fight each other. */
  side?: 'ally' | 'enemy';
  /** In place of his life in numbers. */
  note?: string;
  /** A tap on him. */
  choose?: () => void;
}

/** Room for a name, and beside the sign of the family. */
const WIDTH = { alone: 82, kin: 66 };
const WARNING = { x: 8, scale: 1.06 };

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

  protected override draw(data: ListedFighter): void {
    const { name, life, sex = 1, head = 1, beast, isKin = false, isChosen = false } = data;
    const { side, note } = data;
    this.skinState = isChosen ? 'selected' : side;
    this.headCell.visible = !beast;
    this.beastView.show({ beast });
    this.headCell.setHeadData(Number(head) || 1, 0, sex);
    Object.assign(this.nameLab, { text: name, maxWidth: isKin ? WIDTH.kin : WIDTH.alone });
    this.familyImg.visible = isKin;
    this.proBar.value = life;
    this.proLab.text = note ?? Language.getString('public096', Number(life.toFixed(2)));
    this.alpha = life > 0 ? 1 : 0.55;
  }

  /** Makes the player look. */
  warn(): void {
    motion.pulse(this, WARNING, { ms: 500 });
  }
}
