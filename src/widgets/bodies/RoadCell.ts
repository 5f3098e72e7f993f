import { type DisplayObject, type Label, List, type Path } from '#engine';
import type { SpotsLayout } from '#engine/skin/layouts';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import type { Subject, SubjectView } from '../figure/SubjectView.ts';
import { roadTo, SMALLEST_NAME } from '../look/index.ts';

/** What a stop of a road shows. */
export interface RoadStop extends Subject {
  name: string;
  /** Behind the player, the one to take now, still locked, or the great one at the end. */
  state: 'passed' | 'next' | 'locked' | 'boss';
  dot?: boolean;
  /** A word or two below. */
  note?: string;
}

const ROOM = 108;
const LANTERN = 'lantern-flame';
const TALL = { passed: 46, next: 96, locked: 66, boss: 116 } as const;
/** Who waits further on stands in the dusk. */
const DUSK = 0x7a80a0;

/** A stop on a road: who waits there, or stands there now. What it shows of other records says `lookOf`. */
export class RoadCell<T = RoadStop> extends BaseItemRenderer<T> {
  declare wayPath: Path;
  declare subjectView: SubjectView;
  declare nameLab: Label;
  declare noteLab: Label;
  declare redPointImg: DisplayObject;
  /** Where stops stand close together nobody but the boss may reach the one above. */
  protected readonly tallest: number = TALL.boss;
  private state: RoadStop['state'] = 'locked';

  protected lookOf(record: T): RoadStop {
    return record as RoadStop;
  }

  protected override draw(data: T): void {
    const stop = this.lookOf(data);
    const { name, state, dot = false, note = '' } = stop;
    this.state = state;
    this.invalidateState();
    const { relic, beast, figure } = stop;
    const someone = state !== 'passed' && (relic || beast || figure);
    const tall = someone ? TALL[state] : TALL.passed;
    this.subjectView.tall = state === 'boss' ? tall : Math.min(tall, this.tallest);
    this.subjectView.tint = state === 'locked' ? DUSK : 0xffffff;
    this.subjectView.show(someone ? { relic, beast, figure } : { relic: LANTERN });
    this.nameLab.text = name;
    shrinkToFit(this.nameLab, ROOM, SMALLEST_NAME);
    this.noteLab.text = note;
    shrinkToFit(this.noteLab, ROOM, SMALLEST_NAME);
    this.redPointImg.visible = dot;
    this.drawWay();
  }
  override getCurrentState(): string {
    return this.selected ? `${this.state}AndSelected` : this.state;
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.drawWay();
  }

  /** The way that lies behind the player is lit. */
  private drawWay(): void {
    const { parent, itemIndex, state } = this;
    if (!(parent instanceof List)) return;
    const { at = [] } = (parent.layout ?? {}) as Partial<SpotsLayout>;
    this.wayPath.d = state === 'passed' ? roadTo(at, itemIndex) : '';
  }
}
