/** Handlers that load and change the record of the user's organisation: its names, region, category and logo. */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {createPictureUploadHandler} from '@/common/effects/pictureUploadHandler';
import {getData, type ResultCallback, type WithCallback} from '@/common/effects/results';
import {createNameRows, getEnteredNames} from '@/common/forms/organisationNames';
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
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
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
import {oneAtATime} from '@/store/effects/bindings';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {Organization} from '@/store/slices/mine';

/**
 * Loads the organisation, and then its region with a second request. If only the second one fails, the region from
 * `known` is kept.
 */
async function readOrganisation(
  known: Organization,
  handlers?: ErrorHandlers,
): Promise<Organization | undefined> {
  const result = getData(await getUserOrgInfo(handlers));
  if (!result) return undefined;
  const {org, nameList, memberCount, entityRel} = result;
  const {areaId} = org;
  const area = areaId ? getData(await getAreaInfoByAreaId({areaId, ...withoutErrorMessages})) : undefined;
  const knownArea = areaId === known.areaId ? known.areaInfo : undefined;
  return {nameList, areaInfo: area ?? knownArea ?? {}, memberCount, entityRel, ...org};
}

/**
 * The number of changes that were saved since the app started. If it increases while the organisation is loading, the
 * response may be outdated.
 */
let changeCount = 0;

function* loadOrganisation(handlers?: ErrorHandlers): SagaGenerator<Organization | undefined> {
  const countBefore = changeCount;
  const known = yield* select(state => state.mine.organization);
  const organization = yield* call(() => readOrganisation(known, handlers));
  if (!organization) return undefined;
  // The record has changed since the request was sent, so the response may be outdated.
  if (countBefore !== changeCount) return yield* loadOrganisation(handlers);
  const {businessType, logo} = organization;
  yield* put({type: UPDATE_MINE_INFO, payload: {organization}});
  yield* put({type: UPDATE_VIEW_PERMISSION_INFO, payload: {businessType}});
  yield* call(saveLoginBusinessInfo, {logo});
  return organization;
}

type OrganisationRequest = ErrorHandlers & {goNextCallback?: ResultCallback<Organization>};

export function* requestBusinessInfo({payload = {}}: Action<OrganisationRequest | undefined>) {
  const {goNextCallback, ...handlers} = payload;
  const organisation = yield* loadOrganisation(handlers);
  goNextCallback?.(organisation !== undefined, organisation);
}

const saveLogo = makeIdempotent(modifyUserOrgLogo, function* ({logoUrl}) {
  return (yield* loadOrganisation(withoutErrorMessages))?.logo === logoUrl;
});

export const updateBusinessLogo = createPictureUploadHandler(function* (url) {
  const result = yield* saveLogo({logoUrl: url, originalLogo: url});
  if (!result.status) return result;
  changeCount++;
  // Show the new logo even if the following request fails.
  const organization = yield* select(state => state.mine.organization);
  yield* put({type: UPDATE_MINE_INFO, payload: {organization: {...organization, logo: url}}});
  yield* loadOrganisation(withoutErrorMessages);
  return result;
});

/** The fields of the organisation that the user has changed. */
type OrganisationChange = Partial<Pick<OwnOrganisation, 'nameList'>> & {org?: Partial<Organization>};

/**
 * Returns the fields that users can change, as a text for comparisons. Other fields are left out, because the service
 * may change them.
 */
const getEditableFields = ({org: {type, areaId, category}, nameList}: OwnOrganisation) =>
  JSON.stringify([[type, areaId, category].map(String), getEnteredNames(createNameRows(nameList))]);

const saveRecord = makeIdempotent(modifyUserOrgInfo, function* (record: OwnOrganisation) {
  const current = getData(yield* call(getUserOrgInfo, withoutErrorMessages));
  return current && getEditableFields(current) === getEditableFields(record);
});

/**
 * Saves changed fields. The service replaces the whole record, so the request also contains the other fields as they
 * are now. Names in languages that the app does not support are deleted.
 */
function* saveChange({nameList, org}: OrganisationChange): SagaGenerator<boolean> {
  const current = getData(yield* call(getUserOrgInfo));
  if (!current) return false;
  const names = getEnteredNames(createNameRows(nameList ?? current.nameList));
  if (names.length === 0) {
    showToast(i18nt('register_tips_6'));
    return false;
  }
  const changed: OwnOrganisation = {...current, nameList: names, org: {...current.org, ...org}};
  const {status} = yield* saveRecord(changed);
  if (status) changeCount++;
  return status;
}

export function* updateBusinessRegistInfo({payload}: Action<{params: OrganisationChange} & WithCallback>) {
  const {params, goNextCallback, isShowLoading = false} = payload;
  // The page shows the new record when it receives the result, so load the record first.
  const isDone = yield* withLoadingOverlay(isShowLoading, function* () {
    return (yield* saveChange(params)) && (yield* loadOrganisation()) !== undefined;
  });
  if (isDone) appEventEmitter.emit(EVENT_UPDATE_BUSINESS_INFO);
  goNextCallback?.(isDone);
}

export const organisationEffects = {
  [REQUEST_BUSINESS_INFO]: requestBusinessInfo,
  [REQUEST_EDIT_BUSINESS_LOGO]: updateBusinessLogo,
  // The service replaces the whole record, so two parallel saves could overwrite each other's changes.
  [REQUEST_EDIT_BUSINESS_REGISTER_INFO]: oneAtATime(updateBusinessRegistInfo),
};
