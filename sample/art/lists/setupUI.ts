/** The settings. */
import { meter, type Pictures } from '../picture';
import topUI from './topUI';

export default {
  'setupUI/hs_pro.png': meter('progress', 420, 24),
  'setupUI/img_head.png': topUI['topUI/img_head.png'],
} satisfies Pictures;
