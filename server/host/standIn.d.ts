export type Answer = 'success' | 'refusal' | 'silence' | 'twice' | 'throws' | 'missing';

export interface StandIn {
  /** How the host meets each kind of request. `missing`, for the login, leaves all its objects away. */
  answers: Record<'login' | 'pay' | 'share', Answer>;
  /** Every call so far: its name, then its arguments. */
  calls: [name: string, ...args: unknown[]][];
  /** What belongs on the page: the start page's settings and the host's objects. */
  globals: Record<string, unknown>;
  /** The start page that the host opens. */
  page: string;
  /** The page's arguments, from the question mark on. */
  search: string;
}

export const channels: Record<string, number>;

export function standIn(
  channel: string,
  options: {
    /** Of the development server, with a slash at its end. */
    address: string;
    /** Decides which account plays. */
    secret: string;
    isIos?: boolean;
    answers?: Partial<StandIn['answers']>;
    /** Shows a host's question; without it the answer is no. */
    ask?(text: string): boolean;
    /** Hears every call. */
    heard?(name: string): void;
  },
): Promise<StandIn>;
