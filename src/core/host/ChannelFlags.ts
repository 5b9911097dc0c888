/**
 * The distribution channel that this run belongs to. The client asks here wherever a channel wants something of its
 * own; every flag follows `partid` at the moment of reading, since some hosts set it late.
 */

/** The channel ids of each edition and host. */
const channels = {
  // App shells
  isQuessa: [8101],
  isTolvane: [8102],
  isTolvaneQV: [8103],
  isOmbrelQV: [8104],
  isJiuYouQV: [8105],
  isFendryQV: [8106, 8107],
  /** Another login check of the Fendry shell. */
  isFendryH5: [8107],
  isTencentQV: [8108],
  /** The editions with start pages of their own have the same shell. */
  isBrastel: [8109, 2020, 2022, 2023, 2024],
  isGoogleZK: [8110],
  isBriskoZK: [8111],
  isCorvaleZK: [8112],

  // Web hosts
  isH5WanBa: [8900],
  is_H54399: [8901],
  isH5Dorrit: [8902],
  isH5MeiZu: [8903],
  isH5Brindle: [8904],
  isH5ORSKEL: [8905],
  isH5Sallow: [8906],
  isH5MOSK: [8907],
  isH5Wifi: [8908],
  is_H5HW: [8909],
  is_H5Brisko: [8910],
  is_H5PLOVNA: [8911],
  is_H5TAMSIN: [8912],
  is_H5BAIDU: [8913],
  is_H5GURNET: [8914],
  is_H5Wembly: [8915],
} satisfies Record<string, readonly number[]>;

export type ChannelFlag = keyof typeof channels;

class Flags {
  /** The channel's id, given by the start page, the page's address or the host. */
  static partid = 0;

  // What the start page and the device say, on any channel

  /** The iOS app shell. */
  static isIOS = false;
  /** A desktop browser with keyboard and mouse. */
  static isPc = false;
  /** An edition without paid features. */
  static isForbid = false;
  /** The edition with a logo of its own. */
  static isNuddle = false;
}

for (const [flag, ids] of Object.entries<readonly number[]>(channels))
  Object.defineProperty(Flags, flag, { get: () => ids.includes(Flags.partid) });

export const ChannelFlags = Flags as typeof Flags & { readonly [F in ChannelFlag]: boolean };
