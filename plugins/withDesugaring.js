/** Brings what newer Android has of the Java library to phones with an older one, for packages that rely on it. */
const {withAppBuildGradle} = require('expo/config-plugins');
const replaceText = require('./replaceText');

const ANDROID = `    ndkVersion rootProject.ext.ndkVersion
`;
const DEPENDENCIES = `    implementation("com.facebook.react:react-android")
`;

module.exports = config =>
  withAppBuildGradle(config, gradle => {
    replaceText(
      gradle,
      ANDROID,
      `${ANDROID}    compileOptions {
        coreLibraryDesugaringEnabled true
    }
`,
    );
    return replaceText(
      gradle,
      DEPENDENCIES,
      `${DEPENDENCIES}    coreLibraryDesugaring("com.android.tools:desugar_jdk_libs:2.1.3")
`,
    );
  });
