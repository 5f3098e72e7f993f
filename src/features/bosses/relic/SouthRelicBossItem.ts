/*
 * Shows one summoned boss as a row and starts what the player can do with it: fight, help, claim,
 * or look at rewards and damage. dataChanged redraws the whole row, while events refresh just the
 * dots and the heartbeat just the time. A fight leaves its target in App.southRelic and asks the
 * server; the event that follows its consent makes the manager enter the map. The higher relic
 * reuses all of this by overriding the relic getter.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import type { BossTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { mayClaim } from './dots.ts';
import { common, higher, isOwn, type Relic } from './relics.ts';
import { HIGHER, HIGHER_MAP, RELIC_MAP, RelicOp, spoilsOf } from './rules.ts';
import { SouthRelicDamageRankView } from './SouthRelicDamageRankView.ts';
import type { RelicBoss } from './SouthRelicManager.ts';
import { SouthRelicRwardPrePopUI } from './SouthRelicRwardPrePopUI.ts';

/** Whichever of them is chosen, there is one fight at a time. */
const wayIn = { disposed: false };

/** A boss of the relic: the player's own one, or one that he can help to beat. */
export class SouthRelicBossItem extends BaseItemRenderer<RelicBoss | undefined> {
  declare nameLab: Label;
  declare levelLab: Label;
  declare bossIcon: SubjectView;
  declare bossGroup: DisplayObject;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare lastTimeLab: Label;
  declare rewardList: List;
  declare challengeBtn: Button;
  declare helpBtn: Button;
  declare getBtn: Button;
  declare rewardPreBtn: Button;
  declare rankLab: Button;
  private readonly rewards = new ArrayCollection<GoodsInfo>();

  protected get relic(): Relic {
    return common;
  }

  private get camTemp(): BossTemp | undefined {
    // Levels count from 1 and the templates from 0, so level 1 reads index 0. Without data the
    // index is -1, which gives undefined, and fight then stops.
    return this.relic.templates()[(this.data?.level ?? 0) - 1];
  }

  override initView(): void {
    // The list keeps this one collection for good; dataChanged swaps its contents.
    this.rewardList.dataProvider = this.rewards;
  }

  override initEvent(): void {
    this.onTap(this.challengeBtn, () => this.fight(RelicOp.FIGHT));
    this.onTap(this.helpBtn, () => this.fight(RelicOp.HELP));
    this.onTap(this.getBtn, this.claim);
    this.onTap(this.rewardPreBtn, () =>
      App.ui.popup(this.relic.frame, SouthRelicRwardPrePopUI, null, this.data?.level, this.relic.kind),
    );
    this.onTap(this.rankLab, () =>
      App.ui.popup(this.relic.frame, SouthRelicDamageRankView, null, this.data, this.relic),
    );
    this.listen(GEvent.SOUTH_RELIC_PLAYER_INFO, this.updateDots);
    this.listen(KsEvent.HEARTBEAT, this.updateTime);
  }

  override dataChanged(): void {
    const { data: boss, initFinish, camTemp } = this;
    // Data can be there before the labels and buttons are, so nothing is drawn until initFinish is
    // set.
    if (!initFinish || !boss) return;
    const { nickname, level, curHp, initHp, rank } = boss;
    const isDead = curHp <= 0;
    this.nameLab.text = Language.getString('southrelic14', nickname);
    this.levelLab.text = `${camTemp?.name ?? ''} ${Language.getString('southrelic10', level)}`;
    this.bossIcon.show({ beast: String(camTemp?.res ?? '') });
    // A standing boss shows its figure, time and ranking, a dead one its rewards and the claim
    // button. Of the two fight buttons, the owner sees challenge and everybody else sees help.
    for (const part of [this.bossGroup, this.lastTimeLab, this.rankLab]) showPart(part, !isDead);
    showPart(this.rewardList, isDead);
    showPart(this.getBtn, isDead);
    showPart(this.challengeBtn, !isDead && isOwn(boss));
    showPart(this.helpBtn, !isDead && !isOwn(boss));
    // Rounded down, so 999 of 1000 shows 99, and 5 of 1000 shows 0 though the boss still stands.
    // That is why isDead is taken from curHp and not from this number.
    const life = Math.trunc((100 * curHp) / initHp);
    this.proBar.value = life;
    this.proLab.text = Language.getString('public096', life);
    if (isDead) {
      const spoils = spoilsOf(this.relic.kind, level, rank, isOwn(boss));
      // goodsList takes one string, with a comma between id and count and a bar between the goods,
      // as in `7,2|8,1`.
      this.rewards.replaceAll(goodsList(spoils.map(({ tid, count }) => `${tid},${count}`).join('|')));
    }
    this.updateDots();
    this.updateTime();
  }

  private updateDots(): void {
    if (!this.initFinish) return;
    const isRed =
      this.relic.kind === HIGHER ? this.relic.info().count > 0 : RedPointUtils.checkSouthChallengeBtnRed();
    for (const button of [this.challengeBtn, this.helpBtn]) showDot(button, isRed);
    showDot(this.getBtn, mayClaim(this.relic));
  }

  private updateTime(): void {
    // The heartbeat can come before the row is built or while it has no boss.
    if (!this.initFinish || !this.data) return;
    const left = this.data.endTime - App.clock.serverSecond;
    // Death is looked at first, so a beaten boss whose time has also run out is still shown as
    // beaten.
    if (this.data.curHp <= 0) this.lastTimeLab.text = Language.getString('southrelic12');
    else if (left < 0) this.lastTimeLab.text = Language.getString('southrelic13');
    else this.lastTimeLab.text = Language.getString('southrelic11', DateUtil.formatDateBySec4(left));
  }

  /** Once the server agrees, the way there begins by itself. */
  private fight(op: typeof RelicOp.FIGHT | typeof RelicOp.HELP): void {
    const { data: boss, camTemp, relic } = this;
    // Starting from one of the two relic maps is refused, as the player would already be in such a
    // fight.
    const isElsewhere = gate(() => ![RELIC_MAP, HIGHER_MAP].includes(App.scene.sceneType), 'turnupboss01');
    if (
      !boss ||
      !camTemp ||
      !passes(
        gate(() => relic.info().count > 0, 'boss4'),
        isElsewhere,
      )
    )
      return;
    const funnyType = relic.kind === HIGHER ? HIGHER : 0;
    const ask = () => {
      // This has to be in place before the request goes out, since the manager reads mapId and
      // funnyType from here when SOUTH_RELIC_CHALLENGE arrives.
      Object.assign(App.southRelic, { campTemp: camTemp, mapId: camTemp.mapid, funnyType });
      relic.send(op, null, null, boss.tid);
    };
    sendOnce(wayIn, ask, GEvent.SOUTH_RELIC_CHALLENGE);
  }

  private claim(): void {
    const { data: boss, relic } = this;
    if (!boss) return;
    App.southRelic.bossId = boss.tid;
    // The player's place goes along as the second value, which no other request of this row fills.
    sendOnce(this, () => relic.send(RelicOp.CLAIM, boss.rank, null, boss.tid), GEvent.SOUTH_RELIC_AWARD, {
      isQuick: true,
    });
  }
}

export class SouthRelicHigherItem extends SouthRelicBossItem {
  protected override get relic() {
    return higher;
  }
}
