import type { ChatVO } from '#core/player/ChatVO';

/** What `sendTeacherPupil` asks for. */
export const Op = {
  /** A page of the wall: its number in `a`. */
  WALL: 1,
  /** Hangs a notice, its words in `c`: with 1 in `a` for pupils, else for a mentor. Without words it is taken down. */
  POST: 2,
  /** Learns from somebody on the wall, or teaches him: his id in `a`. */
  ANSWER: 3,
  OFFER_TEA: 4,
  COLLECT_TEA: 5,
  /** The mentor's reward for a pupil (`a`) who has reached a stage (`c`, counted from 1). */
  TEACHER_STAGE: 6,
  /** The pupil's own reward for a stage. */
  STUDENT_STAGE: 7,
  GRADUATE: 8,
  /** Ends the mentorship with a pupil (`a`); a pupil leaves his mentor. */
  PART: 9,
  /** Says no to whoever has asked. */
  REFUSE: 10,
  /** Somebody by his full name, in `c`. */
  FIND: 11,
  /** The mentor's reward for a graduate (`a`). */
  GRADUATE_REWARD: 12,
} as const;

/** Boxes of rewards by their types: the pupil's stages, the mentor's for a pupil, and a graduation. */
export const Box = { STUDENT_STAGE: 575, TEACHER_STAGE: 576, GRADUATION: 577 } as const;

/** Somebody on the wall, and what he stands there for. */
export interface WallEntry {
  uid: number | string;
  userInfoMap: Partial<Pick<ChatVO, 'sex' | 'head' | 'hfrm' | 'name' | 'grade' | 'vip'>> & { cap?: number };
  /** He has hung a notice, has asked the player alone, or was searched for. */
  kind: 'notice' | 'asks' | 'found';
  /** Of the two, he would be the mentor. */
  teaches: boolean;
  words?: string;
}

export interface WallPage {
  infolist: WallEntry[];
  page: number;
  totalpage: number;
  /** The second at which the player's own notice was hung; 0 without one. */
  sendtime: number;
}

/** The most letters on a notice. */
export const LONGEST_NOTICE = 60;
