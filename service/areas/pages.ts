/*
 * Registers the script, documents and help page that web views load. Document pages are built once
 * while the module loads, whereas the script is read from disk for each request.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {documentPage, documents} from '../pages/documents';
import {knowledgePage} from '../pages/knowledge';
import {routes, viewOfToken} from '../routes';

/** Pages and scripts for web views: the slider, agreements and help pages. */
export const pageRoutes = routes();

pageRoutes.get('/slider/nc.js', c =>
  c.body(readFileSync(join(__dirname, '../pages/nc.js'), 'utf8'), 200, {
    'content-type': 'text/javascript; charset=utf-8',
  }),
);

for (const document of documents) {
  for (const language of ['zh', 'en'] as const) {
    const page = documentPage(language, document[language]);
    pageRoutes.get(`/documents${document.paths[language]}`, c => c.html(page));
  }
}

pageRoutes.get('/knowledge', c => {
  // The token only influences the content: without a matching view, the page is still returned.
  const isSignedIn = viewOfToken(c.var.world, c.req.query('token') ?? '') !== undefined;
  return c.html(knowledgePage(c.req.query('locale') === 'zh-cn' ? 'zh' : 'en', isSignedIn));
});
