/**
 * Fingerprints of the code that a job runs, for the build cache. They follow imports declaration by declaration, so a
 * new export, an unrelated change in the same file or a reworded top-level comment rebuilds nothing. The formatter
 * starts every top-level statement in column 0 and indents its body, which is all the parsing that this needs.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, posix } from 'node:path';

interface Module {
  declarations: Map<string, string[]>;
  /** What runs when the file loads, whoever asks for what. */
  statements: string[];
  /** Where each imported name comes from. */
  imports: Map<string, { from: string; name: string }>;
}

/** A wildcard name: everything in a file. */
const ALL = '*';

const STATEMENT_START = /^(?=[^\s})\]>`])/m;
const LEADING_COMMENT = /^(\/\*[\s\S]*?\*\/|\/\/.*)\n/gm;
const TYPE = /^(import type|export type|(export )?(interface|type|declare) )/;
const IMPORT = /^(?:import|export) ([^;'=]*?) from '([^']+)'/;
const DECLARATION =
  /^(?:export (default)|(?:export )?(?:async |abstract )?(?:const|let|function\*?|class) ([\w$]+))/;
const JOBS = /^ {2}(?:async )?jobs\b[\s\S]*?(?=^ {2}\w|^\})/m;
const SHEET = /sample\/(?:tables|texts)\/[\w~]+\.tsv/g;

export function hash(...parts: string[]): string {
  const sum = createHash('sha1');
  for (const part of parts) sum.update(part).update('\0');
  return sum.digest('hex');
}

/** The sources below a folder as they are now. Paths count from that folder. */
export class Sources {
  private readonly _modules = new Map<string, Module>();
  private readonly _versions: Record<string, string>;

  /** `lookups` has what a declaration (`file#name`) looks up as it runs: that counts as a part of its code. */
  constructor(
    private readonly _root: string,
    private readonly _lookups: Record<string, string> = {},
  ) {
    const { dependencies, devDependencies } = JSON.parse(this._read('package.json') || '{}');
    this._versions = { ...dependencies, ...devDependencies };
  }

  /**
   * A maker's fingerprint. Code that only its `jobs` uses is left out, since its effect shows in the jobs' arguments.
   */
  ofMaker(file: string): string {
    const making = (this._module(file).declarations.get('default') ?? []).join().replace(JOBS, '');
    const found = new Set([making]);
    this._follow(file, making, found);
    this._reach(file, '', found);
    return hash(...[...found].sort());
  }

  /** The fingerprint of whole files and folders, with what they import. */
  ofFiles(paths: readonly string[]): string {
    const found = new Set<string>();
    for (const path of paths) this._gather(path, found);
    return hash(...[...found].sort());
  }

  private _gather(path: string, found: Set<string>) {
    const stat = statSync(join(this._root, path), { throwIfNoEntry: false });
    if (stat?.isDirectory())
      for (const name of readdirSync(join(this._root, path))) this._gather(`${path}/${name}`, found);
    else if (path.endsWith('.ts')) this._reach(path, ALL, found);
    else found.add(`${path}\n${this._read(path)}`);
  }

  /** Adds a declaration and all that it uses. */
  private _reach(file: string, name: string, found: Set<string>) {
    const { declarations, statements, imports } = this._module(file);
    const origin = imports.get(name);
    const mark = `${file}#${name}#${origin?.from}#${origin?.name}`;
    if (found.has(mark)) return;
    found.add(mark);
    const lookup = this._lookups[`${file}#${name}`];
    if (lookup) found.add(lookup);
    if (origin?.from.startsWith('.')) this._reach(resolved(file, origin.from), origin.name, found);
    else if (origin) found.add(`${origin.from}@${this._versions[origin.from]}`);
    if (name === ALL)
      for (const one of [...declarations.keys(), ...imports.keys()]) this._reach(file, one, found);
    for (const text of [...statements, ...(declarations.get(name) ?? [])]) {
      if (found.has(file + text)) continue;
      found.add(file + text);
      this._follow(file, text, found);
    }
  }

  private _follow(file: string, text: string, found: Set<string>) {
    const { declarations, imports } = this._module(file);
    for (const word of new Set(text.match(/[\w$]+/g)))
      if (word !== 'default' && (declarations.has(word) || imports.has(word))) this._reach(file, word, found);
    for (const [sheet] of text.matchAll(SHEET)) this._gather(sheet, found);
    for (const [, from] of text.matchAll(/^(?:import|export \* from) '(\.[^']+)'/g))
      this._reach(resolved(file, from), ALL, found);
  }

  private _module(file: string): Module {
    const module = this._modules.get(file) ?? parse(this._read(file));
    this._modules.set(file, module);
    return module;
  }

  private _read(path: string): string {
    const file = join(this._root, path);
    return existsSync(file) ? readFileSync(file, 'utf8').replaceAll('\r', '') : '';
  }
}

const resolved = (file: string, from: string) =>
  posix.join(posix.dirname(file), /\.(ts|json)$/.test(from) ? from : `${from}.ts`);

function parse(source: string): Module {
  const module: Module = { declarations: new Map(), statements: [], imports: new Map() };
  for (const piece of source.replace(LEADING_COMMENT, '').split(STATEMENT_START)) {
    const text = piece.trim();
    if (!text || TYPE.test(text)) continue;
    const [, names, from] = IMPORT.exec(text) ?? [];
    const [, isDefault, own] = DECLARATION.exec(text) ?? [];
    const name = isDefault ?? own;
    if (from && names !== ALL)
      for (const [local, name] of namesOf(names)) module.imports.set(local, { from, name });
    else if (name) module.declarations.set(name, [...(module.declarations.get(name) ?? []), text]);
    else module.statements.push(text);
  }
  return module;
}

/** The names of an import clause, each as its local name and its exported one. */
function namesOf(clause: string): [local: string, name: string][] {
  const [outside, inside = ''] = clause.split(/[{}]/);
  const split = (list: string) => list.split(',').flatMap((one) => one.trim() || []);
  const first = split(outside).map((one) => (one.startsWith(ALL) ? one : `default as ${one}`));
  return [...first, ...split(inside)]
    .filter((one) => !one.startsWith('type '))
    .map((one) => {
      const [name, local = name] = one.split(' as ');
      return [local, name];
    });
}
