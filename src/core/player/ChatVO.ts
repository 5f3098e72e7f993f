import { ObjectUtil } from '../ObjectUtil.ts';

/**
 * A chat line with what its sender shows to others. With id, name and sex alone it stands for a player wherever one
 * can be looked at.
 */
export class ChatVO {
  /** The channel. */
  op = 0;
  uid: number | string = 0;
  name = '';
  openid = '';
  sex = 0;
  text = '';
  /** The text as it is shown, once it was worked out. */
  textFormat = '';

  // The sender's picture and marks
  head = 0;
  hGrade = 1;
  hfrm = 0;
  hfGrade = 1;
  bubble = 0;
  vip = 0;
  card = 0;
  grade = 0;
  relife = 0;
  level = 0;
  apid = 0;
  beastStage = 0;
  within = 0;
  cross_fly_top = 0;
  wealth_top = 0;
  couples_top = 0;
  celebrity_top = 0;
  senrei_top = 0;
  ctzd = 0;
  ctzdc = 0;
  /** Digits, as the server writes them. */
  overcome_disaster = '0';
  icons = '0';
  bluegrade = 0;
  bluetype = 0;
  /** 1 and 2 are game masters; 1 also marks what the game itself says. */
  urt = 0;

  // The sect: name and quality follow from id and grade
  fid = 0;
  duty = 0;
  fgrade = 0;
  fname = '';
  fquality = 0;
  /** Of a second player whom the line names. */
  fid1 = 0;
  fgrade1 = 0;
  duty1 = 0;
  apid1 = 0;

  // The family
  familyname = '';
  familygrade = 0;
  familyId: number | string = 0;
  useBadge = 0;
  limitCap = 0;
  fcap = 0;

  // What the line shows or leads to
  gid = 0;
  upid = 0;
  item: unknown = undefined;
  option: unknown = 0;
  funop: unknown = 0;
  scn: unknown = 0;
  sf: unknown = 0;
  ac: unknown = 0;
  mapId: unknown = 0;
  p1: unknown = 0;
  params: unknown[] = [];

  // Only on some lines, and only from the server
  count?: number | string;
  name1?: string;
  name2?: string;
  bname?: string;
  bqua?: number;
  /** A bubble that wins over the sender's own. */
  bubble_red?: number;

  rtime = 0;
  time = 0;
  read = false;

  /** Makes a used line as good as new. */
  reset(): void {
    ObjectUtil.clearObjectKey(this);
    Object.assign(this, new ChatVO());
  }
}
