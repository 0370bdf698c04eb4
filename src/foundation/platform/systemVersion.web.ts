const [, version] =
  /(?:Android|Windows NT|Mac OS X|iPhone OS|CPU OS) ([\d._]+)/.exec(navigator.userAgent) ?? [];

/** The version of the operating system, such as `10.15.7`. Undefined if the browser does not report it. */
export const systemVersion = version?.replaceAll('_', '.');
