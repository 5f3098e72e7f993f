/** A game server, as the login server describes it. */
export interface ServerRecord {
  id: number;
  /** Area number. */
  aid?: number;
  /** Name. */
  an?: string;
  /** 2: closed for maintenance. */
  s?: number;
  /** The player has no role there. */
  isnew?: number | boolean;
  isNewArea?: number | boolean;
  create?: number;
  /** It takes no new roles. */
  isCanCreate?: boolean;
  ip?: string;
  p?: number;
  gateurl?: string;
  /** Host and path of the templates, without scheme. */
  tpurl?: string;
  svridx?: number;
  /** A notice pops up. */
  toast?: number;
}

/** The servers to offer, and who asks. */
export interface RecentReply {
  c?: number;
  s?: ServerRecord[];
  /** Stands for the account in all further requests of this log-in. */
  openid?: string;
  name?: string;
  ct?: number;
}

/** What the platform tells about the player. */
export interface UserData {
  threePlatformId?: string;
  channel_id?: string;
  openid?: string;
  session_key?: string;
  offerId?: string;
  trovPlayerId?: string;
  materialID?: string;
  /** It grants newcomers a present. */
  enterGameGift?: string;
  shareUID?: string;
}

/** Tables by name, each with its records by id. */
export type Templates = Record<string, Record<string, unknown>>;

/** Who logs in where: what the game takes over from the log-in. */
export interface LoginState {
  userData?: UserData;
  loginData?: RecentReply;
  serverData?: ServerRecord;
  uid?: number;
  /** The role has finished the introduction. */
  newbie?: number | boolean;
  loginKey?: string;
  /** Address of the chat server. */
  ip?: string;
  port?: number;
  /** The role was made in this run. */
  isNew?: boolean;
}

/** A role, as platforms want it reported. */
export interface RoleReport {
  areaId: string;
  areaName: string;
  roleId: string;
  roleName: string;
  roleLevel: number;
  vipGrade: number;
  moneyNum: number;
  roleTurnup: number;
  rolePower: number;
  /** Seconds since 1970. */
  createTime: string;
  type?: number;
}

/** When payment may show on iOS. */
export interface PayLimits {
  is_open?: boolean;
  time_zones?: unknown;
}
