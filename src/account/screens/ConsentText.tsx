import {StyleSheet} from 'react-native';
import {type LinkOptions, openLink} from '@/common/phone/links';
import {getPrivacyAgreementByLocal, getServiceAgreementByLocal} from '@/foundation/config/documents';
import {i18nt} from '@/foundation/i18n/i18n';
import {getSpaceBefore} from '@/foundation/i18n/separators';
import {SubText, type SubTextProps} from '@/ui/text/SubText';

type ConsentTextProps = Omit<SubTextProps, 'children'> & {
  before: string;
  /** Called when the user presses `before`, for example to toggle a checkbox. */
  onPressBefore?: () => void;
  /** The texts of the two links, and the text between them. */
  service?: string;
  between?: string;
  privacy?: string;
  after?: string;
  /** If set, the documents open inside the application, with the titles below. Otherwise they open in the browser. */
  navigation?: LinkOptions['navigation'];
  serviceTitle?: string;
  privacyTitle?: string;
};

type Piece = {text: string; isLink?: boolean; onPress?: () => void};

/** A sentence with links to the service agreement and the privacy policy. */
export function ConsentText({
  before,
  onPressBefore,
  service = i18nt('user96'),
  between = i18nt('all29'),
  privacy = i18nt('AS57'),
  after = '',
  navigation,
  serviceTitle = '',
  privacyTitle = '',
  ...text
}: ConsentTextProps) {
  const link = (label: string, url: string, title: string): Piece => ({
    text: label,
    isLink: true,
    onPress: () => void openLink({url, title, navigation}),
  });
  const pieces: Piece[] = [
    {text: before, onPress: onPressBefore},
    link(service, getServiceAgreementByLocal(), serviceTitle),
    {text: between},
    link(privacy, getPrivacyAgreementByLocal(), privacyTitle),
    {text: after},
  ];

  return (
    <SubText {...text}>
      {pieces
        .filter(piece => piece.text)
        .flatMap((piece, index) => [
          index > 0 && getSpaceBefore(piece.text),
          <SubText
            key={index}
            color={text.color}
            theme={piece.isLink}
            accessibilityRole={piece.isLink ? 'link' : undefined}
            onPress={piece.onPress}
            style={piece.isLink && styles.link}
          >
            {piece.text}
          </SubText>,
        ])}
    </SubText>
  );
}

// Underlined, because some users cannot recognise links by their colour.
const styles = StyleSheet.create({link: {textDecorationLine: 'underline'}});
