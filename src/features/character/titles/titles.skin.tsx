/*
 * Lays out the titles page, one row of its list and the preview popup. Code elsewhere reaches the
 * parts by their ids, as the tests do with wearBtn and gradeBtn, so an id may only change together
 * with its users. The skins hold no state: texts, pictures and what is shown are set from outside.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';
import { SCENE } from '#widgets/personal/looks/index';

const WIDTH = 444;
/** From the top of the page to the top of the frame's scene. */
const SCENE_ABOVE = SCENE + 72;

/**
 * The first group lies above the page with a negative top, over the frame's scene, and takes no
 * touches. Below it the strips follow closely: power down to 34, groups from 38 to 88, titles from
 * 94. The list's scroller is 6 wider than the page and the list's padding takes 6 back, so rows
 * keep their width of 444.
 */
const view = (
  <Skin width={WIDTH}>
    <Group left={0} right={0} top={-SCENE_ABOVE} height={SCENE} touchEnabled={false} touchChildren={false}>
      <Part is="SubjectView" id="ownView" x={336} y={SCENE - 4} tall={112} />
      <Part is="AppellIcon" id="titleIcon" x={261} y={2} />
      <Label id="nameLab" style="scene" size={30} maxLines={1} shrinks maxWidth={230} left={6} bottom={16} />
    </Group>
    <Group left={0} top={0} height={34}>
      <Part is="PowerView" id="fightView" />
    </Group>
    <Scroller id="groupScroller" left={-2} right={-8} top={38} height={50} vertical="off">
      <Group id="groupBar" layout={columns({ gap: 8, padding: { top: 8, left: 2, right: 10 } })} />
    </Scroller>
    <Scroller id="titleScroller" left={0} right={-6} top={94} bottom={0} horizontal="off">
      <List id="titleList" layout={rows({ gap: 8, padding: { top: 5, right: 6 } })} />
    </Scroller>
  </Skin>
);

/**
 * The contentGroup starts at 98 and ends at 184, while the row is 105 high, so a row that shows it
 * has to be made taller.
 */
const item = (
  <Skin width={WIDTH} height={105}>
    <Card fill />
    <Part is="AppellIcon" id="titleIcon" left={8} top={10} />
    <Rectangle
      id="shadeImg"
      left={10}
      top={12}
      width={146}
      height={38}
      radius={16}
      color={0x10171e}
      fillAlpha={0.62}
      touchEnabled={false}
    />
    <Group left={170} top={12} height={38} layout={columns({ gap: 8, align: 'middle' })}>
      <Image id="wornImg" source="goods_json.cell_worn_png" width={22} height={22} />
      <Label id="gradeLab" style="gold" size={19} />
    </Group>
    <Group right={10} top={12} layout={columns({ gap: 8, align: 'middle' })}>
      <Button id="wearBtn" kind="small" />
      <Button id="switchBtn" kind="small" minWidth={40} width={40} />
    </Group>
    <Label id="attrLab" style="text" size={17} left={14} right={120} top={64} maxLines={1} />
    <Label id="capLab" style="gold" right={14} top={64} />
    <Group id="contentGroup" left={14} right={10} top={98} height={86}>
      <Label id="descLab" style="text" size={17} left={0} right={0} top={4} />
      <Label id="dateLab" style="quiet" left={0} bottom={8} />
      <Group right={0} bottom={2} layout={columns({ gap: 8 })}>
        <Button id="maxPreview" kind="small" labelKey="public117" />
        <Button id="gradeBtn" kind="smallPrimary" labelKey="public008" />
      </Group>
    </Group>
  </Skin>
);

const preview = (
  <Popup titleKey="appell25">
    <Card width={368} height={320}>
      <Part is="SubjectView" id="ownView" x={184} y={286} tall={200} />
      <Part is="AppellIcon" id="titleIcon" horizontalCenter={0} top={18} />
    </Card>
    <Label id="nameLab" style="heading" />
  </Popup>
);

/**
 * AppellView and AppellPreviewPopui are also the names under which feature.ts registers the tab
 * and the popup.
 */
export const skins: Record<string, SkinData> = {
  AppellView: view,
  AppellItem: item,
  AppellPreviewPopui: preview,
};
