/*
 * Lays out the places where children train and the popups in which a child is picked for one of
 * them. The skins are built once as plain data and exported under the names by which they are
 * asked for. Two lists name another skin of the same record as their row, so a renamed key has to
 * be renamed there too. The ids are the handles by which parts are found at run time.
 */
import {
  Button,
  CheckBox,
  Group,
  Image,
  Label,
  List,
  Part,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, GoodsGround, Popup, RedDot, RowList } from '#widgets/look/index';

/**
 * Shared by the popups and the row of a child, so that rows fill their list. The tiles fit as
 * well: three of 125 with two gaps of 8 take 391.
 */
const WIDTH = 392;

const places = (
  <Popup family="festival">
    <Label textKey="places_note" style="quiet" width={WIDTH} textAlign="center" />
    <List id="itemList" itemRenderer="ChildChooseItem" layout={tiles({ columns: 3, gap: 8 })} />
  </Popup>
);

const place = (
  <Skin width={125} height={170}>
    <GoodsGround radius={12} />
    <Image id="iconImg" width={76} height={76} horizontalCenter={0} top={16} touchEnabled={false} />
    <Label id="addImg" text="+" style="title" size={56} horizontalCenter={0} top={22} />
    <Group left={6} right={6} top={98} height={66}>
      <Label
        id="nameLab"
        style="text"
        size={16}
        width={113}
        textAlign="center"
        maxLines={3}
        horizontalCenter={0}
        top={0}
      />
      <Part is="TimeLabel" id="timeLab" style="quiet" size={14} width={113} textAlign="center" bottom={0} />
    </Group>
    <RedDot id="redImg" />
  </Skin>
);

/**
 * Both popups have the same ids and differ only in title and note; with false the note is left
 * out.
 */
const choose = (replaces: boolean): SkinData => (
  <Popup family="festival" titleKey={replaces ? 'places_replace_title' : 'places_choose_title'}>
    {replaces && <Label textKey="places_replace_note" style="quiet" />}
    <RowList id="itemList" itemRenderer="ChildChooseGoodsItem" gap={6} width={WIDTH} height={220} />
    <Button id="sureBtn" kind="main" width={260} labelKey="places_send" />
  </Popup>
);

const child = (
  <Skin width={WIDTH} height={76}>
    <Card fill padding={[8, 7]}>
      <Part is="GoodsItemView" id="item" verticalCenter={0} />
      <Label id="nameLab" style="text" left={76} verticalCenter={0} />
      <Label id="tipImg" textKey="places_away" style="gold" right={48} verticalCenter={0} />
      <CheckBox id="checkBox" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TenPrivilegeTypePopUi: places,
  ChildChooseItem: place,
  ChildChoosePopui: choose(false),
  ChildReplacePopui: choose(true),
  ChildChooseGoodsItem: child,
};
