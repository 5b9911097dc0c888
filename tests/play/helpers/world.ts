/** Once for all play-throughs: before them the content and the client are built, after them the contact sheets. */
import { prepare } from '../../../tools/prepare';

export default async function world() {
  const start = Date.now();
  await prepare();
  return async () => {
    const { makeSheets } = await import('../../../tools/sheets');
    for (const path of await makeSheets(start)) console.log(`Contact sheet: ${path}`);
  };
}
