import { goods } from '../values/goods';
import { StringUtils } from '../values/StringUtils';

/**
 * Fills the places of a server notice, which may have any names, in their order. A parameter "item" and the three after
 * it (id, kind, count) are the name of a thing; every other one is text, perhaps a player's.
 */
export function fillNotice(content: string, parameters: string): string {
  const rest = parameters.split(',');
  return content.replace(/\{[^}]*\}/g, () => {
    const next = rest.shift() ?? '';
    if (next !== 'item') return StringUtils.escape(next);
    const [id, type] = rest.splice(0, 3).map(Number);
    return goods.name(type, id);
  });
}
