/** What a legion's row offers: a button where a player may apply, stamps where they have and where it is full. */
import { area } from '../parts/area';
import { button } from '../parts/button';
import { type Pictures, seared } from '../picture';

export default {
  'leaguefoundUI/bz1.png': {
    width: 124,
    height: 84,
    draw: (ctx) => button(ctx, area(2, 12, 120, 54), '可申请'),
  },
  'leaguefoundUI/bz2.png': seared('申请中', '#C85A10'),
  'leaguefoundUI/bz3.png': seared('已满员', '#8A7A70'),
} satisfies Pictures;
