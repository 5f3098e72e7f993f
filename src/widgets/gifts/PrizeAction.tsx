import { Button, Group, Part, type PartData, type PartProps } from '#engine/skin/parts';
import { Laurels } from '../look/index.ts';

/** Across the foot of a frame: the goods of a prize in `prizeList`, and `getBtn`, or `takenLab` once it was taken. */
export const PrizeAction = ({ get }: { get: PartProps<'Button'>['labelKey'] }): PartData => (
  <Group left={0} right={0} bottom={0} height={64}>
    <Part is="PreviewList" id="prizeList" left={0} width={216} verticalCenter={0} />
    <Button id="getBtn" kind="main" labelKey={get} right={0} width={218} verticalCenter={-2} />
    <Laurels id="takenLab" textKey="gift_taken" right={80} verticalCenter={0} />
  </Group>
);
