/** Verification codes. Where the real service sends a mail or a message, this one writes to its terminal. */
import {randomInt} from 'node:crypto';
import {Refusal} from '../refusal';
import {bodyOf, routes, type ServiceContext} from '../routes';
import {findAccount, IdentityType, isRegistered, passedSlider, plainAddress} from '../world/identity';

export const codeRoutes = routes();

/** Within ten minutes an address gets so many codes, and some more for who passes the slider. */
const freeCodes = 3;
/**
 * The limit for requests with a valid slider token. It replaces `freeCodes` and is not added to
 * it.
 */
const mostCodes = 10;

codeRoutes.post('/user-s/acc/user/email/:address/captcha', c => {
  if (!/^\S+@\S+\.\S+$/.test(c.req.param('address').trim())) throw new Refusal('EMAIL_FORMAT_ERROR');
  return send(c, c.req.param('address'), IdentityType.email);
});

codeRoutes.post('/user-s/acc/user/phone-number/:address/captcha', c => {
  if (!/^\d{5,20}$/.test(c.req.param('address').trim())) throw new Refusal('PHONE_FORMAT_ERROR');
  return send(c, c.req.param('address'), IdentityType.phone);
});

/**
 * Both endpoints end here after checking the format of the address. The steps go from the purpose
 * to the limit and the account, and a code is created only if none of them refuses.
 */
async function send(c: ServiceContext, address: string, identityType: number) {
  const {world} = c.var;
  const to = plainAddress(address);
  const purpose = c.req.query('captchaPurpose') ?? '';
  if (!['reg', 'reset_pwd', 'bind', 'confirm_code'].includes(purpose)) throw new Refusal('PARAM_ERROR');

  const {token} = await bodyOf<{token?: string}>(c);
  // Counts codes for all purposes together. After three within ten minutes the fourth request
  // needs the slider, and after ten even that does not help.
  const recent = world.codes.filter(one => one.to === to && world.now() - one.sentAt < 10 * 60_000);
  if (recent.length >= (passedSlider(token) ? mostCodes : freeCodes)) {
    throw new Refusal('CAPTCHA_TOO_FREQUENTLY', 429);
  }

  // Only recovery needs an existing account. Registration, for example, uses an address that has
  // none yet.
  if (purpose === 'reset_pwd') {
    const account = findAccount(world, to, identityType);
    if (!account || !isRegistered(account)) throw new Refusal('ACCOUNT_NOT_EXIST');
  }

  // The upper bound is exclusive, so codes run from 100000 to 999999 and always have six digits.
  const code = String(randomInt(100_000, 1_000_000));
  world.codes.push({to, purpose, code, sentAt: world.now()});
  console.log(`Verification code for ${to}: ${code}`);
  return c.json('');
}
