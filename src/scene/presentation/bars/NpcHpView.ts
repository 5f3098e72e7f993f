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
import { marked } from '#core/text/marked';
import { StageManager } from '#core/time/StageManager';
import { Image, now, TextField } from '#engine';
import { color } from '#widgets/look/index';
import type { FighterRecord } from '../../battle/records.ts';
import { isDue } from '../../isDue.ts';
import { SceneType } from '../../SceneType.ts';
import { Told } from '../Told.ts';
import { BossHpBar } from './BossHpBar.ts';
import { CommonHpBar } from './CommonHpBar.ts';
import { DamageRankList, RANKS_WIDTH } from './DamageRankList.ts';

/** What the bar reads of a foe. */
export interface HpRecord extends FighterRecord {
  isboss?: boolean;
  /** How many bars a boss has, one behind the other. */
  hpBars?: number;
}

const BOSS_BARS = 10;
/**
 * How far above the lower edge of the stage the bar lies. That of an ordinary foe leaves room for the task of the realm,
 * which stands elsewhere in a fight with a boss.
 */
const BOTTOM = { boss: 277, common: 344 };
/** An ordinary foe's lies this far aside, where mail, invitations, buttons and the words of a lesson leave room. */
const ASIDE = 108;
const PERCENT_WIDTH = 100;
/**
 * The ranking lies over the name, or in the corner where no bars are at the top: those who fight stand below it. On a wide
 * screen that is the corner beside the column of all bars.
 */
const RANKS_CORNER = { x: 4, y: 8 };
const RANKS_ABOVE = 6;
/** How often the server is asked who does how much. */
const ASK_EVERY = 3000;

const campaign = neighbour('campaign', { isTopBossHp: false });
const rightBar = neighbour('rightToolsBar', { isTelling: false as boolean });
const topBar = neighbour('topToolsBar', { fightBoss: (_isFighting: boolean): void => {} });

const LINE = { size: 16, textColor: Color.F as number, stroke: 1, strokeColor: Color.storke };
/** A boss has a name to remember. */
const BOSS_NAME = { size: 25, textColor: color.title, fontFamily: 'Marcellus' };
const COMMON_NAME = { size: 17, textColor: color.text, fontFamily: TextField.default_fontFamily };

const line = () => Object.assign(new TextField(), LINE);

/** The life of the foe that the player fights: a monster or a boss. */
export class NpcHpView extends Told {
  private record: HpRecord | null = null;
  /** Life in percent; the dead keep a hundredth. */
  private _progress = 100;
  /** The boss whose ranking is known. */
  private ranked: HpRecord | null = null;
  /** When the server may be asked for it again. */
  private askAt = 0;
  private stopAsking = () => {};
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
  }

  end(): void {
    this.hide();
  }

  show(record: HpRecord): void {
    if (record === this.record || !App.scene.watched) return;
    const known = this.record !== null;
    this.record = record;
    const isBoss = record.isboss ?? false;
    this.visible = isBoss || this.isWanted;
    this.common.visible = !isBoss;
    this.boss.visible = this.plate.visible = isBoss;
    // A boss has its bars counted: the share of one would say something else than that of all.
    this.percentText.visible = !isBoss;
    this.ranks.visible = record === this.ranked;
    Object.assign(this.nameText, isBoss ? BOSS_NAME : COMMON_NAME);
    this.nameText.text = record.name ?? '';
    this.read(record);
    if (isBoss) this.boss.start(record.hpBars ?? BOSS_BARS, this._progress);
    else this.common.start(this._progress);
    if (!known) this.enter();
    topBar.fightBoss(isBoss || App.scene.isAtBoss);
    this.__resizeHandler();
    if (isBoss && App.scene.row.server) this.askRanks(record);
  }

  /** After each hit, for the record on show. */
  progress(record: HpRecord): void {
    if (record !== this.record || !record.attr || !this.read(record)) return;
    if (record.isboss) this.boss.progress(this._progress);
  }

  /** Of one foe only, if it is named. */
  hide(record: HpRecord | null = this.record): void {
    if (!this.record || record !== this.record) return;
    this.record = null;
    topBar.fightBoss(App.scene.isAtBoss);
    this.stopTelling();
    DispatcherManager.removeListener(KsEvent.RESIZE, this.__resizeHandler, this);
    DispatcherManager.removeListener(GEvent.RANK_UPDATE_DATA, this.__rankHandler, this);
    this.removeFromParent();
  }

  override update(): void {
    if (this.boss.visible) {
      this.boss.step(this._progress);
      return;
    }
    this.common.step(this._progress);
    const isWanted = this.isWanted && !this.common.isEmpty;
    if (this.visible !== isWanted) this.visible = isWanted;
  }

  /**
   * An ordinary foe has its life over its head, too: words of the calendar may stand in its place, and in the first run
   * there are no bars that it could stand above.
   */
  private get isWanted(): boolean {
    return !rightBar.isTelling && App.scene.sceneType !== SceneType.FIRST_RUN;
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
    this.percentText.text = marked(`${Math.max(0, percent).toFixed(2)}%`);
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
    this.x = Math.trunc(StageManager.stageWidthHalf - width / 2) + (isBoss ? 0 : ASIDE);
    bar.y = StageManager.stageHeight - (isBoss ? BOTTOM.boss : BOTTOM.common) - height;
    plate.x = (width - plate.width) / 2;
    plate.y = bar.y - plate.height;
    nameText.x = Math.trunc((width - nameText.textWidth) / 2);
    nameText.y = isBoss
      ? plate.y + (plate.height - nameText.textHeight) / 2
      : bar.y - nameText.textHeight - 2;
    percentText.x = Math.trunc((width - PERCENT_WIDTH) / 2);
    percentText.y = Math.trunc(bar.y + (height - percentText.textHeight) / 2);
    const isFree = campaign.isTopBossHp;
    const beside = StageManager.columnLeft - RANKS_WIDTH - RANKS_CORNER.x;
    ranks.x = isFree ? Math.max(RANKS_CORNER.x, beside) - this.x : Math.trunc((width - RANKS_WIDTH) / 2);
    ranks.y = isFree ? RANKS_CORNER.y : plate.y - ranks.height - RANKS_ABOVE;
  }

  private __rankHandler(ranks: RankListVO): void {
    if (ranks.type !== RankType.boss_damage || !this.boss.visible) return;
    this.ranks.updateData(ranks);
    this.ranks.visible = ranks.list.length > 0;
    this.ranked = this.ranks.visible ? this.record : null;
    this.__resizeHandler();
  }

  /** As long as this boss is on show. Whoever turns to others and back asks no more often. */
  private askRanks(boss: HpRecord): void {
    this.stopAsking();
    if (this.record !== boss) return;
    if (isDue(this.askAt)) {
      RankMsgProxy.getRankList(RankType.boss_damage);
      this.askAt = now() + ASK_EVERY;
    }
    this.stopAsking = App.scene.later(this.askAt - now(), () => this.askRanks(boss));
  }
}
