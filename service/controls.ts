/**
 * A response that a test forces for the next matching requests. Without `status` and `body`, the requests are only
 * delayed, and then handled as usual.
 */
export type ForcedAnswer = {
  /** Default: all methods. */
  method?: string;
  /** A path, or the beginning of a path followed by `*`. */
  path: string;
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  /** Number of requests that get this response. Default: 1. */
  times?: number;
};

export type SeenRequest = {
  dataCentre: string;
  method: string;
  path: string;
  query: Record<string, string>;
  /** Whether the request had an `authorization` header. Tokens are not recorded. */
  authorised: boolean;
  status: number;
};

const maxRecordedRequests = 2000;

/** Lets tests force the responses to requests, and records all requests. */
export class Controls {
  private answers: (ForcedAnswer & {times: number})[] = [];
  readonly requests: SeenRequest[] = [];

  force(answer: ForcedAnswer) {
    this.answers.push({...answer, times: answer.times ?? 1});
  }

  /** Returns the forced response for a request, if there is one, and counts it as used. */
  take(method: string, path: string): ForcedAnswer | undefined {
    const answer = this.answers.find(
      one =>
        one.times > 0 && (!one.method || one.method.toUpperCase() === method) && matchesPath(one.path, path),
    );
    if (answer) answer.times--;
    return answer;
  }

  /** Records a request for the tests, without its body. Tokens, codes and passwords in its address are masked. */
  note(request: SeenRequest) {
    const query = Object.entries(request.query).map(([name, value]) => [
      name,
      /token|captcha|key$/i.test(name) ? '***' : value,
    ]);
    this.requests.push({
      ...request,
      path: request.path.replace(/[0-9a-f]{64}/gi, '***'),
      query: Object.fromEntries(query),
    });
    if (this.requests.length > maxRecordedRequests) this.requests.shift();
  }
}

const matchesPath = (pattern: string, path: string) =>
  pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : path === pattern;
