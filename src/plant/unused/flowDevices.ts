/** Which further devices the energy of a plant flows through, read from what its inverter reports. */
import {findValueOfNumberInIndex} from '@/foundation/unused/listTools';

/** Parameters of a device come as lists; what is missing, or comes twice, is not known. */
type Parameter = number[] | null | undefined;
const only = (parameter: Parameter) =>
  Array.isArray(parameter) && parameter.length === 1 ? parameter[0] : undefined;
const powerOf = (parameter: Parameter) => {
  const power = only(parameter);
  return power !== undefined && power >= 0 ? power : undefined;
};

type Parameters = {enableEgiAsLos?: Parameter; pmicroinvis?: Parameter; stegRelays?: Parameter};

/** The same connector serves a generator or a micro inverter. */
export function handleGeneratorResponse({enableEgiAsLos, pmicroinvis, stegRelays}: Parameters) {
  const isOn = findValueOfNumberInIndex(only(stegRelays) ?? 0, 4) === '1' && only(enableEgiAsLos) === 0;
  const generatorPower = isOn ? powerOf(pmicroinvis) : undefined;
  return {isGeneratorShow: generatorPower !== undefined, generatorPower};
}

export function handleMicroInverterResponse({enableEgiAsLos, pmicroinvis}: Parameters) {
  const microInverterPower = only(enableEgiAsLos) === 2 ? powerOf(pmicroinvis) : undefined;
  return {isMicroInverterShow: microInverterPower !== undefined, microInverterPower};
}

type Display = {displayType?: string; displayVal?: number; displayFlg?: number};

export function handleStoragePlatFlowResponse(list: Display[] = []) {
  const last = (type: string) => list.findLast(({displayType}) => displayType === type);
  const isShown = (type: string) => last(type)?.displayFlg === 1;
  const power = (type: string) => last(type)?.displayVal ?? 0;
  return {
    isMicroInverterShow: isShown('MICRO'),
    microInverterPower: power('MICRO'),
    isGeneratorShow: isShown('GEN'),
    generatorPower: power('GEN'),
    isUpsShow: isShown('UPS'),
    upsPower: power('UPS'),
    isSmartLoadShow: isShown('SMARTLOAD'),
    smartLoadPower: power('SMARTLOAD'),
  };
}
