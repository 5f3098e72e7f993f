/** Things that a postman brings. */
export const PANDA = 319001601;
export const TEA_SET = 319001602;
export const LAMP = 319001603;
