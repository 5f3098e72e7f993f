/** Parameters of the page's address. @protocol */
export const UrlParamKey = {
  OPENID: 'openId',
  RE_OPENID: 'reOpenId',
  SN_KEY: 'snKey',
  ZONE_KEY: 'zoneKey',
  DEBUG: 'debug',
  SHAREUID: 'shareUID',
  SHAREOPENID: 'shareOpenID',
  SHARETIME: 'shareTime',
  SHARESIGN: 'shareSign',
  TAVRELBAG: 'tavrelBag',
  IS_RELEASE: 'release',
  LANGUAGE: 'language',
  TEMPLANG: 'templang',
} as const;
