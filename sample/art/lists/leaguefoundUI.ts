/** The stamps on a legion that a player may apply to, has applied to, and finds full. */
import { type Pictures, seared } from '../picture';

export default {
  'leaguefoundUI/bz1.png': seared('可申请', '#1C8A3A'),
  'leaguefoundUI/bz2.png': seared('申请中', '#C85A10'),
  'leaguefoundUI/bz3.png': seared('已满员', '#8A7A70'),
} satisfies Pictures;
