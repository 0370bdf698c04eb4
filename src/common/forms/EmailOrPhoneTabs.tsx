import {StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type EmailOrPhoneTabsProps = {isEmailInput: boolean; onChange: (isEmailInput: boolean) => void};

/** The tabs that select whether the user registers with an e-mail address or a mobile number. */
export function EmailOrPhoneTabs({isEmailInput, onChange}: EmailOrPhoneTabsProps) {
  const tab = (title: MessageKey, isEmail: boolean) => {
    const isChosen = isEmail === isEmailInput;
    return (
      <UnthrottledTouchable
        accessibilityRole="tab"
        aria-selected={isChosen}
        // A press on the selected tab must do nothing, because `onChange` clears the text field of that tab.
        onPress={() => isChosen || onChange(isEmail)}
        style={styles.tab}
      >
        <SubText t18={isChosen} t15={!isChosen} theme={isChosen} color={ColorPalette.f515561}>
          {i18nt(title)}
        </SubText>
      </UnthrottledTouchable>
    );
  };
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tab('registry_5', true)}
      {tab('registry_6', false)}
    </View>
  );
}

const styles = StyleSheet.create({
  // The negative margin compensates for the touch areas, which are higher than the texts.
  tabs: {flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.s24, marginVertical: -spacing.s8},
  tab: {justifyContent: 'center', minHeight: touchTarget},
});
