/*
 * Lays out the popup of a fight: the scene with both sides and their power, below it the cells for
 * prizes, then two buttons. The ids are those that FightAnimationFrame declares as fields; it
 * fills goodsGroup, moves the groups of both sides, and shows or hides the marks.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  ProgressBar,
  Rectangle,
  tiles,
} from '#engine/skin/parts';
import { Popup } from '../look/index.ts';

const WIDTH = 412;
const HEIGHT = 212;
/**
 * With x = 7 the head is centred in its side: 7 + 96 + 7 = 110.
 */
const HEAD = 96;

/** Who fights, with life below and power above. */
const Side = ({ name }: { name: 'player' | 'boss' }) => (
  <Group id={`${name}Group`} x={name === 'player' ? 100 : 0} y={44} width={110}>
    <Part is="HeadCell" id={`${name}Head`} width={HEAD} height={HEAD} x={7} />
    {name === 'boss' && <Part is="SubjectView" id="bossView" tall={104} broad={130} x={55} y={HEAD} />}
    {name === 'boss' && (
      <Image
        id="failImg"
        source="icons/sign/crossed-bones.png"
        tint={0xff6a4a}
        width={84}
        height={84}
        x={13}
        y={8}
      />
    )}
    <ProgressBar id={`${name}Bar`} kind="family" width={110} y={HEAD + 8} />
  </Group>
);

/**
 * The boss stands 24 from the left edge, and the player at 178 + 100 = 278 ends at 388, 24 from
 * the right one. The inner x of both sides, 0 and 100, must match the homes that
 * FightAnimationFrame moves them back to.
 */
export default (
  <Popup family="battle" titleKey="demonsuptower25" width={440}>
    <Group width={WIDTH} height={HEIGHT}>
      <Group fill clipRadius={8}>
        <Image source="scene/canyon-gate-rock-duel.jpg" width={472} height={260} x={-30} y={-30} />
        <Rectangle left={0} right={0} bottom={0} height={46} color={0x17100c} fillAlpha={0.6} />
      </Group>
      <Group x={24}>
        <Side name="boss" />
      </Group>
      <Group x={178}>
        <Side name="player" />
      </Group>
      <Image
        id="rccImg"
        source="icons/sign/crossed-swords.png"
        tint={0xffe9a8}
        width={72}
        height={72}
        horizontalCenter={0}
        top={52}
      />
      <Label id="nameLab" style="heading" stroke={3} strokeColor={0x2a1d1c} left={24} top={8} />
      <Part is="PowerView" id="bossPower" left={8} width={180} bottom={2} />
      <Part is="PowerView" id="playerPower" right={8} width={180} bottom={2} />
    </Group>
    <Group minHeight={82} layout={tiles({ columns: 4, gap: 14, align: 'center' })} id="goodsGroup" />
    <Group layout={columns({ gap: 14, align: 'middle' })}>
      <Button id="stopBtn" kind="plain" />
      <Button id="receiveBtn" kind="primary" />
    </Group>
  </Popup>
);
