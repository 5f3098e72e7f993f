/*
 * Lays out the calendar's frame, its two pages and their item renderers. The ids are the names
 * under which the classes declare their parts, so both have to change together. On the week page
 * the outer scroller moves hours and days together up and down, while the inner one moves the days
 * alone sideways.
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
import { Card, color, Frame, familyColor, RowList } from '#widgets/look/index';
import { DAY_WIDTH } from './sizes.ts';

const frame = (
  <Frame
    family="festival"
    scene={{
      view: 'pavilion-broadleaf-lantern-days',
      hours: ['dusk', 'dawn'],
      relic: 'calendar',
      noteKey: 'calendar_server_day',
    }}
    titleKey="calendar_title"
    height={750}
    tabs
  />
);

const WIDTH = 444;
const GAP = 8;

const today = (
  <Skin>
    <RowList id="cardList" itemRenderer="CopyCalendarRenderer" gap={GAP} padding={4} />
  </Skin>
);

/**
 * The list pads its cards by 4 on either side, which leaves 444 - 8 = 436 for a card.
 */
const CARD = { width: WIDTH - 8, height: 94 };

/**
 * Later children lie on top. The shade covers the icon and the texts, but not the group at the
 * right, so the mark of the end stays bright. Button, condition and mark share one centre there,
 * and the renderer sees to it that they don't overlap. The texts end at 86 + 222 = 308 and that
 * group begins at 436 - 12 - 104 = 320.
 */
const card = (
  <Skin width={CARD.width} height={CARD.height}>
    <Card fill />
    <Part is="ImageIcon" id="iconImg" width={64} height={64} left={10} verticalCenter={0} />
    <Group left={86} width={222} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="nameLab" style="text" size={19} bold maxLines={1} />
      <Label id="awardLab" style="quiet" size={15} width={222} maxLines={2} />
      <Label id="timeLab" style="text" size={15} textColor={familyColor.accent} maxLines={1} />
    </Group>
    <Rectangle id="maskImg" fill radius={8} color={0x10131a} fillAlpha={0.6} touchEnabled={false} />
    <Group right={12} width={104} height={CARD.height}>
      <Button id="goBtn" kind="smallPrimary" width={104} verticalCenter={0} />
      <Label
        id="conditionLab"
        style="quiet"
        size={14}
        width={104}
        textAlign="center"
        horizontalCenter={0}
        verticalCenter={0}
        touchEnabled={false}
      />
      <Label id="endImg" textKey="calendar_over" style="gold" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

/**
 * Height of an hour and of a cell alike. They sit in separate lists, so different heights would
 * shift the rows against each other.
 */
const ROW = 42;
/**
 * Both the width of an hour and the left edge of the days.
 */
const HOURS = 56;

/** The hours stay at the left, the days scroll beside them. */
const week = (
  <Skin>
    <Scroller fill horizontal="off">
      <Group width={WIDTH}>
        <List id="timeList" itemRenderer="CalendarTimeItemRenderer" layout={rows()} />
        <Scroller id="dayScroller" left={HOURS} right={0} vertical="off">
          <List id="dayList" itemRenderer="CalendarFunnyItemRenderer" layout={columns()} />
        </Scroller>
      </Group>
    </Scroller>
  </Skin>
);

const hour = (
  <Skin width={HOURS} height={ROW}>
    <Label id="timeLab" style="quiet" horizontalCenter={-2} verticalCenter={0} />
  </Skin>
);

const day = (
  <Skin width={DAY_WIDTH}>
    <List id="cellList" itemRenderer="CalendarFunnyNameItemRenderer" layout={rows()} />
  </Skin>
);

/**
 * The box is inset by 1 on each side, so neighbouring boxes stand 2 apart.
 */
const cell = (
  <Skin width={DAY_WIDTH} height={ROW}>
    <Image
      id="boxImg"
      left={1}
      right={1}
      top={1}
      bottom={1}
      nineSlice={{ x: 14, y: 14, width: 56, height: 56 }}
    />
    <Label
      id="nameLab"
      style="text"
      size={14}
      textColor={color.text}
      width={DAY_WIDTH - 10}
      textAlign="center"
      maxLines={2}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  CalendarFrame: frame,
  CalendarFunnyItemRenderer: day,
  CalendarFunnyNameItemRenderer: cell,
  CalendarTimeItemRenderer: hour,
  CalendarWeekView: week,
  CopyCalendarRenderer: card,
  CopyCalendarView: today,
};
