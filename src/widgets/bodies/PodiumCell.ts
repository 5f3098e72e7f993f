import type { Label } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import type { Subject, SubjectView } from '../figure/SubjectView.ts';
import { EQUAL, PODIUM, SMALLEST_NAME } from '../look/index.ts';

/** One of the first three. */
export interface PodiumPlace extends Subject {
  name: string;
  /** What counts, in words. */
  value?: string;
  /** Among three of whom nobody is first. */
  isEqual?: boolean;
}

const WIDTH = 144;
/** The first one is the largest. */
const TALL = [138, 106, 106];

/** Somebody on a plinth. What it shows of other records is for a subclass to say by `lookOf`. */
export class PodiumCell<T = PodiumPlace> extends BaseItemRenderer<T | undefined> {
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare valueLab: Label;

  protected lookOf(record: T): PodiumPlace {
    return record as PodiumPlace;
  }

  override dataChanged(): void {
    if (!this.initFinish) return;
    const look = this.data && this.lookOf(this.data);
    const place = look?.isEqual ? EQUAL : this.itemIndex;
    this.subjectView.tall = TALL[place];
    this.subjectView.y = PODIUM.tops[place] + 7;
    this.subjectView.show(look);
    this.nameLab.text = look?.name ?? '';
    this.valueLab.text = look?.value ?? '';
    shrinkToFit(this.nameLab, WIDTH, SMALLEST_NAME);
    shrinkToFit(this.valueLab, WIDTH);
  }
}
