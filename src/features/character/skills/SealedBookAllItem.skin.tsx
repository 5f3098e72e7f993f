/*
 * Lays out one row of the list of active skills: picture at the left, texts and progress in the
 * middle, power and buttons at the right.
 */
import { Button, Group, Label, Part, ProgressBar, rows, Skin } from '#engine/skin/parts';
import { Card } from '#widgets/look/index';

/**
 * The texts stop 94 from the right edge, which leaves the 88 of the buttons and a gap of 6.
 */
export default (
  <Skin width={436} height={112}>
    <Card fill selectable>
      <Part is="GrowthCell" id="cell" verticalCenter={0} />
      <Group left={74} right={94} layout={rows({ gap: 2 })}>
        <Label id="nameLab" style="text" />
        <Label id="descLab" style="quiet" width={240} />
      </Group>
      <ProgressBar id="proBar" left={74} width={160} bottom={0} />
      <Group right={0} verticalCenter={0} layout={rows({ gap: 6, align: 'right' })}>
        <Label id="fightLab" style="quiet" />
        <Button id="infoBtn" labelKey="skill_details" kind="smallPrimary" width={88} />
        <Button id="useBtn" labelKey="skill_place" kind="small" width={88} />
        <Button id="activeBtn" labelKey="public012" kind="smallPrimary" width={88} />
      </Group>
    </Card>
  </Skin>
);
