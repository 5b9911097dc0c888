/** The posters of the charge packs, each with the hero that its line of packs brings. */
import type { Pictures } from '../picture';
import { poster, shown } from '../scenes/poster';

export default {
  'giftpackageUI/bg_sclb.png': poster({ hour: 'dusk', seed: 31, lake: true }, 380, shown('1340')),
  'giftpackageUI/bg_xslb.png': poster({ hour: 'dawn', seed: 32 }, 380, shown('1180')),
  'giftpackageUI/bg_sjlb.png': poster({ hour: 'dawn', seed: 33 }, 380, shown('1110')),
  'giftpackageUI/bg_sglb.png': poster({ hour: 'night', seed: 34, lake: true }, 380, shown('1330')),
} satisfies Pictures;
