/** Built once for all play-throughs: the content and the client that every server of theirs delivers. */
import { prepare } from '../../tools/prepare';

export default async function world() {
  await prepare();
}
