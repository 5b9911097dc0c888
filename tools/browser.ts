/** The browser of the play-throughs, and the Chinese font that it draws with. */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
];

/** The browser's path: the setting `CHROMIUM`, else the first one found on this machine. */
export function findBrowser(): string | undefined {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...onPath, ...elsewhere].find((file) => file && existsSync(file));
}

/** Asks fontconfig; systems without it ship a Chinese font. */
function hasChineseFont(): boolean {
  const list = spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' });
  return list.status === 0 ? list.stdout.trim() !== '' : process.platform !== 'linux';
}

/** Installs what is missing through the package manager when that needs no password; otherwise says what to install. */
export function prepareBrowser() {
  const missing = () => [
    ...(findBrowser() ? [] : ['chromium']),
    ...(hasChineseFont() ? [] : ['fonts-noto-cjk', 'fontconfig']),
  ];
  const packages = missing();
  if (!packages.length) return;
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    console.log(`Installing ${packages.join(' and ')} …`);
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    const stdio = ['ignore', 'ignore', 'inherit'] as const;
    execFileSync('apt-get', ['update', '-qq'], { stdio: [...stdio], env });
    execFileSync('apt-get', ['install', '-y', '-qq', ...packages], { stdio: [...stdio], env });
  }
  if (missing().length) {
    console.error(
      'The play-throughs need Chromium (or its path in CHROMIUM) and a Chinese font: install them.',
    );
    process.exit(1);
  }
}
