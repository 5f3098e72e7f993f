/** Pictures that are released with the screen that showed them. @protocol */
export const ResConst = {
  CHRISTMAS: 'christmas_bg_jpg',
  LEISUREMAP: 'leisuremap_bg_jpg',
  LINGGEN: 'linggen_bg_jpg',
  SUBSCRIBE2: 'subscribe2_bg_jpg',
} as const;
