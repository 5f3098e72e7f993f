/*
 * Builds the skin of the role screen, with its pictures picked by the zone in the address and by a
 * build flag. It is a function and not a constant, so these are read when a screen is made.
 * SelectRoleFrame fills the parts by their ids: it sets the art, fades it in and shows the age
 * button once the agreement texts are loaded.
 */
import { Button, Group, Image, Label, Skin, type SkinData, TextInput } from '#engine/skin/parts';
import { ChannelType } from '../ChannelType.ts';
import { LoadingConst } from '../LoadingConst.ts';
import { loadingText } from '../loadingText.ts';
import { color } from '../look/index.ts';
import { getUrlParameter } from '../tavrel.ts';
import { pictureButton } from './pictureButton.tsx';
import { pill } from './pill.tsx';

/**
 * The button takes 44 and a margin of 5 on the right, 49 together, which fits into the 56 that the
 * name field leaves free on each side.
 */
const RANDOM = { width: 44, height: 44, source: 'selectrole_json.select_role_random_png' };

/** Art behind everything, and under it the choices on the way in. */
export function roleScreenLook(): SkinData {
  // Decides the pictures of both the name field and the enter button, so the two change together.
  const own = getUrlParameter('zoneKey') === ChannelType.KELB_FY;
  const name = own
    ? 'selectrole_json.select_role_name_kelb_fy_png'
    : 'selectrole_json.select_role_namebg_png';
  const enter = own
    ? 'selectrole_json.select_role_enter_kelb_fy_png'
    : 'selectrole_json.select_role_enter_png';
  // Both pictures are drawn at the same 44 by 53.
  const age = LoadingConst.isIosTest
    ? 'selectrole_json.selectserver_age12_btn_png'
    : 'selectrole_json.select_role_age_btn_png';
  // Later parts lie over earlier ones. The two role pictures come first, transparent and deaf to
  // touch, so they can cross-fade beneath the controls. backImg comes last and covers the controls
  // while it is visible. Down the screen the parts keep clear of each other: the name field ends
  // at 692 + 52 = 744, the enter button runs from 762 to 828, and the closing hint starts at 838.
  return (
    <Skin width={496} height={880}>
      <Image id="roleImg_2" alpha={0} touchEnabled={false} />
      <Image id="roleImg_1" alpha={0} touchEnabled={false} />
      <Button
        id="ageBtn"
        skinName={pictureButton({ width: 44, height: 53, source: age })}
        top={14}
        right={14}
        visible={false}
      />
      <Group id="sexGroup" width={496} height={110} y={540}>
        <Image id="manBtn" />
        <Image id="womanBtn" />
      </Group>
      <Label
        id="msgTxt"
        size={17}
        width={480}
        textAlign="center"
        horizontalCenter={0}
        y={660}
        maxLines={1}
        stroke={2}
        strokeColor={0x16202a}
        touchEnabled={false}
      />
      <Group width={330} height={52} horizontalCenter={0} y={692}>
        {pill({ id: 'nameBackImg', height: 52, source: name })}
        <TextInput
          id="nickNameTxt"
          maxChars={12}
          left={56}
          right={56}
          top={0}
          bottom={0}
          size={22}
          textColor={color.text}
          textAlign="center"
          prompt={loadingText('请输入名字')}
        />
        <Button id="randomBtn" skinName={pictureButton(RANDOM)} right={5} verticalCenter={0} />
      </Group>
      <Button
        id="enterGameBtn"
        label={loadingText('进入游戏')}
        skinName={pictureButton({
          width: 236,
          height: 66,
          source: enter,
          plate: 'jade',
          size: 28,
          radius: 11,
        })}
        horizontalCenter={0}
        y={762}
      />
      <Label
        id="timeEndTxt"
        size={16}
        width={330}
        textAlign="center"
        horizontalCenter={0}
        y={838}
        textColor={color.title}
        stroke={2}
        strokeColor={0x16202a}
        touchEnabled={false}
      />
      <Image id="backImg" visible={false} />
    </Skin>
  );
}
