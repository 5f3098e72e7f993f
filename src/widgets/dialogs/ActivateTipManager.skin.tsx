/*
 * Lays out the tip as a framed card: title above, figure or picture in the middle, name and power
 * below. Figure and picture share the middle because a tip brings one or the other.
 */
import { Group, Label, Part, rows, Skin } from '#engine/skin/parts';
import { Card, CornerClouds, FrameGround } from '#widgets/look/index';

export default (
  <Skin width={300} height={330}>
    <FrameGround />
    <CornerClouds />
    <Card picture="core_json.look_scene_png" left={14} right={14} top={48} height={196} />
    <Label id="titleLab" style="title" top={16} horizontalCenter={0} />
    <Part is="SubjectView" id="figure" x={150} y={226} tall={150} broad={230} roof={166} />
    <Part is="ImageIcon" id="iconImg" width={120} height={120} horizontalCenter={0} top={80} />
    <Group layout={rows({ gap: 8, align: 'center' })} left={0} right={0} bottom={20}>
      <Label id="nameLab" style="gold" />
      <Part is="PowerView" id="fightView" />
    </Group>
  </Skin>
);
