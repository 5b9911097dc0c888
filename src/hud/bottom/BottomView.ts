import type { LayoutOf } from '../../engine/build';
import type { bottomUIUI } from '../../layouts/mainUI/bottomUIUI';

export type BottomView = LayoutOf<typeof bottomUIUI>;
