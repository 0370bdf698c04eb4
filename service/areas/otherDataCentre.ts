import {authenticate, createRouter, parseJsonBody} from '../endpointHelpers';
import {findAccount, IdentityType, isRegistered} from '../world/identity';

/** The caller's account in the other data centre, and the selection of a data centre. */
export const otherDataCentreRoutes = createRouter();

otherDataCentreRoutes.get('/user-s/acc/mdc/list-except-current', c => {
  const {email} = authenticate(c).account;
  const other = c.var.installation.otherWorld(c.var.world);
  return c.json(findAccount(other, email, IdentityType.email) ? [{key: other.dataCentre}] : []);
});

type Identity = {identifier?: string; identityType?: number};

/** Returns whether an account with this identifier is registered in the other data centre. */
otherDataCentreRoutes.post('/user-s/acc/mdc/account-mdc-exist', async c => {
  const {identifier = '', identityType = IdentityType.email} = await parseJsonBody<Identity>(c);
  const other = c.var.installation.otherWorld(c.var.world);
  const account = findAccount(other, identifier, Number(identityType));
  return c.json(account !== undefined && isRegistered(account));
});

for (const path of ['select-area', 'select-business-area']) {
  otherDataCentreRoutes.post(`/user-s/acc/${path}`, async c => {
    authenticate(c);
    await parseJsonBody(c);
    return c.json({});
  });
}
