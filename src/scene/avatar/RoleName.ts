/*
 * Builds what stands around a player's head and keeps it in step with his record. updateData gives
 * the record to the base class first, then works out colour, life, title, badge and family mark
 * from it. Heights are counted from a fixed name line, so a partner's line pushes the title up.
 * Title and talk picture are placed by callbacks once they have loaded. The listeners set in the
 * constructor stay until dispose, which therefore has to be called.
 */
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { Image, type TextField } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { ImageIcon } from '#widgets/base/ImageIcon';
import { AppellIcon } from '#widgets/figure/AppellIcon';
import type { RoleRecord } from '../battle/records.ts';
import { SceneType } from '../SceneType.ts';
import { AvatarName, centre, labelLine } from './AvatarName.ts';
import { LifeBar } from './LifeBar.ts';

const family = neighbour('family', { info: { familyId: 0 as number | string } });

/** Where families fight each other, a mark says who belongs to whom: oneself, one's own family, anybody else. */
const FAMILY_WARS = [19, 20];
const FORCES = ['game_json.force_0_png', 'game_json.force_1_png', 'game_json.force_2_png'];
const CAMPS: Record<number, number> = { 1: Color.C, 2: Color.Q3 };

const BAR_HEIGHT = 8;
/**
 * Negative is up: the name lies at 8 - 20 = -12, and the partner's line at -12 - 20 = -32.
 */
const NAME_Y = BAR_HEIGHT - 20;
const PARTNER_ABOVE = 20;
const GAP = 2;

/** A player's label: name, life, partner and title, and the marks of some maps and channels. */
export class RoleName extends AvatarName<RoleRecord> {
  private readonly life = this.addChild(new LifeBar('game_json.hp_role_png'));
  private partnerText: TextField | null = null;
  private partner = '';
  private title: AppellIcon | null = null;
  private titleId = 0;
  private titleGrade = 0;
  private force: Image | null = null;
  private talk: ImageIcon | null = null;

  constructor() {
    super();
    this.life.y = BAR_HEIGHT;
    this.nameText.y = NAME_Y;
    DispatcherManager.addListener(GEvent.POP_PLAYER_LAB, this.__talkHandler, this);
    DispatcherManager.addListener(GEvent.BLUE_DIAMOND_INFO, this.updateBlue, this);
    DispatcherManager.addListener(GEvent.LOAD_BLUE_SUCCESS, this.updateBlue, this);
  }

  override updateData(record: RoleRecord): void {
    super.updateData(record);
    // A camp outranks the rest: the player himself gets Q3 in camp 2. isOwn reads this.record, so
    // the base class must have the record before this line.
    this.nameText.textColor = CAMPS[record.camp] ?? (this.isOwn ? Color.H : Color.F);
    this.updateHp();
    this.updateAppell();
    this.updateBlue();
    this.updateForce(record);
  }

  updateHp(): void {
    this.life.update(this.record?.attr);
  }

  /** The partner's name stands over the own one, and the title over both. */
  updateAppell(): void {
    if (!this.record) return;
    const { partnerName = '', apid = 0, apgrade = 0 } = this.record;
    if (partnerName !== this.partner) this.showPartner(partnerName);
    // Both numbers start at 0, so no icon is made for a player who has had no title, and an
    // unchanged title is not set again.
    if (apid === this.titleId && apgrade === this.titleGrade) return;
    this.titleId = apid;
    this.titleGrade = apgrade;
    if (!this.title) {
      this.title = this.addChild(GObj.create(AppellIcon));
      this.title.loadCallBack(this.placeTitle, this);
    }
    // Grade 0 goes to the icon as 1, but titleGrade keeps the 0, or the next record would look
    // like a change.
    this.title.setData(apid, apgrade || 1);
  }

  override dispose(): void {
    if (this.disposed) return;
    // The dispatcher is shared and would go on calling a label that is gone.
    DispatcherManager.removeListener(GEvent.POP_PLAYER_LAB, this.__talkHandler, this);
    DispatcherManager.removeListener(GEvent.BLUE_DIAMOND_INFO, this.updateBlue, this);
    DispatcherManager.removeListener(GEvent.LOAD_BLUE_SUCCESS, this.updateBlue, this);
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameText);
    super.dispose();
  }

  get isOwn(): boolean {
    return this.record?.id === App.playerVo.uid;
  }

  /** Of the words: the name, and the partner's over it. */
  get nameWidth(): number {
    return Math.max(this.nameText.textWidth, this.spouseLine?.textWidth ?? 0);
  }

  /** How far the words rise over the line of the name. */
  get nameRise(): number {
    return this.spouseLine ? PARTNER_ABOVE : 0;
  }

  private get spouseLine(): TextField | null {
    // The text field is kept after a parting for the next partner, so the name and not the field
    // tells whether the line counts.
    return this.partner ? this.partnerText : null;
  }

  /** Whether there is room for more than the life. */
  get isNamed(): boolean {
    return this.nameText.visible;
  }

  set isNamed(isNamed: boolean) {
    // Each part is compared on its own, since one may have been made after the last call. The life
    // bar and the talk picture are not touched.
    for (const part of [this.nameText, this.partnerText, this.title, this.force])
      if (part && part.visible !== isNamed) part.visible = isNamed;
  }

  private showPartner(name: string): void {
    this.partner = name;
    if (name) {
      this.partnerText ??= labelLine(16, Color.F);
      this.partnerText.text = Language.getString('CP73', name);
      this.partnerText.y = NAME_Y - PARTNER_ABOVE;
      centre(this.partnerText);
      this.addChild(this.partnerText);
    } else this.partnerText?.removeFromParent();
    this.placeTitle();
  }

  private placeTitle(): void {
    const { title } = this;
    if (!title) return;
    // A title 40 high lies at -12 - 40 - 2 = -54, or at -74 when a partner's line raises the base
    // to -32.
    const base = NAME_Y - this.nameRise;
    title.x = Math.floor(-title.totalWidth() / 2);
    title.y = base - title.totalHeight() - GAP;
  }

  private updateForce({ familyid }: RoleRecord): void {
    if (!FAMILY_WARS.includes(App.scene.sceneType)) {
      this.force?.dispose();
      this.force = null;
      return;
    }
    const own = family.info.familyId;
    // The player's own family must not be 0, or all without a family would count as his. Own 7 and
    // theirs 7 give 1, 7 and 9 give 2, and 0 and 0 give 2 as well.
    const force = this.isOwn ? 0 : own && own === familyid ? 1 : 2;
    this.force ??= this.addChild(new Image());
    this.force.source = FORCES[force];
    this.force.x = this.nameText.x - this.force.width - GAP;
    this.force.y = NAME_Y;
  }

  /** The badge that members of the game hall have. That of others is not known here. */
  private updateBlue(): void {
    const { qqhallSDK } = App.tavrelSDK;
    if (this.isOwn) qqhallSDK.initBlueGroup(this.nameText, qqhallSDK.blueInfo);
  }

  /** What somebody says in pictures while a chapter's boss is challenged; no picture, or a negative one, ends it. */
  private __talkHandler(icon?: number): void {
    // A call without an icon passes in every scene, so a picture can still be ended after the
    // scene has changed. A negative icon is heeded only at the chapter's boss.
    if (icon !== undefined && App.scene.sceneType !== SceneType.CHAPTER_BOSS) return;
    if (icon === undefined || icon < 0) {
      this.talk?.dispose();
      this.talk = null;
      return;
    }
    if (!this.talk) {
      this.talk = this.addChild(new ImageIcon());
      this.talk.loadCompleteCall(this.placeTalk, this);
    }
    this.talk.source = IconManager.getAppellIconById2(icon);
  }

  private placeTalk(): void {
    if (!this.talk) return;
    this.talk.x = Math.floor(-this.talk.width / 2);
    // Room for the partner's line is left whether there is one or not: a picture 40 high lies at
    // -72.
    this.talk.y = NAME_Y - PARTNER_ABOVE - this.talk.height;
  }
}
