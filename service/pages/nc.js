/**
 * The slider verification, which protects forms from automated requests. In the demonstration, it accepts every user.
 * A page loads this script and requests the module `nc`, which shows the slider in an element:
 *
 *   AWSC.use('nc', (state, module) => module.init({renderTo: 'nc', appkey, scene, success, fail, error}));
 *
 * `success` is called with a token when the user moves the slider to its right end. If the user releases it
 * earlier, `fail` is called and the user can try again.
 */
(function () {
  const texts = {
    cn: '向右滑动完成验证',
    en: 'Slide to the right end',
  };

  function init(options) {
    const text = texts[options.language] || texts.en;
    const box = document.getElementById(options.renderTo);
    box.style.cssText = 'display:flex;align-items:center;gap:8px;height:40px;font:14px sans-serif';

    const slider = document.createElement('input');
    slider.type = 'range';
    slider.value = '0';
    slider.className = 'nc-slider';
    slider.setAttribute('aria-label', text);
    slider.addEventListener('input', function () {
      if (slider.value !== '100') return;
      slider.disabled = true;
      const id = Math.random().toString(36).slice(2);
      options.success({token: 'passed-' + id, sessionId: 'session-' + id, sig: 'signature-' + id});
    });
    slider.addEventListener('pointerup', function () {
      if (!slider.disabled && slider.value !== '0') options.fail('released-early');
    });
    // Moves the slider back if the user has released it too early.
    slider.addEventListener('change', function () {
      if (!slider.disabled) slider.value = '0';
    });

    const hint = document.createElement('span');
    hint.textContent = text;
    hint.setAttribute('aria-hidden', 'true');
    hint.className = 'nc-hint';
    const track = document.createElement('div');
    track.className = 'nc-track';
    track.append(hint, slider);

    box.replaceChildren(style(), track);
  }

  /** Returns the styles of the slider. The knob covers the instruction on the track as it moves. */
  function style() {
    const element = document.createElement('style');
    element.textContent = `
      .nc-track { position: relative; flex: 1; min-width: 0; height: 36px; border-radius: 18px; background: #ecedef }
      .nc-hint { position: absolute; inset: 0 4px 0 40px; display: flex; align-items: center; color: #636983;
        font-size: 12px; line-height: 14px }
      .nc-slider { position: relative; width: 100%; height: 100%; margin: 0; appearance: none; background: none }
      .nc-slider::-webkit-slider-thumb { appearance: none; width: 36px; height: 36px; border: 0;
        border-radius: 18px; background: #399c9f }
      .nc-slider::-moz-range-thumb { width: 36px; height: 36px; border: 0; border-radius: 18px; background: #399c9f }`;
    return element;
  }

  window.AWSC = {
    use: function (name, ready) {
      if (name === 'nc') ready('loaded', {init: init});
    },
  };
})();
