/** One of them makes the beanstalk grow, up to one of its pods. */
export const SEED = 319_201_601;

/** Beans that the red packet takes. */
export const PACKET_BEANS = 25;
