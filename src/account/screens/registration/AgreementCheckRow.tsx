/*
 * Shows the consent text with its two links next to a checkbox. The row holds no state: the parent
 * passes `isChecked` and changes it in `onPress`. The same handler serves the row and the words
 * before the links, so pressing either has the same effect.
 */
import {StyleSheet} from 'react-native';
import {ConsentText} from '@/account/screens/ConsentText';
import {AgreementRow} from '@/common/forms/AgreementRow';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {getCommaBefore} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {setFontSize} from '@/theme/screen';

/**
 * `onPress` carries no new value, so the parent has to derive it from the current one.
 */
type AgreementCheckRowProps = {
  isChecked: boolean;
  onPress: () => void;
  navigation: Navigation;
};

/** The checkbox for accepting the agreements, with links to them. */
export const AgreementCheckRow = ({isChecked, onPress, navigation}: AgreementCheckRowProps) => (
  <AgreementRow isChecked={isChecked} label={i18nt('regaccountinputpage_11')} onPress={onPress}>
    <ConsentText
      t13
      color={ColorPalette.textContentColor}
      before={i18nt('regaccountinputpage_11')}
      onPressBefore={onPress}
      service={i18nt('regaccountinputpage_12')}
      between={getCommaBefore(i18nt('regaccountinputpage_13'))}
      privacy={i18nt('regaccountinputpage_13')}
      navigation={navigation}
      serviceTitle={i18nt('regaccountinputpage_14')}
      privacyTitle={i18nt('regaccountinputpage_15')}
      style={styles.text}
    />
  </AgreementRow>
);

const styles = StyleSheet.create({text: {lineHeight: setFontSize(20)}});
