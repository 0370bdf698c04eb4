/** The record of the own organisation: its names, its region, what kind it is, and its logo. */
import {dataOf, type FromScreen, type GoNext} from '@/common/effects/answer';
import {changingPicture} from '@/common/effects/changingPicture';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {nameRows, namesIn} from '@/common/forms/organisationNames';
import {getAreaInfoByAreaId} from '@/common/services/regionService';
import {
  getUserOrgInfo,
  modifyUserOrgInfo,
  modifyUserOrgLogo,
  type OwnOrganisation,
} from '@/domain/parties/services/accountService';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {saveLoginBusinessInfo} from '@/foundation/storage/loginInfo';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_BUSINESS_INFO,
  REQUEST_BUSINESS_INFO,
  REQUEST_EDIT_BUSINESS_LOGO,
  REQUEST_EDIT_BUSINESS_REGISTER_INFO,
  UPDATE_MINE_INFO,
  UPDATE_VIEW_PERMISSION_INFO,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {Organization} from '@/store/slices/mine';

/** With its area, which the service knows elsewhere. That it cannot be found is no failure: what is known of it stays. */
async function readOrganisation(
  known: Organization,
  handlers?: ErrorHandlers,
): Promise<Organization | undefined> {
  const answer = dataOf(await getUserOrgInfo(handlers));
  if (!answer) return undefined;
  const {org, nameList, memberCount, entityRel} = answer;
  const {areaId} = org;
  const area = areaId ? dataOf(await getAreaInfoByAreaId({areaId, ...silently})) : undefined;
  const knownArea = areaId === known.areaId ? known.areaInfo : undefined;
  return {nameList, areaInfo: area ?? knownArea ?? {}, memberCount, entityRel, ...org};
}

/** How often the record has been changed from here. */
let changes = 0;

function* loadOrganisation(handlers?: ErrorHandlers): SagaGenerator<Organization | undefined> {
  const changesBefore = changes;
  const known = yield* select(state => state.mine.organization);
  const organization = yield* call(() => readOrganisation(known, handlers));
  if (!organization) return undefined;
  // A slow answer may tell of the time before a change.
  if (changesBefore !== changes) return yield* loadOrganisation(handlers);
  const {businessType, logo} = organization;
  yield* put({type: UPDATE_MINE_INFO, payload: {organization}});
  yield* put({type: UPDATE_VIEW_PERMISSION_INFO, payload: {businessType}});
  yield* call(saveLoginBusinessInfo, {logo});
  return organization;
}

type OrganisationQuestion = ErrorHandlers & {goNextCallback?: GoNext<Organization>};

export function* requestBusinessInfo({payload = {}}: Action<OrganisationQuestion | undefined>) {
  const {goNextCallback, ...handlers} = payload;
  const organisation = yield* loadOrganisation(handlers);
  goNextCallback?.(organisation !== undefined, organisation);
}

const sendLogo = sendingOnce(modifyUserOrgLogo, function* ({logoUrl}) {
  return (yield* loadOrganisation(silently))?.logo === logoUrl;
});

export const updateBusinessLogo = changingPicture(function* (url) {
  const answer = yield* sendLogo({logoUrl: url, originalLogo: url});
  if (!answer.status) return answer;
  changes++;
  // It shows also when the rest cannot be read anew.
  const organization = yield* select(state => state.mine.organization);
  yield* put({type: UPDATE_MINE_INFO, payload: {organization: {...organization, logo: url}}});
  yield* loadOrganisation(silently);
  return answer;
});

/** What is to be different afterwards. */
type OrganisationChange = Partial<Pick<OwnOrganisation, 'nameList'>> & {org?: Partial<Organization>};

/** As much of the record as people change. The service works out the rest. */
const registered = ({org: {type, areaId, category}, nameList}: OwnOrganisation) =>
  JSON.stringify([[type, areaId, category].map(String), namesIn(nameRows(nameList))]);

const sendRecord = sendingOnce(modifyUserOrgInfo, function* (record: OwnOrganisation) {
  const current = dataOf(yield* call(getUserOrgInfo, silently));
  return current && registered(current) === registered(record);
});

/**
 * The service replaces its whole record, so everything else goes back as it has just been read. Of the names those
 * stay that are in a language of the application.
 */
function* saveChange({nameList, org}: OrganisationChange): SagaGenerator<boolean> {
  const current = dataOf(yield* call(getUserOrgInfo));
  if (!current) return false;
  const names = namesIn(nameRows(nameList ?? current.nameList));
  if (names.length === 0) {
    showToast(i18nt('register_tips_6'));
    return false;
  }
  const changed: OwnOrganisation = {...current, nameList: names, org: {...current.org, ...org}};
  const {status} = yield* sendRecord(changed);
  if (status) changes++;
  return status;
}

export function* updateBusinessRegistInfo({payload}: Action<{params: OrganisationChange} & FromScreen>) {
  const {params, goNextCallback, isShowLoading = false} = payload;
  // Whoever waits then shows the new record, so it has to be there.
  const isDone = yield* withLoading(isShowLoading, function* () {
    return (yield* saveChange(params)) && (yield* loadOrganisation()) !== undefined;
  });
  if (isDone) appEventEmitter.emit(EVENT_UPDATE_BUSINESS_INFO);
  goNextCallback?.(isDone);
}

export const organisationEffects = {
  [REQUEST_BUSINESS_INFO]: requestBusinessInfo,
  [REQUEST_EDIT_BUSINESS_LOGO]: updateBusinessLogo,
  // Each of two at a time could bring back what the other one has changed.
  [REQUEST_EDIT_BUSINESS_REGISTER_INFO]: saving(updateBusinessRegistInfo),
};
