import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { neighbour } from '#core/neighbours';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { StageManager } from '#core/time/StageManager';
import { Image, TextField } from '#engine';
import type { FighterRecord } from '../../battle/records.ts';
import { Told } from '../Told.ts';
import { BossHpBar } from './BossHpBar.ts';
import { CommonHpBar } from './CommonHpBar.ts';
import { DamageRankList, RANKS_HEIGHT, RANKS_WIDTH } from './DamageRankList.ts';

/** What the bar reads of a foe. */
export interface HpRecord extends FighterRecord {
  isboss?: boolean;
  /** How many bars a boss has, one behind the other. */
  hpBars?: number;
}

const BOSS_BARS = 10;
/** How far above the lower edge of the stage the bar lies. */
const BOTTOM = 288;
/** The name stands in the lower half of its plate, which reaches over the bar's frame. */
const NAME_BELOW_MIDDLE = 10;
const PLATE_OVERLAP = 4;
const PERCENT_WIDTH = 100;
/** The ranking lies over the plate, or at the top where the campaign wants it there. */
const RANKS_TOP = 60;
/** It is small, since the fight is behind it. */
const RANKS_SCALE = 0.8;
/** How often the server is asked who does how much. */
const ASK_EVERY = 3000;

const campaign = neighbour('campaign', { isTopBossHp: false });

function line(): TextField {
  const text = new TextField();
  text.size = 16;
  text.textColor = Color.F;
  text.stroke = 1;
  text.strokeColor = Color.storke;
  return text;
}

/** The life of the foe that the player fights: a monster or a boss. */
export class NpcHpView extends Told {
  private record: HpRecord | null = null;
  /** Life in percent; the dead keep a hundredth. */
  private _progress = 100;
  private readonly common = this.addChild(new CommonHpBar());
  private readonly boss = this.addChild(new BossHpBar());
  private readonly plate = this.addChild(new Image());
  private readonly ranks = this.addChild(new DamageRankList());
  private readonly nameText = this.addChild(line());
  private readonly percentText = this.addChild(line());

  static get instance(): NpcHpView {
    return instanceOf(NpcHpView);
  }

  constructor() {
    super();
    this.plate.source = 'game_json.hp_boss_name_png';
    this.percentText.width = PERCENT_WIDTH;
    this.percentText.textAlign = 'center';
    // It lies on all colours of the bars.
    this.percentText.textColor = Color.G;
    this.ranks.scaleX = this.ranks.scaleY = RANKS_SCALE;
  }

  end(): void {
    this.hide();
  }

  show(record: HpRecord): void {
    if (record === this.record || !App.scene.watched) return;
    const known = this.record !== null;
    this.record = record;
    const isBoss = record.isboss ?? false;
    this.common.visible = !isBoss;
    this.boss.visible = this.plate.visible = isBoss;
    this.ranks.visible = false;
    this.nameText.text = record.name ?? '';
    this.read(record);
    if (isBoss) this.boss.start(record.hpBars ?? BOSS_BARS, this._progress);
    else this.common.start(this._progress);
    if (!known) this.enter();
    this.__resizeHandler();
    if (isBoss && App.scene.row.server) this.askRanks(record);
  }

  /** After each hit, for the record on show. */
  progress(record: HpRecord): void {
    if (record !== this.record || !record.attr || !this.read(record)) return;
    if (record.isboss) this.boss.progress(this._progress);
  }

  hide(): void {
    if (!this.record) return;
    this.record = null;
    this.stopTelling();
    DispatcherManager.removeListener(KsEvent.RESIZE, this.__resizeHandler, this);
    DispatcherManager.removeListener(GEvent.RANK_UPDATE_DATA, this.__rankHandler, this);
    this.removeFromParent();
  }

  override update(): void {
    if (this.boss.visible) this.boss.step(this._progress);
    else this.common.step(this._progress);
  }

  private enter(): void {
    this.tell();
    DispatcherManager.addListener(KsEvent.RESIZE, this.__resizeHandler, this);
    DispatcherManager.addListener(GEvent.RANK_UPDATE_DATA, this.__rankHandler, this);
    // It comes and goes with every foe: among the tool bars it would have all of them put together anew each time.
    LayerManager.instance.addToLayer(this, LayerManager.SCENE);
  }

  /** Says whether the life is another than before. */
  private read({ attr }: HpRecord): boolean {
    const percent = attr.maxhp > 0 ? Math.min(100, (attr.lefthp / attr.maxhp) * 100) : 0;
    const progress = percent > 0 ? percent : 0.01;
    this.percentText.text = `${Math.max(0, percent).toFixed(2)}%`;
    const changed = progress !== this._progress;
    this._progress = progress;
    return changed;
  }

  /** Everything stands by the middle of the bar. */
  private __resizeHandler(): void {
    const { boss, common, plate, ranks, nameText, percentText } = this;
    const isBoss = boss.visible;
    const bar = isBoss ? boss : common;
    const { width, height } = bar.frame;
    this.x = Math.trunc(StageManager.stageWidthHalf - width / 2);
    bar.y = StageManager.stageHeight - BOTTOM - height;
    plate.x = (width - plate.width) / 2;
    plate.y = bar.y - plate.height + PLATE_OVERLAP;
    nameText.x = Math.trunc((width - nameText.textWidth) / 2);
    nameText.y = isBoss
      ? plate.y + plate.height / 2 + NAME_BELOW_MIDDLE - nameText.textHeight / 2
      : bar.y - nameText.textHeight - 2;
    percentText.x = Math.trunc((width - PERCENT_WIDTH) / 2);
    percentText.y = Math.trunc(bar.y + (height - percentText.textHeight) / 2);
    ranks.x = Math.trunc((width - RANKS_WIDTH * RANKS_SCALE) / 2);
    ranks.y = campaign.isTopBossHp ? RANKS_TOP : plate.y - RANKS_HEIGHT * RANKS_SCALE;
  }

  private __rankHandler(ranks: RankListVO): void {
    if (ranks.type !== RankType.boss_damage || !this.boss.visible) return;
    this.ranks.updateData(ranks);
    this.ranks.visible = ranks.list.length > 0;
  }

  /** As long as this boss is on show. */
  private askRanks(boss: HpRecord): void {
    if (this.record !== boss) return;
    RankMsgProxy.getRankList(RankType.boss_damage);
    App.scene.later(ASK_EVERY, () => this.askRanks(boss));
  }
}
