/** The names, the region and the category of an organisation. Each is chosen on a page of its own. */
import type {MessageKey} from '@/catalogue';
import {PostType, usePostBack, type PostBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {BusinessCategoryEntry, BusinessTypeEntry} from '@/foundation/enums/business';
import {firstAndCount} from '@/foundation/i18n/firstAndCount';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OrganizationName} from '@/store/slices/mine';
import {PickerField} from './PickerField';
import {useRegionNotice} from './useRegionNotice';

export type OrganisationChoices = {
  type: BusinessTypeEntry;
  nameList: OrganizationName[];
  area: AreaInfo;
  category: BusinessCategoryEntry;
};
type Field = keyof OrganisationChoices;

/** As far as it is known. */
type Known = Partial<Omit<OrganisationChoices, 'area'>> & {area?: Partial<AreaInfo> | null};

type FieldRow = {
  name: Field;
  title: MessageKey;
  valueOf: (organisation: Known) => string | undefined;
  hint: MessageKey;
  page: 'BusinessNameEditPage' | 'CountryListPage' | 'SingleSelectionListPage';
  pageTitle: MessageKey;
  post: PostTypeValue;
};

const fields: FieldRow[] = [
  {
    name: 'nameList',
    title: 'plant170',
    valueOf: ({nameList: [first, ...others] = []}) =>
      first && firstAndCount('regbusinessinputpage_11', first.name, others.length + 1),
    hint: 'regbusinessinputpage_5',
    page: 'BusinessNameEditPage',
    pageTitle: 'regbusinessinputpage_13',
    post: PostType.MODIFY_BUSINESS_NAME_LIST,
  },
  {
    name: 'area',
    title: 'manage128',
    valueOf: ({area}) => area?.name,
    hint: 'regbusinessinputpage_7',
    page: 'CountryListPage',
    pageTitle: 'regbusinessinputpage_14',
    post: PostType.MODIFY_BUSINESS_AREA,
  },
  {
    name: 'category',
    title: 'manage121',
    valueOf: ({category}) => category && i18nt(category.title),
    hint: 'regbusinessinputpage_9',
    page: 'SingleSelectionListPage',
    pageTitle: 'regbusinessinputpage_15',
    post: PostType.MODIFY_BUSINESS_CATEGORY,
  },
];

/** What a picker was opened for. The type has a picker as well, but no page leads there yet. */
const fieldOf = ({type}: PostBack) =>
  type === PostType.MODIFY_BUSINESS_TYPE ? 'type' : fields.find(({post}) => post === type)?.name;

type OrganisationFieldsProps = Pick<ScreenProps<{post?: object} | undefined>, 'navigation' | 'route'> & {
  organisation: Known;
  onChoose: (choice: Partial<OrganisationChoices>) => void;
  categoryTitle?: MessageKey;
  /** Stands in place of a missing value. Without it the field asks for one. */
  emptyText?: string;
  /** The fields with a star. */
  mandatory?: readonly Field[];
  /** Marks those of them that have no value. */
  isChecked?: boolean;
};

export function OrganisationFields({
  navigation,
  route,
  organisation,
  onChoose,
  categoryTitle,
  emptyText,
  mandatory = [],
  isChecked = false,
}: OrganisationFieldsProps) {
  useRegionNotice(organisation.area, 'create_business_area_tips');
  usePostBack(route as {params?: {post?: PostBack}}, post => {
    const name = fieldOf(post);
    if (name && post.curParams) onChoose({[name]: post.curParams});
  });

  return fields.map(({name, title, valueOf, hint, page, pageTitle, post}) => {
    const value = valueOf(organisation);
    const isMandatory = mandatory.includes(name);
    return (
      <PickerField
        key={name}
        title={i18nt((name === 'category' && categoryTitle) || title)}
        mustInput={isMandatory}
        value={value}
        placeholder={emptyText ?? i18nt(hint)}
        isRefused={isChecked && isMandatory && !value}
        onPress={() =>
          navigation.push(page, {type: post, curParams: organisation[name] as any, name: i18nt(pageTitle)})
        }
      />
    );
  });
}
