import {StyleSheet} from 'react-native';
import {ColorPalette} from './palette';
import {scaleSize} from './screen';

/** Styles that many screens and dialogs use: containers, the parts of a centred dialog, margins and paddings. */
export const CommonStyles = StyleSheet.create({
  container: {flex: 1, backgroundColor: ColorPalette.backgroundColor},
  containerWhite: {flex: 1, backgroundColor: ColorPalette.white},
  navigatorStyle: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  centeredView: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  contentView: {flex: 1, justifyContent: 'center'},

  homeEditContentView: {flex: 1},
  homeEditModalView: {
    flex: 1,
    marginTop: scaleSize(68),
    backgroundColor: ColorPalette.homeEditColor,
    borderTopLeftRadius: scaleSize(10),
    borderTopRightRadius: scaleSize(10),
  },
  homeTitleEditModalView: {
    width: '100%',
    paddingVertical: scaleSize(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#0000004c',
  },

  modalView: {
    margin: scaleSize(24),
    alignItems: 'center',
    backgroundColor: ColorPalette.white,
    borderRadius: scaleSize(8),
    boxShadow: '0px 2px 3.84px rgba(0, 0, 0, 0.25)',
  },
  modalTitle: {
    marginTop: scaleSize(24),
    marginBottom: scaleSize(16),
    marginHorizontal: scaleSize(24),
  },
  modalContentTitle: {
    marginHorizontal: scaleSize(16),
    marginBottom: scaleSize(24),
    alignSelf: 'center',
  },
  modalButtonContent: {
    width: '100%',
    height: scaleSize(48),
    flexDirection: 'row',
    borderTopWidth: scaleSize(1),
    borderTopColor: ColorPalette.divideLine,
  },
  modalButtonLeft: {
    flex: 1,
    height: scaleSize(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: scaleSize(1),
    borderRightColor: ColorPalette.divideLine,
  },
  modalRightLeft: {
    flex: 1,
    height: scaleSize(48),
    alignItems: 'center',
    justifyContent: 'center',
  },

  xMargin: {marginHorizontal: scaleSize(16)},
  xMarginLeft: {marginLeft: scaleSize(16)},
  xMarginRight: {marginRight: scaleSize(16)},
  yMargin: {marginVertical: scaleSize(16)},
  yMarginTop: {marginTop: scaleSize(16)},
  yMarginBottom: {marginBottom: scaleSize(16)},
  xPadding: {paddingHorizontal: scaleSize(16)},
  xPaddingLeft: {paddingLeft: scaleSize(16)},
  xPaddingRight: {paddingRight: scaleSize(16)},
  yPadding: {paddingVertical: scaleSize(16)},
  yPaddingTop: {paddingTop: scaleSize(16)},
  yPaddingBottom: {paddingBottom: scaleSize(16)},
});
