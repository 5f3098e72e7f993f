/*
 * Describes the layout of the exit button, the button that hides other players, and the opponent's
 * life. The ids of the parts match the fields that the view classes declare, so the two must be
 * renamed together.
 */
import { Group, Image, Label, ProgressBar, Skin, type SkinData, ToggleButton } from '#engine/skin/parts';
import { Card, RoundPlate } from '#widgets/look/index';

const exit = (
  <Skin width={52} height={62}>
    <RoundPlate size={50} />
    <Image source="game_json.map_exit_png" width={30} height={30} top={8} horizontalCenter={0} />
    <Label
      id="exitLab"
      textKey="map_exit"
      style="text"
      bold
      size={16}
      stroke={1}
      strokeColor={0x0a0f14}
      horizontalCenter={0}
      top={43}
    />
  </Skin>
);

const hide = (
  <Skin width={48} height={48}>
    <RoundPlate size={44} />
    <ToggleButton id="avatarBtn" kind="bare" width={44} height={44} horizontalCenter={0} />
  </Skin>
);

/**
 * The name ends 80 pixels before the right edge, which leaves the upper right corner to the
 * percentage.
 */
const role = (
  <Skin width={260} height={60}>
    <Card fill />
    <Group left={8} top={6} width={48} height={48}>
      <Image id="headImg" fill />
    </Group>
    <Label id="nameLab" style="text" left={66} right={80} top={8} />
    <Label id="proLab" style="count" right={12} top={10} />
    <ProgressBar id="proBar" kind="life" left={66} right={12} bottom={12} />
  </Skin>
);

/**
 * The keys are the names that the views pass to the constructor of BaseUI.
 */
export const skins: Record<string, SkinData> = {
  MapExitBar: exit,
  ShowAvatarBar: hide,
  RoleHpView: role,
};
