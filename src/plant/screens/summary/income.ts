/** What a plant has earned today, as it is written where it is read. */
import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';
import {convert, format, VarType} from '@/foundation/units/units';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

/** A value and its unit; the value is absent while nobody knows it. */
export type Figure = {value?: string; unit: string};

export function incomeOf({
  incomeValue,
  currency,
}: Pick<PlantDetailState, 'incomeValue' | 'currency'>): Figure {
  const isYuan = currency === 'CNY' && checkCurrentLanguageIsChinese();
  const income = convert(incomeValue, isYuan ? VarType.CURRENCY_ZH : VarType.CURRENCY_NOT_ZH);
  return {
    value: income.isValid ? format({value: income.getValue()}) : undefined,
    unit: income.getUnit() + (isYuan ? i18nt('EnergySavingCard_308_1_1') : (currency ?? '')),
  };
}
