/*
 * Draws the season's land from `App.funny.seasonMainVo`, either locked before the start or with
 * its open places. `initData` builds everything and starts the countdown, while `showNext` only
 * moves the button to the first place where something waits. When the count to the start runs out,
 * `initData` runs again and unlocks the land.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import { ArrayCollection, type Button, type DisplayObject, Events, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TabLand } from '#widgets/base/TabLand';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { enterPlace, isWaiting, openPlaces, placeOf } from './places.ts';
import { THEMES, themeOf } from './themes.ts';

/** The season's land: its places, and the way to the one where something waits. */
export class SeasonFrame extends BaseUI {
  declare landImg: TabLand;
  declare lockView: DisplayObject;
  declare placeGroup: DisplayObject;
  declare placeList: List;
  declare goBtn: Button;
  declare doneLab: DisplayObject;
  private readonly places = new ArrayCollection<FunnyVo>();
  /**
   * Does nothing at first, so `count` can call it before any countdown exists.
   */
  private stopCount = () => {};

  override initView(): void {
    this.placeList.dataProvider = this.places;
  }

  override initEvent(): void {
    this.placeList.addEventListener(Events.ITEM_TAP, ({ item }) => enterPlace(item as FunnyVo));
    this.goBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Looked up at the tap, so the button follows the state of that moment rather than that of
      // the last drawing.
      const place = this.waiting;
      if (place) enterPlace(place);
    });
    this.listen(GEvent.FUNNY_TEMP_UPDATE, this.initData);
    // Progress, goods and ranks can change which place waits but not the list itself, so the
    // countdown and the land stay untouched.
    this.listen([GEvent.FUNNY_USER_UPDATE, GEvent.GOODS_UPDATE, GEvent.RANK_UPDATE_DATA], this.showNext);
  }

  override initData(): void {
    const { seasonMainVo: season } = App.funny;
    // Without a season the frame closes itself, and the return keeps the rest from reading a
    // missing record.
    if (!season?.isExist) {
      msgTip(Language.getString('public035'));
      GObj.disposeObject(this);
      return;
    }
    const theme = themeOf(Number(season.p1));
    // The tab is the theme's position in `THEMES`, so the order there must match the pictures of
    // the land.
    this.landImg.showTab(THEMES.indexOf(theme));
    setScene(this, { name: Language.getString(theme.name), beast: theme.beast });
    const isLocked = season.startTime > App.clock.serverSecond;
    showPart(this.lockView, isLocked);
    showPart(this.placeGroup, !isLocked);
    // Must come before `showNext`, which searches this list. A locked season empties it, so
    // neither the button nor the "done" label appears.
    this.places.replaceAll(isLocked ? [] : openPlaces());
    this.showNext();
    this.count(season, isLocked);
  }

  /** Where something waits; the first of these places. */
  private get waiting(): FunnyVo | undefined {
    return this.places.source.find(isWaiting);
  }

  private showNext(): void {
    const place = this.waiting && placeOf(this.waiting);
    showPart(this.goBtn, !!place);
    showPart(this.doneLab, !place && this.places.length > 0);
    if (place) this.goBtn.label = Language.getString('season_go', Language.getString(place.label));
  }

  /** To the beginning of the season, and then to its end. */
  private count({ startTime, endTime }: FunnyVo, isLocked: boolean): void {
    // `initData` runs more than once in the life of the frame; without this stop, an older
    // countdown would go on writing to the same texts.
    this.stopCount();
    const note = Language.getString(isLocked ? 'season_begins' : 'season_ends');
    this.stopCount = countdown(
      this,
      isLocked ? startTime : endTime,
      (seconds) =>
        setScene(
          this,
          seconds > 0
            ? { note, value: DateUtil.formatDateBySec4(seconds) }
            : { note: Language.getString('season_over'), value: '' },
        ),
      () => isLocked && this.initData(),
    );
  }
}
