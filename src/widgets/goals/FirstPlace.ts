import { App } from '#core/App';
import type { RankedPlayer } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, parseMarkup } from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { shrinkToFit } from '../base/shrinkToFit.ts';
import { TabFrame } from '../base/TabFrame.ts';
import { showPart } from '../dialogs/showPart.ts';
import type { AppellIcon } from '../figure/AppellIcon.ts';
import { figureOfPlayer } from '../figure/ownFigure.ts';
import type { Subject, SubjectView } from '../figure/SubjectView.ts';
import { SMALLEST_NAME } from '../look/index.ts';

/** Who leads a ranking. */
export interface Leader {
  /** Nobody while the place is vacant. */
  player?: RankedPlayer;
  /** What counts, in words. */
  value?: string;
  /** What else there is to say, as markup. */
  note?: string;
  /** The title that the first place brings. */
  title?: number;
  /** How the player stands there, where that isn't in everyday dress. */
  subject?: Subject;
  /** The companion whose ranking it is: the model of a beast, or whatever else stands there. */
  companion?: string | number | Subject;
  /** What the button beside the figure does; without it there is none. */
  worship?: () => void;
}

const NAME_ROOM = 236;
/** Whoever is to stand here one day. */
const SHADE = 0x2c2826;
const PLAIN = 0xffffff;

/**
 * The first of a ranking in full dress, for the scene of a frame. A tap on the figure shows the player's card:
 *
 *     <Part is="FirstPlace" id="firstPlace" left={-13} right={-13} top={-276} height={180} />
 *     this.firstPlace.show({ player: rank.list[0], value: '188,300', title: StaticData.APPELL_CAP });
 */
export class FirstPlace extends BaseUI {
  declare figureView: SubjectView;
  declare companionView: SubjectView;
  declare figureBtn: Button;
  declare nameLab: Label;
  declare vipLab: Label;
  declare valueLab: Label;
  declare noteLab: Label;
  declare titleIcon: AppellIcon;
  declare worshipBtn: Button;
  private leader: Leader = {};
  private raised = 0;

  /** Without a player the place is vacant. */
  show(leader: Leader): void {
    this.leader = leader;
    if (this.initFinish) this.initData();
  }

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override initEvent(): void {
    this.figureBtn.addEventListener(Events.TOUCH_TAP, () => this.__figureHandler());
    this.addEventListener(Events.ADDED_TO_STAGE, this.stayInScene, this);
    this.worshipBtn.addEventListener(Events.TOUCH_TAP, () => this.leader.worship?.());
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  override initData(): void {
    const { player, value = '', note = '', title = 0, subject, companion, worship } = this.leader;
    this.stayInScene();
    this.figureView.tint = player ? PLAIN : SHADE;
    this.figureView.show((player && subject) || { figure: figureOfPlayer(player ?? {}) });
    this.companionView.show(
      typeof companion === 'object' ? companion : companion ? { beast: `${companion}` } : {},
    );
    this.nameLab.text = player?.name ?? Language.getString('rank10');
    shrinkToFit(this.nameLab, NAME_ROOM, SMALLEST_NAME);
    this.vipLab.text = player?.vip ? Language.getString('seat_vip', player.vip) : '';
    showPart(this.vipLab, !!player?.vip);
    this.valueLab.text = player ? value : '';
    showPart(this.valueLab, !!player && !!value);
    this.noteLab.textFlow = parseMarkup(note);
    showPart(this.noteLab, !!note);
    this.titleIcon.setData(title, 1);
    showPart(this.titleIcon, !!title);
    showPart(this.worshipBtn, !!player && !!worship);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, player?.blueInfo);
  }

  /** Pages stand higher where their frame hides a single tab, but not the scene above them. */
  private stayInScene(): void {
    const top = this.top ?? 0;
    if (top >= 0) return;
    let frame: DisplayObject | null = this.parent;
    while (frame && !(frame instanceof TabFrame)) frame = frame.parent;
    const raised = frame?.raised ?? 0;
    this.top = top + raised - this.raised;
    this.raised = raised;
  }

  private __figureHandler(): void {
    const { player } = this.leader;
    if (player) App.rank.showPlayerDetailsInfo(player);
  }
}
