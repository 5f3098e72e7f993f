/*
 * Lays out the page of heads, with a preview of head, emblem and title, four page buttons and the
 * emblem's two boxes. The emblem spans 92 to 124 across and so laps over the right edge of the
 * cell, which ends at 116. HeadView finds btn1 to btn4 by number.
 */
import { CheckBox, Group, Image, Label, Part } from '#engine/skin/parts';
import { LookPage } from './lookPage.tsx';

export default (
  <LookPage
    preview={
      <Group width={128} height={160}>
        <Part is="HeadCell" id="headItem" width={104} height={104} left={12} top={12} />
        <Image
          id="emblemImg"
          source="unique_json.unique_emblem_png"
          width={32}
          height={32}
          left={92}
          top={90}
        />
        <Part is="ImageIcon" id="titleImg" height={32} bottom={0} horizontalCenter={0} />
      </Group>
    }
    pages={{ btn1: 'looks_common', btn2: 'looks_seasons', btn3: 'looks_honours', btn4: 'looks_nobles' }}
    list={{ id: 'itemList1', itemRenderer: 'HeadImageItem' }}
    columns={4}
    rowHeight={124}
    extra={[
      <Label id="emblemLab" textKey="looks_emblem" style="gold" />,
      <CheckBox id="checkBox1" labelKey="unique03" />,
      <CheckBox id="checkBox2" labelKey="unique02" />,
    ]}
  />
);
