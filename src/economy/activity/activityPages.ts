/** The pages of the two windows. A feature adds its own when it joins, and the server's list decides which are shown. */
import type { UIBase } from '../../core/screens/UIBase';
import type { Control } from '../../engine/controls/Control';
import { EntryType } from '../../protocol/activities';
import type { StruckActivityList } from '../../protocol/records';

export type PageClass = new (container: Control) => UIBase;

/** An `activityTab` of the layouts. */
type TabLook = { readonly props: { readonly skin?: string; readonly label?: string } };

export interface PageEntry {
  Page: PageClass;
  tab: TabLook;
}

const activities = new Map<number, PageEntry>();
const openings = new Map<number, PageEntry>();

/** The page of one or several activities of `service_total`. A class has one object, whatever it serves. */
export function addPage(Page: PageClass, tab: TabLook, ...ids: number[]) {
  for (const id of ids) activities.set(id, { Page, tab });
}

/** The page of a group of `open_total`. */
export function addOpeningPage(Page: PageClass, tab: TabLook, group: number) {
  openings.set(group, { Page, tab });
}

export const isOpening = ({ type }: StruckActivityList) =>
  type !== EntryType.DAILY && type !== EntryType.LIMITED;

export const pageOf = (entry: StruckActivityList) => (isOpening(entry) ? openings : activities).get(entry.id);
