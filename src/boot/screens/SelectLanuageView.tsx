/*
 * Offers a change of language through a button that folds a list out and in. The view starts
 * hidden and appears only when the loaded list holds more than one language. Picking a row sets
 * the language and then raises CHANGE, leaving the rest to whoever listens.
 */
import {
  ArrayCollection,
  type Button as ButtonView,
  Events,
  type Group as GroupView,
  type List as ListView,
} from '#engine';
import { Button, Group, List, rows, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { PanelGround } from '../look/index.ts';
import { chooseLanguage, type LanguageEntry, loadLanguages } from './languages.ts';
import { SelectLanuageVItem } from './SelectLanuageVItem.tsx';

/**
 * The list grows upwards: its lower edge lies 46 above the bottom of a view 40 high, so 6 above
 * the button.
 */
const look: SkinData = (
  <Skin width={110} height={40}>
    <Button id="switchBtn" kind="small" left={0} right={0} />
    <Group id="choice" right={0} bottom={46} visible={false}>
      <PanelGround />
      <List id="languageList" layout={rows({ gap: 4, padding: 10 })} />
    </Group>
  </Skin>
);

/** Changes the language on the server screen: a button that opens the list of languages over itself. Raises CHANGE. */
export class SelectLanuageView extends LoadingBaseUI {
  declare switchBtn: ButtonView;
  declare choice: GroupView;
  declare languageList: ListView;

  private readonly languages = new ArrayCollection<LanguageEntry>();

  constructor() {
    super('SelectLanuageView');
    this.skinName = look;
    this.visible = false;
  }

  override initView(): void {
    this.languageList.itemRenderer = SelectLanuageVItem;
    this.languageList.dataProvider = this.languages;
  }

  override initEvent(): void {
    this.switchBtn.addEventListener(Events.TOUCH_TAP, this.__switchHandler, this);
    this.languageList.addEventListener(Events.CHANGE, this.__changeHandler, this);
  }

  override initData(): void {
    // The default turns a missing list into an empty one, which leaves the view hidden. Nothing is
    // asked a second time here.
    loadLanguages((list = []) => {
      if (this.destory) return;
      // Gives -1 when the current language isn't in the list: then no row is selected and the
      // button has no label.
      const current = list.findIndex(({ type }) => type === LoadingConst.LANGUAGE);
      this.languages.replaceAll(list);
      // Follows replaceAll, because the index counts in the new list.
      this.languageList.selectedIndex = current;
      this.switchBtn.label = list[current]?.desc ?? '';
      // With one language there is nothing to switch.
      this.visible = list.length > 1;
    });
  }

  private __switchHandler(): void {
    this.choice.visible = !this.choice.visible;
  }

  private __changeHandler(): void {
    // Set before the event goes out, so that listeners already find the new language.
    chooseLanguage((this.languageList.selectedItem as LanguageEntry).type);
    this.dispatch(Events.CHANGE);
  }
}
