import { App } from '#core/App';
import { isTyped, recordMarkup } from '#core/chat/bulletins';
import { GObj } from '#core/GObj';
import { Color } from '#core/tables/Color';
import { escapeMarkup } from '#core/text/escapeMarkup';
import type { BarrageLabel } from './BarrageLabel.ts';
import { BarrageView } from './BarrageView.ts';
import type { BarrageRecord } from './protocol.ts';

/** Comments by whom: the server's and the player's own have a plate. */
const PLATE = 'common_json.comment_plate_png';
const OWN_PLATE = 'common_json.comment_plate_gold_png';
const SIZE = 21;

/** So many wait at most for a kind: older ones would come too late to be understood. */
const MOST_WAITING = 200;

export const isFromPlayer = ({ uid = 0 }: BarrageRecord): boolean => isTyped({ uid });

/** The comments that pass over some maps: a queue for each kind, of which one is on show. */
export class BarrageManager {
  /** Kinds without a queue take no comments. 0 is none: nothing passes. */
  readonly barrgageDict: Record<number, BarrageRecord[] | undefined> = { 1: [], 2: [], 3: [], 4: [], 5: [] };
  curType = 0;
  /** So many are on the screen at once. */
  maxBarrage = 20;
  private view: BarrageView | null = null;

  end(): void {
    GObj.disposeObject(this.view);
  }

  /** Lives on once it was needed. */
  get curView(): BarrageView {
    if (!this.view || this.view.destory) this.view = new BarrageView();
    return this.view;
  }

  /** Lets another kind pass. What was said on the last map goes with it. */
  changType(kind: number): void {
    if (kind === this.curType) return;
    this.curType = kind;
    this.view?.clearAllBarrage();
    if (this.barrgageDict[kind]) this.curView.show();
  }

  add(kind: number, record: BarrageRecord): void {
    const queue = this.barrgageDict[kind];
    queue?.push(record);
    queue?.splice(0, queue.length - MOST_WAITING);
  }

  /** What players type stays as it is; the server may name somebody, and says the rest by notices. */
  getBarrageStr(record: BarrageRecord): string {
    const { name = '', text = '', params, cc } = record;
    if (!isFromPlayer(record)) return recordMarkup({ name, text, params, count: cc });
    const says = name && `<font color='${Color.D_S}'>${escapeMarkup(name)}:</font> `;
    return says + escapeMarkup(text);
  }

  format(label: BarrageLabel, record: BarrageRecord): void {
    label.size = SIZE;
    label.stroke = 2;
    if (!isFromPlayer(record)) label.setBg(PLATE);
    else if (String(record.uid) === String(App.playerVo.uid)) label.setBg(OWN_PLATE);
  }
}
