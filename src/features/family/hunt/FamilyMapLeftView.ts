/*
 * Keeps a small panel on the map's UI layer with a countdown to familyhunt_end, the life of one
 * boss and a button that opens or closes the list of bosses. The records come in through bossInfo
 * and are held by reference, so a later setCurBoss or a newly opened list reads what their owner
 * has written since. Whoever shows the panel also disposes it, and the list goes with it.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events } from '#engine';
import type { BossNodeRecord } from '#scene/battle/records';
import type { FighterItem } from '#scene/dungeon/FighterItem';
import { lifeOf } from '#scene/dungeon/kin';
import { MapEdgePanel } from '#scene/dungeon/MapEdgePanel';
import { DEAD } from '#scene/observers/bossNodes';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { FamilyMapPopui } from './FamilyMapPopui.ts';
import { lifeText } from './lifeText.ts';

export type Bosses = Readonly<Record<string, BossNodeRecord>>;

/** At the edge of the hunting ground: the boss that is fought, and the way to all of them. */
export class FamilyMapLeftView extends MapEdgePanel {
  declare bossBtn: Button;
  declare bossItem: FighterItem;
  declare timeLab: TimeLabel;
  private bosses: Bosses = {};
  private popup: FamilyMapPopui | null = null;

  constructor() {
    super('FamilyMapLeftView');
    this.top = 262;
  }

  /** The record of the map's observer: it changes while the panel is there. */
  set bossInfo(bosses: Bosses) {
    this.bosses = bosses;
  }

  override preData(bosses?: Bosses): void {
    if (bosses) this.bossInfo = bosses;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    this.completeSkin();
  }

  override initView(): void {
    this.bossBtn.label = Language.getString('hj_11');
    this.bossItem.data = { name: '', life: 0, note: '0%' };
  }

  override initEvent(): void {
    super.initEvent();
    this.bossBtn.addEventListener(Events.TOUCH_TAP, this.__bossHandler, this);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.countDown);
    // The event reports later changes, so the first count has to be started here.
    this.countDown();
  }

  private countDown(): void {
    this.timeLab.countTo(App.family.info.familyhunt_end, { left: 'goldRat4' });
  }

  setCurBoss(id: number | string): void {
    const boss = this.bosses[id];
    // An id without a record, or a call before initFinish is set, changes nothing: the blank entry
    // from initView stays until a call gets through.
    if (!boss || !this.initFinish) return;
    const life = lifeOf(boss.attr, boss.state === DEAD);
    const beast = String(boss.model ?? '');
    this.bossItem.data = { name: boss.name ?? '', beast, life, note: lifeText(life) };
  }

  private __bossHandler(): void {
    // The field is not cleared when the list closes by itself, as it does after a choice. That is
    // why destory is asked too: an open list is disposed and the tap ends there, a closed one is
    // replaced by a new one.
    if (this.popup && !this.popup.destory) {
      GObj.disposeObject(this.popup);
      return;
    }
    this.popup = new FamilyMapPopui(this.bosses);
    this.popup.show();
  }

  override dispose(): void {
    GObj.disposeObject(this.popup);
    this.popup = null;
    super.dispose();
  }
}
