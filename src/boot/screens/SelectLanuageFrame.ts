/*
 * Runs the choice of a language as a chain in which each step starts the next. The callback given
 * with the last picture sets the artwork and asks for the languages, and their arrival fills the
 * list. The first row to appear is then selected, which brings up title and button. Confirming
 * stores the choice, runs callFun and disposes the window. Replies may come after disposal, so
 * they check destory before touching anything.
 */
import { ArrayCollection, Events, type Image, type Label, type List } from '#engine';
import { LoadingAlert } from '../base/LoadingAlert.ts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { complete } from '../base/viewHooks.ts';
import { loadingText } from '../loadingText.ts';
import { PictureQueue } from '../login/PictureQueue.ts';
import { chooseLanguage, type LanguageEntry, loadLanguages } from './languages.ts';
import type { PictureButton } from './pictureButton.tsx';
import { selectLanguageLook } from './SelectLanuageFrame.look.tsx';
import { type LanguageItem, SelectLanuageItem } from './SelectLanuageItem.ts';

const FOLDER = 'eui_asset/SelectLanguage/';

/** Asks for the language when nobody else knows it. Nothing else loads before. */
export class SelectLanuageFrame extends LoadingBaseUI {
  private static inst: SelectLanuageFrame | undefined;

  declare backImg: Image;
  declare titleTxt: Label;
  declare languageList: List;
  declare openBtn: PictureButton;

  /** Runs when the player has chosen. */
  callFun: (() => void) | undefined;
  /**
   * The receiver callFun is called with. Both are set from outside and cleared by dispose.
   */
  thisObj: unknown;
  private readonly pictures = new PictureQueue();
  private readonly languages = new ArrayCollection<LanguageItem>();

  constructor() {
    super('SelectLanuageFrame');
    SelectLanuageFrame.inst ??= this;
    this.skinName = selectLanguageLook;
    this.horizontalCenter = this.verticalCenter = 0;
  }

  static get instance(): SelectLanuageFrame {
    return SelectLanuageFrame.inst ?? complete(new SelectLanuageFrame());
  }

  override initView(): void {
    this.languageList.itemRenderer = SelectLanuageItem;
    this.languageList.dataProvider = this.languages;
    this.pictures.load('framebg', `${FOLDER}select_lanuage_bg.png`);
    this.pictures.load('frameopenbtn', `${FOLDER}select_lanuage_btn.png`);
    this.pictures.load('itembtn1', `${FOLDER}select_lanuage_item1.png`);
    // Only this load has a callback, though picturesCame and loadCount between them read all four
    // pictures.
    this.pictures.load('itembtn2', `${FOLDER}select_lanuage_item2.png`, () => this.picturesCame());
  }

  override initEvent(): void {
    this.languageList.addEventListener(Events.CHANGE, this.__changeHandler, this);
    // The selection waits for a row to exist, because __changeHandler paints the rows it finds.
    // Once is enough: rows added later must not throw away the player's choice.
    this.languageList.once(Events.CHILD_ADDED, this.__firstRowHandler, this);
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__confirmHandler, this);
  }

  /** Fills the list. */
  loadCount(list: LanguageEntry[]): void {
    if (this.destory || !list.length) return;
    const [item1, item2] = [this.pictures.get('itembtn1'), this.pictures.get('itembtn2')];
    // Each row gets a copy of its entry with both textures added, so the loaded entries stay as
    // they were.
    this.languages.replaceAll(list.map((entry) => ({ ...entry, item1, item2 })));
  }

  override dispose(): void {
    if (this.destory) return;
    // Another instance may hold the field, since the constructor keeps the first one.
    if (SelectLanuageFrame.inst === this) SelectLanuageFrame.inst = undefined;
    this.callFun = this.thisObj = undefined;
    this.languages.dispose();
    super.dispose();
    // Comes after the view's own disposal, as its images draw these textures.
    this.pictures.dispose();
  }

  private picturesCame(): void {
    this.backImg.source = this.pictures.get('framebg');
    this.openBtn.face.source = this.pictures.get('frameopenbtn');
    this.askLanguages();
  }

  /**
   * Hands itself to the alert as the handler, so a failed or empty reply can be followed by any
   * number of new attempts.
   */
  private askLanguages(): void {
    loadLanguages((list) => {
      if (this.destory) return;
      if (list?.length) this.loadCount(list);
      else
        LoadingAlert.show(
          loadingText('连接失败，点击"确定"重新连接'),
          '',
          LoadingAlert.YES,
          this.askLanguages,
          this,
        );
    });
  }

  private __firstRowHandler(): void {
    this.languageList.selectedIndex = 0;
    // Called directly, so that title, button and rows are right whether or not the assignment
    // raises CHANGE.
    this.__changeHandler();
  }

  private __changeHandler(): void {
    const { selectedIndex, selectedItem } = this.languageList;
    // Compares itemIndex and not the place among the children: the list is virtual, so its
    // children need not be all the items, nor in their order.
    for (const row of this.languageList.children as readonly SelectLanuageItem[])
      row.updateStates(row.itemIndex === selectedIndex ? 2 : 1);
    // With nothing selected both texts become empty and the button is hidden below.
    const { title = '', label = '' } = (selectedItem ?? {}) as LanguageItem;
    this.titleTxt.text = title;
    this.openBtn.label = label;
    this.openBtn.visible = selectedIndex >= 0;
  }

  private __confirmHandler(): void {
    const chosen = this.languageList.selectedItem as LanguageItem | undefined;
    if (!chosen) return;
    // The order matters: the language is set before callFun runs, and dispose comes last because
    // it clears callFun.
    chooseLanguage(chosen.type);
    this.callFun?.call(this.thisObj);
    this.dispose();
  }
}
