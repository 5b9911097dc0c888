/** One of each kind of control, for the workbench. */
import { face, medal, meter, type Pictures, starFace, tabFace, tick } from '../picture';

/**
 * The hs_a, pgb_a and pgb_b entries ask for the same progress meter with no size, so they take
 * whatever meter gives by default.
 */
export default {
  'benchUI/btn_a.png': face(''),
  'benchUI/cb_a.png': tick,
  'benchUI/hs_a.png': meter('progress'),
  'benchUI/img_medal.png': medal('lotus', 'azure', '', 110),
  'benchUI/pgb_a.png': meter('progress'),
  'benchUI/pgb_b.png': meter('progress'),
  'benchUI/tab_a.png': tabFace('foot'),
  'benchUI/x1.png': starFace(true),
} satisfies Pictures;
