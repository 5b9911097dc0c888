import type { StartPage } from '../src/core/host/startPage';

/**
 * The game's other start pages. Each is the page `index.html` under a name of its own, with another title and with
 * settings that win over that page's: what a page may set stands in `src/core/host/startPage.ts`.
 */
const browser = { loginPanel: 'login', notice: 1, iscache: false };
const shell = { notice: 1, iscache: true };
/** App shells whose channel logs the player in. */
const channelShell = { ...shell, loginPanel: '' };

/** The WanBa account that the client takes for an operator's. What it may do there the server decides. */
const OPERATOR = 'C3F08A2E6D5B1F47A0E92C6D8B3F5A17-1';

interface Edition {
  title: string;
  settings: StartPage;
}

export const editions: Readonly<Record<string, Edition>> = {
  index_apk: { title: 'Vellmoor', settings: { defaultPartid: 1001, ...shell } },
  index_ios: { title: 'Quorreth', settings: { defaultPartid: 1001, isIos: true, ...shell } },
  index_1: { title: 'Quorreth', settings: { defaultPartid: 1001, isGM: true, iscache: false } },
  index_mz: { title: 'Quorreth', settings: { partid: 8903, isGM: true, loginPanel: '' } },
  index_no_gm: { title: 'qomr', settings: { defaultPartid: 1001, isGM: false, ...browser } },
  index_test: { title: 'qomr', settings: { defaultPartid: 1001, isGM: true, ...browser } },
  index_wanba: {
    title: 'Quorreth',
    settings: { partid: 8900, isGM: true, operatorUid: OPERATOR, ...browser },
  },
  index_2020: { title: 'Dravenholt', settings: { partid: 2020, ...channelShell } },
  index_2022: { title: 'Dravenholt', settings: { partid: 2022, ...channelShell } },
  index_2023: { title: 'Dravenholt', settings: { partid: 2023, ...channelShell } },
  index_2024: { title: 'Dravenholt', settings: { partid: 2024, ...channelShell } },
};

/** The start page of an edition, made from the game's own. */
export function editionPage({ title, settings }: Edition, page: string): string {
  const script = `<script>Object.assign(globalThis, ${JSON.stringify(settings)});</script>`;
  return page.replace(/<title>.*<\/title>/, `<title>${title}</title>`).replace('</body>', `${script}</body>`);
}
