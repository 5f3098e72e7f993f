/*
 * Lays out the panels, popups and list rows of the immortal suit as skin data. Each constant is
 * one layout, and the record at the end assigns it to a class by name. The ids are the link to the
 * code: they match the fields that the classes declare, so the two have to be renamed together.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Laurels,
  MainAction,
  Popup,
  RedDot,
  RowList,
  Showcase,
} from '#widgets/look/index';
import { raiseWithMaster, suitBody } from '../core/body.tsx';

/**
 * Common width of the popup contents; rows and pictures are measured from it.
 */
const WIDTH = 390;

const merge = raiseWithMaster('immortal_merge');

/**
 * The master button ends at 150 and the raise button begins at 162, which leaves a gap of 12.
 */
const step = (
  <Skin>
    <Part is="NowNext" id="nowNext" left={0} right={0} top={0} height={76} />
    <Part is="CostLine" id="costLine" top={86} horizontalCenter={0} />
    <Button id="masterBtn" labelKey="ssuit48" left={0} width={150} bottom={9} />
    <Part is="RaiseButton" id="raiseBtn" kind="main" labelKey="public008" left={162} right={0} bottom={0} />
  </Skin>
);

/**
 * requireSelection keeps one place chosen, which the button below then refers to.
 */
const enchant = (
  <Skin>
    <List
      id="placeList"
      itemRenderer="EnchantPlaceItem"
      requireSelection
      left={0}
      top={4}
      layout={columns({ gap: 9 })}
    />
    <MainAction id="enchantBtn" labelKey="immortal_enchant" />
  </Skin>
);

const place = (
  <Skin width={142} height={92}>
    <Card fill />
    <Group horizontalCenter={0} verticalCenter={0} layout={rows({ gap: 6, align: 'center' })}>
      <Label id="qualityLab" style="gold" />
      <Label id="attrLab" style="text" size={17} maxWidth={130} maxLines={1} shrinks />
    </Group>
    <Chosen />
    <RedDot id="dotImg" />
  </Skin>
);

/**
 * Has no title key because PartUpPopUI writes the title itself from the deed and the part. The
 * laurels and the raise button are both laid out here, and draw shows one or the other.
 */
const part = (
  <Popup>
    <Part is="GrowthCell" id="cell" />
    <Part is="NowNext" id="nowNext" width={WIDTH} height={76} />
    <Part is="CostLine" id="costLine" />
    <Part is="RaiseButton" id="upgradeBtn" kind="primary" />
    <Laurels id="maxGradeLab" textKey="ssuit22" />
  </Popup>
);

/**
 * Rows of 32 with a gap of 2 take 34 each, so the height of 204 has room for six of them.
 */
const master = (
  <Popup titleKey="ssuit48">
    <Part is="NowNext" id="nowNext" width={WIDTH} height={84} />
    <RowList id="itemList" itemRenderer="EvoluSuitItem" gap={2} width={WIDTH} height={204} />
    <Part is="RaiseButton" id="upgradeBtn" kind="primary" />
    <Laurels id="maxGradeLab" textKey="ssuit42" />
  </Popup>
);

const grade = (
  <Skin width={WIDTH} height={32}>
    <Label id="gradeLab" style="text" left={10} verticalCenter={0} />
    <Label id="descLab" style="text" left={110} verticalCenter={0} />
  </Skin>
);

/**
 * The label may grow to 62, and with 4 on each side a tile comes to 70 at most; four of these and
 * three gaps of 6 make 298, which fits the 306 of the list.
 */
const choice = (
  <Skin minWidth={68} height={34}>
    <Rectangle
      fill
      radius={8}
      color={0x1a242d}
      lineColor={0x4a5763}
      states={{ selected: { color: 0x1d4f47, lineColor: color.good } }}
    />
    <Group layout={columns({ padding: { left: 4, right: 4 } })} horizontalCenter={0} verticalCenter={0}>
      <Label id="nameLab" style="text" size={15} maxWidth={62} maxLines={1} shrinks />
    </Group>
  </Skin>
);

/**
 * One line of choices: a label of 76, a gap of 8 and a list of 306 add up to the 390 of WIDTH. The
 * id has to be one of the list fields of EnchantPopUI.
 */
const choices = (titleKey: 'immortal_quality' | 'immortal_attribute' | 'immortal_rolls', id: string) => (
  <Group width={WIDTH} layout={columns({ gap: 8, align: 'top' })}>
    <Label style="quiet" textKey={titleKey} width={76} />
    <List id={id} itemRenderer="EnchantPopOneCheckItem" width={306} layout={tiles({ columns: 4, gap: 6 })} />
  </Group>
);

/**
 * scrollerId gives the scroller inside the row list an id of its own, which showRows needs to move
 * to the newest roll. The button starts with the same text that finish puts back after a playback.
 */
const enchanting = (
  <Popup titleKey="immortal_enchant" width={440}>
    <Showcase family="forge" view="aurora-crystal-rock-enchanting" width={WIDTH + 22} height={160} />
    {choices('immortal_quality', 'quaList')}
    {choices('immortal_attribute', 'attrList')}
    {choices('immortal_rolls', 'countList')}
    <Card id="resultGroup" width={WIDTH} height={210} padding={[4, 4]}>
      <RowList id="resultList" itemRenderer="EnchantPopItem" gap={2} scrollerId="resultScroller" />
    </Card>
    <Group layout={columns({ gap: 16, align: 'middle' })}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Part is="ImageIcon" id="stoneIcon" width={30} height={30} />
        <Label id="costLab" style="text" />
      </Group>
      <Button id="oneKeyBtn" kind="primary" labelKey="enchant_1" />
    </Group>
  </Popup>
);

/**
 * The card around the list has 390 less 4 of padding on each side, so 382; a row of 378 stays
 * within it.
 */
const roll = (
  <Skin width={WIDTH - 12} height={30}>
    <Rectangle fill radius={6} color={color.card} fillAlpha={0.6} />
    <Label id="quaLab" style="text" size={16} left={10} verticalCenter={0} />
    <Label id="attrLab" style="text" size={16} left={110} verticalCenter={0} />
    <Label id="conditionLab" style="text" size={15} right={10} verticalCenter={0} />
  </Skin>
);

/**
 * Keys are class names. The merge and step popups have no entry of their own, as their layout
 * stands under their base class PartUpPopUI.
 */
export const skins: Record<string, SkinData> = {
  ImmortalSuitView: <Skin>{suitBody}</Skin>,
  ImmortalMergeView: merge,
  ImmortalStepView: step,
  ImmortalEnchantView: enchant,
  EnchantPlaceItem: place,
  PartUpPopUI: part,
  EvoluSuitPopUI: master,
  EvoluSuitItem: grade,
  EnchantPopUI: enchanting,
  EnchantPopOneCheckItem: choice,
  EnchantPopItem: roll,
};
