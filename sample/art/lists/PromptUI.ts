/** The alert: it asks, warns and confirms. */
import { alertFrame } from '../frames';
import { face, type Pictures, roundFace, veil } from '../picture';

/**
 * Both wide buttons get empty words here, so only their kind, main or danger, tells them apart.
 */
export default {
  'PromptUI/img_bd.png': veil,
  'PromptUI/img_ts.png': alertFrame('提示'),
  'PromptUI/btn_qd.png': face('', 'main'),
  'PromptUI/btn_qx.png': face('', 'danger'),
  'PromptUI/btn_gb.png': roundFace('close'),
} satisfies Pictures;
