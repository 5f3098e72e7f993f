/*
 * Shows the ranking of roses received: the first place on its own with its fans, the other places
 * in a list, and the player's own standing. Setting the activity, finishing the setup or a change
 * of records leads to updateMsg, which draws the ranking already known and asks for a newer one.
 * The reply comes back as an event and is drawn through the same path. From here the player can
 * give roses, call for them, or open the scores and the records.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { passes } from '#core/gates/passes';
import { askIfOlder } from '#core/net/askIfOlder';
import { sendOnce } from '#core/net/sendOnce';
import { keepNew } from '#core/ranks/askRank';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { GeneralRank, RankKey } from '#core/ranks/records';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type Button, Events, type Image, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import type { FirstPlace } from '#widgets/goals/FirstPlace';
import { CharmMsgProxy } from './CharmMsgProxy.ts';
import { CharmPlaceItem } from './CharmPlaceItem.ts';
import { CharmRankFansItem } from './CharmRankFansItem.ts';
import { CharmRecordPopUi } from './CharmRecordPopUi.ts';
import { CharmScorePopUi } from './CharmScorePopUi.ts';
import { CHARM_FRAME, giveRoses, isFeastOn, mayGive } from './giveRoses.ts';
import { type CharmEntry, CharmList, CharmOp, NEW_RANKING, VACANT } from './records.ts';

type SignButton = Button & { artImg: Image };

const FANS = 2;
const BACKGROUND = 'charmrank_bgs2';

/** Who has been given the most roses, with the two who gave them most of those, and all others. */
export class CharmRankView extends BaseUI {
  declare bgImg: ImageIcon;
  declare firstPlace: FirstPlace;
  declare timeLab: TimeLabel;
  declare fansList: List;
  declare rankList: List;
  declare myRankLab: Label;
  declare myValueLab: Label;
  declare sendBtn: Button;
  declare clickImg: SignButton;
  declare callUpBtn: SignButton;
  declare lookBtn: SignButton;

  /** Which list the page shows. */
  curType: number = CharmList.MAIN;
  /**
   * The entry shown in first place, kept so that the send button knows who gets the roses.
   */
  rankVo: CharmEntry | null = null;
  private _funnyVo: FunnyVo | null = null;
  private rankType: RankKey = '';
  private readonly fans = new ArrayCollection<CharmEntry>();
  private readonly places = new ArrayCollection<CharmEntry>();

  /** The activity. Without it there is nothing to show. */
  get funnyVo(): FunnyVo | null {
    return this._funnyVo;
  }

  /**
   * Each assignment redraws the page. One made before the parts are finished draws nothing, and
   * initData makes up for it.
   */
  set funnyVo(record: FunnyVo | null) {
    this._funnyVo = record;
    this.updateMsg();
  }

  override preData(record?: unknown): void {
    this.funnyVo = record as FunnyVo;
  }

  override initView(): void {
    this.fansList.itemRenderer = CharmRankFansItem;
    this.fansList.dataProvider = this.fans;
    this.rankList.itemRenderer = CharmPlaceItem;
    this.rankList.dataProvider = this.places;
    // Nobody is there yet.
    showPart(this.sendBtn, false);
    for (const [button, sign] of [
      [this.clickImg, 'present'],
      [this.callUpBtn, 'megaphone'],
      [this.lookBtn, 'scroll-unfurled'],
    ] as const)
      button.artImg.source = `icons/sign/${sign}.png`;
  }

  override initEvent(): void {
    this.listen(GEvent.GENERAL_RANK_UPDATE, this.__rankUpdateHandler);
    keepNew(this, () => this.updateMsg());
    this.listen([GEvent.GOODS_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateRed);
    this.listen(GEvent.FUNNY_TEMP_UPDATE, () => {
      // The record is fetched again by its id, since the update may have replaced it. If none is
      // found the old one stays, so the page isn't left without its activity.
      this.funnyVo = App.funny.findFunnyVoById(this._funnyVo?.id ?? 0) ?? this._funnyVo;
    });
    // The handlers are passed unbound; the last argument of addEventListener makes this page their
    // `this`.
    for (const [button, act] of [
      [this.sendBtn, this.__sendHandler],
      [this.clickImg, this.__clickImgHandler],
      [this.callUpBtn, this.__callUpHandler],
      [this.lookBtn, this.__lookHandler],
    ] as const)
      button.addEventListener(Events.TOUCH_TAP, act, this);
  }

  override initData(): void {
    this.updateMsg();
  }

  /** Shows the ranking that there is, and asks for a new one. */
  updateMsg(): void {
    if (!this._funnyVo || !this.initFinish) return;
    this.rankType = RankType.ROSE_CHARM_ROUGE_RANK;
    this.bgImg.source = IconManager.getCharmIcon(BACKGROUND);
    const known = App.rank.getGeneralRankByType(this.rankType);
    // Only an activity that exists is worth a request. With no ranking known yet there is no time
    // of receipt to compare, and what is known is drawn below without waiting for a reply.
    if (this._funnyVo.isExist)
      askIfOlder(known?.rtime, () => RankMsgProxy.sendGeneralRank(this.rankType), NEW_RANKING);
    if (known) this.__updateDataHandler(known);
    this.timeLab.countTo(this._funnyVo.endTime, { left: 'public050', over: 'public035' });
    showPart(this.callUpBtn, isFeastOn().test());
    this.updateRed();
  }

  /**
   * The event is shared by all rankings, so those of another type are passed over. Before the
   * first updateMsg the type is still empty.
   */
  private __rankUpdateHandler(type: RankKey): void {
    const known = type === this.rankType && App.rank.getGeneralRankByType(type);
    if (known) this.__updateDataHandler(known);
  }

  private __updateDataHandler({ rank, myrank = 0, myscore = 0 }: GeneralRank): void {
    const places = placesOf(rank, this.curType);
    // Cleared first, because with an empty ranking there is no first place to fill the fans again.
    this.fans.removeAll();
    if (places[0]) this.updateOne(places[0]);
    // The first place has its own display, so the list starts at the second.
    this.places.replaceAll(places.slice(1).sort(sortRank));
    const place = myrank > 0 ? myrank : Language.getString('public042');
    this.myRankLab.text = Language.getString('godKingRank_3', place);
    this.myValueLab.text = Language.getString('charm4', NumberUtil.toString(myscore, 1));
  }

  private updateOne(entry: CharmEntry): void {
    this.rankVo = entry;
    const { rank, name, score = 0, assistNum = 0, itemData = [] } = entry;
    // There are two rows whatever came. With a single fan the second row has only the three fixed
    // fields; having no name, it shows the score asked for. The fixed fields stand after the
    // spread and so win: rank 1 looks up that score, p1 leaves out the extra line break, and
    // colorType 1 picks the colours for this page.
    this.fans.replaceAll(
      Array.from({ length: FANS }, (_, index) => ({ ...itemData[index], rank: 1, p1: 1, colorType: 1 })),
    );
    // Needed only while nobody holds the place; the note then names this score instead of the
    // number of helpers.
    const need = App.charm.getRankScore(rank, CharmList.MAIN);
    this.firstPlace.show({
      player: name ? { ...entry, name } : undefined,
      value: Language.getString('charm15', score),
      note: name
        ? Language.getString('charm16', assistNum)
        : Language.getString('charm14', Color.B_S, need, rank),
    });
    // Hidden since initView, the button appears once there is an entry that may be given roses.
    showPart(this.sendBtn, mayGive(entry));
    this.updateRed();
  }

  private updateRed(): void {
    const { charmScoreVo } = App.funny;
    // The first dot marks a bag of the score activity that is ready to be taken, the second that
    // the player has roses to give. Goods and activity updates call this without redrawing the
    // ranking.
    showDot(this.clickImg, !!charmScoreVo?.isExist && charmScoreVo.hasReceiveBag);
    showDot(this.sendBtn, App.charm.hasRoses());
  }

  private __sendHandler(): void {
    if (this.rankVo) giveRoses(this.rankVo, this.rankType);
  }

  private __clickImgHandler(): void {
    App.ui.popup(CHARM_FRAME, CharmScorePopUi, App.funny.charmScoreVo);
  }

  /** Lets everybody know that roses are welcome. */
  private __callUpHandler(): void {
    const call = () => CharmMsgProxy.sendSendCharm(App.charm.levelId, { op: CharmOp.CALL });
    // The button was shown by an earlier test, and the feast may have ended since, so the gate is
    // asked again at the tap. The event awaited is the one CharmMsgProxy sends after storing a
    // list that isn't empty.
    if (passes(isFeastOn())) sendOnce(this, call, GEvent.CHARM_INFO_UPDATE);
  }

  private __lookHandler(): void {
    App.ui.popup(CHARM_FRAME, CharmRecordPopUi);
  }
}

const sortRank = (one: CharmEntry, other: CharmEntry) => one.rank - other.rank;

/** A place for each entry that came. Those that nobody holds look like the vacant entry. */
function placesOf(entries: readonly CharmEntry[], list: number): CharmEntry[] {
  // With entries of ranks 1, 3 and VACANT the result has three places: the first entry, a copy of
  // the vacant one as place 2, and the entry of rank 3. Without a vacant entry a gap holds just
  // its rank and list. Each place is a new object, so the ranking's own records aren't changed.
  const vacant = entries.find(({ rank }) => rank === VACANT);
  return entries.map((_, index) => {
    const rank = index + 1;
    return { ...(entries.find((entry) => entry.rank === rank) ?? vacant), rank, p2: list };
  });
}
