/*
 * Lays out the lotus tab, its three popups and their list items, and exports them by the names of
 * the classes that wear them. The ids are the link to the code: the popup of the dinner reads
 * nowLab or cardList as fields of the same name, so both sides have to change together.
 */
import {
  Button,
  CheckBox,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { Card, color, Empty, Gallery, NextArrow, Popup, RowList } from '#widgets/look/index';
import { LAND } from '../raising/land.ts';

/**
 * Shared by the popup rows and the dinner cards, so that they line up.
 */
const WIDTH = 392;

/**
 * The gallery ends 74 above the bottom, which leaves that strip to the costs and the two buttons.
 */
const lotus = (
  <Skin>
    <SceneButtons land={LAND} lined>
      <Button id="boxBtn" kind="entry" />
      <Button id="givesBtn" kind="entry" />
    </SceneButtons>
    <Gallery id="childList" requireSelection={false} top={0} bottom={74} />
    <Group left={2} bottom={16} width={90}>
      <Part is="CostLine" id="goodsLine" />
    </Group>
    <Button id="goodsBtn" kind="main" labelKey="children_wake" left={86} width={214} bottom={4} />
    <Group right={0} bottom={0} width={130} layout={rows({ gap: 2, align: 'center' })}>
      <Part is="CostLine" id="jadeLine" />
      <Button id="jadeBtn" kind="gold" width={130} />
    </Group>
  </Skin>
);

/**
 * The renderer is named by a string, which has to match a name that parts.ts registers.
 */
const gifts = (
  <Popup titleKey="child30">
    <List id="giftList" itemRenderer="ChildBornBoxItem" layout={rows({ gap: 8 })} />
  </Popup>
);

const gift = (
  <Skin width={WIDTH} height={66}>
    <Card fill padding={[12, 8]}>
      <Part is="AppellIcon" id="titleIcon" left={0} verticalCenter={0} width={150} height={42} />
      <Label id="countLab" style="text" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

const gives = (
  <Popup titleKey="children_gives_title">
    <RowList
      id="childList"
      itemRenderer="ChildAttriItem"
      gap={8}
      width={WIDTH}
      height={440}
      emptyKey="list_empty"
    />
  </Popup>
);

/**
 * Only a least height is set, so a row can grow with the lines of its text. The label starts at
 * 58, which is 14 to the right of the 44 wide picture.
 */
const attributes = (
  <Skin width={WIDTH} minHeight={78}>
    <Card left={0} right={0} padding={[12, 10]}>
      <Image id="titleImg" left={0} top={4} width={44} height={44} />
      <Label id="attriLab" style="text" size={17} left={58} top={4} width={308} lineSpacing={4} />
    </Card>
  </Skin>
);

/**
 * Four letters of 90 with three gaps of 10 make 390, which fits the 392 of the popup. Two rows of
 * 112 with one gap make 234, just under the 236 at which the list begins to scroll.
 */
const dinner = (
  <Popup titleKey="children_dinner">
    <Label textKey="children_dinner_note" style="quiet" width={WIDTH} textAlign="center" lineSpacing={3} />
    <Card width={WIDTH} height={82}>
      <Label id="nowLab" style="number" size={34} horizontalCenter={-90} top={0} />
      <NextArrow size={28} horizontalCenter={0} top={6} />
      <Label id="nextLab" style="number" size={34} textColor={color.good} horizontalCenter={90} top={0} />
      <Label id="lentLab" style="quiet" size={16} horizontalCenter={0} bottom={0} />
    </Card>
    <Group width={WIDTH} minHeight={100}>
      <Scroller left={0} right={0} top={0} maxHeight={236} horizontal="off">
        <List id="cardList" itemRenderer="ChildGoodsItem" layout={tiles({ columns: 4, gap: 10 })} />
      </Scroller>
      <Empty textKey="children_no_letters" />
    </Group>
    <Button id="feedBtn" kind="main" width={260} />
  </Popup>
);

/**
 * tipImg is a label that lies over the goods, and it takes no touches, so that a tap on it is not
 * caught there.
 */
const letter = (
  <Skin width={90} height={112}>
    <Card fill padding={[0, 0]}>
      <Part is="GoodsItemView" id="item" horizontalCenter={0} top={6} />
      <CheckBox id="checkBox" horizontalCenter={0} bottom={2} />
      <Label
        id="tipImg"
        textKey="children_by"
        style="gold"
        size={14}
        stroke={3}
        horizontalCenter={0}
        top={56}
        touchEnabled={false}
      />
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  ChildBornView: lotus,
  ChildBornBoxPopui: gifts,
  ChildBornBoxItem: gift,
  ChildGivesPopui: gives,
  ChildAttriItem: attributes,
  ChildNutritionPop: dinner,
  ChildGoodsItem: letter,
};
