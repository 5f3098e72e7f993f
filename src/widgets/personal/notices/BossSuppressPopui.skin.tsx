/*
 * Holds a centred description and a list of BossSupBtn cells, four to a row, sized to that
 * button's own 84 by 96.
 */
import { Label, List, tiles } from '#engine/skin/parts';
import { Popup } from '#widgets/look/index';

export default (
  <Popup family="battle" titleKey="sup7">
    <Label id="descLab" style="quiet" width={340} textAlign="center" lineSpacing={4} />
    <List
      id="btnList"
      itemRenderer="BossSupBtn"
      layout={tiles({ columns: 4, columnWidth: 84, rowHeight: 96, gap: 8 })}
    />
  </Popup>
);
