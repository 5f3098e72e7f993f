import { BaseUI } from '#widgets/base/BaseUI';

/** The news of the realm, and below them the secret ones. Nobody answers here. */
export class NewsView extends BaseUI {}
