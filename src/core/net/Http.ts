import { request } from '../../engine/browser/http';
import type { Handler } from '../../engine/Handler';
import { TraceUtils } from '../TraceUtils';

/** Asks the web services that the client needs besides the game servers. */
export class Http {
  /** Milliseconds until a request counts as failed. */
  static timeout = 10_000;

  /** Runs one of the two handlers, once: `completed` with the answer, or `errored` with what went wrong. */
  static send<T = string>(
    url: string,
    data?: Record<string, string | number>,
    completed?: Handler<[answer: T]>,
    method = 'get',
    responseType: 'text' | 'json' = 'text',
    errored?: Handler<[message: string]>,
    headers?: Record<string, string>,
  ) {
    const address = withQuery(url, data);
    const logged = url.split('?')[0];
    TraceUtils.log(`http send:${logged}`);
    request(address, { method, headers, json: responseType === 'json', timeout: Http.timeout }).then(
      (answer) => {
        errored?.clear();
        completed?.run(answer as T);
      },
      (error: Error) => {
        completed?.clear();
        if (errored) errored.run(error.message);
        else TraceUtils.log(`http error:${logged}`, error.message);
      },
    );
  }
}

function withQuery(url: string, data?: Record<string, string | number>): string {
  if (!data) return url;
  const pairs = Object.entries(data).map(
    ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
  );
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&');
}
