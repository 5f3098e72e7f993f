/** Outside pages that some channels lead to. A deployment sets them; an empty address opens nothing. */
export const OpenUrlConst = {
  /** The QQ game VIP (blue diamond) page. */
  BLUE_DIAMOND_URL: '',
  /** A QQ VIP game activity page. */
  BODONG_URL: '',
  /** A QQ zone VIP activity page for Christmas. */
  CHRISTMAS_DAY_URL: '',
  /** The download page of the game's mini client on QQ zone. */
  DOWNLOAD_MINI_CLIENT: '',
  /** The QQ mobile game centre. */
  GMAE_CENTER_URL: '',
  /** The download page of QQ's game live-streaming app, carrying a deep link to the game's page. */
  QQPK_URL: '',
  /** A QQ customer-service short link. */
  QQSERVICE_URL: '',
  /** A QQ app deep link that opens the game as a QQ mini game. */
  QQ_MINI_JUMP_URL: '',
  /** A QQ zone promotion page for the Singles' Day event. */
  SINGLE_DAY_URL: '',
  /** The super-VIP customer-service short link, same query keys. */
  SUPERVIP_URL: '',
  /** The game's forum page on the QQ tribes service, with the forum id as query key `bid`. */
  TRIBES_URL: '',
  /** An Android package of the video app. */
  VIDEOAPP_URL: '',
  /** The desktop installer of the video platform's client. */
  VIDEO_DOWN_URL: '',
  /** The game's home page on Wanba. */
  WANBA_JUMP_URL: '',
  /** The XinYue club's activity page for the game. */
  XINYUE_URL: '',
};
