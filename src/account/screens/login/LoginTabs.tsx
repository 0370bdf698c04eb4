/** Chooses by which kind of account name one signs in. */
import {ScrollView, StyleSheet, TouchableOpacity, View} from 'react-native';
import type {LoginMethod} from '@/foundation/enums/app';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {loginMethods, offeredMethods} from './loginMethods';

type LoginTabsProps = {chosen: LoginMethod; onChoose: (method: LoginMethod) => void};

export const LoginTabs = ({chosen, onChoose}: LoginTabsProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.tabs}
    accessibilityRole="tablist"
  >
    {offeredMethods.map(method => {
      const isChosen = method === chosen;
      return (
        <TouchableOpacity
          key={method}
          accessibilityRole="tab"
          aria-selected={isChosen}
          onPress={() => onChoose(method)}
          style={styles.tab}
        >
          <SubText t15 bold={isChosen} theme={isChosen} color={ColorPalette.f777B88}>
            {i18nt(loginMethods[method].title)}
          </SubText>
          <View style={[styles.bar, isChosen && styles.chosenBar]} />
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: spacing.s24, columnGap: spacing.s24},
  tab: {alignItems: 'center', justifyContent: 'center', minHeight: touchTarget},
  bar: {width: scaleSize(20), height: scaleSize(3), marginTop: spacing.s4, borderRadius: scaleSize(2)},
  chosenBar: {backgroundColor: ThemePalette.themeColor},
});
