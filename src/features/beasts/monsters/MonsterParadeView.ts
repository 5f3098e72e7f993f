import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { templateOf } from '#core/growth/attributes';
import { ChatVO } from '#core/player/ChatVO';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { StageManager } from '#core/time/StageManager';
import { type Button, Events, type Group, type Label, type TextInput } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { HeadCell } from '#widgets/base/HeadCell';
import { IconManager } from '#widgets/base/IconManager';
import { sayTyped } from '#widgets/chat/sayTyped';
import { Alert } from '#widgets/dialogs/Alert';
import { monsterStars } from './growth.ts';
import { MonsterIcon } from './MonsterIcon.ts';
import type { Parade } from './MonsterManager.ts';
import { MonsterMsgProxy } from './MonsterMsgProxy.ts';

/** How long a parade can be seen, in seconds. */
const TIME = 60;
/** They march in columns of three, each row a little behind the one above it. */
const ROWS = [0, 178, 353];
const COLUMN = 150;
const LEAN = 40;
const WIDEST = 235;
/** Pixels in a sixtieth of a second. */
const PACE = 2;
const BEHIND = 30;
/** The kind of comments that pass over it. */
const COMMENTS = 4;
/** The VIP privilege to leave with the whole reward. */
const LEAVES = 57;

/** Somebody's monsters march past, three abreast. Players watch, say something, and throw beans. */
export class MonsterParadeView extends BaseUI {
  declare headCell: HeadCell;
  declare nameLab: Label;
  declare timeLab: Label;
  declare streetGp: Group;
  declare paradeGp: Group;
  declare sendLab: TextInput;
  declare sendBtn: Button;
  /** On show, while it is the first one in line. */
  monsterParadeVo: Parade | undefined;
  /** Seconds left, as the last one counted them. */
  countDown = 0;
  private iconList: MonsterIcon[] = [];
  private endSecond = 0;
  private getAward = false;
  /** Whose comments passed before. */
  private comments = 0;

  override preData(parade?: Parade): void {
    this.monsterParadeVo = parade;
    this.initData();
  }

  show(): void {
    const { monsterParadeVo: parade } = this;
    if (!parade || parade !== App.monster.monsterParadeInfo[0]) return;
    const { serverSecond } = App.clock;
    // Each of them is seen in full, however long it had to wait.
    this.endSecond = Number.isFinite(parade.endTime) ? serverSecond + TIME : serverSecond;
    this.resize();
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
    this.hearWatchers();
    this.tick();
  }

  override initEvent(): void {
    this.headCell.addEventListener(Events.TOUCH_TAP, this.openCard, this);
    // Before the words go out, since that empties the field.
    this.sendBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (!this.sendLab.text.trim()) msgTip(Language.getString('411'));
    });
    sayTyped(this, (text) => MonsterMsgProxy.sendBarrage(this.monsterParadeVo?.uid ?? 0, text));
    this.listen(KsEvent.RESIZE, this.resize);
    this.listen(KsEvent.HEARTBEAT, this.tick);
    // It goes on over the next map.
    this.listen(GEvent.SCENE_SWITCH, this.hearWatchers);
    App.enterFrame.registeEnterFrame(this.march, this);
  }

  override initData(): void {
    if (!this.initFinish || !this.monsterParadeVo) return;
    const { head, hfrm, sex, name, drift } = this.monsterParadeVo;
    this.headCell.setData(head, 0, hfrm, 0, sex);
    this.nameLab.text = Language.getString('beasties_parade_of', name);
    this.lineUp(drift);
  }

  override removeEvent(): void {
    App.enterFrame.unRegisteEnterFrame(this.march, this);
  }

  override __closeHandler(): void {
    if (this.isOwn) {
      this.leave();
      return;
    }
    Alert.show2({
      text: Language.getString(this.leavesFreely ? 'monster29' : 'monster19'),
      yesText: Language.getString('monster20'),
      countdown: this.countDown,
      hierarchy: LayerManager.STAGE_TOP,
      confirmCall: this.leave,
      thisObj: this,
    });
  }

  /** What watchers say passes instead of the comments of the map, which come back afterwards. */
  private hearWatchers(): void {
    const { barrage } = App;
    this.comments = barrage.curType === COMMENTS ? 0 : barrage.curType;
    barrage.changType(COMMENTS);
    barrage.curView.show(LayerManager.STAGE_TOP);
  }

  /** The end, whatever has brought it. The next one in line follows. */
  over(): void {
    if (this.destory) return;
    const { monsterParadeVo: parade } = this;
    Alert.hide(this.leave, this);
    if (App.barrage.curType === COMMENTS) App.barrage.changType(this.comments);
    GObj.disposeObject(this);
    if (parade) App.monster.paradeOver(parade);
  }

  private get isOwn(): boolean {
    return String(this.monsterParadeVo?.uid) === String(App.playerVo.uid);
  }

  private get leavesFreely(): boolean {
    return App.vip.getPrivilegeByVipGradeAndType(App.vip.vipInfo.vipGrade, LEAVES) > 0;
  }

  /** The best monsters lead. */
  private lineUp(drift: readonly number[]): void {
    const monsters = drift
      .flatMap((monster) => templateOf(monsterStars, monster) ?? [])
      .sort((a, b) => (b.qua ?? 0) - (a.qua ?? 0));
    this.iconList = monsters.map(({ p6 }, place) => {
      const icon = this.paradeGp.addChild(GObj.create(MonsterIcon));
      const [column, row] = [Math.ceil((place + 1) / ROWS.length), place % ROWS.length];
      Object.assign(icon, { x: column * COLUMN - LEAN * row, y: ROWS[row] });
      Object.assign(icon, { icon: IconManager.getMonsterIcon(p6), uid: this.monsterParadeVo?.uid });
      later(icon, 100 * Math.floor(10 * Math.random() + 5), () => icon.showFloat());
      return icon;
    });
    const columns = Math.ceil(monsters.length / ROWS.length);
    this.paradeGp.width = Math.max(columns - 1, 0) * COLUMN + WIDEST;
    this.paradeGp.x = -this.paradeGp.width;
    this.talk();
  }

  private talk(): void {
    for (const icon of this.iconList) icon.showContent();
  }

  private march(): void {
    const { paradeGp, streetGp } = this;
    paradeGp.x += PACE * App.enterFrame.steps;
    if (paradeGp.x < streetGp.width || this.countDown <= 0) return;
    paradeGp.x = -(paradeGp.width + BEHIND);
    this.talk();
  }

  private tick(): void {
    this.countDown = Math.max(0, this.endSecond - App.clock.serverSecond);
    this.timeLab.text = DateUtil.formatDateBySec5(this.countDown);
    if (this.countDown > 0) return;
    this.claim();
    // The last ones may still pass.
    if (this.getAward && this.paradeGp.x >= this.streetGp.width) this.over();
  }

  /** What watching brings, once for each parade, and only while somebody hears it. */
  private claim(skipped?: 0 | 1): void {
    const { monsterParadeVo: parade } = this;
    if (this.getAward || !parade || !App.socket.isConnected()) return;
    this.getAward = true;
    MonsterMsgProxy.sendAwardMonsterParade(parade.uid, parade.name, skipped);
  }

  private leave(): void {
    if (!this.isOwn) this.claim(this.leavesFreely ? 1 : 0);
    this.over();
  }

  private async openCard(): Promise<void> {
    const { uid = 0, name = '', sex = 0 } = this.monsterParadeVo ?? {};
    const player = Object.assign(new ChatVO(), { uid, name, sex });
    const card = await App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', player);
    if (!card || this.destory) return;
    card.removeFromParent();
    App.layer.addToLayer(card, LayerManager.STAGE_TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  private resize(): void {
    this.width = StageManager.stageWidth;
    this.height = StageManager.stageHeight;
  }
}
