export interface HttpOptions {
  method?: string;
  headers?: Record<string, string>;
  /** Whether the answer is JSON, and handed over as what it describes. */
  json?: boolean;
  /** Milliseconds until it fails. */
  timeout: number;
}

/** Asks a web service. It fails without a connection, on an HTTP error and after the time-out. */
export async function request(url: string, options: HttpOptions): Promise<unknown> {
  const { method = 'get', headers, json, timeout } = options;
  const abort = new AbortController();
  const patience = setTimeout(() => abort.abort(), timeout);
  try {
    const answer = await fetch(url, { method, headers, signal: abort.signal });
    if (!answer.ok) throw new Error(`answer ${answer.status}`);
    return await (json ? answer.json() : answer.text());
  } finally {
    clearTimeout(patience);
  }
}
