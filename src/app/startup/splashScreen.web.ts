/** In a browser the page itself brings it, see public/index.html. */
export const keep = () => undefined;
export const hide = () => document.getElementById('launch')?.remove();
