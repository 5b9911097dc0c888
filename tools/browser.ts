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

/** Installs both through the system's package manager where that needs no question; else says what to install. */
export function installBrowser() {
  const packages = ['chromium', 'fonts-noto-cjk'];
  const allowed = process.getuid?.() === 0;
  if (allowed && spawnSync('apt-get', ['--version']).status === 0) {
    console.log(`Installing ${packages.join(' and ')} …`);
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['update', '-qq'], { stdio: 'inherit', env });
    execFileSync('apt-get', ['install', '-y', '-qq', ...packages], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env,
    });
  }
  if (!findBrowser()) {
    console.error(
      'The play-throughs need Chromium and a Chinese font: install them, or name the browser in CHROMIUM.',
    );
    process.exit(1);
  }
}
