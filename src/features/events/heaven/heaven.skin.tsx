/*
 * Lays out the frame of the race and the row of a single runner as data. The ids are the contract
 * with the classes: TreasureHeavenFrame and TreasureHeavenItem reach their parts by these names,
 * so an id changed here must be changed there too. Texts with a key are filled from the skin, the
 * others by the classes.
 */
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Frame, RowList, RowOfGoods } from '#widgets/look/index';

/**
 * Serves as the width of the bar and as the scale for the boxes above it, so that a box stands
 * where the bar reaches its target.
 */
const BAR = 400;
/**
 * Half of it is taken off to centre a box on its point: the target 500 lies at 400 * 500 / 2000 =
 * 100, so its box begins at 75.
 */
const BOX = 50;
/**
 * Has to agree with TARGETS in TreasureHeavenVO in number and order, because the frame finds the
 * boxes by index and writes its own targets on their labels.
 */
const TARGETS = [100, 500, 1000, 2000];

/** A box above the place of the bar that opens it. */
const Box = ({ index, target }: { index: number; target: number }): PartData => (
  <Group x={(BAR * target) / 2000 - BOX / 2} width={BOX} height={78}>
    <Image id={`boxImg_${index}`} width={44} height={44} x={3} />
    <Button id={`boxBtn_${index}`} kind="bare" width={BOX} height={48} />
    <Image id={`getImg_${index}`} source="goods_json.cell_worn_png" width={24} height={24} x={13} y={10} />
    <Label id={`goldLab${index}`} style="count" horizontalCenter={0} top={62} />
  </Group>
);

/**
 * The bar and the group of boxes both begin at x 12; moving one without the other would shift the
 * boxes away from their marks.
 */
const frame = (
  <Frame
    family="shop"
    scene={{ view: 'pavilion-treasure', relic: 'chest', nameKey: 'heaven_hunt', noteKey: 'heaven_foes' }}
    titleKey="heaven_title"
  >
    <Group width={444} layout={rows({ gap: 10 })}>
      <Group width={444} height={40}>
        <Group layout={rows({ gap: 2 })} left={12} verticalCenter={0}>
          <Part is="TimeLabel" id="timeCountLab" style="text" />
          <Label id="nextRoungLab" style="quiet" />
        </Group>
        <Button id="ruleBtn" kind="round" label="?" right={0} />
        <Button id="refreshBtn" kind="small" labelKey="valentines08" right={54} verticalCenter={0} />
      </Group>
      <Group width={444} height={80}>
        <ProgressBar id="winCountProgBar" kind="gold" x={12} y={46} width={BAR} />
        <Group x={12}>
          {TARGETS.map((target, index) => (
            <Box index={index + 1} target={target} />
          ))}
        </Group>
      </Group>
      <Group width={444} height={22}>
        <Label id="rankLab" textKey="38" style="quiet" left={12} />
        <Label id="myGoldLab" style="text" horizontalCenter={0} />
        <Label id="rewardLab" textKey="107" style="quiet" right={12} />
      </Group>
      <RowList
        id="itemGroup"
        itemRenderer="TreasureHeavenItem"
        gap={6}
        width={444}
        height={340}
        scrollerId="scroller"
      />
      <Label id="descLab" textKey="treasure02" style="quiet" width={444} textAlign="center" />
    </Group>
  </Frame>
);

/**
 * Both skins have a `rankLab` and an `itemGroup`. Here they hold the place and the goods of one
 * runner, there a heading and the list of rows.
 */
const runner = (
  <Skin width={444} height={62}>
    <Card fill padding={[10, 0]}>
      <Image id="rankImg" width={40} height={40} verticalCenter={0} />
      <Label id="rankLab" style="number" width={40} textAlign="center" verticalCenter={0} />
      <Group left={54} height={44} verticalCenter={0}>
        <Label id="playerNameLab" style="text" />
        <Label id="treasureValueLab" style="quiet" bottom={0} />
      </Group>
      <RowOfGoods id="itemGroup" itemRenderer="GoodsItemRenderer" gap={8} right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The keys are the names of the classes that the skins belong to.
 */
export const skins: Record<string, SkinData> = { TreasureHeavenFrame: frame, TreasureHeavenItem: runner };
