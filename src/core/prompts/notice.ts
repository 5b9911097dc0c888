import { goods } from '../values/goods';
import { StringUtils } from '../values/StringUtils';

/**
 * Fills a server notice's placeholders in order, whatever their names. The parameter "item" and the three after it (id,
 * kind, count) become an item's name; any other is plain text, possibly a player's.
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
