/*
 * Issues six-digit codes for an e-mail address or a phone number. Each route checks the format of
 * its address and then calls `sendCode`, which appends the code to `world.codes`. The limit on
 * requests is counted from that same list, so entries must stay in it for at least ten minutes.
 */
import {randomInt} from 'node:crypto';
import {ApiError} from '../apiError';
import {createRouter, parseJsonBody, type ServiceContext} from '../endpointHelpers';
import {findAccount, IdentityType, isRegistered, isSliderToken, normaliseIdentifier} from '../world/identity';

/**
 * Verification codes. The demonstration service writes them to the terminal instead of sending an e-mail or SMS.
 */
export const verificationCodeRoutes = createRouter();

/** The highest number of codes for one address within ten minutes: without the slider verification, and with it. */
const maxCodes = 3;
/**
 * This replaces the lower limit and is not added to it.
 */
const maxCodesWithSlider = 10;

verificationCodeRoutes.post('/user-s/acc/user/email/:address/captcha', c => {
  if (!/^\S+@\S+\.\S+$/.test(c.req.param('address').trim())) throw new ApiError('EMAIL_FORMAT_ERROR');
  return sendCode(c, c.req.param('address'), IdentityType.email);
});

verificationCodeRoutes.post('/user-s/acc/user/phone-number/:address/captcha', c => {
  if (!/^\d{5,20}$/.test(c.req.param('address').trim())) throw new ApiError('PHONE_FORMAT_ERROR');
  return sendCode(c, c.req.param('address'), IdentityType.phone);
});

async function sendCode(c: ServiceContext, address: string, identityType: number) {
  const {world} = c.var;
  const to = normaliseIdentifier(address);
  const purpose = c.req.query('captchaPurpose') ?? '';
  if (!['reg', 'reset_pwd', 'bind', 'confirm_code'].includes(purpose)) throw new ApiError('PARAM_ERROR');

  const {token} = await parseJsonBody<{token?: string}>(c);
  // The window slides, and codes for all purposes count together. A code sent exactly 600,000 ms
  // ago no longer counts.
  const recent = world.codes.filter(one => one.to === to && world.now() - one.sentAt < 10 * 60_000);
  // With three recent codes, a fourth request fails without a slider token. With one, the tenth
  // code is still sent and the eleventh is refused.
  if (recent.length >= (isSliderToken(token) ? maxCodesWithSlider : maxCodes)) {
    throw new ApiError('CAPTCHA_TOO_FREQUENTLY', 429);
  }

  // Only a password reset needs an existing account. A refusal here stores no code, so it does not
  // count towards the limit.
  if (purpose === 'reset_pwd') {
    const account = findAccount(world, to, identityType);
    if (!account || !isRegistered(account)) throw new ApiError('ACCOUNT_NOT_EXIST');
  }

  // The upper bound is exclusive, so the result is 100000 to 999999 and has six digits without
  // padding.
  const code = String(randomInt(100_000, 1_000_000));
  world.codes.push({to, purpose, code, sentAt: world.now()});
  console.log(`Verification code for ${to}: ${code}`);
  return c.json('');
}
