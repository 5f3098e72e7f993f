import { resources } from '#engine';
import { ChannelType } from '../ChannelType.ts';
import { getUrlParameter } from '../tavrel.ts';

const TEXTS = 'useragree_json';

/** Keys of the user agreement and of the privacy policy, by zone. */
const BY_ZONE: Record<string, readonly [user: string, privacy: string]> = {
  [ChannelType.KELB_YH]: ['kelb_yh_yh', 'kelb_yh_ys'],
  [ChannelType.KELB_BH]: ['kelb_bh_yh', 'kelb_bh_ys'],
  [ChannelType.QQGame]: ['kelb_sq_yh', 'kelb_sq_ys'],
  [ChannelType.KELB_188QC]: ['kelb_188wan', 'kelb_188wan'],
};
const BY_CHANNEL: Record<string, string> = {
  h0053: 'useragreewxcx',
  h0121: 'useragreewxcx',
  h0134: 'useragreewxcx',
  h0204: 'useragreewxcx3',
  h0103: 'kelb_q24',
  q24: 'kelb_q24',
};
/** Channels for adults. */
const ADULT = ['h0103', 'q24'];

/** The text of the channel: kind 0 the user agreement, or with the flag the privacy policy; kind 1 who may play. */
export function getUseragreeInfo(kind: number, isPrivacy: boolean): string {
  const zone = getUrlParameter('zoneKey');
  const channel = getUrlParameter('snKey');
  const [user, privacy] = BY_ZONE[zone] ?? ['kelb', 'kelb'];
  let key = BY_CHANNEL[channel] ?? (isPrivacy ? privacy : user);
  if (kind === 1) {
    key = zone === ChannelType.KELB_BH ? 'kelb_bh_age' : 'kelb_all_age';
    if (ADULT.includes(channel)) key = 'kelb_all_age18';
  }
  return agreementText(key);
}

export function agreementText(key: string): string {
  return resources.get<Record<string, string>>(TEXTS)?.[key] ?? '';
}

/** Where players are asked to agree. What is in neither table asks nobody. */
interface Gate {
  server: boolean;
  role: boolean;
}

const never: Gate = { server: false, role: false };
const both: Gate = { server: true, role: true };
const serverOnly: Gate = { server: true, role: false };

/** They go before the zones. */
const CHANNEL_GATES: Record<string, Partial<Gate>> = {
  h0053: { server: false, role: true },
  ...Object.fromEntries(
    ['q12', 'q14', 'q15', 'q17', 'q200', 'q29', 'q70', 'q9', 'q926'].map((key) => [key, never]),
  ),
  // On the server screen the zone decides.
  q23: { role: false },
  q24: { role: false },
};
const ZONE_GATES: Record<string, Gate> = {
  [ChannelType.KELB_YH]: both,
  [ChannelType.WEIXIN_CX]: both,
  [ChannelType.KELB_BH]: serverOnly,
  [ChannelType.KELB_XQ]: both,
  [ChannelType.KELB_188QC]: serverOnly,
  [ChannelType.QQGame]: both,
};

function asks(screen: keyof Gate): boolean {
  const channel = CHANNEL_GATES[getUrlParameter('snKey')];
  return channel?.[screen] ?? ZONE_GATES[getUrlParameter('zoneKey')]?.[screen] ?? false;
}

/** The server screen lets in only who agrees. */
export const isOpenUserAgreement = (): boolean => asks('server');
/** The role screen does. */
export const isOpenUserAgreement2 = (): boolean => asks('role');
