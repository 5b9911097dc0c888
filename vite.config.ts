import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

/** Every page is an entry of its own: the game, its other editions, the workbench and the separate mini-game. */
const pages = [
  'index.html',
  'minigame.html',
  ...readdirSync('pages')
    .filter((file) => file.endsWith('.html'))
    .map((file) => `pages/${file}`),
];

export default defineConfig({
  base: './',
  publicDir: false,
  build: {
    outDir: process.env.CLIENT_OUT ?? 'out/client',
    emptyOutDir: true,
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rollupOptions: {
      input: pages.map((file) => resolve(file)),
    },
  },
  test: {
    projects: [
      { test: { name: 'rules', include: ['tests/rules/**/*.test.ts'] } },
      {
        test: {
          name: 'play',
          include: ['tests/play/**/*.test.ts'],
          globalSetup: 'tests/play/world.ts',
          testTimeout: 120_000,
          hookTimeout: 120_000,
          maxWorkers: 3,
        },
      },
    ],
  },
});
