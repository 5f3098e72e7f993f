/*
 * Fills the camp screen: the family's theme, a gallery of beasts with the goods of the chosen one,
 * and either the button to ride out or the one to prepare. The screen keeps no state of its own.
 * Its show methods read quarry(), currentTheme() and App.familyHunter anew, first from initData,
 * later when another beast is chosen, when the family's info changes or at a heartbeat.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { inFamily } from '#core/gates/gates';
import { areOpen } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { prepareBy } from '#hud/base/growing';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { FamilyObiterRank } from './FamilyObiterRank.ts';
import { FamiyThemePopui } from './FamiyThemePopui.ts';
import { quarry } from './quarry.ts';
import { goHunting } from './rules.ts';
import { currentTheme } from './themes.ts';

/** The hunters' camp: when the family rides out, what counts today, and the way there. */
export class FamilyObiterFrame extends BaseUI {
  declare themeGroup: DisplayObject;
  declare themeIcon: ImageIcon;
  declare themeLab: Label;
  declare effectLab: Label;
  declare beastList: List;
  declare dropList: PreviewList;
  declare rankBtn: Button;
  declare huntBtn: Button;
  declare prepareBtn: Button;

  override initEvent(): void {
    this.themeGroup.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(null, FamiyThemePopui, null, App.familyHunter.damageTheme),
    );
    this.rankBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, FamilyObiterRank));
    this.huntBtn.addEventListener(Events.TOUCH_TAP, goHunting);
    prepareBy(this.prepareBtn);
    this.beastList.addEventListener(Events.CHANGE, this.showDrops, this);
    this.listen(KsEvent.HEARTBEAT, this.showTime);
    this.listen(GEvent.FAMILY_INFO_UPDATE, this.showTheme);
    // The heartbeat is among the events so that the dot also goes out when the hours end or the
    // last paid ride is used up, without a message of its own.
    const events = [GEvent.FAMILY_HUNTER_RED_POINT, KsEvent.HEARTBEAT];
    dots(this, { on: this.huntBtn, rule: () => App.familyHunter.isDue(), events });
  }

  override initView(): void {
    // The gallery keeps the order of quarry(), because showDrops uses selectedIndex to find the
    // beast there again. Quality rises with the place: 3 for the first, 4 for the second.
    const beasts = quarry().map(({ name, res }, index) => ({ name, beast: String(res), quality: 3 + index }));
    this.beastList.dataProvider = new ArrayCollection<GalleryLook>(beasts);
  }

  override initData(): void {
    this.showDrops();
    this.showTheme();
    this.showTime();
  }

  /** What the chosen beast leaves. */
  private showDrops(): void {
    // An index that fits no beast, as when none is chosen, gives an empty pre instead of an error.
    const { pre = '' } = quarry()[this.beastList.selectedIndex] ?? {};
    this.dropList.goods = goodsList(String(pre));
  }

  private showTheme(): void {
    const theme = currentTheme();
    // Without a theme the whole group disappears, and with it the tap that opens the theme's
    // popup.
    this.themeGroup.visible = !!theme;
    if (!theme) return;
    this.themeIcon.source = theme.icon;
    this.themeLab.text = theme.name;
    this.effectLab.text = theme.effect;
  }

  private showTime(): void {
    const { hours } = App.familyHunter;
    const isOpen = App.familyHunter.checkIsOpen();
    // One of the two buttons is shown at a time. A hunter without a family still sees the ride
    // button during the hours, but in the state 'later'.
    showPart(this.huntBtn, isOpen);
    this.huntBtn.skinState = areOpen(inFamily) ? undefined : 'later';
    showPart(this.prepareBtn, !isOpen);
    // The hours are today's, so once the hunt is over this is negative, and adding a day before
    // the remainder leads to tomorrow's start. With a start at 20:00, 18:30 gives 5400 seconds;
    // 21:30 gives -5400, which becomes 81,000, or 22.5 hours.
    const until = Math.floor(((hours?.start ?? 0) - App.clock.serverTime) / 1000);
    const seconds = isOpen ? App.familyHunter.getEndSecond() : (until + DAY_SECONDS) % DAY_SECONDS;
    setScene(this, {
      note: Language.getString(isOpen ? 'hunt_open' : 'hunt_opens'),
      value: DateUtil.formatDateBySec5(seconds),
    });
  }
}
