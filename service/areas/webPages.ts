/*
 * Serves the slider script, the text pages and the knowledge page to web views. The script is read
 * from disk for each request, while the text pages are rendered once, when this module loads.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {agreementsAndHelpPages, renderTextPage} from '../pages/agreementsAndHelpPages';
import {renderKnowledgePage} from '../pages/renderKnowledgePage';
import {createRouter, findCaller} from '../endpointHelpers';

/** Pages and scripts for web views: the slider, agreements and help pages. */
export const webPageRoutes = createRouter();

webPageRoutes.get('/slider/nc.js', c =>
  c.body(readFileSync(join(__dirname, '../pages/nc.js'), 'utf8'), 200, {
    'content-type': 'text/javascript; charset=utf-8',
  }),
);

for (const document of agreementsAndHelpPages) {
  for (const language of ['zh', 'en'] as const) {
    // Rendered outside the handler, so requests for this path share one finished string.
    const page = renderTextPage(language, document[language]);
    webPageRoutes.get(`/documents${document.paths[language]}`, c => c.html(page));
  }
}

webPageRoutes.get('/knowledge', c => {
  // The token comes in the query instead of a header. A missing or invalid one is no error and
  // only selects the signed-out page.
  const isSignedIn = findCaller(c.var.world, c.req.query('token') ?? '') !== undefined;
  return c.html(renderKnowledgePage(c.req.query('locale') === 'zh-cn' ? 'zh' : 'en', isSignedIn));
});
