/*
 * Keeps a panel at the edge of the map with the number of players, the family's bonus and the
 * owner of the boss, and opens the popups about them. The observer hands over the roles, then
 * shows the panel and names the boss; counts and ownership follow by events. An owner can only be
 * drawn once the panel is ready and his record is found, so several calls lead to the same update.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { inFamily } from '#core/gates/gates';
import { passes } from '#core/gates/passes';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, type Label, parseMarkup } from '#engine';
import type { RoleRecord } from '#scene/battle/records';
import { ownRecord } from '#scene/dungeon/kin';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import { popupFrom } from '#widgets/base/popupFrom';
import { SidePanel } from '#widgets/base/SidePanel';
import { inviteFamily } from '../invite.ts';
import { familyDamage } from '../rules.ts';
import { DarkWorldDamageView } from './DarkWorldDamageView.ts';
import { DarkWorldOwnerPopUI } from './DarkWorldOwnerPopUI.ts';
import { DarkWorldPvpRewardPopUI } from './DarkWorldPvpRewardPopUI.ts';

/** How many are on the floor, what the family gains by it, and what there is to win. */
export class DarkWorldPvpRightUI extends SidePanel {
  declare memberCount: Label;
  declare familyCount: Label;
  declare hurtInfo: Label;
  declare owener: Label;
  declare rewardLink: Label;
  declare rewardItem: DisplayObject;
  declare inviteBtn: Button;
  declare familyBtn: Button;
  private players: Readonly<Record<string, RoleHandler>> = {};
  private _curBossId: number | string = 0;
  /**
   * Ready text, not an id: it names the owner's family, or the owner himself if he has none. Empty
   * until an owner has been drawn.
   */
  private _ownerFamily = '';

  constructor() {
    super('DarkWorldPvpRightUI');
    this.right = 0;
    // In the free corner: those who fight stand below it.
    this.top = 8;
  }

  /**
   * Keeps the observer's own dictionary, not a copy, so roles that join it later are found here as
   * well.
   */
  saveBossAndEnemyDict(_bosses: object, players: Readonly<Record<string, RoleHandler>>): void {
    this.players = players;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  setCurBoss(boss: number | string): void {
    // The observer calls this at every update of its bosses; only a new id leads to a redraw.
    if (boss === this._curBossId) return;
    this._curBossId = boss;
    this.updateBossBelong();
  }

  override initView(): void {
    this.rewardLink.textFlow = parseMarkup(Language.getString('moncamp8_1'));
    this.inviteBtn.label = Language.getString('moncamp47');
    this.familyBtn.label = Language.getString('moncamp48');
  }

  override initEvent(): void {
    this.onTap(this.rewardLink, () => popupFrom(this, DarkWorldPvpRewardPopUI));
    // The text is read at the tap, so the popup starts with the owner drawn last.
    this.onTap(this.rewardItem, () => popupFrom(this, DarkWorldOwnerPopUI, this._ownerFamily));
    this.onTap(this.familyBtn, () => {
      if (passes(inFamily)) popupFrom(this, DarkWorldDamageView);
    });
    this.onTap(this.inviteBtn, inviteFamily);
    this.listen(GEvent.DARK_PLAYER_COUNT, this.__updatePlayerCount);
    this.listen(GEvent.DARK_BOSS_BELONG, this.updateBossBelong);
  }

  override initData(): void {
    this.__updatePlayerCount();
    this.updateBossBelong();
  }

  private __updatePlayerCount(): void {
    const { darkWorldManager: dark } = App;
    const members = dark.getFamilyPlayerCount();
    this.memberCount.textFlow = Language.getFlow('moncamp45', dark.getPlayerCount());
    this.familyCount.textFlow = Language.getFlow('moncamp46', members);
    this.hurtInfo.text = Language.getString('moncamp52', familyDamage(members) / 10);
  }

  private updateBossBelong(): void {
    const owner = App.darkWorldManager.getBossBelong(this._curBossId);
    // With no owner, or before the labels are ready, nothing is touched: a former owner stays in
    // view, and initData tries again.
    if (!owner || !this.initFinish) return;
    // Ids may be numbers or strings, so both sides are compared as strings.
    const isOwn = String(owner) === String(App.playerVo.uid);
    const record = isOwn ? ownRecord() : this.players[owner]?.data;
    // An owner whose role isn't known here leaves the text as it was.
    if (!record) return;
    this._ownerFamily = nameOf(record, 'moncamp53_4', 'moncamp53_3');
    this.owener.textFlow = parseMarkup(nameOf(record, 'moncamp53', 'moncamp53_1'));
    if (!isOwn) DispatcherManager.dispatch(GEvent.DARK_OWNER_FAMILY, this._ownerFamily);
  }
}

type Words = 'moncamp53' | 'moncamp53_1' | 'moncamp53_3' | 'moncamp53_4';

/**
 * Fills the first words with the family's name, or the second with the role's own name if
 * `familyid` is empty or 0.
 */
const nameOf = ({ familyid, familyname, name }: RoleRecord, family: Words, alone: Words): string =>
  familyid ? Language.getString(family, familyname) : Language.getString(alone, name);
