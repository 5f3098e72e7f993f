import { GoodsQuality } from '../data/GoodsQuality.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { UpgradeTemplate } from '../data/UpgradeTemplate.ts';
import { ObjectUtil } from '../ObjectUtil.ts';
import { ChatVO } from '../player/ChatVO.ts';
import { MasterType } from '../tables/MasterType.ts';
import { escapeMarkup, quoted } from '../text/escapeMarkup.ts';
import { Language } from '../text/Language.ts';
import { grouped } from '../text/marked.ts';
import { StringUtil } from '../text/StringUtil.ts';
import { describeShow, type ItemShow } from './ItemShow.ts';

const NAME_IN_BULLETIN = '#0088a1';

/** What the tokens of a bulletin stand for, as markup. */
const tokens: Record<string, (line: ChatVO) => string> = {
  count: ({ count = '' }) => (typeof count === 'number' ? grouped(count) : escapeMarkup(count)),
  name: ({ op, name }) => (op === 1 ? Language.getString('chat2', NAME_IN_BULLETIN, name) : bracketed(name)),
  name1: ({ name1 = '' }) => bracketed(name1),
  name2: ({ name2 = '' }) => bracketed(name2),
  gid: ({ gid }) => {
    const goods = TemplateManager.getGoodsTempsById(gid);
    return goods ? coloured(goods.qua, goods.name) : '';
  },
  upid: ({ upid }) => {
    const temp = TemplateManager.upgradeTempCate?.getGradeTempByTId(upid);
    return temp ? coloured(UpgradeTemplate.getQualityByTid(upid), temp.name) : '';
  },
  duty: ({ fid, duty }) =>
    fid && duty ? coloured(GoodsQuality.QUALITY_6, Language.getString(`martialart_${fid}_${duty}`)) : '',
  apid: ({ apid }) => titleOf(apid),
  apid1: ({ apid, apid1 }) => titleOf(apid1 || apid),
  fname: (line) => {
    if (!line.fname) Object.assign(line, sectRank(line.fid, line.fgrade));
    return line.fname ? coloured(line.fquality, line.fname) : '';
  },
  fname1: ({ fid1, fgrade1 }) => {
    const rank = sectRank(fid1, fgrade1);
    return rank ? coloured(rank.fquality, rank.fname) : '';
  },
  bname: ({ bname, bqua = 1 }) => (bname ? coloured(bqua, bname) : ''),
};

const TOKEN = new RegExp(`\\[(${Object.keys(tokens).join('|')})\\]`, 'g');

/** What a token stands for in a line, as markup; the empty text where it stands for nothing. */
export function renderToken(token: string, line: ChatVO | undefined): string {
  const name = /^\[(\w+)\]$/.exec(token)?.[1] ?? '';
  return line && Object.hasOwn(tokens, name) ? tokens[name](line) : '';
}

/**
 * A line as markup. What the server says has tokens and markup of its own; a player's words stay as they were typed.
 * A name that reads like a token is none: the text is gone through once.
 */
export function lineMarkup(line: ChatVO): string {
  if (line.item) return describeShow(line.item as ItemShow);
  if (isTyped(line)) return escapeMarkup(line.text);
  return line.text.replace(TOKEN, (token) => renderToken(token, line));
}

/** Whether a player wrote the line. The server's lines have no speaker, even where they name one. */
export function isTyped({ uid }: Pick<ChatVO, 'uid'>): boolean {
  return Boolean(uid) && uid !== '0';
}

/**
 * Works out a text that the server sends as the id of a notice or as a record. Never for what a player typed: a number
 * would become a notice, and a record could take another's name.
 */
export function expandNotice(line: ChatVO): void {
  const notice = TemplateManager.getNoticetempById(line.text);
  if (notice) line.text = fillNotice(notice, line.params);
  if (!/^\{.*\}$/s.test(line.text)) return;
  try {
    const record = JSON.parse(line.text) as Partial<ChatVO>;
    if (record.ac) ObjectUtil.oto(record, line);
  } catch {
    // It only looked like a record.
  }
}

/**
 * What the server says by the id of a notice, with what stands in its places, as markup. Words that are no notice are
 * somebody's own, and stay as they were typed.
 */
export function noticeMarkup(text: string, values: readonly unknown[] = []): string {
  const notice = TemplateManager.getNoticetempById(text);
  return notice ? fillNotice(notice, values) : escapeMarkup(text);
}

/** A record that the server keeps, of a win or the like, as markup: a notice with its tokens. */
export function recordMarkup(record: Partial<ChatVO>): string {
  const line = Object.assign(new ChatVO(), record, { uid: 0 });
  expandNotice(line);
  return lineMarkup(line);
}

/** Puts each value in its place, the first of several. Values may be notices themselves; others are names. */
function fillNotice(notice: string, values: readonly unknown[]): string {
  const open = new Set(values.keys());
  return notice.replace(/\{(\d+)\}/g, (place, index) => {
    if (!open.delete(Number(index))) return place;
    const value = values[Number(index)];
    return TemplateManager.getNoticetempById(value) || plain(String(value));
  });
}

/** A name in a text that will be searched for tokens. */
function plain(name: string): string {
  return escapeMarkup(name).replaceAll('[', '&#91;');
}

function bracketed(name: string): string {
  return Language.getString('chat1', quoted(name));
}

function coloured(quality: number | undefined, name = ''): string {
  return Language.getString('chat2', GoodsQuality.getColorStringByQuality(quality || 1), name);
}

function titleOf(id: number): string {
  const title = TemplateManager.getAppellTempById(id);
  if (!title) return '';
  // A title is worth what activates it.
  const quality = TemplateManager.getGoodsTempsById(Number(title.p5))?.qua;
  return coloured(quality, Language.getString('30', title.name));
}

/** What a sect calls somebody of a prestige grade. */
function sectRank(sect: number, grade: number): Pick<ChatVO, 'fname' | 'fquality'> | undefined {
  const temp = TemplateManager.upgradeTempCate?.getTempByParams(MasterType.SECT_PRESTIGE, 1, grade);
  if (!temp) return undefined;
  const names = StringUtil.getObjBySplit(String(temp.p5 ?? ''));
  return {
    fname: Language.getString(`martialart_appell_${sect}`, grade) + (names[sect] ?? ''),
    fquality: UpgradeTemplate.getQualityByTid(temp.tid),
  };
}
