import { describe, expect, it } from 'vitest';
import { layOut, type Measures } from '../../../src/engine/richText/layout';
import { wrapText } from '../../../src/engine/richText/lines';
import { parseRichText } from '../../../src/engine/richText/parse';

/** Chinese characters are 10 wide, all others 5. */
const widthOf = (text: string) => [...text].reduce((sum, one) => sum + (one > '\u2e7f' ? 10 : 5), 0);

describe('Line breaks', () => {
  it.each([
    [
      'Chinese anywhere but before closing marks',
      '孙悟空踏着筋斗云，一路',
      80,
      ['孙悟空踏着筋斗', '云，一路'],
    ],
    ['never after opening marks', '一二三（四五）六', 45, ['一二三', '（四五）', '六']],
    ['Latin between words, without the space', 'one two three', 40, ['one two', 'three']],
    ['numbers and units in one piece', '伤害 12,345.6% 啊', 55, ['伤害', '12,345.6%', '啊']],
    ['a word that is longer than a line', 'abcdefghij', 20, ['abcd', 'efgh', 'ij']],
    [
      'an indent of hard spaces stays with its word',
      '\u00a0\u00a0\u00a0\u00a0四五六',
      40,
      ['\u00a0\u00a0\u00a0\u00a0四五', '六'],
    ],
    ['own line feeds, empty lines too', '一\n\n二', 100, ['一', '', '二']],
    ['signs of two units whole', '😀😀😀', 20, ['😀😀', '😀']],
  ])('%s', (_, text, width, lines) => {
    expect(wrapText(text, width, widthOf)).toEqual(lines);
  });
});

describe('Rich text', () => {
  const runs = (text: string) => parseRichText(text).map((paragraph) => paragraph.runs);

  it('reads nested looks, whatever the case and the quotes', () => {
    expect(runs(`a<FONT COLOR='#ff0000' size="30">b<b>c</b></FONT>d`)).toEqual([
      [
        { text: 'a' },
        { text: 'b', color: '#ff0000', size: 30 },
        { text: 'c', color: '#ff0000', size: 30, bold: true },
        { text: 'd' },
      ],
    ]);
  });

  it('reads links, pictures and paragraphs', () => {
    expect(
      parseRichText('<span href="5-1001">x</span><img src="a/b.png" width="20"/><p align="CENTER">y</p>z'),
    ).toEqual([
      {
        runs: [
          { text: 'x', link: '5-1001' },
          { picture: 'a/b.png', width: 20 },
        ],
      },
      { align: 'center', runs: [{ text: 'y' }] },
      { runs: [{ text: 'z' }] },
    ]);
    expect(runs('<a href="event:tower">t</a>')).toEqual([[{ text: 't', link: 'tower' }]]);
  });

  it('shows what players wrote as they wrote it', () => {
    expect(runs('&lt;b&gt; &amp;lt; 1 < 2 > 0 <3 &unknown; &#20013;&#x6587;')).toEqual([
      [{ text: '<b> &lt; 1 < 2 > 0 <3 &unknown; 中文' }],
    ]);
    expect(runs('</font>a<wrong b>c</wrong>')).toEqual([[{ text: 'a' }, { text: 'c' }]]);
  });

  it('puts pieces into lines, aligned in their room, as high as their largest part', () => {
    const measures: Measures = {
      align: 'left',
      leading: 4,
      width: 100,
      wrap: true,
      text: (run) => {
        const size = run?.size ?? 10;
        return { ascent: size, descent: size / 5, width: (text) => (widthOf(text) * size) / 10 };
      },
      picture: () => ({ width: 20, height: 32 }),
    };
    const { pieces, width, height } = layOut(
      parseRichText('一二<font size="20">三四五</font>六七<p align="right">右</p><img src="p"/>'),
      measures,
    );
    expect(pieces.map(({ text, x, y }) => [text, x, y])).toEqual([
      ['一二', 0, 20],
      ['三四五', 20, 20],
      ['六七', 80, 20],
      ['右', 90, 38],
      ['', 0, 44],
    ]);
    expect([width, height]).toEqual([100, 76]);
  });
});
