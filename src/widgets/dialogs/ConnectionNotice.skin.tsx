import { Button, Group, Label, rows, Skin } from '#engine/skin/parts';
import { FrameGround } from '#widgets/look/index';

/** With a turning wheel while the game tries to come back, with a button once it no longer does. */
export default (
  <Skin width={374}>
    <FrameGround />
    <Group
      left={0}
      right={0}
      top={0}
      layout={rows({ gap: 18, align: 'center', padding: { left: 28, right: 28, top: 26, bottom: 24 } })}
    >
      <Group id="wheelGroup" width={44} height={44} showIn="lost" />
      <Label id="contextLab" style="text" width={318} textAlign="center" lineSpacing={4} />
      <Button id="reloadBtn" labelKey="connection_reload" kind="primary" showIn="ended" />
    </Group>
  </Skin>
);
