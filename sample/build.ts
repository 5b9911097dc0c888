/**
 * Builds the sample content (tables, texts, pictures, figures, sounds) into one folder. It is incremental: a job's
 * fingerprint is made of its arguments and the code that it runs.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { contentFolder, root } from '../tools/folders';
import { BuildFault, endBuild } from './BuildFault';
import { forgetUnused, keep, restore } from './cache';
import { checkSheets, readSheets } from './data/archive';
import { looks } from './data/looks';
import { heroes, monsters } from './figures/cast';
import type { Maker } from './maker';
import { hash, Sources } from './Sources';

/** What the last build made: a job's fingerprint and its files. */
type Made = Record<string, { key: string; files: string[] }>;

interface Task {
  maker: string;
  name: string;
  args: unknown;
  key: string;
  /** It depends on the other files in its folder, so no other build can use what it makes. */
  last: boolean;
}

/** Starting a process costs about as much as this many small jobs. */
const JOBS_A_WORKER = 3;
/** Bytes that a process holds while it draws the largest pictures. */
const MEMORY_A_WORKER = 1.5e9;

const makersFolder = join(root, 'sample/makers');

/** Brings the content folder up to date. Returns how many jobs had to run. */
export async function buildContent(folder = contentFolder, report = progressBar()): Promise<number> {
  const record = join(folder, '.made.json');
  // Nothing is drawn by a wrong cell.
  const doubts = await checkSheets(readSheets(), looks);
  if (doubts.length) console.warn(`Odd in the sheets, and built as it stands:\n${doubts.join('\n')}`);
  const before = readMade(record);
  const after: Made = {};
  const makers = await loadMakers();
  const sources = new Sources(root, {
    // Whatever draws somebody by number follows their looks in the tables, and none of the other columns.
    'sample/figures/figureOf.ts#figureOf': hash(JSON.stringify([heroes(), monsters()])),
  });
  let run = 0;
  for (const last of [false, true]) {
    const due: Task[] = [];
    for (const [file, maker] of makers) {
      if (Boolean(maker.last) !== last) continue;
      const code = sources.ofMaker(`sample/makers/${file}.ts`);
      const rest = last
        ? Object.values(after)
            .map(({ key }) => key)
            .sort()
            .join()
        : '';
      for (const job of await maker.jobs()) {
        const name = `${file}/${job.name}`;
        const key = hash(name, code, sources.ofFiles(job.reads ?? []), JSON.stringify(job.args), rest);
        const known = before[name];
        if (known?.key === key && known.files.every((path) => existsSync(join(folder, path))))
          after[name] = known;
        else {
          due.push({ maker: file, name, args: job.args, key, last });
          // Its files are as good as gone once it runs, also if the build is stopped and what changed is undone.
          if (known) known.key = '';
        }
      }
    }
    if (last) forgetRest(folder, before, after);
    run += due.length;
    const save = () => {
      mkdirSync(folder, { recursive: true });
      writeFileSync(record, JSON.stringify({ ...before, ...after }));
    };
    if (due.length) save();
    let done = 0;
    await runAll(due, folder, (task, files) => {
      after[task.name] = { key: task.key, files };
      report(++done, due.length, task.name);
    }).finally(save);
  }
  if (run) forgetUnused();
  writeFileSync(record, JSON.stringify(after));
  return run;
}

/** Nothing before the first build, and after one that was cut off while it wrote its record, as by a full disk. */
function readMade(record: string): Made {
  try {
    return JSON.parse(readFileSync(record, 'utf8'));
  } catch {
    return {};
  }
}

async function loadMakers(): Promise<[string, Maker][]> {
  const files = readdirSync(makersFolder).filter((file) => file.endsWith('.ts'));
  return Promise.all(
    files.map(async (file): Promise<[string, Maker]> => {
      const module = await import(pathToFileURL(join(makersFolder, file)).href);
      return [file.replace(/\.ts$/, ''), module.default];
    }),
  );
}

/** One process a core, as far as the memory of the machine, or of its container, allows. */
function workersHere(): number {
  const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
  return Math.max(1, Math.min(availableParallelism(), Math.floor(memory / MEMORY_A_WORKER)));
}

/** Shares the tasks out among several processes; a failing task stops the build with its name. */
async function runAll(tasks: Task[], folder: string, done: (task: Task, files: string[]) => void) {
  const queue = tasks.slice();
  const workers = Math.min(
    Math.ceil(queue.length / JOBS_A_WORKER),
    Number(process.env.CONTENT_WORKERS) || workersHere(),
  );
  await Promise.all(
    Array.from({ length: workers }, async () => {
      let child: ChildProcess | undefined;
      try {
        for (let task = queue.shift(); task; task = queue.shift()) {
          let files = task.last ? undefined : restore(task.key, folder);
          if (!files) {
            child ??= fork(join(root, 'sample/worker.ts'), [folder, `${process.pid}`], {
              execArgv: ['--import', 'tsx'],
              cwd: root,
            });
            files = await make(child, task);
            if (!task.last) keep(task.key, folder, files);
          }
          done(task, files);
        }
      } catch (error) {
        queue.length = 0;
        throw error;
      } finally {
        child?.kill();
      }
    }),
  );
}

function make(child: ChildProcess, task: Task): Promise<string[]> {
  return new Promise<string[]>((resolve, reject) => {
    child.once('message', (answer: { files?: string[]; error?: string }) =>
      answer.files ? resolve(answer.files) : reject(new BuildFault(`${task.name}: ${answer.error}`)),
    );
    child.once('exit', () => reject(new Error(`${task.name}: the process ended`)));
    child.send(task);
  }).finally(() => child.removeAllListeners());
}

/** Removes files of jobs that are gone. */
function forgetRest(folder: string, before: Made, after: Made) {
  const kept = new Set(Object.values(after).flatMap((job) => job.files));
  for (const path of Object.values(before).flatMap((job) => job.files))
    if (!kept.has(path)) rmSync(join(folder, path), { force: true });
}

/** One line that fills as the build goes on; a line every tenth where the output is no terminal. */
function progressBar() {
  let tenth = 0;
  return (done: number, total: number, name: string) => {
    const part = done / total;
    if (process.stdout.isTTY) {
      const bar = '█'.repeat(Math.round(part * 30)).padEnd(30, '░');
      process.stdout.write(`\r\x1b[KBuilding the content ${bar} ${done}/${total} ${name.slice(0, 40)}`);
      if (done === total) process.stdout.write('\n');
    } else if (Math.floor(part * 10) > tenth) {
      tenth = Math.floor(part * 10);
      console.log(`Building the content: ${tenth * 10}%`);
    }
  };
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const start = Date.now();
  const run = await buildContent().catch(endBuild);
  console.log(`${run} jobs run in ${((Date.now() - start) / 1000).toFixed(1)} s: ${contentFolder}`);
}
