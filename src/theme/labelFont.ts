import {ColorPalette, ThemePalette} from './palette';
import {setFontSize} from './screen';

const font = (size: number, color: string) => ({
  // Removes the font family that an earlier style in the same list has set, so that the text has the font of the
  // platform.
  fontFamily: undefined,
  fontSize: setFontSize(size),
  color,
});

/** Text styles. The names contain the font size in the design and the colour, unless that is the default one. */
export const LabelFont = {
  font10: font(10, ColorPalette.f2B313D),
  font11: font(11, ColorPalette.f2B313D),
  font12: font(12, ColorPalette.f2B313D),
  font13: font(13, ColorPalette.f2B313D),
  font14: font(14, ColorPalette.f2B313D),
  font15: font(15, ColorPalette.f2B313D),
  font16: font(16, ColorPalette.f2B313D),
  font17: font(17, ColorPalette.f2B313D),
  font18: font(18, ColorPalette.f2B313D),
  font11_515561: font(11, ColorPalette.f515561),
  font14_515561: font(14, ColorPalette.f515561),
  font15_515561: font(15, ColorPalette.f515561),
  font18_515561: font(18, ColorPalette.f515561),
  font14_ffffff: font(14, ColorPalette.fFFFFFF),
  font14_white: font(14, ColorPalette.fFFFFFF),
  font13_ffffff: font(13, ColorPalette.fFFFFFF),
  font12_777B88: font(12, ColorPalette.f777B88),
  font13_777B88: font(13, ColorPalette.f777B88),
  font15_777B88: font(15, ColorPalette.f777B88),
  font18_777B88: font(18, ColorPalette.f777B88),
  font12_707487: font(12, ColorPalette.f707487),
  font13_707487: font(13, ColorPalette.f707487),
  font14_707487: font(14, ColorPalette.f707487),
  font15_707487: font(15, ColorPalette.f707487),
  font18_707487: font(18, ColorPalette.f707487),
  font11_f92959C: font(11, ColorPalette.f92959C),
  font12_f92959C: font(12, ColorPalette.f92959C),
  font14_f92959C: font(14, ColorPalette.f92959C),
  font15_f92959C: font(15, ColorPalette.f92959C),
  font16_f92959C: font(16, ColorPalette.f92959C),
  font13_themer: font(13, ThemePalette.themeColor),
  font14_themer: font(14, ThemePalette.themeColor),
  font15_themer: font(15, ThemePalette.themeColor),
  font16_themer: font(16, ThemePalette.themeColor),
  font14_C1C5CF: font(14, ColorPalette.fC1C5CF),
  font15_C1C5CF: font(15, ColorPalette.fC1C5CF),
  font16_C1C5CF: font(16, ColorPalette.fC1C5CF),
} as const;
