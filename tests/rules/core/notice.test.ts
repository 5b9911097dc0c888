import { expect, test, vi } from 'vitest';
import { fillNotice } from '../../../src/core/prompts/notice';
import { goods } from '../../../src/core/values/goods';

test.each([
  ['{name}获得{item}', '云中客,item,1001,3,5', '云中客获得<3:1001>'],
  ['恭喜{0}和{0}', '甲,{0}', '恭喜甲和{0}'],
  ['{0}加入', '<font size=90>', '&lt;font size=90&gt;加入'],
  ['{0}{1}', '甲', '甲'],
])('%s with %s', (content, parameters, text) => {
  vi.spyOn(goods, 'name').mockImplementation((type, id) => `<${type}:${id}>`);
  expect(fillNotice(content, parameters)).toBe(text);
});
