/**
 * A slider that tells people from machines, or at least pretends to. A page loads this script and asks it for
 * the module "nc", which draws into an element and calls back:
 *
 *   AWSC.use('nc', (state, module) => module.init({renderTo: 'nc', appkey, scene, success, fail, error}));
 *
 * Whoever moves it to its right end has passed. Two buttons show what else can happen: a failed attempt and a
 * slider that breaks.
 */
(function () {
  const texts = {
    cn: {slide: '向右滑动完成验证', fail: '失败', break: '故障'},
    en: {slide: 'Slide to the right end', fail: 'Fail', break: 'Break'},
  };

  function init(options) {
    const text = texts[options.language] || texts.en;
    const box = document.getElementById(options.renderTo);
    box.style.cssText = 'display:flex;align-items:center;gap:8px;height:40px;font:14px sans-serif';

    const slider = document.createElement('input');
    slider.type = 'range';
    slider.value = '0';
    slider.setAttribute('aria-label', text.slide);
    slider.title = text.slide;
    slider.style.cssText = 'flex:1;min-width:0;height:32px;margin:0';
    slider.addEventListener('input', function () {
      if (slider.value !== '100') return;
      slider.disabled = true;
      const id = Math.random().toString(36).slice(2);
      options.success({token: 'passed-' + id, sessionId: 'session-' + id, sig: 'signature-' + id});
    });
    // Let go too early and it runs back.
    slider.addEventListener('change', function () {
      if (!slider.disabled) slider.value = '0';
    });

    box.replaceChildren(
      slider,
      button(text.fail, function () {
        options.fail('slider-failed');
      }),
      button(text.break, function () {
        options.error('slider-broken');
      }),
    );
  }

  function button(label, press) {
    const element = document.createElement('button');
    element.type = 'button';
    element.textContent = label;
    element.style.cssText = 'height:32px;padding:0 8px';
    element.addEventListener('click', press);
    return element;
  }

  window.AWSC = {
    use: function (name, ready) {
      if (name === 'nc') ready('loaded', {init: init});
    },
  };
})();
