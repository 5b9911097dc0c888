import { Duty } from '../../protocol/legion';

/** What can be done with a member, by the line of the language table that says it. */
export const Action = {
  HAND_OVER: 186,
  DEPUTY: 187,
  DEMOTE: 188,
  BEFRIEND: 189,
  EXPEL: 190,
  ELITE: 191,
  IMPEACH: 314,
} as const;
export type Action = (typeof Action)[keyof typeof Action];

const { HAND_OVER, DEPUTY, DEMOTE, BEFRIEND, EXPEL, ELITE, IMPEACH } = Action;

/** The entries of a member's menu, by the player's duty and the member's. */
export function menuOf(own: number, other: number): Action[] {
  if (other === Duty.LEADER) return [BEFRIEND, IMPEACH];
  if (own === Duty.DEPUTY) return [other === Duty.ELITE ? DEMOTE : ELITE, BEFRIEND, EXPEL];
  if (own !== Duty.LEADER) return [BEFRIEND];
  return [
    HAND_OVER,
    other === Duty.DEPUTY ? ELITE : DEPUTY,
    other === Duty.MEMBER ? ELITE : DEMOTE,
    BEFRIEND,
    EXPEL,
  ];
}
