/** How tests steer the service: they force answers and read what has arrived. */

/** The next answers of a path. Without status and body the request is only held up and then runs as usual. */
export type ForcedAnswer = {
  /** Any method when left out. */
  method?: string;
  /** A path, or the beginning of one followed by "*". */
  path: string;
  status?: number;
  body?: unknown;
  /** In milliseconds. */
  delay?: number;
  /** How often it holds; once when left out. */
  times?: number;
};

export type SeenRequest = {
  dataCentre: string;
  method: string;
  path: string;
  query: Record<string, string>;
  /** Whether it carried a token, not which. */
  authorised: boolean;
  status: number;
};

const mostRequests = 2000;

export class Controls {
  private answers: (ForcedAnswer & {times: number})[] = [];
  readonly requests: SeenRequest[] = [];

  force(answer: ForcedAnswer) {
    this.answers.push({...answer, times: answer.times ?? 1});
  }

  /** The answer forced upon a request, which is used up by it. */
  take(method: string, path: string): ForcedAnswer | undefined {
    const answer = this.answers.find(
      one => one.times > 0 && (!one.method || one.method.toUpperCase() === method) && covers(one.path, path),
    );
    if (answer) answer.times--;
    return answer;
  }

  /** Keeps a request without its body, and without the secrets that travel in addresses. */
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
    if (this.requests.length > mostRequests) this.requests.shift();
  }
}

const covers = (pattern: string, path: string) =>
  pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : path === pattern;
