import { existsSync, mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';

/** Why the server can't start, in one line that says what to do. */
export class StartFault extends Error {}

/** What is written of a player: who it is, and the parts that have changed. */
export interface PlayerRow {
  state: { id: number };
  parts: object;
}

/** One of a list, such as an account, which is only looked up by its key. */
export type EntryRow = [list: string, key: string, value: unknown];

/** Raise it with every change that an older server would misread. Databases from before this number have 0. */
const VERSION = 1;
const TABLES = `
  CREATE TABLE IF NOT EXISTS world (name TEXT PRIMARY KEY, value TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, state TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS parts (player INTEGER, name TEXT, value TEXT NOT NULL, PRIMARY KEY (player, name));
  CREATE TABLE IF NOT EXISTS entries (list TEXT, key TEXT, value TEXT NOT NULL, PRIMARY KEY (list, key));
`;
/** Earlier servers kept all parts of a player in one column. */
const HAS_ONE_COLUMN = `SELECT name FROM pragma_table_info('players') WHERE name = 'parts'`;
const SPLIT_PARTS = `
  INSERT INTO parts SELECT players.id, key, value FROM players, json_each(players.parts);
  ALTER TABLE players DROP COLUMN parts;
`;
/** Earlier servers kept all accounts in one part of the world, and so the accounts of mini-games. */
const SPLIT_LISTS = `
  INSERT OR IGNORE INTO entries SELECT world.name, json_extract(one.value, '$.name'), one.value
    FROM world, json_each(world.value, '$.list') AS one WHERE world.name = 'accounts';
  INSERT OR IGNORE INTO entries SELECT world.name, one.value, 'true'
    FROM world, json_each(world.value, '$.known') AS one WHERE world.name = 'profiles';
  DELETE FROM world WHERE name IN ('accounts', 'profiles');
`;
const PUT = {
  world: 'REPLACE INTO world VALUES (?, ?)',
  player: 'INSERT INTO players VALUES (?, ?) ON CONFLICT DO UPDATE SET state = excluded.state',
  part: 'INSERT INTO parts VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET value = excluded.value',
  entry: 'REPLACE INTO entries VALUES (?, ?, ?)',
};
const REMOVE = ['DELETE FROM players WHERE id = ?', 'DELETE FROM parts WHERE player = ?'];
const DAMAGE = `
  SELECT quick_check FROM pragma_quick_check WHERE quick_check != 'ok'
  UNION ALL SELECT 'part ' || name FROM world WHERE NOT json_valid(value)
  UNION ALL SELECT 'player ' || id FROM players WHERE NOT json_valid(state)
  UNION ALL SELECT 'player ' || player FROM parts WHERE NOT json_valid(value)
  UNION ALL SELECT list || ' ' || key FROM entries WHERE NOT json_valid(value)
  LIMIT 1
`;

/** The database `world.db`: a row of JSON for each player and for each part. One server holds it at a time. */
export class SaveFile {
  private readonly _db: Database.Database;
  private readonly _statements = new Map<string, Database.Statement<unknown[]>>();

  constructor(folder: string) {
    const file = join(folder, 'world.db');
    const wasEmptied = existsSync(file) && !statSync(file).size;
    try {
      mkdirSync(folder, { recursive: true });
      // It holds the login key and the hashes of passwords.
      if (!existsSync(file)) writeFileSync(file, '', { mode: 0o600, flag: 'a' });
      this._db = new Database(file, { timeout: 0 });
    } catch (error) {
      throw faultOf(file, error);
    }
    try {
      // The lock ends with the process, however that ends.
      this._db.exec(
        'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL',
      );
      this._wholly('BEGIN EXCLUSIVE', () => {
        const [[version]] = this._rows('PRAGMA user_version');
        if (Number(version) > VERSION)
          throw new StartFault(
            `${file} was written by a newer server. Update this one, or choose another folder: DATA=out/other npm start`,
          );
        this._db.exec(TABLES);
        if (this._rows(HAS_ONE_COLUMN).length) this._db.exec(SPLIT_PARTS);
        const [damage] = this._rows(DAMAGE);
        if (damage) throw new Error(`damage in ${damage[0]}`);
      });
      if (this.isNew) this._takeOver(join(folder, 'world.json'));
      this._wholly('BEGIN', () => this._db.exec(`${SPLIT_LISTS} PRAGMA user_version = ${VERSION}`));
    } catch (error) {
      this.close();
      throw faultOf(file, error);
    }
    if (wasEmptied && this.isNew)
      console.warn(
        `${file} was empty: a new world begins. If there was one, stop and put a backup in its place.`,
      );
  }

  get isNew(): boolean {
    return !this._rows('SELECT name FROM world LIMIT 1').length;
  }

  worldPart(name: string): object | undefined {
    return this._part('SELECT value FROM world WHERE name = ?', name);
  }

  /** Every player's identity. Their parts are loaded on demand. */
  playerStates(): unknown[] {
    return this._rows('SELECT state FROM players').map(([state]) => JSON.parse(state));
  }

  partOf(id: number, name: string): object | undefined {
    return this._part('SELECT value FROM parts WHERE player = ? AND name = ?', id, name);
  }

  entry(list: string, key: string): unknown {
    return this._part('SELECT value FROM entries WHERE list = ? AND key = ?', list, key);
  }

  /** Writes all of it, or throws and has written nothing. */
  write(
    worldParts: Iterable<[name: string, value: unknown]>,
    players: Iterable<PlayerRow>,
    entries: Iterable<EntryRow> = [],
    removedPlayers: Iterable<number> = [],
  ) {
    this._wholly('BEGIN', () => {
      for (const [name, value] of worldParts) this._statement(PUT.world).run([name, JSON.stringify(value)]);
      for (const { state, parts } of players) {
        this._statement(PUT.player).run([state.id, JSON.stringify(state)]);
        for (const [name, value] of Object.entries(parts))
          this._statement(PUT.part).run([state.id, name, JSON.stringify(value)]);
      }
      for (const [list, key, value] of entries)
        this._statement(PUT.entry).run([list, key, JSON.stringify(value)]);
      for (const id of removedPlayers) for (const sql of REMOVE) this._statement(sql).run([id]);
    });
  }

  close() {
    try {
      // Checkpoints the log and releases the lock: `close` alone waits until the statements are garbage-collected.
      this._db.exec('PRAGMA journal_mode = DELETE; PRAGMA locking_mode = NORMAL; PRAGMA schema_version');
    } catch {
      // What was written stays in the log beside the file, where the next start finds it.
    }
    this._db.close();
  }

  /** Earlier servers kept the world as one JSON text. */
  private _takeOver(file: string) {
    if (!existsSync(file)) return;
    let rows: Parameters<SaveFile['write']>;
    try {
      const { players, parts, ...world } = JSON.parse(readFileSync(file, 'utf8'));
      rows = [
        Object.entries({ ...parts, world }),
        Object.values<{ id: number; parts: object }>(players).map(({ parts, ...state }) => ({
          state,
          parts,
        })),
      ];
    } catch {
      throw new StartFault(
        `${file} can't be read. Put a backup in its place, or move it away to begin a new world.`,
      );
    }
    this.write(...rows);
    renameSync(file, `${file}.old`);
  }

  /** One transaction. */
  private _wholly(begin: string, run: () => void) {
    this._db.exec(begin);
    try {
      run();
      this._db.exec('COMMIT');
    } catch (error) {
      if (this._db.inTransaction) this._db.exec('ROLLBACK');
      throw error;
    }
  }

  private _part(sql: string, ...key: unknown[]): object | undefined {
    const [row] = this._rows(sql, ...key);
    return row && JSON.parse(row[0]);
  }

  private _rows(sql: string, ...values: unknown[]): string[][] {
    return this._statement(sql).raw().all(values) as string[][];
  }

  private _statement(sql: string) {
    const statement = this._statements.get(sql) ?? this._db.prepare(sql);
    this._statements.set(sql, statement);
    return statement;
  }
}

function faultOf(file: string, error: unknown): StartFault {
  if (error instanceof StartFault) return error;
  const { code = '', message } = error as NodeJS.ErrnoException;
  if (code.startsWith('SQLITE_BUSY'))
    return new StartFault(
      `Another server is using ${file}. Stop it, or choose another folder: DATA=out/other npm start`,
    );
  const reason = message.replace(/\s+/g, ' ');
  if (/^E|READONLY|FULL|CANTOPEN|IOERR/.test(code) || message.includes('Unable to open'))
    return new StartFault(
      `${file} can't be written (${reason}). Make room or give the right, or name another folder in DATA.`,
    );
  return new StartFault(
    `${file} can't be read (${reason}). Put a backup in its place, or move it away to begin a new world.`,
  );
}
