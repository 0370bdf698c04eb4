/** Determines which additional devices an energy-flow diagram shows, such as a generator, and their power. */
import {findValueOfNumberInIndex} from '@/foundation/unused/listTools';

/** The values of a device parameter. Only lists with exactly one value are valid. */
type Parameter = number[] | null | undefined;
const getSingleValue = (parameter: Parameter) =>
  Array.isArray(parameter) && parameter.length === 1 ? parameter[0] : undefined;
const getPower = (parameter: Parameter) => {
  const power = getSingleValue(parameter);
  return power !== undefined && power >= 0 ? power : undefined;
};

type Parameters = {enableEgiAsLos?: Parameter; pmicroinvis?: Parameter; stegRelays?: Parameter};

/** A generator and a micro-inverter use the same connector of the inverter, so at most one of them is shown. */
export function handleGeneratorResponse({enableEgiAsLos, pmicroinvis, stegRelays}: Parameters) {
  const isOn =
    findValueOfNumberInIndex(getSingleValue(stegRelays) ?? 0, 4) === '1' &&
    getSingleValue(enableEgiAsLos) === 0;
  const generatorPower = isOn ? getPower(pmicroinvis) : undefined;
  return {isGeneratorShow: generatorPower !== undefined, generatorPower};
}

export function handleMicroInverterResponse({enableEgiAsLos, pmicroinvis}: Parameters) {
  const microInverterPower = getSingleValue(enableEgiAsLos) === 2 ? getPower(pmicroinvis) : undefined;
  return {isMicroInverterShow: microInverterPower !== undefined, microInverterPower};
}

type Display = {displayType?: string; displayVal?: number; displayFlg?: number};

/** Returns for each type of device whether it is shown, and its power. */
export function handleStoragePlatFlowResponse(list: Display[] = []) {
  const findLastEntry = (type: string) => list.findLast(({displayType}) => displayType === type);
  const isShown = (type: string) => findLastEntry(type)?.displayFlg === 1;
  const getDisplayedPower = (type: string) => findLastEntry(type)?.displayVal ?? 0;
  return {
    isMicroInverterShow: isShown('MICRO'),
    microInverterPower: getDisplayedPower('MICRO'),
    isGeneratorShow: isShown('GEN'),
    generatorPower: getDisplayedPower('GEN'),
    isUpsShow: isShown('UPS'),
    upsPower: getDisplayedPower('UPS'),
    isSmartLoadShow: isShown('SMARTLOAD'),
    smartLoadPower: getDisplayedPower('SMARTLOAD'),
  };
}
