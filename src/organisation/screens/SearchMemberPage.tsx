/**
 * Finds a member of the own organisation, by name or down through the departments. The member gets a plant, or is
 * handed to the page that asked.
 */
import {useState} from 'react';
import {FlatList, ScrollView, StyleSheet, View} from 'react-native';
import {closePage} from '@/common/navigation/closePage';
import {postBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {PlantMember} from '@/domain/parties/services/plantRelations';
import {i18nt} from '@/foundation/i18n/i18n';
import type {DepartmentNode} from '@/organisation/departments';
import {REQUEST_BIND_MEMBER, REQUEST_MEMBER_DEPT_LIST, REQUEST_MEMBER_LIST} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {TapShield} from '@/ui/feedback/TapShield';
import {EmptyView} from '@/ui/lists/EmptyView';
import {OnItsWay} from '@/ui/lists/OnItsWay';
import {PageEnd} from '@/ui/lists/PageEnd';
import {useFirstRow} from '@/ui/lists/useFirstRow';
import {Breadcrumbs} from '@/ui/widgets/Breadcrumbs';
import {Divider} from '@/ui/widgets/Divider';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SearchBar} from '@/ui/widgets/SearchBar';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type Purpose = {plantId: PlantId; type?: undefined} | {type: PostTypeValue; plantId?: undefined};

const DEPARTMENT_HEIGHT = scaleSize(52);

/**
 * The rows fill what scrolls them, which would cut off a browser's ring around the one with the focus. Not in a style
 * sheet, where the page's own rule for rings would win.
 */
const ringInside = {outlineOffset: -2};

export function SearchMemberPage({navigation, route}: ScreenProps<Purpose>) {
  const {plantId, type} = route.params;
  const {save: bind, isSaving} = useSave(REQUEST_BIND_MEMBER);
  const [keyword, setKeyword] = useState('');
  /** The way to the department that is shown. */
  const [path, setPath] = useState<DepartmentNode[]>();

  const tree = useAnswer(REQUEST_MEMBER_DEPT_LIST, {});
  const top = tree.data ?? [];
  const way = path ?? (top.length === 1 ? top : []);
  // A search goes through all departments until one has been chosen.
  const searched = keyword ? path : way;
  const members = useAnswer(REQUEST_MEMBER_LIST, tree.data && {deptId: searched?.at(-1)?.id, name: keyword});
  const {hasFailed, reload} = tree.data ? members : tree;

  const choose = ({orgUserDto}: PlantMember) => {
    const member = orgUserDto.userInfo;
    if (plantId === undefined) postBack(navigation, {type, curParams: member});
    else bind({plantId, memberId: member.id}, ok => ok && closePage(navigation, route));
  };

  const departments = way.at(-1)?.childList ?? top;
  const {leave, firstRow} = useFirstRow();
  const open = (department: DepartmentNode[]) => {
    leave();
    setPath(department);
  };
  return (
    <View style={CommonStyles.container}>
      <SearchBar
        searchKey={keyword}
        placeholder={i18nt('manage296')}
        rightText={i18nt('plantsearchpage_2')}
        autoFocus={false}
        onSearch={text => setKeyword(text.trim() && text)}
        onClear={() => setKeyword('')}
        containerStyle={styles.search}
        inputContainerStyle={styles.field}
      />
      {way.length > 0 && <Breadcrumbs path={way} areWaysMarked onPress={open} />}
      <FlatList
        data={members.data?.filter(({orgUserDto}) => orgUserDto?.userInfo)}
        keyExtractor={({orgUserDto}) => String(orgUserDto.userInfo.id)}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <ScrollView nestedScrollEnabled style={styles.departments}>
            {departments.map((department, index) => (
              <SettingItem
                key={department.id}
                ref={index === 0 ? firstRow : undefined}
                leftTitle={`${department.name} (${department.userCount ?? 0})`}
                style={[styles.department, ringInside]}
                onPress={() => open([...way, department])}
              />
            ))}
          </ScrollView>
        }
        ListEmptyComponent={
          members.data ? (
            <EmptyView text={i18nt('member_list_empty')} />
          ) : (
            <OnItsWay hasFailed={hasFailed} reload={reload} />
          )
        }
        ListFooterComponent={PageEnd}
        renderItem={({item, index}) => (
          <SubTouchableOpacity
            ref={index === 0 && departments.length === 0 ? firstRow : undefined}
            // The one who has been chosen keeps the focus meanwhile.
            onPress={isSaving ? undefined : () => choose(item)}
          >
            <PersonRow name={item.orgUserDto.userInfo.name} photo={item.orgUserDto.userInfo.photo} />
          </SubTouchableOpacity>
        )}
      />
      {/* A department's members come some time after it. */}
      <TapShield key={`${way.at(-1)?.id} ${members.data !== undefined}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  search: {paddingTop: spacing.s8, backgroundColor: ColorPalette.white},
  field: {backgroundColor: ColorPalette.backgroundColor},
  list: {flexGrow: 1},
  // However many there are, the members show below them. Half a row says that more follow.
  departments: {maxHeight: 4.5 * DEPARTMENT_HEIGHT, marginBottom: spacing.s8},
  department: {height: DEPARTMENT_HEIGHT},
});
