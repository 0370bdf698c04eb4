import type {MessageKey} from '@/catalogue';
import {type PostBack, PostType, type PostTypeValue, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {BusinessCategoryEntry, BusinessTypeEntry} from '@/foundation/enums/business';
import {formatFirstAndCount} from '@/foundation/i18n/formatFirstAndCount';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OrganizationName} from '@/store/slices/mine';
import {PickerField} from './PickerField';
import {useUnsupportedRegionNotice} from './useUnsupportedRegionNotice';

export type OrganisationFieldValues = {
  type: BusinessTypeEntry;
  nameList: OrganizationName[];
  area: AreaInfo;
  category: BusinessCategoryEntry;
};
type Field = keyof OrganisationFieldValues;

/** Values that have not been loaded or selected yet are missing. */
type CurrentValues = Partial<Omit<OrganisationFieldValues, 'area'>> & {area?: Partial<AreaInfo> | null};

type FieldRow = {
  name: Field;
  title: MessageKey;
  getValue: (organisation: CurrentValues) => string | undefined;
  hint: MessageKey;
  page: 'BusinessNameEditPage' | 'CountryListPage' | 'SingleSelectionListPage';
  pageTitle: MessageKey;
  post: PostTypeValue;
};

const fields: FieldRow[] = [
  {
    name: 'nameList',
    title: 'plant170',
    getValue: ({nameList: [first, ...others] = []}) =>
      first && formatFirstAndCount('regbusinessinputpage_11', first.name, others.length + 1),
    hint: 'regbusinessinputpage_5',
    page: 'BusinessNameEditPage',
    pageTitle: 'regbusinessinputpage_13',
    post: PostType.MODIFY_BUSINESS_NAME_LIST,
  },
  {
    name: 'area',
    title: 'manage128',
    getValue: ({area}) => area?.name,
    hint: 'regbusinessinputpage_7',
    page: 'CountryListPage',
    pageTitle: 'regbusinessinputpage_14',
    post: PostType.MODIFY_BUSINESS_AREA,
  },
  {
    name: 'category',
    title: 'manage121',
    getValue: ({category}) => category && i18nt(category.title),
    hint: 'regbusinessinputpage_9',
    page: 'SingleSelectionListPage',
    pageTitle: 'regbusinessinputpage_15',
    post: PostType.MODIFY_BUSINESS_CATEGORY,
  },
];

/**
 * Returns the name of the field for which a picker has sent a value. The type of an organisation is a special case: it
 * has a picker, but no row in `fields`, because no page shows this field yet.
 */
const getFieldName = ({type}: PostBack) =>
  type === PostType.MODIFY_BUSINESS_TYPE ? 'type' : fields.find(({post}) => post === type)?.name;

type OrganisationFieldsProps = Pick<ScreenProps<{post?: object} | undefined>, 'navigation' | 'route'> & {
  organisation: CurrentValues;
  onSelect: (choice: Partial<OrganisationFieldValues>) => void;
  categoryTitle?: MessageKey;
  /** Shown instead of a missing value. By default, the field shows what to select. */
  emptyText?: string;
  /** The fields that are marked as required. */
  mandatory?: readonly Field[];
  /** True after the user has tried to save: marks required fields without a value as invalid. */
  isChecked?: boolean;
};

/**
 * The form fields for the names, the region and the category of an organisation. Each value is selected on its own
 * page.
 */
export function OrganisationFields({
  navigation,
  route,
  organisation,
  onSelect,
  categoryTitle,
  emptyText,
  mandatory = [],
  isChecked = false,
}: OrganisationFieldsProps) {
  useUnsupportedRegionNotice(organisation.area, 'create_business_area_tips');
  usePostBack(route as {params?: {post?: PostBack}}, post => {
    const name = getFieldName(post);
    if (name && post.curParams) onSelect({[name]: post.curParams});
  });

  return fields.map(({name, title, getValue, hint, page, pageTitle, post}) => {
    const value = getValue(organisation);
    const isMandatory = mandatory.includes(name);
    return (
      <PickerField
        key={name}
        title={i18nt((name === 'category' && categoryTitle) || title)}
        mustInput={isMandatory}
        value={value}
        placeholder={emptyText ?? i18nt(hint)}
        isInvalid={isChecked && isMandatory && !value}
        onPress={() =>
          navigation.push(page, {type: post, curParams: organisation[name] as any, name: i18nt(pageTitle)})
        }
      />
    );
  });
}
