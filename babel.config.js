module.exports = api => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Node.js runs the tests as CommonJS, where import() has to be a require().
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
