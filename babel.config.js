module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Jest runs the tests as CommonJS modules, in which `import()` has to be replaced by `require()`.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
