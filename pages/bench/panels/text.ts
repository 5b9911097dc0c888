/** Labels, rich text and inputs. */
import { build } from '../../../src/engine/build';
import type { Panel } from '../main';

export default {
  title: 'Text',
  open(box) {
    const label = build({
      type: 'Label',
      props: { text: '云中客', fontSize: 40, color: '#ffffff', x: 40, y: 40 },
    });
    box.addChild(label);
    return undefined;
  },
} satisfies Panel;
