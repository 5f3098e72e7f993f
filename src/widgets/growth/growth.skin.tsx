/*
 * Lays out the growth widgets and the popup of a master, and exports the skins under the names
 * they are looked up by. The skins hold no logic: they give ids to their elements, and the views
 * fill, show or hide them through fields of the same names. An id changed here must change in its
 * view, too.
 */
import {
  columns,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Laurels, NextArrow, Popup, RedDot } from '../look/index.ts';

/** Still a button: it tells that this is the top. */
const reached = (
  <Skin minWidth={230} height={58}>
    <Label id="labelDisplay" visible={false} />
    <Laurels size={18} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * Side of the square in which the icon and its marks lie; the text below the square is outside it.
 */
const SIZE = 62;

/**
 * Later children lie over earlier ones: the shade darkens the quality frame and the icon, while
 * the lock, the grade, the worn mark and the dot stay bright above it. The icon takes 82 percent
 * of 62, about 51, so that the frame shows around it. The shade lets touches through.
 */
const cell = (
  <Skin>
    <Group layout={rows({ gap: 4, align: 'center' })}>
      <Group width={SIZE} height={SIZE}>
        <Image id="qualityImg" fill />
        <Part
          is="ImageIcon"
          id="iconImg"
          percentWidth={82}
          percentHeight={82}
          horizontalCenter={0}
          verticalCenter={0}
        />
        <Rectangle id="shadeImg" fill radius={8} color={0x0a0f14} fillAlpha={0.62} touchEnabled={false} />
        <Image
          id="lockImg"
          source="goods_json.cell_lock_png"
          width={24}
          height={24}
          horizontalCenter={0}
          verticalCenter={0}
        />
        <Label id="gradeLab" style="count" size={18} bold right={5} bottom={2} />
        <Image id="wornImg" source="goods_json.cell_worn_png" width={20} height={20} left={3} top={3} />
        <RedDot id="dotImg" />
      </Group>
      <Label id="textLab" style="quiet" />
    </Group>
  </Skin>
);

/**
 * Only wraps a cell, which the row's view reaches by the id `cell`.
 */
const row = (
  <Skin>
    <Part is="GrowthCell" id="cell" />
  </Skin>
);

/** A grade in large, and beside it what it gives. */
const side = { gap: 10, align: 'middle', justify: 'center' } as const;

/**
 * Each side takes 44 percent, which leaves 12 in the middle for the arrow. The label for the top
 * shares the right side with the next grade; it is held to 190 and two lines and shrinks, so that
 * a long text doesn't run into the arrow.
 */
const nowNext = (
  <Skin height={62}>
    <Card fill padding={[8, 4]}>
      <Group left={0} percentWidth={44} verticalCenter={0} layout={columns(side)}>
        <Label id="nowLab" style="digits" size={24} />
        <Label id="nowLines" style="text" size={15} />
      </Group>
      <NextArrow id="arrowImg" size={26} horizontalCenter={0} verticalCenter={0} />
      <Group right={0} percentWidth={44} verticalCenter={0} layout={columns(side)}>
        <Label id="nextLab" style="digits" size={24} textColor={color.good} />
        <Label id="nextLines" style="text" size={15} textColor={color.good} />
        <Label id="topLab" style="gold" maxWidth={190} maxLines={2} shrinks textAlign="center" />
      </Group>
    </Card>
  </Skin>
);

const levelBar = (
  <Skin height={20}>
    <ProgressBar id="proBar" fill />
  </Skin>
);

/**
 * Shared by the head, both groups and their labels, so that their edges line up and long texts
 * wrap at the same place.
 */
const WIDTH = 368;

/**
 * The present and the next phase each have a group of their own, so that `StoreIconItemFrame` can
 * hide a heading together with its text when there is no such phase.
 */
const master = (
  <Popup titleKey="growth_master_title">
    <Group width={WIDTH} layout={columns({ gap: 14, align: 'middle' })}>
      <Part is="ImageIcon" id="iconDisplay" width={72} height={72} />
      <Group layout={rows({ gap: 4 })}>
        <Label id="gradeDisplay" style="heading" />
        <Label id="abilityCount" style="text" />
      </Group>
    </Group>
    <Group id="currGroup" width={WIDTH} layout={rows({ gap: 6 })}>
      <Label id="currLab" style="gold" width={WIDTH} />
      <Label id="currAttrLab" style="text" width={WIDTH} />
    </Group>
    <Group id="nextGroup" width={WIDTH} layout={rows({ gap: 6 })}>
      <Label id="nextLab" style="gold" width={WIDTH} />
      <Label id="nextAttrLab" style="text" width={WIDTH} />
    </Group>
    <Part is="RaiseButton" id="activationBtn" kind="primary" labelKey="422" />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  'Button.reached': reached,
  GrowthCell: cell,
  GrowthRow: row,
  LevelBar: levelBar,
  NowNext: nowNext,
  StoreIconItemFrame: master,
};
