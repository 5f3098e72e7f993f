import { MasterType } from '#core/tables/MasterType';

/** What players dress themselves in. Each kind has its place in the player's record. */
export interface LookKind {
  master: number;
  /** The owned ones, with their grades. */
  owned: 'head' | 'frame' | 'chatBubble' | 'theme';
  /** The one in use. */
  worn: 'currentHead' | 'currentFrame' | 'currBubble' | 'curTheme';
}

export const HEAD: LookKind = { master: MasterType.HEAD_IMAGE, owned: 'head', worn: 'currentHead' };
export const FRAME: LookKind = { master: MasterType.HEAD_FRAME, owned: 'frame', worn: 'currentFrame' };
export const BUBBLE: LookKind = { master: MasterType.CHAT_BUBBLE, owned: 'chatBubble', worn: 'currBubble' };
export const THEME: LookKind = { master: MasterType.THEME, owned: 'theme', worn: 'curTheme' };

export const LOOK_KINDS: readonly LookKind[] = [HEAD, FRAME, BUBBLE, THEME];

/** The way of looks that festivals bring, as their templates name it. */
export const EVENTS = 8;
