/*
 * Shows three lists of rose records from App.charm in one list, picked by a row of choices. The
 * index of the choice is the index into LISTS, so both follow its order.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { Choice } from '#widgets/bodies/ChoiceCell';
import { CharmRecordItem, type RecordLine } from './CharmRecordItem.ts';

/** The lists, by the keys of their names. */
const LISTS = [
  ['charm_received', 'getList'],
  ['charm_given', 'sendList'],
  ['charm_wanted', 'referrerArr'],
] as const;

/** Who has given the player roses, who got some, and who would like some. */
export class CharmRecordPopUi extends PopUI {
  declare choiceList: List;
  declare recordList: List;
  private readonly lines = new ArrayCollection<RecordLine>();

  override initView(): void {
    this.choiceList.dataProvider = new ArrayCollection(
      LISTS.map(([key]): Choice => ({ text: Language.getString(key) })),
    );
    // Opens on the first list that has something: with only sendList filled that is index 1. When
    // all are empty findIndex gives -1, which is raised to 0.
    this.choiceList.selectedIndex = Math.max(
      0,
      LISTS.findIndex(([, list]) => App.charm[list].length > 0),
    );
    this.recordList.itemRenderer = CharmRecordItem;
    this.recordList.dataProvider = this.lines;
  }

  override initEvent(): void {
    this.choiceList.addEventListener(Events.CHANGE, this.initData, this);
    this.listen(GEvent.CHARM_INFO_UPDATE, this.initData);
  }

  override initData(): void {
    // The kind travels with each record, since the renderer picks its sentence by it.
    const [, kind] = LISTS[Math.max(0, this.choiceList.selectedIndex)];
    this.lines.replaceAll(App.charm[kind].map((record) => ({ kind, record })));
  }
}
