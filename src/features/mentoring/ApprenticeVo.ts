import type { ChatVO } from '#core/player/ChatVO';

/** Somebody in a mentorship, as head cells show people. */
export interface Member extends Partial<Omit<ChatVO, 'uid'>> {
  userid: number | string;
  cap?: number;
  /** Of a pupil: the second at which he came, his growth, and the mentor's rewards taken for him, by bits. */
  entrancetime?: number;
  ds?: number;
  state?: number;
}

/** The mentorship that the player belongs to. */
export class ApprenticeVo {
  myteacherinfo: Member | null = null;
  studylist: Member[] = [];
  studscorelist: Member[] = [];
  gradutelist: Member[] = [];
  ds = 0;
  score = 0;
  state = 0;
  teatimes = 0;
  gettea = 0;
  findpupiltimes = 0;
  findteachertimes = 0;
  taskfinishmap: Record<number, number | undefined> = {};
}
