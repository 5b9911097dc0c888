/**
 * Runs the text of a module file that was fetched like any other file, wherever it came from. What it imports lies in
 * `folder`, with a slash at its end.
 */
export async function runModule<T>(text: string, folder: string): Promise<T> {
  const whole = text.replace(/\b(from|import)(\s*\(?\s*["'`])\.\//g, `$1$2${folder}`);
  const url = URL.createObjectURL(new Blob([whole], { type: 'text/javascript' }));
  try {
    return await import(/* @vite-ignore */ url);
  } finally {
    URL.revokeObjectURL(url);
  }
}
