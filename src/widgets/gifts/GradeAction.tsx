import { Button, Group, Label, type PartData, type PartProps } from '#engine/skin/parts';
import { MainAction } from '../look/index.ts';

/**
 * Under the gift of a grade that is reached by recharging, one of three: `receiveBtn` takes it, `goPayBtn` leads to the
 * grade, and `receivedImg` says that it was taken.
 */
export const GradeAction = ({ go }: { go: PartProps<'Button'>['labelKey'] }): PartData => (
  <Group left={0} right={0} bottom={0} height={62}>
    <MainAction id="receiveBtn" labelKey="104" />
    <Button id="goPayBtn" kind="gold" labelKey={go} horizontalCenter={0} bottom={6} width={280} height={54} />
    <Label id="receivedImg" textKey="gift_taken" style="gold" horizontalCenter={0} bottom={20} />
  </Group>
);
