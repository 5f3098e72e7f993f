/*
 * Lays out the offline earnings popup and the row of its list as two skins. The ids are the link
 * to the code: OfflineRevenueFrame and OfflineRevenueItem declare fields of the same names, so an
 * id renamed here must be renamed there. Texts given by key are what stands there at first; the
 * popup replaces some for idle earnings, and fills the level labels itself.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Popup } from '#widgets/look/index';

/**
 * Shared by the three cards so that they line up; the popup's 436 leave 32 for both sides
 * together.
 */
const WIDTH = 404;

/** A card that earns more, and whether it does. */
function CardOffer({ id, state }: { id: string; state: string }) {
  // Both ids are passed in because the popup shows and hides each button and each state label
  // separately.
  return (
    <Group layout={rows({ gap: 4, align: 'center' })}>
      <Button id={id} kind="gold" />
      <Label id={state} textKey="offline008" style="quiet" />
    </Group>
  );
}

/**
 * The number views have no x, since showTime sets it by the digits: two-digit hours start at 200 -
 * 12 * 2 = 176. All five kinds of earnings fit the list card: three rows take 3 * 38 + 2 * 6 = 126
 * of its 146.
 */
const popup = (
  <Popup titleKey="offline14" width={436}>
    <Card width={WIDTH} height={64}>
      <Image id="bgImg" width={40} height={40} left={-2} verticalCenter={0} />
      <Group left={48} verticalCenter={0} layout={rows({ gap: 2 })}>
        <Label id="offlineLab" textKey="offline007" style="text" />
        <Label id="mostLab" textKey="offline_most" style="quiet" />
      </Group>
      <Part is="NumberView" id="hourView" y={8} />
      <Label text="h" style="quiet" x={213} y={14} />
      <Part is="NumberView" id="minuteView" y={8} />
      <Label text="m" style="quiet" x={271} y={14} />
      <Part is="NumberView" id="secondView" y={8} />
      <Label text="s" style="quiet" x={333} y={14} />
    </Card>
    <Card width={WIDTH} height={146}>
      <List id="itemList" layout={tiles({ columns: 2, columnWidth: 184, rowHeight: 38, gap: 6 })} />
    </Card>
    <Card width={WIDTH} height={64}>
      <Group verticalCenter={0} layout={rows({ gap: 6 })}>
        <Group layout={columns({ gap: 10, align: 'middle' })}>
          <Label id="levelCaptionLab" textKey="barLeve" style="quiet" />
          <Label id="beforeLab" style="text" />
          <Label id="toLab" text="›" style="quiet" />
          <Label id="afterLab" style="gold" />
          <Image id="upImg" source="core_json.arrow_up_png" width={16} height={16} />
        </Group>
        <Label id="gainedLab" style="quiet" />
      </Group>
    </Card>
    <Group id="cardGroup" layout={columns({ gap: 12 })}>
      <CardOffer id="goldCardBtn" state="goldStateLab" />
      <CardOffer id="pointCardBtn" state="pointStateLab" />
    </Group>
    <Button id="receiveBtn" labelKey="offline006" kind="primary" />
  </Popup>
);

/**
 * Has the size of a tile in itemList; change both together.
 */
const item = (
  <Skin width={184} height={38}>
    <Part is="ImageIcon" id="iconImg" width={34} height={34} verticalCenter={0} />
    <Label id="amountLab" style="text" left={42} verticalCenter={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = { OfflineRevenueFrame: popup, OfflineRevenueItem: item };
