/*
 * Shows the player's sect with its leader, its members and buttons to everything that disciples
 * do. On opening it requests the members but draws at once from what is already known; the events
 * then bring each part up to date. Buttons and their dots are left to the shared doors, while this
 * class fills in the name, the list, the leader and the day's activity.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, type Label, type List } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { SectMember } from '../state/protocol.ts';
import { sectDoors } from './doors.ts';
import './parts.ts';

/** Milliseconds until the server is asked again about a player who doesn't seem to have a sect. */
const AGAIN = 1000;

/** The player's sect: who leads it, who belongs to it, and all that its disciples do. */
export class MartialArtSelfFrame extends BaseUI {
  declare titleLab: Label;
  declare headLab: Label;
  declare memberList: List;
  declare donationBtn: Button;
  declare prestigeBtn: Button;
  declare harryBtn: Button;
  declare shopBtn: Button;
  declare provokeBtn: Button;
  declare headBtn: Button;
  declare taskBtn: Button;
  declare otherBtn: Button;
  /**
   * One collection serves the list for the frame's whole life; updates replace its content.
   */
  private readonly members = new ArrayCollection<SectMember>([]);
  private doors: Doors<keyof typeof sectDoors> | undefined;

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.memberList.dataProvider = this.members;
  }

  override initEvent(): void {
    // Doors are matched to the buttons by name, so the keys of sectDoors have to be ids in this
    // frame.
    this.doors = new Doors(this, sectDoors);
    this.listen([GEvent.MARTIALT_INFO, GEvent.MARTIALT_DAY_FEAT], this.__infoHandler);
    this.listen(GEvent.MARTIALT_LIST, this.updateList);
    this.listen([GEvent.ACVALUE_CHANGE, GEvent.ACVALUE_REWARD_CHANGE], this.updateActivity);
  }

  override initData(): void {
    // The answer arrives later as an event, so updateList below works with the list held so far.
    MartialArtMsgProxy.members();
    this.__infoHandler();
    this.updateActivity();
    this.updateList();
    const { TYPE_MARTIALART_CHALLENGE, STEP_2 } = GuideConst;
    GuideManager.instance.execute(TYPE_MARTIALART_CHALLENGE, STEP_2, this.provokeBtn);
  }

  private __infoHandler(): void {
    // Without a sect nothing is drawn. The info is requested again after a second, and its event
    // leads back here, so the wait repeats until a sect is known.
    if (!App.playerVo.fid) {
      later(this, AGAIN, MartialArtMsgProxy.info);
      return;
    }
    this.titleLab.text = Language.getString(`martialart_name_${App.martialArt.info.fid}`);
    this.doors?.update();
  }

  /** The player comes first. */
  private updateList(): void {
    const { memberList, chairmanVo } = App.martialArt.memberList;
    // Entries of type 1 are left out of the list; the leader is read from chairmanVo instead.
    const shown = memberList.filter(({ type }) => type !== 1);
    const isOwn = ({ uid }: SectMember) => String(uid) === String(App.playerVo.uid);
    // Filtering twice moves the player to the front and keeps the order of the others: a, own, b
    // becomes own, a, b.
    this.members.replaceAll([...shown.filter(isOwn), ...shown.filter((member) => !isOwn(member))]);
    const name = chairmanVo?.name ?? Language.getString('martialart32');
    this.headLab.text = name;
    // A sect without a leader shows a plaque in place of the figure.
    setScene(this, chairmanVo ? { figure: figureOfPlayer(chairmanVo) } : { relic: 'plaque' });
  }

  private updateActivity(): void {
    // A missing value reads as 0.
    this.otherBtn.label = Language.getString('sect_activity', App.playerVo.acvalue || 0);
  }
}
