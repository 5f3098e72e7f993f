/*
 * Lays out the bottom of the screen: the band with chat and pace, the row of feature buttons, and
 * the popups that open from it. The skins are plain data, looked up by name in the record at the
 * end. The ids are the link to the code, which reaches its buttons by them, so an id changes
 * together with the class that uses it. All sizes of the band derive from a few shared measures,
 * which keep the row, the chat line and the pace button clear of each other.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { color } from '#widgets/look/index';
import { Strip } from '../base/BaseBottomPopUi.skin.tsx';
import { Grid } from '../base/ButtonPopup.skin.tsx';
import { Lacquer, lineButton, signButton } from '../base/looks.tsx';

/**
 * The full width of the band. The features get what the two side buttons leave: 496 - 2 * 50 =
 * 396.
 */
const WIDTH = 496;
/**
 * Height of the lowest row. The chat line stands on it, so a taller row lifts the line and the
 * pace button too.
 */
const ROW = 62;
/**
 * Serves both as the width of the buttons at the two ends and as the inset of rowGroup, so that
 * the row starts where they end.
 */
const SIDE = 50;
/** The line of the chat, and the space below it. */
const LINE = 42;
/**
 * With this gap the chat line begins 62 + 5 = 67 above the bottom and ends at 109. The pace button
 * stands 14 higher, at 123, and with its height of 44 reaches 167, inside the band's 62 + 5 + 42 +
 * 64 = 173.
 */
const UNDER_LINE = 5;

/** How fast the fight goes. */
const pace = (
  <Skin width={66} height={44}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Lacquer top={4} bottom={4} radius={18} />
    <Group layout={columns({ gap: 5, align: 'middle' })} horizontalCenter={0} verticalCenter={0}>
      <Image source="bar_json.pace_png" width={19} height={19} />
      <Label id="labelDisplay" style="button" size={20} />
    </Group>
  </Skin>
);

/** From below: the row beside its two buttons, the line of the chat, and the pace above it. */
const band = (
  <Skin width={WIDTH} height={ROW + UNDER_LINE + LINE + 64}>
    <Group left={0} right={0} bottom={0} height={ROW}>
      <Lacquer radius={0} fillAlpha={1} lineColor={undefined} />
      <Rectangle left={0} right={0} top={0} height={1.5} color={color.panelLine} />
    </Group>
    <Group id="rowGroup" left={SIDE} right={SIDE} top={0} bottom={0} />
    <Group fill states={{ skillsOnly: { visible: false } }}>
      <Button id="encircleBtn" skinName={signButton} width={SIDE} left={2} bottom={0} />
      <Button id="switchBtn" skinName={signButton} width={SIDE} right={2} bottom={0} />
      <Group id="lineGroup" left={10} right={10} bottom={ROW + UNDER_LINE} height={LINE}>
        <Lacquer radius={16} fillAlpha={0.86} />
        <Group left={6} right={4} top={0} bottom={0} layout={columns({ align: 'middle' })}>
          <Button id="chatBtn" skinName={lineButton} />
          <Group id="chatGroup" percentWidth={100} height={LINE}>
            <Group left={4} right={6} top={11} height={22} clip touchChildren={false}>
              <Label id="chatLab1" style="text" size={17} left={0} right={0} top={0} maxLines={1} />
            </Group>
            <Button id="chatBgImg" kind="bare" fill />
          </Group>
          <Button id="friendBtn" skinName={lineButton} />
          <Button id="rankBtn" skinName={lineButton} />
          <Button id="redEnvelopesBtn" skinName={lineButton} />
        </Group>
      </Group>
      <Button
        id="playBtn"
        labelKey="addsp_2"
        skinName={pace}
        right={10}
        bottom={ROW + UNDER_LINE + LINE + 14}
      />
    </Group>
  </Skin>
);

/**
 * Every button asks for the same percentage, so none has a width of its own and they share the row
 * evenly.
 */
const features = (
  <Skin width={WIDTH - 2 * SIDE} height={ROW}>
    <Group left={0} right={0} top={0} layout={columns()}>
      <Button id="knightBtn" skinName={signButton} percentWidth={100} />
      <Button id="nineBtn" skinName={signButton} percentWidth={100} />
      <Part is="GodRankBtn" id="godRankBtn" percentWidth={100} />
      <Button id="soulBtn" skinName={signButton} percentWidth={100} />
      <Button id="flashBtn" skinName={signButton} percentWidth={100} />
      <Button id="connectionsBtn" skinName={signButton} percentWidth={100} />
      <Button id="talismanBtn" skinName={signButton} percentWidth={100} />
      <Button id="skillBtn" skinName={signButton} percentWidth={100} />
      <Button id="dailyBtn" skinName={signButton} percentWidth={100} />
    </Group>
  </Skin>
);

/**
 * GodRankBtn sets its own name as skinName in its constructor, so its key here must stay the same.
 * Some ids, such as nineBtn and knightBtn, occur both in the row and in a popup; they are separate
 * buttons in separate skins.
 */
export const skins: Record<string, SkinData> = {
  BottomToolsBar: band,
  BottomBtnBar: features,
  GodRankBtn: signButton,
  BottomPopUI: (
    <Strip>
      <Part is="GodRankBtn" id="godRankBtn" width={56} />
      <Button id="nineBtn" skinName={signButton} width={56} />
      <Button id="exclusiveBtn" skinName={signButton} width={56} />
    </Strip>
  ),
  ConnectionsBtnPopUI: (
    <Grid>
      <Button id="cpBtn" skinName={signButton} />
      <Button id="martialartBtn" skinName={signButton} />
      <Button id="familyBtn" skinName={signButton} />
      <Button id="friendBtn" skinName={signButton} />
    </Grid>
  ),
  BottomKnightPopUi: (
    <Strip>
      <Button id="knightBtn" skinName={signButton} width={56} />
      <Button id="animalsBtn" skinName={signButton} width={56} />
      <Button id="monsterBtn" skinName={signButton} width={56} />
      <Button id="hallowsBtn" skinName={signButton} width={56} />
      <Button id="handbookBtn" skinName={signButton} width={56} />
    </Strip>
  ),
  BottomGodPopUi: (
    <Strip>
      <Button id="flashBtn" skinName={signButton} width={56} />
      <Button id="godGeneralBtn" skinName={signButton} width={56} />
      <Button id="mythicalAni" skinName={signButton} width={56} />
      <Button id="abhijnanaBtn" skinName={signButton} width={56} />
    </Strip>
  ),
};
