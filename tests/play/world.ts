/** Built once for all play-throughs: the content and the client that every server of theirs delivers. */
import { buildContent } from '../../sample/build';
import { buildClient } from '../../tools/client';

export default async function world() {
  await buildContent();
  await buildClient();
}
