/**
 * The records of the template tables. Every record carries its id; the shared records may be written to by the
 * feature that owns them (titles and shop goods keep their state there).
 */
export interface Template {
  tid: number;
}

/** One number for each attribute key. Consecutive ids hold the attributes of consecutive grades. */
export interface AttrTemp extends Template {
  type?: number;
  desc?: string;
  /** The fighting power of the set. */
  p1?: number;
  p2?: number;
  p3?: string;
  p4?: string;
  p5?: number;
  [attribute: string]: number | string | undefined;
}

/** One part of a growth system at one grade; `MasterType` names the systems. */
export interface UpgradeTemp extends Template {
  name?: string;
  maxgrade?: number;
  /** The attributes: this id + grade. */
  attrid?: number;
  /** Quality, 1 when missing. */
  qua?: number;
  sort?: number;
  /** A goods id, or a goods id and a count. */
  cost?: string;
  getgp?: number;
  needgp?: number;
  needgrade?: number;
  /** 1 not available yet, 2 left out of lists. */
  hide?: number;
  star?: number;
  desc?: string;
  p1?: number | string;
  p2?: number | string;
  p3?: number | string;
  p4?: number | string;
  p5?: number | string;
  p6?: number | string;
  p7?: number | string;
  p8?: number | string;
}

export interface ItemTemp extends Template {
  name: string;
  icon: string | number;
  /** Quality, 1 to 14. */
  qua: number;
  needgrade?: number;
  desc?: string;
  /** Where the goods come from. */
  outsrc?: string;
  resolve?: number;
  /** The upgrade template that the goods raise. */
  utid?: number;
  step?: number;
  star?: number;
  p1?: number | string;
  p2?: number | string;
  /** The player level it needs. */
  p3?: number | string;
  p4?: number | string;
  p5?: number | string;
  p6?: number | string;
  /** Fields by ",", such as a look key and a model. */
  p7?: string;
  p8?: number | string;
  p9?: number | string;
  /** What taking it apart gives. */
  revStone?: number;
  revexp?: number;
  revGold?: number;
  revjade?: number;
  /** Points for the furnace. */
  revgp?: number;
}

export interface VendueTemp extends Template {
  type: number;
  vendueType: number;
  /** The goods on sale. */
  templateId: number;
  minPrice: number;
  onePrice: number;
  /** Hours. */
  time: number;
}

export interface AppellTemp extends Template {
  name: string;
  desc?: string;
  attrid?: number;
  p1?: number | string;
  p2?: number | string;
  /** The goods that raise the title, and the goods that activate it. */
  p4?: number | string;
  p5?: number | string;
  p6?: number | string;
  show?: number;
  hide?: number;
  showgroup?: number;
  /** The channels that show it, or "all". */
  showsn: string;
  isopen?: number;
  indate?: number;
  value?: number;
  isact?: number;
  date?: number;
  grade?: number;
}

export interface ShopTemp extends Template {
  type: number;
  itemid: number;
  count: number;
  price: number;
  /** 1 coins, 2 points, 6 jade and so on; large numbers are the goods that pay. */
  moneytype: number;
  /** Its place on the shelf. */
  sort?: number;
  /** The level that sells it, in shops with levels. */
  grade?: number;
  /** How many may be bought: ever, a day, a week, a month. */
  smbc?: number;
  dmbc?: number;
  wmbc?: number;
  mmbc?: number;
  /** What is left of the usual price, in percent. The price is the reduced one. */
  discount?: number;
  /** The VIP grade it takes. */
  nminvip?: number;
  /** The rebirth grades that may buy it. */
  needminfairy?: number;
  needmaxfairy?: number;
  /** A kind of condition and its need. */
  condition?: string;
  /** How many the player has bought, kept here by the client. */
  buyCount?: number;
}

export interface BountyTemp extends Template {
  /** 1 act, 2 collect, 3 fight. */
  mt: number;
  title: string;
  desc: string;
  /** Goods for each unit done. */
  a: string;
  /** Seconds. */
  exp: number;
  fj: number;
  minc: number;
  maxc: number;
  iid?: number;
  p2?: number;
  p4?: number;
}

export interface InsideChargeTemp extends Template {
  insid: number;
  p1: number;
  level: number;
  p2?: number;
  p3?: number;
  p4: number;
  p5: string;
}

export interface TaskTemp extends Template {
  title: string;
  /** 5 realm, 6 trial, 7 battle, 8 deed, 12 couple. */
  taskType: number;
  /** The kind of goal; 52 is the main boss. */
  type: number;
  st?: number;
  maxValue: number;
  step?: string;
  tar?: number;
  needMinLevel?: number;
  repeatMax?: number;
  p1?: number | string;
  p2?: number | string;
  p3?: string;
  p4?: number | string;
  gold?: number;
  point?: number;
}

/** A recipe: what it makes or takes apart, and up to four materials. */
export interface ComposeTemp extends Template {
  name?: string;
  sort?: number;
  /** 1 compose, 2 take apart. */
  mtype: number;
  p1: number;
  nmat: number;
  nct: number;
  mat1?: number;
  ct1?: number;
  mat2?: number;
  ct2?: number;
  mat3?: number;
  ct3?: number;
  mat4?: number;
  ct4?: number;
  gold?: number;
  p?: number;
}

export interface ConditionTemp extends Template {
  conditionId: number;
  type: number;
  value: number;
  desc: string;
}

export interface ConfigTemp {
  /** The text as `parseNotation` reads it. */
  value: string;
}

export interface NoticeTemp extends Template {
  text: string;
}

export interface RandomTemp extends Template {
  /** Value; rates in tenths of a percent. */
  t2: number;
  /** Attribute key. */
  t3: string;
  /** Quality. */
  qt: number;
  p1?: number | string;
}

/** What the server may switch on. The records sent at log-in replace these. */
export interface SwitchTemp extends Template {
  /** A level or a variant. */
  grade: number;
  /** Server seconds; 0 or missing is open-ended. */
  start?: number;
  end?: number;
}

/** A boss, or a stage of a copy. */
export interface BossTemp extends Template {
  name: string;
  icon?: string | number;
  /** The figure. */
  res?: string | number;
  mapid?: number;
  attrid?: number;
  type?: number;
  sonType?: number;
  grade?: number;
  /** How often it may be fought. */
  atkCo?: number;
  /** The condition to fight it: kind and value. */
  con?: number;
  conval?: number;
  /** What it drops: a preview key. */
  pre?: string | number;
  /** What it leaves, as a list of goods. */
  reward?: string;
}

export type Table<Row> = Record<string, Row>;

/** The tables of bosses and stages. */
export type BossTable =
  | 'akushondanjonboss'
  | 'allattackboss'
  | 'ancestorcollectionboss'
  | 'animalboss'
  | 'demontower'
  | 'familyghostboss'
  | 'ffmountainboss'
  | 'godspiritboss'
  | 'goldmousepveboss'
  | 'harmonyboss'
  | 'highvipboss'
  | 'immortalequipboss'
  | 'leisuremap'
  | 'mtcamp'
  | 'multiboss'
  | 'newsubduebosstemp'
  | 'oneboss'
  | 'othercamp'
  | 'seasonbosstemp'
  | 'seasoncopyboss'
  | 'shadowboss'
  | 'southrelicboss'
  | 'southrelichigherboss'
  | 'subduebosstemp'
  | 'swordboss'
  | 'turnupboss'
  | 'umbraboss'
  | 'umbraboss2'
  | 'vipboss'
  | 'wushenboss'
  | 'ysjbatpvpboss'
  | 'ysjcropvpboss'
  | 'ysjpveboss'
  | 'ysmountainpvpboss';

/** All tables, by the names that the template files use. A deployment may leave out tables. */
export interface Templates extends Partial<Record<BossTable, Table<BossTemp>>> {
  appelltemp?: Table<AppellTemp>;
  attrtemp?: Table<AttrTemp>;
  /** Joined into `attrtemp` at start. */
  attrtemp2?: Table<AttrTemp>;
  bountyordertemp?: Table<BountyTemp>;
  composetemp?: Table<ComposeTemp>;
  conditiontemp?: Table<ConditionTemp>;
  /** By entry name. */
  configtemp?: Table<ConfigTemp>;
  insidechargeleveltemp?: Table<InsideChargeTemp>;
  itemtemp?: Table<ItemTemp>;
  noticetemp?: Table<NoticeTemp>;
  /** By preview key, such as "74_1": goods lists. */
  previewtemp?: Table<string>;
  randomtemp?: Table<RandomTemp>;
  shoptemp?: Table<ShopTemp>;
  switchtemp?: Table<SwitchTemp>;
  tasktemp?: Table<TaskTemp>;
  upgradetemp?: Table<UpgradeTemp>;
  venduetemp?: Table<VendueTemp>;
}
