/** The native projects start the application under its own name instead of the one that they are made with. */
const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

const renamed = (file, before, after) => {
  if (!file.modResults.contents.includes(before)) {
    throw new Error(`The native project no longer holds ${before}, where the component's name belongs.`);
  }
  file.modResults.contents = file.modResults.contents.replace(before, after);
  return file;
};

module.exports = (config, {name}) =>
  withAppDelegate(
    withMainActivity(config, activity =>
      renamed(
        activity,
        'getMainComponentName(): String = "main"',
        `getMainComponentName(): String = "${name}"`,
      ),
    ),
    delegate => renamed(delegate, 'withModuleName: "main"', `withModuleName: "${name}"`),
  );
