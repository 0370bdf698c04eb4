/** Chooses by which kind of account name one signs in. */
import {useRef} from 'react';
import {ScrollView, StyleSheet, TouchableOpacity, View} from 'react-native';
import type {LoginMethod} from '@/foundation/enums/app';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {loginMethods, offeredMethods} from './loginMethods';

type LoginTabsProps = {chosen: LoginMethod; onChoose: (method: LoginMethod) => void};

export function LoginTabs({chosen, onChoose}: LoginTabsProps) {
  const row = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<LoginMethod, number>>>({});

  const choose = (method: LoginMethod) => {
    // Long names push the last tab half out of sight.
    row.current?.scrollTo({x: (places.current[method] ?? 0) - MARGIN});
    onChoose(method);
  };

  return (
    <ScrollView
      ref={row}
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
            onLayout={({nativeEvent}) => (places.current[method] = nativeEvent.layout.x)}
            onPress={() => choose(method)}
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
}

const MARGIN = spacing.s20;

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: MARGIN, columnGap: spacing.s16},
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchTarget,
    paddingHorizontal: spacing.s4,
  },
  bar: {width: scaleSize(20), height: scaleSize(3), marginTop: spacing.s4, borderRadius: scaleSize(2)},
  chosenBar: {backgroundColor: ThemePalette.themeColor},
});
