/*
 * Makes the packed list of effects and reads it back as a client would have to. After inflating,
 * it holds a count, then for each effect a name and a block of lines, and every picture named
 * there must be among the jobs.
 */
import { inflateSync } from 'node:zlib';
import { expect, it } from 'vitest';
import effects from '../../../sample/makers/effects';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';

it('lists effects whose pictures are all made and whose children exist', async () => {
  const jobs = await effects.jobs();
  const made = new Set(jobs.map(({ name }) => name));
  const path = 'magic/AllMagic.mp';
  const files = await effects.make(jobs.find(({ name }) => name === path)!.args, '');
  const file = new ByteBuffer(inflateSync(files[path] as Uint8Array));
  const names = new Set<string>();
  for (let left = file.readU16(); left > 0; left--) {
    const name = file.readText();
    names.add(name);
    const lines = file
      .readText()
      .split('\r\n')
      .map((line) => line.split(' '));
    // Lines of 17 or more fields describe parts, with picture and life in the third and fourth;
    // shorter ones link a parent to a child.
    const ids = lines
      .filter((line) => line.length >= 17)
      .map(([id, , res, life]) => {
        expect(made, name).toContain(`magic/${res}`);
        expect(+life).toBeGreaterThan(0);
        return id;
      });
    expect(ids[0]).toBe('1');
    for (const [parent, child] of lines.filter((line) => line.length < 17))
      expect(ids).toEqual(expect.arrayContaining([parent, child]));
  }
  // Nothing may be left over, which shows that the count at the head matches the entries.
  expect(file.bytesAvailable).toBe(0);
  expect(names).toContain('23211');
  expect(names).toContain('30021');
});
