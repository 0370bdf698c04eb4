import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {authenticate, createRouter, parseJsonBody, type ServiceContext} from '../endpointHelpers';
import type {NotificationRule} from '../world/world';

/** Rules for alert notifications: recipients, frequency and channels. */
export const notificationRoutes = createRouter();

const {MANAGE_MESSAGE_ALTER} = PermissionType;

/** The default rules by alert level. 0: reminder, 1: warning, 2: fault. Only faults are also sent by SMS. */
const defaultRules = [
  {level: 0, receive: 0, seriesNum: 12, dailyLimitNum: 2, smsChannel: 0},
  {level: 1, receive: 1, seriesNum: 3, dailyLimitNum: 10, smsChannel: 0},
  {level: 2, receive: 1, seriesNum: 1, dailyLimitNum: 20, smsChannel: 1},
];

/** Returns the notification rules of the caller's organisation or account, one for each alert level. */
function getRules(c: ServiceContext): NotificationRule[] {
  const {account, party, organisation} = authenticate(c);
  const {accounts, notificationRules} = c.var.world;
  const recipient = accounts.find(({id}) => id === organisation?.adminId) ?? account;
  return (
    notificationRules.get(`${party.kind} ${party.id}`) ??
    defaultRules.map(rule => ({
      ...rule,
      id: party.id * 10 + rule.level,
      emailChannel: 1,
      pushChannel: 1,
      voiceChannel: 0,
      receiveUserIdList: [recipient.id],
      receiveUserNameList: [recipient.name],
    }))
  );
}

notificationRoutes.get('/message-s/rule/default-rule', c => c.json(getRules(c)));

notificationRoutes.put('/message-s/rule/default-rule', async c => {
  const {party} = authenticate(c, MANAGE_MESSAGE_ALTER);
  const rules = await parseJsonBody<NotificationRule[]>(c);
  if (!Array.isArray(rules) || !rules.length) throw new ApiError('PARAM_ERROR');
  const currentRules = getRules(c);
  const changed = currentRules.map(rule => ({...rule, ...rules.find(({level}) => level === rule.level)}));
  c.var.world.notificationRules.set(`${party.kind} ${party.id}`, changed);
  return c.json(true);
});

/**
 * Returns how many messages can still be sent this month. These numbers never change, because the demonstration service
 * sends no messages.
 */
notificationRoutes.get('/message-s/rule/channel-message-statistics', c => {
  authenticate(c);
  return c.json([
    {sendChannel: 'MAIL', permitNumLeft: 486},
    {sendChannel: 'SMS', permitNumLeft: 42},
  ]);
});

notificationRoutes.get('/message-s/rule/channel-config', c => {
  authenticate(c);
  return c.json({
    hasChannelOfEmail: true,
    hasChannelOfSms: true,
    hasChannelOfVoice: false,
    hasChannelOfPush: true,
  });
});
