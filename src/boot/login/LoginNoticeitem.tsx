import { type Label as LabelView, parseMarkup } from '#engine';
import { Group, Label, rows, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseItemRenderer } from '../base/LoadingBaseItemRenderer.ts';
import { CardGround, color } from '../look/index.ts';

/** A notice of the login server. */
export interface NoticeRecord {
  /** Place in the list. */
  sort?: number;
  title?: string;
  /** May hold simple markup. */
  content?: string;
  /** In seconds. */
  time?: number;
  /** How many notices there are. */
  len?: number;
}

const look: SkinData = (
  <Skin width={400}>
    <CardGround states={{ selected: { lineColor: color.panelLine } }} />
    <Group left={16} right={16} top={12} bottom={12} layout={rows({ gap: 8, align: 'justify' })}>
      <Group height={26}>
        <Label
          id="titleTxt"
          style="button"
          verticalCenter={0}
          states={{ selected: { textColor: color.title } }}
        />
        <Label id="timeTxt" style="quiet" right={0} verticalCenter={0} />
      </Group>
      <Label id="contentTxt" style="text" lineSpacing={4} showIn="selected" />
    </Group>
  </Skin>
);

/** A notice: its title, and once it is chosen all that it says. */
export class LoginNoticeitem extends LoadingBaseItemRenderer<NoticeRecord> {
  declare titleTxt: LabelView;
  declare timeTxt: LabelView;
  declare contentTxt: LabelView;

  constructor() {
    super();
    this.skinName = look;
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { title = '', content = '', time } = this.data;
    this.titleTxt.text = title;
    this.timeTxt.text = time ? new Date(time * 1000).toLocaleDateString() : '';
    this.contentTxt.textFlow = parseMarkup(content);
  }
}
