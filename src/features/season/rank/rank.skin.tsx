/*
 * Lays out the season rank as two skins: a frame with its scene, and a view with the first place,
 * its prize and the list of rows. The view's content begins below the scene, so the first place is
 * lifted back up into it.
 */
import { Button, Group, Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { Card, Frame, RowList } from '#widgets/look/index';

const SCENE = 226;
/** From the upper edge of the frame to its content. */
const ABOVE = SCENE + 16 + 44 + 12;

const frame = (
  <Frame
    family="battle"
    scene={{ view: 'aurora-gate-pagoda-throne', height: SCENE }}
    titleKey="season_rank"
    height={800}
    tabs
  />
);

/**
 * ABOVE is 226 + 16 + 44 + 12 = 298, which puts the first place at -306. Both buttons take the
 * same spot, so showing them together would stack them.
 */
const view = (
  <Skin>
    <Part is="FirstPlace" id="firstPlace" left={-13} right={-13} top={-ABOVE - 8} height={SCENE} />
    <Group left={0} right={0} top={0} height={94}>
      <Card fill />
      <Label textKey="season_rank_prize" style="gold" left={12} top={5} />
      <Part is="PreviewList" id="rewardGroup" left={8} width={290} top={28} scaleX={0.9} scaleY={0.9} />
      <Button
        id="likeBtn"
        kind="small"
        labelKey="season_rank_like"
        right={12}
        verticalCenter={0}
        width={124}
      />
      <Button id="getBtn" kind="smallPrimary" labelKey="Cp5" right={12} verticalCenter={0} width={124} />
    </Group>
    <RowList id="rankDataGroup" itemRenderer="SeasonRankItem" virtual top={104} />
  </Skin>
);

export const skins: Record<string, SkinData> = { SeasonRankFrame: frame, SeasonRankView: view };
