/*
 * Lets the player choose among the devils and shows the chosen one's scene, goods, life and
 * countdown. A choice sets curVo, and updateView draws everything from it; afterwards the
 * heartbeat renews the countdown and the buttons, and the boss event renews the life. The state of
 * the bosses isn't kept here but read from App.monsterCamp.devilBossInfo by tid. The view asks the
 * server for it when the hunt opens or closes and after a reconnection.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { areOpen } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { askRank } from '#core/ranks/askRank';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  type ProgressBar,
} from '#engine';
import { prepareBy } from '#hud/base/growing';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDue } from '#widgets/base/dots';
import { tabEvents } from '#widgets/base/tabs';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { showPart } from '#widgets/dialogs/showPart';
import { type SceneView, setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { LastRound } from '#widgets/goals/LastRound';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { devilGates, enterDevil } from '../entry.ts';
import { MonsterCampMsgProxy } from '../MonsterCampMsgProxy.ts';
import type { MonsterCampVo } from '../MonsterCampVo.ts';
import { DEVIL_RANK, Preview } from '../rules.ts';

const AUCTIONS = 1084;

/** The devils that families hunt at certain hours: how one stands, what it brings, and the way to it. */
export class MonsterDevilView extends BaseUI {
  declare itemList: List;
  declare preGroup1: PreviewList;
  declare preGroup2: PreviewList;
  declare proBar: ProgressBar;
  declare proLab: Label;
  declare countDownLab: Label;
  declare challengeBtn: Button;
  declare prepareBtn: Button;
  declare hadKill: DisplayObject;
  declare helpBtn: Button;
  declare auctionBtn: Button;
  declare sceneView: SceneView;
  declare lastRound: LastRound;
  private mcVos: readonly MonsterCampVo[] = [];
  private curVo: MonsterCampVo | undefined;
  /**
   * Undefined until the first heartbeat handler has run. It then differs from true and false
   * alike, so the first run asks for the bosses in either case.
   */
  private wasOpen: boolean | undefined;
  private readonly names = new ArrayCollection<Choice>([]);

  override initView(): void {
    this.itemList.dataProvider = this.names;
    this.setMcVO(App.monsterCamp.getDevilList());
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__listChangedHandler, this);
    // Reads curVo at the moment of the tap, so one handler serves whichever devil is chosen.
    this.onTap(this.challengeBtn, () => this.curVo && enterDevil(this.curVo));
    prepareBy(this.prepareBtn);
    this.onTap(this.helpBtn, () =>
      App.ui.popup(UIConst.MONSTER_CAMP, HelpDescFrame, null, HelpType.MONSTER_DEVIL),
    );
    this.onTap(this.auctionBtn, () => isopen(AUCTIONS, true) && App.ui.open(UIConst.AUCTION));
    this.listen(GEvent.MONSTER_DEVIL_BOSS, this.__bossUpdateHandler);
    this.listen(KsEvent.HEARTBEAT, this.__heartHandler);
    // A server that has begun anew doesn't know who looks on.
    this.listen(KsEvent.GAME_RECONNECTION, this.askForBosses);
    this.lastRound.isEqual = true;
    const rule = () => RedPointUtils.checkAuctionRedPoint();
    askRank(this, DEVIL_RANK, (rank) => {
      // The score of an entry in this ranking is the tid of a devil and no number of points. A tid
      // that isn't in the list gives an empty name.
      const nameOf = (devil = 0) => this.mcVos.find(({ tid }) => tid === devil)?.templateInfo.name ?? '';
      this.lastRound.show(Language.getString('camps_last_owners'), rank?.list, ({ score }) => nameOf(score));
    });
    dots(this, { on: this.auctionBtn, rule, events: tabEvents(UIConst.AUCTION) });
  }

  setMcVO(devils: readonly MonsterCampVo[]): void {
    this.mcVos = devils;
    // Before the view is ready the devils are just stored, and initData draws them later.
    // Afterwards a new list is drawn at once.
    if (this.initFinish) this.initData();
  }

  override initData(): void {
    this.names.replaceAll(this.mcVos.map(({ templateInfo }) => ({ text: templateInfo.name })));
    // A new list goes back to its first devil, since an old index might point at another one or
    // past the end.
    this.itemList.selectedIndex = 0;
    this.__listChangedHandler();
  }

  private askForBosses(): void {
    MonsterCampMsgProxy.getDevilBossInfo(App.family.info.bossUid);
  }

  private __listChangedHandler(): void {
    // An empty list gives undefined here, and the methods that draw a devil then return without
    // touching the screen.
    this.curVo = this.mcVos[this.itemList.selectedIndex];
    this.updateView();
  }

  updateView(): void {
    if (!this.curVo) return;
    const { layerCount, templateInfo } = this.curVo;
    setScene(this, { name: templateInfo.name, beast: String(templateInfo.res ?? ''), scale: 1.25 });
    this.preGroup1.goods = TemplateManager.getPreviewGInfo(Preview.DEVIL_ALL, layerCount);
    this.preGroup2.goods = TemplateManager.getPreviewGInfo(Preview.DEVIL_OWNER, layerCount);
    // Both handlers are run by hand. Otherwise the countdown, the buttons and the life would still
    // be those of the devil chosen before, until the next event.
    this.__heartHandler();
    this.__bossUpdateHandler();
  }

  /** The time until the devils leave or come, and whether this one can be fought. */
  private __heartHandler(): void {
    const { monsterCamp: camp, clock } = App;
    if (!this.curVo) return;
    const { openDay } = this.curVo;
    const isKnown = openDay <= DateUtil.getDayNumber2();
    // A devil whose day hasn't come counts as closed even during a hunt. With openDay 10 on day 8
    // the label names the day and the prepare button shows.
    const isOpen = isKnown && camp.isDevilOpen();
    const left = camp.getDevilEndTime() - clock.serverSecond;
    // Compared with 0 exactly: a devil without news has undefined here and counts as alive.
    const isDead = camp.devilBossInfo[this.curVo.tid]?.hp === 0;
    this.countDownLab.text = isKnown
      ? Language.getString(isOpen ? 'moncamp60' : 'moncamp59', DateUtil.format1(left))
      : Language.getString('public037', Language.getString('moncamp12', openDay));
    // Three cases that exclude one another: open and alive shows the challenge, open and dead the
    // note of the kill, closed the button to prepare.
    showPart(this.challengeBtn, isOpen && !isDead);
    showDue(this.challengeBtn, areOpen(...devilGates(this.curVo)));
    showPart(this.prepareBtn, !isOpen);
    this.lastRound.standInFor(!isOpen, this.sceneView);
    showPart(this.hadKill, isOpen && isDead);
    // Asks on a change and not on each beat. The old value must be replaced after the comparison,
    // or no change would be seen.
    if (isOpen !== this.wasOpen) this.askForBosses();
    this.wasOpen = isOpen;
  }

  private __bossUpdateHandler(): void {
    if (!this.curVo) return;
    // Without news the life is 1 of 1, a full bar. With 250 of 1000 the bar gets 25 and the label
    // 25.00.
    const { hp = 1, inithp = 1, fnum = 0 } = App.monsterCamp.devilBossInfo[this.curVo.tid] ?? {};
    const life = (hp / inithp) * 100;
    setScene(this, { note: Language.getString('moncamp58', fnum) });
    this.proBar.value = life;
    this.proLab.text = Language.getString('public096', life.toFixed(2));
  }
}
