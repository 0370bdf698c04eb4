import {agreementsAndHelpPages, renderHtmlPage} from './agreementsAndHelpPages';

const texts = {
  en: {title: 'Knowledge base', stranger: 'Please sign in again.'},
  zh: {title: '知识库', stranger: '请重新登录。'},
};

/**
 * The script of the page. The application calls `canGoBack` when the user presses "Back". If an article is open, the
 * page closes it. Otherwise, it sends a message, and the application closes the page.
 */
const script = `
function canGoBack() {
  var open = document.querySelector('details[open]');
  if (open) open.open = false;
  var message = JSON.stringify({type: 'backPage', payload: {isCanBack: !open}});
  // The application listens in this window; a browser that frames the page listens in its own.
  (window.parent === window ? window : window.parent).postMessage(message, '*');
}
window.addEventListener('message', function (event) {
  if (event.source === window.parent && event.data.call === 'canGoBack') canGoBack();
});`;

/**
 * Returns the page of the knowledge base: the help texts, or for visitors without a valid token a request to sign
 * in.
 */
export function renderKnowledgePage(language: 'en' | 'zh', isSignedIn: boolean) {
  const {title, stranger} = texts[language];
  const articles = agreementsAndHelpPages
    .filter(({paths}) => paths.en.startsWith('/docs/share/'))
    .map(document => document[language])
    .map(
      article => `<details name="article"><summary>${article.title}</summary>
${article.paragraphs.map(paragraph => `<p>${paragraph}</p>`).join('\n')}</details>`,
    );
  const content = isSignedIn ? articles.join('\n') : `<p>${stranger}</p>`;
  return renderHtmlPage(language, title, `${content}\n<script>${script}</script>`);
}
