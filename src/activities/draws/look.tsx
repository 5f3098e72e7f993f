import {
  Button,
  columns,
  Group,
  Label,
  Part,
  type PartChildren,
  type PartData,
  type PartProps,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround } from '#widgets/look/index';

/** What is left of a page under its machine. */
const FOOT = 190;

/**
 * A page that draws: the machine above, which has 444 x 280 in a frame of 750; what others have won and the reward for
 * points below it, and the buttons at the foot. Where draws are `earned`, their number stands in the place of prices.
 */
export function DrawLook({ children, earned }: { children: PartChildren; earned?: boolean }): SkinData {
  return (
    <Skin>
      <Group left={0} right={0} top={0} bottom={FOOT}>
        {children}
      </Group>
      <Group left={0} right={0} bottom={118} height={66}>
        <CardGround />
        <Part is="WonRecords" id="records" left={14} top={9} width={336} height={48} />
        <Part is="StepBox" id="stepBox" right={10} top={-8} />
        <Label id="scoreLab" style="quiet" size={14} right={8} width={64} textAlign="center" bottom={1} />
      </Group>
      <Label id="giftLab" style="quiet" horizontalCenter={0} bottom={94} maxLines={1} />
      {earned && <Label id="lastCountTxt" style="gold" size={20} horizontalCenter={0} bottom={56} />}
      <DrawButtons />
    </Skin>
  );
}

/** A `WonOncePage`: its machine above, 444 x 344, and at the foot how far the player is, with the one thing to do. */
export function WonOnceLook({ children, doors }: { children: PartChildren; doors?: PartChildren }): SkinData {
  return (
    <Skin>
      <Group left={0} right={0} top={0} height={344}>
        {children}
      </Group>
      <Group left={0} right={0} top={352} height={34}>
        <Label
          id="tipsLbl"
          style="text"
          horizontalCenter={0}
          verticalCenter={0}
          maxLines={1}
          shrinks
          width={436}
          textAlign="center"
        />
      </Group>
      <Group horizontalCenter={0} bottom={0} layout={columns({ gap: 12, align: 'middle' })}>
        <Button id="helpBtn" kind="small" label="?" width={44} />
        {doors}
        <Button id="startBtn" kind="primary" labelKey="cs_10" width={154} height={54} />
        <Button id="addBtn" kind="small" labelKey="funny3" width={96} />
      </Group>
    </Skin>
  );
}

/** The ways to the ranking, where there is one, to the chances, the own prizes and the rules. */
export function DrawDoors({
  ranked,
  rated = true,
  ...place
}: PartProps<'Group'> & { ranked?: boolean; rated?: boolean }): PartData {
  return (
    <Group layout={columns({ gap: 6 })} {...place}>
      {ranked && <Button id="rankBtn" kind="small" labelKey="teamcopy10" width={86} />}
      {rated && <Button id="rateBtn" kind="small" labelKey="draw_chances" width={86} />}
      <Button id="recordBtn" kind="small" labelKey="funny11" width={86} />
      <Button id="rulesBtn" kind="small" label="?" width={40} />
    </Group>
  );
}

/** One draw and ten, at the foot of a screen. */
export function DrawButtons(): PartData {
  return (
    <Group
      left={0}
      right={0}
      bottom={0}
      height={88}
      layout={columns({ gap: 20, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" broad={190} />
      <Part is="DrawButton" id="tenBtn" broad={190} />
    </Group>
  );
}
