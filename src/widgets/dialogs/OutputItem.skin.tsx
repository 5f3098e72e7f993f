/*
 * One row on a card: a name over a quiet hint at the left, and the button that leads there at the
 * right.
 */
import { Button, Group, Label, rows, Skin } from '#engine/skin/parts';
import { Card } from '#widgets/look/index';

export default (
  <Skin width={368} height={52}>
    <Card fill />
    <Group left={14} verticalCenter={0} layout={rows()}>
      <Label id="nameLab" style="text" />
      <Label id="tipsLab" style="quiet" />
    </Group>
    <Button id="iconBtn" labelKey="role25" kind="small" right={10} verticalCenter={0} />
  </Skin>
);
