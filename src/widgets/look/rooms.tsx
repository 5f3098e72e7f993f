import { familyColor } from '#boot/look/index';
import {
  Button,
  Group,
  Image,
  Label,
  type PartData,
  type PartProps,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { LacquerGround } from './panels.tsx';

const ROOM = { width: 217, height: 116 };

/** A large way to one of the places that a frame is the home of, with what lies there: two stand side by side. */
export const Room = ({ relic, ...button }: PartProps<'Button'> & { relic: string }): PartData => (
  <Button {...ROOM} {...button} skinName={roomLook(relic)} />
);

const roomLook = (relic: string): SkinData => (
  <Skin {...ROOM}>
    <LacquerGround states={{ down: { color: familyColor.lacquerFrom } }} />
    <Group left={1.5} right={1.5} bottom={1.5} height={34} touchEnabled={false}>
      <Rectangle fill radius={9} round="bottom" color={0x17131a} fillAlpha={0.8} />
    </Group>
    <Image source={`relic/${relic}.png`} width={92} height={92} horizontalCenter={0} top={-6} />
    <Label
      id="labelDisplay"
      style="button"
      size={21}
      horizontalCenter={0}
      bottom={6}
      maxLines={1}
      shrinks
      maxWidth={200}
    />
    <Image id="iconDisplay" width={18} height={18} right={-4} top={-4} />
  </Skin>
);

/** A button that shows a thing over its name: a hand to play, a tool to take. */
export const ThingButton = ({
  id,
  relic,
  labelKey,
  width,
  height,
}: {
  id: string;
  relic: string;
  labelKey: PartProps<'Button'>['labelKey'];
  width: number;
  height: number;
}): PartData => (
  <Group width={width} height={height}>
    <Button id={id} kind="plain" fill />
    <Group fill touchEnabled={false} touchChildren={false}>
      <Image
        source={`relic/${relic}.png`}
        width={height - 32}
        height={height - 32}
        horizontalCenter={0}
        top={6}
      />
      <Label textKey={labelKey} style="button" size={16} horizontalCenter={0} bottom={6} />
    </Group>
  </Group>
);
