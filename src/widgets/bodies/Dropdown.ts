import {
  ArrayCollection,
  type DisplayObject,
  Events,
  type ItemEvent,
  type List,
  type ToggleButton,
} from '#engine';
import { BaseUI } from '../base/BaseUI.ts';
import { type Choice, ChoiceCell } from './ChoiceCell.ts';

/** Something to choose from a list that folds away. */
export interface DropdownChoice extends Choice {
  /** What the button says once it is chosen, if not the same. */
  label?: string;
}

/**
 * Shows what was chosen, and offers the others on a tap, the one given up last at their end. Raises CHANGE when the player
 * chooses. Its list lies over what follows below, so it stands last in its skin:
 *
 *     <Part is="Dropdown" id="gradeFilter" width={120} />
 *     this.gradeFilter.choices = grades.map((grade) => ({ grade, text: … }));
 */
export class Dropdown<T extends DropdownChoice = DropdownChoice> extends BaseUI {
  declare openBtn: ToggleButton;
  declare listGroup: DisplayObject;
  declare choiceList: List;
  private readonly others = new ArrayCollection<T>();
  private current: T | undefined;

  /** All of them. The first one is chosen. */
  set choices([first, ...others]: readonly T[]) {
    this.current = first;
    this.others.replaceAll(others);
    this.initData();
  }

  get chosen(): T | undefined {
    return this.current;
  }

  set chosen(choice: T | undefined) {
    const before = this.current;
    if (!choice || choice === before) return;
    this.current = choice;
    const others = this.others.source.filter((one) => one !== choice);
    this.others.replaceAll(before ? [...others, before] : others);
    this.initData();
  }

  /** Folds the list away. */
  close(): void {
    this.openBtn.selected = this.listGroup.visible = false;
  }

  override initView(): void {
    this.choiceList.dataProvider = this.others;
    this.close();
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.CHANGE, () => (this.listGroup.visible = this.openBtn.selected));
    this.choiceList.addEventListener(Events.ITEM_TAP, ({ item }: ItemEvent) => {
      this.close();
      this.chosen = item as T;
      this.dispatch(Events.CHANGE);
    });
  }

  override initData(): void {
    if (this.initFinish) this.openBtn.label = this.current?.label ?? this.current?.text ?? '';
  }
}

/** A row of the list. */
export class DropdownCell extends ChoiceCell {}
