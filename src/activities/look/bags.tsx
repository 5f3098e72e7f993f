import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  ProgressBar,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, familyColor, RowList, RowOfGoods } from '#widgets/look/index';

const ROW = { width: 444, height: 128, gap: 8 };
/** Where the goods of a bag begin. */
export const GOODS_TOP = 50;

/** The look of a `BagRow`: its name and the way there above, what it gives and is worth below, and what a kind of its own adds. */
export const BagPanel = ({
  cell = 'GoodsItemRenderer',
  height = ROW.height,
  children,
}: {
  cell?: PartProps<'List'>['itemRenderer'];
  height?: number;
  children?: PartChildren;
}): SkinData => (
  <Skin width={ROW.width} height={height}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={ROW.gap} />
    <Label id="titleLab" style="text" left={14} top={9} width={270} maxLines={1} />
    <Group left={14} top={28} layout={columns({ gap: 8, align: 'middle' })}>
      <ProgressBar id="proBar" kind="thin" width={190} />
      <Label id="proLab" style="quiet" />
    </Group>
    <Label id="rewardLab" style="gold" size={16} left={212} top={28} />
    <RowOfGoods id="goodsList" itemRenderer={cell} x={14} y={GOODS_TOP} />
    <Part is="CostLine" id="costLine" right={22} top={54} />
    <Button id="actionBtn" kind="small" x={300} y={8} width={122} />
    <Group id="getImg" x={300} y={8} width={122} height={36}>
      <Label textKey="activity_claimed" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group id="rateImg" right={22} top={82} height={24} visible={false}>
      <Rectangle fill radius={7} color={0xc9503c} />
      <Label id="rateLab" style="text" size={15} left={9} right={9} verticalCenter={0} />
    </Group>
    {children}
  </Skin>
);

interface BagPlaces {
  title?: PartProps<'Label'>;
  bar?: PartProps<'ProgressBar'>;
  progress?: PartProps<'Label'>;
  goods: PartProps<'List'> & { gap?: number };
  cost?: PartProps<'Group'>;
  /** The button, and later the word that it was claimed. */
  button: PartProps<'Button'>;
}

/** The parts of a `BagRow` with a look of its own: where each of them stands. What has no place is hidden. */
export const BagParts = ({ title, bar, progress, goods, cost, button }: BagPlaces): PartData => (
  <>
    <Image id="groundImg" visible={false} />
    <Label id="titleLab" style="text" maxLines={1} shrinks visible={!!title} {...title} />
    <ProgressBar id="proBar" kind="thin" {...bar} />
    <Label id="proLab" style="quiet" visible={!!progress} {...progress} />
    <Label id="rewardLab" visible={false} />
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" {...goods} />
    <Part is="CostLine" id="costLine" visible={!!cost} {...cost} />
    <Button id="actionBtn" kind="small" height={36} {...button} />
    <Group id="getImg" height={36} {...(button as PartProps<'Group'>)}>
      <Label textKey="activity_claimed" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </>
);

const MEDAL = 56;
const STEP = 84;

/** The look of a `ClaimRow` on a ladder: how much it takes stands on a medal, which is lit once that is reached. */
export const ladderStep = (
  <Skin width={ROW.width} height={STEP}>
    <Rectangle
      left={MEDAL / 2 - 2}
      width={4}
      top={0}
      bottom={0}
      color={color.cardLine}
      states={{ reached: { color: familyColor.accent } }}
    />
    <Group width={MEDAL} height={MEDAL} top={(STEP - ROW.gap - MEDAL) / 2}>
      <Rectangle
        fill
        radius={MEDAL / 2}
        color={0x17131a}
        lineColor={color.cardLine}
        lineWidth={2}
        states={{ reached: { color: familyColor.accentShade, lineColor: familyColor.accent } }}
      />
      <Label
        id="needLab"
        style="digits"
        size={20}
        horizontalCenter={0}
        verticalCenter={0}
        maxLines={1}
        shrinks
        maxWidth={MEDAL - 10}
      />
    </Group>
    <Group left={MEDAL + 12} right={0} top={0} bottom={ROW.gap}>
      <Card fill />
      <BagParts
        bar={{ visible: false }}
        goods={{ x: 12, y: 8 }}
        button={{ right: 12, width: 112, verticalCenter: 0 }}
        cost={{ right: 136, verticalCenter: 0 }}
      />
    </Group>
  </Skin>
);

/**
 * The bags of an `ActivityPage` that are all for the same: what that is and how far the player has come stands above them
 * once, and each has its place on the way.
 */
export const BagLadder = ({ top = 0, bottom = 0 }: Pick<PartProps<'Group'>, 'top' | 'bottom'>): PartData => (
  <Group left={0} right={0} top={top} bottom={bottom}>
    <Label id="goalLab" style="text" bold left={2} top={0} maxLines={1} shrinks maxWidth={320} />
    <Label id="goalProLab" style="gold" right={2} top={0} />
    <ProgressBar id="goalBar" kind="family" left={0} right={0} top={26} />
    <RowList id="bagList" itemRenderer="BagRow" itemRendererSkinName={ladderStep} gap={0} top={50} />
  </Group>
);

/** The look of a `WorthBagRow`: how often it is left. */
export const WorthPanel = (): SkinData => (
  <BagPanel>
    <Label id="curMoney" style="quiet" right={22} top={54} />
  </BagPanel>
);
