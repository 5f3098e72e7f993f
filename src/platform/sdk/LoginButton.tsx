import { LoadingConst } from '#boot/LoadingConst';
import { plates } from '#boot/look/index';
import { Button } from '#engine';
import { Image, Label, Rectangle, Skin } from '#engine/skin/parts';

const WIDTH = 296;
const HEIGHT = 72;
/** Below the middle of the stage, under the title on the backdrop. */
const BELOW = 220;
const SIGN = 44;
const PICTURE = 'icons/extra/baiduLogin.png';

/** Lets the player try the log-in again. The platform's sign stands beside the word. */
export class LoginButton extends Button {
  constructor(label: string) {
    super();
    this.horizontalCenter = 0;
    this.verticalCenter = BELOW + HEIGHT / 2;
    this.skinName = (
      <Skin width={WIDTH} height={HEIGHT}>
        <Rectangle fill radius={8} color={plates.jade.from} colorTo={plates.jade.to} />
        <Image
          source={`${LoadingConst.res_url}${PICTURE}`}
          left={14}
          verticalCenter={0}
          width={SIGN}
          height={SIGN}
        />
        <Label id="labelDisplay" style="button" horizontalCenter={0} verticalCenter={0} />
      </Skin>
    );
    this.label = label;
  }
}
