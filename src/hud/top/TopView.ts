/*
 * Derives the type of a view from its layout's own type.
 */
import type { LayoutOf } from '../../engine/build';
import type { topUIUI } from '../../layouts/mainUI/topUIUI';

export type TopView = LayoutOf<typeof topUIUI>;
