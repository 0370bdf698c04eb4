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
import {useQuery} from '@/store/useQuery';
import {useSave} from '@/store/useSave';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {TapShield} from '@/ui/feedback/TapShield';
import {BottomInset} from '@/ui/lists/BottomInset';
import {EmptyView} from '@/ui/lists/EmptyView';
import {LoadingOrRetry} from '@/ui/lists/LoadingOrRetry';
import {useFirstRowFocus} from '@/ui/lists/useFirstRowFocus';
import {Breadcrumbs} from '@/ui/widgets/Breadcrumbs';
import {Divider} from '@/ui/widgets/Divider';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SearchBar} from '@/ui/widgets/SearchBar';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type Purpose = {plantId: PlantId; type?: undefined} | {type: PostTypeValue; plantId?: undefined};

const DEPARTMENT_HEIGHT = scaleSize(52);

/**
 * Draws the focus outline of a browser inside the row, because the scroll view would cut off an outline around it. This
 * has to be an inline style: `index.html` overrides the outlines of a `StyleSheet`.
 */
const innerOutline = {outlineOffset: -2};

/**
 * A page on which the user selects a member of the organisation, by name or by department. With `plantId`, the member
 * gets access to this plant. Otherwise, the previous page receives the member.
 */
export function SearchMemberPage({navigation, route}: ScreenProps<Purpose>) {
  const {plantId, type} = route.params;
  const {save: bind, isSaving} = useSave(REQUEST_BIND_MEMBER);
  const [keyword, setKeyword] = useState('');
  /** The path from the top department to the selected one. Undefined until the user selects a department. */
  const [path, setPath] = useState<DepartmentNode[]>();

  const tree = useQuery(REQUEST_MEMBER_DEPT_LIST, {});
  const top = tree.data ?? [];
  const currentPath = path ?? (top.length === 1 ? top : []);
  // A search covers all departments until the user selects one.
  const searchedPath = keyword ? path : currentPath;
  const members = useQuery(
    REQUEST_MEMBER_LIST,
    tree.data && {deptId: searchedPath?.at(-1)?.id, name: keyword},
  );
  const {hasFailed, reload} = tree.data ? members : tree;

  const select = ({orgUserDto}: PlantMember) => {
    const member = orgUserDto.userInfo;
    if (plantId === undefined) postBack(navigation, {type, curParams: member});
    else bind({plantId, memberId: member.id}, ok => ok && closePage(navigation, route));
  };

  const departments = currentPath.at(-1)?.childList ?? top;
  const {expectNewRows, firstRowRef} = useFirstRowFocus();
  const open = (department: DepartmentNode[]) => {
    expectNewRows();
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
      {currentPath.length > 0 && <Breadcrumbs path={currentPath} highlightsParents onPress={open} />}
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
                ref={index === 0 ? firstRowRef : undefined}
                leftTitle={`${department.name} (${department.userCount ?? 0})`}
                style={[styles.department, innerOutline]}
                onPress={() => open([...currentPath, department])}
              />
            ))}
          </ScrollView>
        }
        ListEmptyComponent={
          members.data ? (
            <EmptyView text={i18nt('member_list_empty')} />
          ) : (
            <LoadingOrRetry hasFailed={hasFailed} reload={reload} />
          )
        }
        ListFooterComponent={BottomInset}
        renderItem={({item, index}) => (
          <SubTouchableOpacity
            ref={index === 0 && departments.length === 0 ? firstRowRef : undefined}
            // Not `disabled`, because the pressed row would then lose the focus.
            onPress={isSaving ? undefined : () => select(item)}
          >
            <PersonRow name={item.orgUserDto.userInfo.name} photo={item.orgUserDto.userInfo.photo} />
          </SubTouchableOpacity>
        )}
      />
      {/* Ignores taps for 300 ms after a department has opened or its members are loaded, because the rows move. */}
      <TapShield key={`${currentPath.at(-1)?.id} ${members.data !== undefined}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  search: {paddingTop: spacing.s8, backgroundColor: ColorPalette.white},
  field: {backgroundColor: ColorPalette.backgroundColor},
  list: {flexGrow: 1},
  // Limits the height of the department list, so that the members below it are visible. The last department is only
  // half visible, which shows that more of them follow.
  departments: {maxHeight: 4.5 * DEPARTMENT_HEIGHT, marginBottom: spacing.s8},
  department: {height: DEPARTMENT_HEIGHT},
});
