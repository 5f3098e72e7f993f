import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing, turnOf } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { hasBit } from '#core/hasBit';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { type CalendarEntry, StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { TaskHelp } from '#core/tasks/TaskHelp';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { Events, type Group, type Label } from '#engine';
import { besideColumn } from '#widgets/base/besideColumn';
import { BarView } from '../base/BarView.ts';
import { EntryBtn } from '../base/EntryBtn.ts';
import { EntryButtons } from '../base/EntryButtons.ts';
import { entriesOf, openEntry } from '../base/entries.ts';
import { TopRightBar } from '../top/TopRightBar.ts';
import { privileges } from './activities.ts';
import { RightType } from './rightEntries.ts';

const WIDTH = 78;
const BOTTOM = 272;
const CELL = 62;
/** Between a plaque and the upper edge of its cell. */
const SPARE = 3;
const ALERT = 'FunnyAlertPopUi';
const ALERT_SWITCH = 6011;
const TIP_SWITCH = 1177;
/** Bits of what the player has claimed from the platform. */
const DOWNLOADED = 3;
const FIRST_SHARE = 24;

/** The pages of the boss screen. */
const SHURA_PAGE = 0;
const TURNUP_PAGE = 2;
/** Bosses of a rebirth have this type and this condition. */
const REBIRTH = 4;

interface Boss {
  tid: number;
  type: number;
  templateInfo?: { con?: number; conval?: number };
}

const RUNNING = 1;
const TIP_STAYS = 5000;
/** A boss that is back has mostly fallen again by then. */
const BOSS_TIP_STAYS = 60_000;

const calendar = neighbour('calendar', {
  isShow: false as boolean,
  isCanOpenTipAlert: (_key: string): boolean => true,
  timeCom: (_entry: CalendarEntry): 0 | 1 | 2 => RUNNING,
});
const triggers = neighbour('timeTrigger', { updateShield: (_key: string): void => {} });
const shura = neighbour('shura', { getSubBossByTid: (_tid: number): Boss | null => null });
const campaign = neighbour('campaign', {
  turnupBossList: [] as readonly Boss[],
  turnupBossInfo: { getBossInfoById: (_tid: number): { die?: number } | undefined => undefined },
});
const guide = neighbour('guide', { isPointing: false as boolean });
const topBar = neighbour('topToolsBar', { keepsColumn: false as boolean });

/** The button in the middle of the screen that leads to the game's own client. */
class TopToolsMiniClientBtn extends EntryBtn {}

/** The places to fight at, and tips about what has just begun there. */
export class RightToolsBar extends BarView {
  declare btnGroup: Group;
  /** Beside the column, for what finds no room in it. */
  declare moreGroup: Group;
  declare copyTipGroup: Group;
  declare copyTipLable: Label;
  declare shuraBossTipGroup: Group;
  declare turnupBossTipGroup: Group;
  /** What the calendar's tip stands for, and where it leads. */
  currTipType = '';
  currJumpType: number | string = 0;
  /** The type of the boss that was last told of. */
  bossType = 0;
  private buttons: EntryButtons | null = null;
  private miniClientBtn: TopToolsMiniClientBtn | null = null;
  private isSharingOver = false;
  /** The boss of the realms that was told of. */
  private realmBoss = 0;
  private readonly tipEnds = new Map<Group, () => void>();

  static get instance(): RightToolsBar {
    return instanceOf(RightToolsBar);
  }

  getBtnByType(type: string): EntryBtn | undefined {
    return this.buttons?.allBtns[type];
  }

  // What lessons point at

  get bossBtn(): EntryBtn | undefined {
    return this.getBtnByType(RightType.COPIES);
  }

  get arenaBtn(): EntryBtn | undefined {
    return this.getBtnByType(RightType.ARENA);
  }

  get mulBossBtn(): EntryBtn | undefined {
    return this.getBtnByType(RightType.BOSSES);
  }

  // Hooks

  override initView(): void {
    this.bottom = BOTTOM;
    besideColumn(this, 'right', WIDTH);
    for (const tip of this.tips()) tip.visible = false;
  }

  override initEvent(): void {
    const ways = [
      () => {
        TaskHelp.skip(this.currJumpType);
        triggers.updateShield(this.currTipType);
      },
      () => SwitchHelps.openBoss(SHURA_PAGE),
      () => SwitchHelps.openBoss(TURNUP_PAGE),
    ];
    for (const [place, tip] of this.tips().entries()) {
      tip.addEventListener(Events.TOUCH_TAP, () => {
        tip.visible = false;
        ways[place]();
      });
    }
    this.listen([GEvent.CHAPTER_CHANGE, GEvent.PRIVILEGE_REWARD_UPDATE], this.updateMiniClient);
    this.listen(KsEvent.HEARTBEAT, this.endCalendarTip);
    this.listen(GEvent.TURNUP_BOSS_INFO, () => {
      const isDead = !!campaign.turnupBossInfo.getBossInfoById(this.realmBoss)?.die;
      if (isDead) this.turnupBossTipGroup.visible = false;
    });
    this.listen(KsEvent.RESIZE, this.makeRoom);
  }

  override initData(): void {
    this.buttons = new EntryButtons({
      owner: this,
      entries: entriesOf('right'),
      place: () => this.btnGroup,
      placed: () => this.makeRoom(),
    });
    this.makeRoom();
    this.updateMiniClient();
  }

  /** A tip stands beside the column. */
  get isTelling(): boolean {
    return this.initFinish && this.tips().some((tip) => tip.visible);
  }

  private tips(): Group[] {
    return [this.copyTipGroup, this.shuraBossTipGroup, this.turnupBossTipGroup];
  }

  // Buttons

  /** The column reaches up to the large buttons above it. */
  makeRoom(): void {
    const height = StageManager.stageHeight - BOTTOM - TopRightBar.instance.lowerEdge;
    const rows = Math.max(1, Math.floor((height + SPARE) / CELL));
    for (const [i, button] of (this.buttons?.buttons ?? []).entries())
      (i < rows ? this.btnGroup : this.moreGroup).addChild(button);
    // What finds no room in the column waits with the grid.
    if (this.moreGroup) this.moreGroup.visible = !topBar.keepsColumn;
  }

  /** Players of some platforms are asked to share early on. Once that was over, it doesn't come back. */
  isSharing(): boolean {
    const isEarly = standing.chapter() < StaticData.WX_FIRST_SHARE_CHARTER;
    const isOffered = App.tavrelSDK.isWXShare && isEarly && !hasBit(privileges.rewardState, FIRST_SHARE);
    this.isSharingOver ||= !isOffered;
    return !this.isSharingOver;
  }

  private updateMiniClient(): void {
    const { clientStatus, isOpenDownLoadMicro, rewardState } = privileges;
    const isOpen = !clientStatus && isOpenDownLoadMicro && !hasBit(rewardState, DOWNLOADED);
    if (!isOpen || standing.chapter() < 2) {
      this.miniClientBtn?.removeFromParent();
      return;
    }
    this.miniClientBtn ??= createMiniClientBtn();
    // Below whatever page is open.
    if (!this.miniClientBtn.parent) App.layer.addToLayer(this.miniClientBtn, LayerManager.UI);
  }

  // Tips

  /**
   * Something on the calendar is due: an alert tells of the first, as soon as the player has a moment, and a tip of each,
   * once and for some seconds. After that the calendar knows of it.
   */
  showCalensarTip(text: string, key: string, jump: number | string): void {
    const isAnnounced = isopen(ALERT_SWITCH) && calendar.isCanOpenTipAlert(key);
    if (!calendar.isShow && isAnnounced && this.isPlayerFree) {
      triggers.updateShield(key);
      calendar.isShow = true;
      if (App.ui.hasPopup(ALERT)) void this.alert(key, jump);
    }
    const mayShow = isopen(TIP_SWITCH) && standing.chapter() >= StaticData.CALENDAR_OPEN_CH;
    if (!text || !this.initFinish || !mayShow) return;
    // One voice at a time: it comes back after the lesson's hand.
    if (guide.isPointing) this.copyTipGroup.visible = false;
    if (guide.isPointing || this.copyTipGroup.visible) return;
    this.copyTipLable.text = text;
    this.currTipType = key;
    this.currJumpType = jump;
    this.copyTipGroup.visible = true;
    later(this, TIP_STAYS, () => {
      if (this.currTipType !== key || !this.copyTipGroup.visible) return;
      this.copyTipGroup.visible = false;
      triggers.updateShield(key);
    });
  }

  /** One that can't be had keeps no other from showing. */
  private async alert(key: string, jump: number | string): Promise<void> {
    if (!(await App.ui.popupByName(null, ALERT, key, jump))) calendar.isShow = false;
  }

  /** Nobody is called away from a lesson, a screen, a question, or a fight that has put the bar away. */
  private get isPlayerFree(): boolean {
    const isFree = !!this.parent && !App.ui.existUI && !App.layer.topLayer.isCovered;
    return isFree && !guide.isPointing && !App.announcements.isHeld && !App.scene.isFighting;
  }

  /** What is over needs no tip. */
  private endCalendarTip(): void {
    const entry = StaticData.DAY_CALENDAR[this.currTipType];
    if (entry && calendar.timeCom(entry) !== RUNNING) this.copyTipGroup.visible = false;
  }

  /** A boss is back. */
  boss_relivehandler(tid: number): void {
    if (!this.initFinish) return;
    if (standing.chapter() < App.player.getQipaoChapter()) {
      this.shuraBossTipGroup.visible = this.turnupBossTipGroup.visible = false;
      return;
    }
    const boss = shura.getSubBossByTid(tid);
    const turnupBoss = campaign.turnupBossList.find((other) => other.tid === tid);
    if (boss) {
      this.bossType = boss.type;
      if (isOfOwnRebirth(boss) && SwitchHelps.openBoss.isOpen(SHURA_PAGE))
        this.tellOfBoss(this.shuraBossTipGroup);
    } else if (turnupBoss) {
      this.bossType = turnupBoss.type;
      this.realmBoss = tid;
      if (SwitchHelps.openBoss.isOpen(TURNUP_PAGE)) this.tellOfBoss(this.turnupBossTipGroup);
    }
  }

  private tellOfBoss(tip: Group): void {
    tip.visible = true;
    this.tipEnds.get(tip)?.();
    const end = later(this, BOSS_TIP_STAYS, () => {
      tip.visible = false;
    });
    this.tipEnds.set(tip, end);
  }
}

function isOfOwnRebirth({ type, templateInfo }: Boss): boolean {
  const { con, conval = 0 } = templateInfo ?? {};
  return type === REBIRTH && con === REBIRTH && turnOf(conval) === turnOf(standing.rebirth());
}

function createMiniClientBtn(): TopToolsMiniClientBtn {
  const button = GObj.create(TopToolsMiniClientBtn, {
    bar: 'right',
    type: TopButtonType.MINI_CLIENT,
    label: 'top_client',
    open: () => SwitchHelps.openMiniClient(),
  });
  button.horizontalCenter = button.verticalCenter = 0;
  button.addEventListener(Events.TOUCH_TAP, () => openEntry(button.entry));
  return button;
}
