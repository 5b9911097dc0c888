/**
 * Runs the text of a module file that was fetched like any other file, wherever it came from. What it imports lies in
 * `folder`, with a slash at its end.
 */
export const runModule = <T>(text: string, folder: string): Promise<T> =>
  run(text.replace(/\b(from|import)(\s*\(?\s*["'`])\.\//g, `$1$2${folder}`));

/** Whether the page's rules let texts run: some web servers forbid `blob:` scripts. */
export const canRunTexts = () =>
  run('').then(
    () => true,
    () => false,
  );

async function run<T>(text: string): Promise<T> {
  const url = URL.createObjectURL(new Blob([text], { type: 'text/javascript' }));
  try {
    return await import(/* @vite-ignore */ url);
  } finally {
    URL.revokeObjectURL(url);
  }
}
