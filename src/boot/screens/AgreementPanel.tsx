import {
  Events,
  type Group as GroupView,
  type Label as LabelView,
  type Scroller as ScrollerView,
} from '#engine';
import { Button, Group, Image, Rectangle, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingBaseUI } from '../base/LoadingBaseUI.ts';
import { label } from '../base/look.ts';
import { loadingText } from '../loadingText.ts';
import { color, FrameGround, WindowTitle } from '../look/index.ts';
import { pictureButton } from './pictureButton.tsx';

export interface AgreementPictures {
  title: string;
  body: string;
  text: string;
  close: string;
  agree: string;
  refuse: string;
}

/** What its buttons do. A button without an action isn't there. */
export interface AgreementActions {
  close?: () => void;
  refuse?: () => void;
  agree?: () => void;
}

/** Those of the agreements' own resource group. */
const SHEET: AgreementPictures = {
  title: 'useragreement_json.frame_pop_title_png',
  body: 'useragreement_json.frame_pop_bg_png',
  text: 'useragreement_json.frame_item_bg_png',
  close: 'useragreement_json.frame_colse2_png',
  agree: 'useragreement_json.useragreement_yes_png',
  refuse: 'useragreement_json.useragreement_no_png',
};

const HEIGHT = 584;
/** A short text doesn't stand in a large empty box. */
const LOWEST = 170;

const LINE = { size: 18, lineSpacing: 6, percentWidth: 100 } as const;

/** A text to read and to agree to: a title, lines that scroll, and up to three buttons. */
export class AgreementPanel extends LoadingBaseUI {
  declare titleLab: LabelView;
  declare textScroller: ScrollerView;
  declare lineGroup: GroupView;

  /** `footer` is room under the text for something of the caller's own. */
  constructor(
    private readonly actions: AgreementActions,
    private readonly options: { pictures?: AgreementPictures; footer?: number } = {},
  ) {
    super('AgreementPanel');
    const { pictures = SHEET, footer = 0 } = options;
    this.skinName = panelLook(pictures, actions, (actions.agree ? 84 : 21) + footer);
  }

  override initEvent(): void {
    const buttons = this as unknown as Record<string, GroupView | undefined>;
    for (const [name, action] of Object.entries(this.actions))
      buttons[`${name}Btn`]?.addEventListener(Events.TOUCH_TAP, () => action());
    // What a caller adds under the text has its place in a sheet of full height.
    if (!this.options.footer) this.lineGroup.addEventListener(Events.LAYOUT_COMPLETE, this.fit, this);
  }

  /** Each line of the text is a paragraph. An empty text leaves what is there. */
  read(title: string, text: string): void {
    this.titleLab.text = title;
    if (!text) return;
    this.textScroller.stopAnimation();
    this.textScroller.scrollV = 0;
    for (const line of [...this.lineGroup.children]) line.dispose();
    for (const line of text.split('\n')) this.lineGroup.addChild(label(line, LINE));
  }

  private fit(): void {
    const { height, lineGroup, textScroller } = this;
    const around = height - textScroller.height;
    this.height = Math.min(Math.max(lineGroup.contentHeight + around, LOWEST), HEIGHT);
  }
}

function panelLook(
  pictures: AgreementPictures,
  { close, refuse, agree }: AgreementActions,
  textBottom: number,
): SkinData {
  const answer = { width: 150, height: 46 };
  const aside = refuse ? 88 : 0;
  return (
    <Skin width={412} height={HEIGHT}>
      <FrameGround />
      <Image source={pictures.body} fill />
      <Image source={pictures.title} left={0} right={0} top={0} height={52} />
      <WindowTitle id="titleLab" />
      <Group left={21} right={21} top={40} bottom={textBottom}>
        <Rectangle fill radius={8} color={color.card} fillAlpha={0.6} lineColor={color.cardLine} />
        <Image source={pictures.text} fill />
        <Scroller id="textScroller" left={18} right={18} top={14} bottom={14}>
          <Group id="lineGroup" layout={rows({ gap: 10 })} />
        </Scroller>
      </Group>
      {refuse && (
        <Button
          id="refuseBtn"
          label={loadingText('拒绝')}
          skinName={pictureButton({ ...answer, source: pictures.refuse, plate: 'slate' })}
          horizontalCenter={-aside}
          bottom={20}
        />
      )}
      {agree && (
        <Button
          id="agreeBtn"
          label={loadingText('同意')}
          skinName={pictureButton({ ...answer, source: pictures.agree, plate: 'jade' })}
          horizontalCenter={aside}
          bottom={20}
        />
      )}
      {close && (
        <Button
          id="closeBtn"
          skinName={pictureButton({ width: 46, height: 46, source: pictures.close })}
          right={-7}
          top={-22}
        />
      )}
    </Skin>
  );
}
