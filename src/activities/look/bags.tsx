import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartChildren,
  type PartProps,
  ProgressBar,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RowOfGoods } from '#widgets/look/index';

const ROW = { width: 444, height: 128, gap: 8 };
/** Where the goods of a bag begin. */
export const GOODS_TOP = 50;

/** The look of a `BagRow`: its name and the way there above, what it gives below, and what a kind of its own adds. */
export const BagPanel = ({
  cell = 'GoodsItemRenderer',
  children,
}: {
  cell?: PartProps<'List'>['itemRenderer'];
  children?: PartChildren;
}): SkinData => (
  <Skin width={ROW.width} height={ROW.height}>
    <Image id="groundImg" left={0} right={0} top={0} bottom={ROW.gap} />
    <Label id="titleLab" style="text" left={14} top={9} width={270} maxLines={1} />
    <ProgressBar id="proBar" kind="thin" left={14} top={33} width={190} />
    <Label id="proLab" style="quiet" left={212} top={28} />
    <Label id="rewardLab" style="gold" size={16} left={212} top={28} />
    <RowOfGoods id="goodsList" itemRenderer={cell} x={14} y={GOODS_TOP} />
    <Part is="CostLine" id="costLine" right={14} top={56} />
    <Button id="actionBtn" kind="small" x={300} y={8} width={122} />
    <Group id="getImg" x={300} y={8} width={122} height={36}>
      <Label textKey="activity_claimed" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
    {children}
  </Skin>
);
