/** What a deployment says of its account with the channel: the start page's setting `channel`. */

export interface ChannelSettings {
  /** The login service, without a slash at its end; launch data may go to another. */
  loginService: string;
  launchReport: string;
  /** The login checks of the Brisko and Google shells. */
  login_verify_url: string;
  login_vq_verify_url: string;
  /** The mini-games' own server-list service and resources. */
  miniGameServers: string;
  miniGameAssets: string;
  /** The game's id and key with the host; Brisko calls them product code and product key. */
  appId: string;
  appKey: string;
  /** The names of the iOS shop's products, by top-up record. */
  productCode: string[];
  /** Of what is shared or kept on the WanBa host. */
  title: string;
  description: string;
  /** What the mini-games share: title, id and picture of one entry after the other. */
  shareInfos: string[];
}

const defaults: ChannelSettings = {
  loginService: '.',
  launchReport: '.',
  login_verify_url: 'verify/index.php',
  login_vq_verify_url: 'verify/index.php',
  miniGameServers: '.',
  miniGameAssets: '',
  appId: '',
  appKey: '',
  productCode: [],
  title: 'Pellumbra',
  description: '招募英雄，组建阵容，快来和我一起冒险吧！',
  shareInfos: [],
};

export const settings = (): ChannelSettings => ({
  ...defaults,
  ...(globalThis as { channel?: Partial<ChannelSettings> }).channel,
});
