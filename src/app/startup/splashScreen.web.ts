// In a browser, the splash screen is the launch image in `public/index.html`.
export const keepSplashScreen = () => undefined;
export const hide = () => document.getElementById('launch')?.remove();
