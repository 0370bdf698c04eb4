/** Finds a member of the own organisation, by name or down through the departments, for the page that asked. */
import {useEffect, useEffectEvent, useState} from 'react';
import {FlatList, StyleSheet, View} from 'react-native';
import {postBack, type PostTypeValue} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {PlantMember} from '@/domain/parties/services/plantRelations';
import {i18nt} from '@/foundation/i18n/i18n';
import type {DepartmentNode} from '@/organisation/departments';
import {REQUEST_MEMBER_DEPT_LIST, REQUEST_MEMBER_LIST} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useInsets} from '@/ui/useInsets';
import {Breadcrumbs} from '@/ui/widgets/Breadcrumbs';
import {Divider} from '@/ui/widgets/Divider';
import {PersonRow} from '@/ui/widgets/PersonRow';
import {SearchBar} from '@/ui/widgets/SearchBar';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

export function SearchMemberPage({navigation, route}: ScreenProps<{type: PostTypeValue}>) {
  const dispatch = useAppDispatch();
  const {bottom} = useInsets();
  const [top, setTop] = useState<DepartmentNode[]>([]);
  /** The way to the department that is shown. */
  const [path, setPath] = useState<DepartmentNode[]>([]);
  const [keyword, setKeyword] = useState('');
  const [members, setMembers] = useState<PlantMember[]>();
  const [hasFailed, setFailed] = useState(false);

  const find = (department: DepartmentNode | undefined, name: string) =>
    dispatch({
      type: REQUEST_MEMBER_LIST,
      payload: {
        deptId: department?.id,
        name,
        callback: (ok, found) => {
          setFailed(!ok);
          if (ok) setMembers(found);
        },
      },
    });
  const open = (way: DepartmentNode[]) => {
    setPath(way);
    find(way.at(-1), keyword);
  };
  const load = () =>
    dispatch({
      type: REQUEST_MEMBER_DEPT_LIST,
      payload: {
        callback: (ok, departments = []) => {
          setFailed(!ok);
          if (!ok) return;
          setTop(departments);
          open(departments.length === 1 ? departments : []);
        },
      },
    });
  const begin = useEffectEvent(load);
  useEffect(() => void begin(), []);

  const departments = path.at(-1)?.childList ?? top;
  return (
    <View style={CommonStyles.container}>
      <SearchBar
        searchKey={keyword}
        placeholder={i18nt('manage296')}
        rightText={i18nt('plantsearchpage_2')}
        autoFocus={false}
        onSearch={name => {
          setKeyword(name);
          find(path.at(-1), name);
        }}
        onClear={() => {
          setKeyword('');
          find(path.at(-1), '');
        }}
        containerStyle={styles.search}
      />
      {path.length > 0 && <Breadcrumbs path={path} onPress={open} />}
      <FlatList
        data={members}
        keyExtractor={({orgUserDto}, index) => String(orgUserDto?.userInfo?.id ?? index)}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        ItemSeparatorComponent={Divider}
        contentContainerStyle={[styles.list, {paddingBottom: bottom}]}
        ListHeaderComponent={
          <View style={styles.departments}>
            {departments.map(department => (
              <SettingItem
                key={department.id}
                leftTitle={`${department.name} (${department.userCount})`}
                onPress={() => open([...path, department])}
              />
            ))}
          </View>
        }
        ListEmptyComponent={
          hasFailed ? (
            <EmptyView
              text={i18nt('HRefreshListView_88_1_1')}
              onPress={() => (top.length > 0 ? find(path.at(-1), keyword) : load())}
            />
          ) : (
            members && <EmptyView text={i18nt('member_list_empty')} />
          )
        }
        renderItem={({item: {orgUserDto}}) => (
          <SubTouchableOpacity
            onPress={() => postBack(navigation, {type: route.params.type, curParams: orgUserDto?.userInfo})}
          >
            <PersonRow name={orgUserDto?.userInfo?.name} photo={orgUserDto?.userInfo?.photo} />
          </SubTouchableOpacity>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  search: {backgroundColor: ColorPalette.white},
  list: {flexGrow: 1},
  departments: {marginBottom: spacing.s8},
});
