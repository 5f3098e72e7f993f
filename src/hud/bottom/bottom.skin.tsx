import { Button, columns, Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { color } from '#widgets/look/index';
import { Strip } from '../base/BaseBottomPopUi.skin.tsx';
import { Grid } from '../base/ButtonPopup.skin.tsx';

const WIDTH = 496;
const ROW = 62;
const CHAT = 58;
const SIDE = 58;
const LINE = 18;

/** From below: the row beside its two buttons, the chat at the right, and the buttons above it. */
const band = (
  <Skin width={WIDTH} height={ROW + CHAT + 68}>
    <Group id="rowGroup" left={SIDE} right={SIDE} top={0} bottom={0} />
    <Group fill states={{ skillsOnly: { visible: false } }}>
      <Button id="encircleBtn" kind="entry" left={0} bottom={0} />
      <Button id="switchBtn" kind="entry" right={0} bottom={0} />
      <Group id="chatGroup" right={6} bottom={ROW} width={200} height={CHAT}>
        <Rectangle fill radius={8} color={0x1c2a33} fillAlpha={0.82} lineColor={color.cardLine} />
        <Group left={10} right={10} top={9} height={2 * LINE} clip touchChildren={false}>
          <Label id="chatLab1" style="quiet" left={0} right={0} top={0} />
        </Group>
        <Button id="chatBgImg" kind="bare" fill />
      </Group>
      <Group
        right={6}
        bottom={ROW + CHAT + 6}
        layout={columns({ gap: 4, align: 'bottom', justify: 'right' })}
      >
        <Button id="chatBtn" kind="entry" />
        <Button id="friendBtn" kind="entry" />
        <Button id="rankBtn" kind="entry" />
        <Button id="redEnvelopesBtn" kind="entry" />
        <Button id="playBtn" labelKey="addsp_2" kind="pill" />
      </Group>
    </Group>
  </Skin>
);

const features = (
  <Skin width={WIDTH - 2 * SIDE} height={ROW}>
    <Group left={0} right={0} top={0} layout={columns()}>
      <Button id="knightBtn" kind="entry" percentWidth={100} />
      <Button id="nineBtn" kind="entry" percentWidth={100} />
      <Part is="GodRankBtn" id="godRankBtn" percentWidth={100} />
      <Button id="soulBtn" kind="entry" percentWidth={100} />
      <Button id="flashBtn" kind="entry" percentWidth={100} />
      <Button id="connectionsBtn" kind="entry" percentWidth={100} />
      <Button id="talismanBtn" kind="entry" percentWidth={100} />
      <Button id="skillBtn" kind="entry" percentWidth={100} />
      <Button id="dailyBtn" kind="entry" percentWidth={100} />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = {
  BottomToolsBar: band,
  BottomBtnBar: features,
  BottomPopUI: (
    <Strip>
      <Part is="GodRankBtn" id="godRankBtn" width={56} />
      <Button id="nineBtn" kind="entry" width={56} />
      <Button id="exclusiveBtn" kind="entry" width={56} />
    </Strip>
  ),
  ConnectionsBtnPopUI: (
    <Grid>
      <Button id="cpBtn" kind="entry" />
      <Button id="martialartBtn" kind="entry" />
      <Button id="familyBtn" kind="entry" />
    </Grid>
  ),
  BottomGodPopUi: (
    <Strip>
      <Button id="flashBtn" kind="entry" width={56} />
      <Button id="godGeneralBtn" kind="entry" width={56} />
      <Button id="mythicalAni" kind="entry" width={56} />
      <Button id="abhijnanaBtn" kind="entry" width={56} />
    </Strip>
  ),
};
