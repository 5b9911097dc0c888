import { LoginFont } from '../../core/data/LoginFont';
import type { ServerRow } from './recommendedServer';

/** The server-list service's answer: groups of servers, each in pages with the latest first. */
export interface ServerPages {
  history_list?: ServerRow[];
  server_list?: { type_name: string; list: ServerRow[][] }[];
}

const PAGE = 20;

/** The ranges of servers and what is in each; the account's latest servers come first. */
export function serverPages({ history_list = [], server_list = [] }: ServerPages) {
  const titles: string[] = [LoginFont.nearLogin];
  const pages = [history_list];
  for (const { type_name, list } of server_list)
    list.forEach((page, j) => {
      const last = PAGE * (list.length - j);
      titles.push(`${type_name}${last - PAGE + 1}-${last}`);
      pages.push(page);
    });
  return { titles, pages };
}

/** Whether a server opens today, or in a later year. */
export function isNew(opening: number, now = new Date()): boolean {
  const day = new Date(opening * 1000);
  if (day.getFullYear() !== now.getFullYear()) return day >= now;
  return day.getMonth() === now.getMonth() && day.getDate() === now.getDate();
}
