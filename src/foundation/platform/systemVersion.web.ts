/** The version of the system under the browser, as far as the browser tells it. */
const [, version] =
  /(?:Android|Windows NT|Mac OS X|iPhone OS|CPU OS) ([\d._]+)/.exec(navigator.userAgent) ?? [];

export const systemVersion = version?.replaceAll('_', '.');
