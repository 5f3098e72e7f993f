/*
 * Lays out a framed window with a list of rewards above and a card of notices below, plus the rows
 * that both lists draw. The lists find their rows by string, through the exported record. `box`
 * stays out of that record because the treasure row hands it straight to its button.
 */
import { Button, Group, Image, Label, List, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Card, color, Empty, Frame, familyColor, RowList } from '#widgets/look/index';

/**
 * Three rows of 98 with two gaps of 8 end at 310, just above the label at 324; a fourth would run
 * into it.
 */
const frame = (
  <Frame
    family="realm"
    titleKey="league_pavilion"
    height={712}
    scene={{
      view: 'aurora-pavilion-stupa-lantern-treasury',
      relic: 'strongbox',
      height: 196,
      nameKey: 'league_treasures',
      noteKey: 'league_treasures_note',
    }}
  >
    <List id="rewardList" itemRenderer="PavilionItem" left={0} top={0} layout={rows({ gap: 8 })} />
    <Label style="gold" textKey="league_takers" left={4} top={324} />
    <Group left={0} right={0} top={350} bottom={0}>
      <Card fill />
      <RowList
        id="noticeList"
        itemRenderer="PavilioNoticeItem"
        gap={4}
        left={14}
        right={14}
        top={10}
        bottom={10}
      />
      <Empty textKey="league_no_takers" />
    </Group>
  </Frame>
);

/**
 * The radius is half of 66, which makes the square a circle.
 */
const box = (
  <Skin width={66} height={66}>
    <Rectangle
      fill
      radius={33}
      color={familyColor.accentShade}
      lineColor={familyColor.accent}
      lineWidth={1.5}
    />
    <Image source="relic/gift.png" width={52} height={52} horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * The texts end at 94 + 220 = 314 and the button begins at 444 - 12 - 104 = 328, so a wider button
 * soon meets them.
 */
const treasure = (
  <Skin width={444} height={98}>
    <Card fill />
    <Button id="boxBtn" skinName={box} left={14} verticalCenter={0} />
    <Group left={94} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Label id="preStrLab" style="heading" size={21} maxLines={1} shrinks maxWidth={220} />
      <Label id="descTxt" style="text" size={17} width={220} maxLines={2} />
      <Label id="lastNumLab" style="quiet" />
    </Group>
    <Button id="getBtn" kind="primary" minWidth={104} right={12} verticalCenter={0} />
  </Skin>
);

/**
 * 416 is the row width of 444 less the list's margins of 14 on both sides.
 */
const notice = (
  <Skin width={416}>
    <Label id="descTxt" style="text" size={16} textColor={color.quiet} width={416} />
  </Skin>
);

/**
 * Keys must match the `itemRenderer` strings letter for letter, `PavilioNoticeItem` included.
 */
export const skins: Record<string, SkinData> = {
  PavilionFrame: frame,
  PavilionItem: treasure,
  PavilioNoticeItem: notice,
};
