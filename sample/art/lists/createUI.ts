/** Making a role. */
import { choiceMedal, greatFace, type Pictures, sunkField, thing } from '../picture';
import { moonGateScreen } from '../scenes/moonGate';

/**
 * Each key is a skin path and each value tells how to paint it; satisfies checks them against
 * Pictures without widening the object's own type.
 */
export default {
  'createUI/img_bg.jpg': moonGateScreen(586),
  'createUI/btn_nan.png': choiceMedal('male', 'azure'),
  'createUI/btn_nv.png': choiceMedal('female', 'red'),
  'createUI/input_mz.png': sunkField,
  'createUI/btn_sj.png': thing('rolling-dices', ['#FFE9B0', '#FFFFFF'], { ground: '#B5652A', size: 34 }),
  'createUI/btn_cj.png': greatFace('创建角色'),
} satisfies Pictures;
