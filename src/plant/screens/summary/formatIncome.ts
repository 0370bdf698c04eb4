import {checkCurrentLanguageIsChinese, i18nt} from '@/foundation/i18n/i18n';
import {convert, format, VarType} from '@/foundation/units/units';
import type {PlantDetailState} from '@/store/records/plantDetailRecord';

/** `value` is undefined if the amount is unknown. */
export type FormattedValue = {value?: string; unit: string};

/** Formats the income of a plant. In Chinese, amounts in yuan have Chinese units, such as "2.68 万元". */
export function formatIncome({
  incomeValue,
  currency,
}: Pick<PlantDetailState, 'incomeValue' | 'currency'>): FormattedValue {
  const isYuan = currency === 'CNY' && checkCurrentLanguageIsChinese();
  const income = convert(incomeValue, isYuan ? VarType.CURRENCY_ZH : VarType.CURRENCY_NOT_ZH);
  return {
    value: income.isValid ? format({value: income.getValue()}) : undefined,
    unit: income.getUnit() + (isYuan ? i18nt('EnergySavingCard_308_1_1') : (currency ?? '')),
  };
}
