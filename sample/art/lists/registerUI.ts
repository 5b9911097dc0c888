/** Logging in and registering. */
import { titledFrame } from '../frames';
import { face, type Pictures, sunkField } from '../picture';

export default {
  'registerUI/bg.png': titledFrame(33),
  'registerUI/input.png': sunkField,
  'registerUI/btn_1.png': face('注册帐号', 'second'),
  'registerUI/btn_2.png': face('登录游戏'),
  'registerUI/btn_10.png': face('', 'second'),
} satisfies Pictures;
