import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Divider, RowOfGoods } from '../look/index.ts';
import { CELL, TRACK } from './measures.ts';

const WIDTH = 436;
const GAP = 8;

const claimRow = (
  <Skin width={WIDTH} height={92}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={GAP} />
    <Group left={14} right={14} top={10} bottom={GAP + 8} layout={columns({ gap: 14, align: 'middle' })}>
      <Group percentWidth={100} percentHeight={100}>
        <Label id="titleLab" style="text" left={0} right={0} maxLines={1} />
        <ProgressBar id="proBar" kind="thin" left={0} right={0} top={28} />
        <Label id="proLab" style="quiet" left={0} bottom={0} />
        <Label id="rewardLab" style="gold" size={16} right={0} bottom={0} />
      </Group>
      <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" />
      <Button id="actionBtn" kind="small" />
    </Group>
  </Skin>
);

const rankRow = (
  <Skin width={WIDTH} height={84}>
    <Card left={0} right={0} top={0} height={76} padding={[14, 6]}>
      <Image id="rankImg" width={44} height={44} verticalCenter={0} />
      <Label id="rankLab" style="number" width={44} textAlign="center" verticalCenter={0} />
      <Group left={60} width={146} height={46} verticalCenter={0}>
        <Label id="nameLab" style="text" states={{ vacant: { textColor: color.quiet } }} />
        <Label id="valueLab" style="quiet" bottom={0} />
      </Group>
      <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" right={0} top={1} />
    </Card>
  </Skin>
);

/** A reward in a track, darkened under its mark once it is claimed. */
const trackCell = (
  <Skin width={CELL} height={CELL}>
    <Part is="BaseItemView" id="item" fill />
    <Group id="getImg" fill touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={8} color={0x0a0f14} fillAlpha={0.62} />
      <Image
        source="goods_json.cell_worn_png"
        width={28}
        height={28}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
  </Skin>
);

/** The goods of both lines, two of each side by side. */
const lines = (
  <Group left={TRACK.free} verticalCenter={0} layout={columns({ gap: TRACK.gap, align: 'middle' })}>
    <RowOfGoods id="itemGroup1" gap={TRACK.gap} width={TRACK.line} itemRenderer="TrackCell" />
    <Divider vertical height={CELL - 8} />
    <RowOfGoods id="itemGroup2" gap={TRACK.gap} width={TRACK.line} itemRenderer="TrackCell" />
  </Group>
);

const trackRow = (
  <Skin width={WIDTH} height={TRACK.row}>
    <Card left={0} right={0} top={0} height={TRACK.row - GAP} padding={[0, 0]}>
      <Group width={TRACK.grade} verticalCenter={0} layout={rows({ gap: 4, align: 'center' })}>
        <Label id="captionLab" textKey="track_grade" style="quiet" />
        <Label id="gradeLab" style="number" />
      </Group>
      {lines}
    </Card>
  </Skin>
);

const track = (
  <Skin width={WIDTH}>
    <Scroller id="scroller" left={0} right={0} top={0} bottom={TRACK.row} horizontal="off">
      <List id="rewardList" itemRenderer="TrackRow" layout={rows({ virtual: true })} />
    </Scroller>
    <Card left={0} right={0} height={TRACK.row - GAP} bottom={0} padding={[0, 0]}>
      <Group width={TRACK.grade} verticalCenter={0} layout={rows({ gap: 2, align: 'center' })}>
        <Label
          id="greatLab"
          textKey="track_great"
          style="quiet"
          size={15}
          width={TRACK.grade - 20}
          textAlign="center"
        />
        <Group layout={columns({ gap: 5 })}>
          <Label id="captionLab" textKey="track_grade" style="heading" size={18} />
          <Label id="showGradeLab" style="heading" size={18} />
        </Group>
      </Group>
      {lines}
    </Card>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  ClaimRow: claimRow,
  RankRow: rankRow,
  TrackCell: trackCell,
  TrackRow: trackRow,
  RewardTrack: track,
};
