/** The possible causes of each battery fault, and the instructions for an electrician to solve it. */
export const batteryFaults = {
  fault_error_hx_1: 'Protection code',
  fault_error_hx_2: 'Possible reasons',
  fault_error_hx_3: 'Handling suggestions',
  fault_error_hx_4: 'The charging voltage set on the inverter is too high for the battery.',
  fault_error_hx_5:
    'The cells of the battery are not balanced, so that single cells reach their limit early.',
  fault_error_hx_6: 'The voltage measurement of the BMS is faulty.',
  fault_error_hx_7: ' Leave the loads switched on, so that the battery discharges and its voltage falls.',
  fault_error_hx_8: 'If the alarm remains, switch off the inverter first and then the battery.',
  fault_error_hx_9: 'Switch on the battery first and then the inverter.',
  fault_error_hx_10: 'If the alarm comes back, contact your installer.',
  fault_error_hx_11:
    'Read the battery voltage with the after-sales software on the COM2 port. If it is too high, stop charging and wait one hour for it to fall.',
  fault_error_hx_12: 'Measure the voltage between B+ and B- with a multimeter.',
  fault_error_hx_13:
    'If the measured value exceeds 58.4 V, the battery voltage is too high. If the measured value differs from the BMS value by less than 1 V, the BMS hardware is sound.',
  fault_error_hx_14:
    'If the measured value differs from the BMS value by 1 V or more, the BMS hardware is faulty and must be replaced.',
  fault_error_hx_15: 'The battery has been discharged too far.',
  fault_error_hx_16: 'The battery has not been charged for a long time and has discharged itself.',
  fault_error_hx_17:
    ' The cells of the battery are not balanced, so that single cells reach their limit early.',
  fault_error_hx_18: 'The voltage measurement of the BMS is faulty.',
  fault_error_hx_19: 'Recharge the battery from the grid for 1 hour.',
  fault_error_hx_20: 'Check whether the battery level rises.',
  fault_error_hx_21: 'If it does not rise, switch off the inverter first and then the battery.',
  fault_error_hx_22: 'Switch on the battery first and then the inverter.',
  fault_error_hx_23: 'If the alarm remains, contact your installer.',
  fault_error_hx_24: 'Read the cell voltages with the after-sales software and proceed as follows:',
  fault_error_hx_25:
    'If a cell is below 2.5 V and the battery has been depleted for less than half a year, recharge the battery from the grid for 1 hour.',
  fault_error_hx_26:
    'If the battery has been depleted for half a year or more, recharge it only with the recharge instrument.',
  fault_error_hx_27:
    'If a cell is still below 2.5 V after recharging, stop using the battery pack and replace it.',
  fault_error_hx_28: 'The ambient temperature is too high.',
  fault_error_hx_29: 'The battery is poorly ventilated or stands in direct sunlight.',
  fault_error_hx_30: 'The temperature measurement of the battery is faulty.',
  fault_error_hx_31: 'Make sure that the battery is well ventilated and not in direct sunlight.',
  fault_error_hx_32: 'Switch off the system, let it stand for 2 hours, and then restart it.',
  fault_error_hx_33: 'Check that the ambient temperature is within the range permitted for the battery.',
  fault_error_hx_34:
    'Read the cell temperatures with the after-sales software and compare them with the ambient temperature.',
  fault_error_hx_35: 'If a cell temperature is clearly wrong, replace the battery pack that reports it.',
  fault_error_hx_36: 'The ambient temperature is too low.',
  fault_error_hx_37: 'The temperature measurement of the battery is faulty.',
  fault_error_hx_38:
    'Warm up the room in which the battery stands. If the alarm remains, contact your installer.',
  fault_error_hx_39: 'Check that the ambient temperature is within the range permitted for the battery.',
  fault_error_hx_40: 'Check that the temperature sensor of the battery is connected firmly.',
  fault_error_hx_41: 'Compare the battery temperature shown by the inverter with the ambient temperature.',
  fault_error_hx_42: 'The connected loads draw more current than the battery can deliver.',
  fault_error_hx_43: 'Switch off high-power loads.',
  fault_error_hx_44: 'If the alarm remains, restart the system.',
  fault_error_hx_45: 'Check the loads and the battery cables as follows:',
  fault_error_hx_46:
    'Calculate the load limit: displayed voltage times 25 A for a high-voltage battery, or actual voltage times 100 A for three low-voltage batteries in parallel.',
  fault_error_hx_47: 'Switch off loads until their total power is below the limit of the battery.',
  fault_error_hx_48: 'Switch off the system and check the battery cables for a short circuit.',
  fault_error_hx_49: 'If the alarm comes back, contact the after-sales service of the manufacturer.',
  fault_error_hx_50: 'The cells of the battery have aged differently.',
  fault_error_hx_51: 'The battery has not been fully charged for a long time.',
  fault_error_hx_52: 'The voltage measurement of the BMS is faulty.',
  fault_error_hx_53:
    'Switch off the system, let it stand for 2 hours, and then restart it. If the alarm comes back, contact your installer.',
  fault_error_hx_54:
    'Switch off the system, let it stand for 2 hours, and then restart it. If the alarm comes back, replace the battery pack that has the deviating cell.',
  fault_error_hx_55: 'The battery is poorly ventilated or stands next to a heat source.',
  fault_error_hx_56: 'A temperature sensor of the battery module is faulty.',
  fault_error_hx_57: 'Make sure that the battery is well ventilated and not next to a heat source.',
  fault_error_hx_58:
    'Read the temperatures with the after-sales software and find the battery module that deviates.',
  fault_error_hx_59:
    'Switch off the system, let it stand for 2 hours, and then restart it. If the alarm comes back, replace that battery module.',
  fault_error_hx_60: 'A power cable between the battery and the inverter is loose or damaged.',
  fault_error_hx_61: 'The positive and negative cables are swapped.',
  fault_error_hx_62: ' The DC side of the inverter is faulty.',
  fault_error_hx_63: 'Do not touch the power cables. Contact your installer to have them checked.',
  fault_error_hx_64: 'Switch off the inverter and the battery.',
  fault_error_hx_65:
    'Look for loose, damaged or swapped power cables between the battery and the inverter. Do not touch them yet.',
  fault_error_hx_66:
    'Let the system stand for 10 minutes before you work on the cables or test the DC side of the inverter.',
  fault_error_hx_67: 'A power line in the battery is loose or broken.',
  fault_error_hx_68: 'The breaker of the battery is switched off or faulty.',
  fault_error_hx_69: 'A relay of the battery is faulty.',
  fault_error_hx_70: 'The fuse of the battery has blown.',
  fault_error_hx_71: 'Check that the breaker of the battery is switched on.',
  fault_error_hx_72: 'Restart the system. If the alarm remains, contact your installer.',
  fault_error_hx_73:
    'Switch off the system, check the power lines, breaker, relays and fuse of the battery in this order, and replace the faulty part.',
  fault_error_hx_74: 'A communication cable between the battery packs is loose or damaged.',
  fault_error_hx_75: 'The address of a battery pack is set incorrectly.',
  fault_error_hx_76: 'If the cables and the addresses are in order, the BMS is faulty and must be replaced.',
  fault_error_hx_77: 'Restart the system. If the alarm remains, contact your installer.',
  fault_error_hx_78:
    'Check that the communication cables between the battery packs are undamaged and connected firmly.',
  fault_error_hx_79: 'Check that each battery pack has the right address.',
  fault_error_hx_80: 'The communication cable between the battery and the inverter is loose or damaged.',
  fault_error_hx_81: 'The battery type set on the inverter does not match the battery.',
  fault_error_hx_82: 'Restart the system. If the alarm remains, contact your installer.',
  fault_error_hx_83:
    'Check that the communication cable between the battery and the inverter is undamaged and connected to the right ports.',
  fault_error_hx_84:
    'Connect a computer with CAN test software to the COM1 port of the combiner box. If no data arrives, the fault is on the battery side.',
  fault_error_hx_85:
    'Connect the computer with the CAN test software to the BMS port of the inverter. If no data arrives, the fault is on the inverter side.',
  fault_error_hx_86: 'The connected loads draw more current from the battery than permitted.',
  fault_error_hx_87: 'Switch off high-power loads, and wait one minute for the inverter to restart.',
  fault_error_hx_88: 'If the loads were the cause, the alarm disappears.',
  fault_error_hx_89: 'If the alarm remains, switch the inverter off and on again.',
  fault_error_hx_90: 'Compare the total power of the loads with the limit of the battery.',
  fault_error_hx_91:
    'The load limit is the displayed voltage times 25 A for a high-voltage battery, or the actual voltage times 100 A for three low-voltage batteries in parallel.',
  fault_error_hx_92: 'Restart the inverter and check whether the alarm has disappeared.',
  fault_error_hx_93: 'The connected loads need more power than the inverter can deliver.',
  fault_error_hx_94: 'Switch off high-power loads.',
  fault_error_hx_95: 'If the alarm remains, restart the inverter.',
  fault_error_hx_96:
    'Measure the total power of the loads, and switch off loads until it is below the rated power of the inverter.',
  fault_error_hx_97: 'Restart the inverter and check whether the alarm has disappeared.',
  fault_error_hx_98: 'The inverter does not detect a battery.',
  fault_error_hx_99: 'Check that the battery is switched on.',
  fault_error_hx_100: 'Check that the breaker between the battery and the inverter is switched on.',
  fault_error_hx_101: 'Restart the system. If the alarm remains, contact your installer.',
  fault_error_hx_102: 'Check that the battery and its breaker are switched on.',
  fault_error_hx_103: 'Measure the battery voltage at the battery terminals of the inverter.',
  fault_error_hx_104:
    'If there is no voltage, switch off the system and check the power cables between the battery and the inverter.',
  fault_error_hx_105: 'The battery voltage is below the value set on the inverter.',
  fault_error_hx_106: 'Charge the battery. The alarm disappears when it is charged sufficiently.',
  fault_error_hx_107: 'The battery capacity is below the value set on the inverter.',
  fault_error_hx_108: 'Charge the battery until its capacity is above the set value.',
  fault_error_hx_109: 'The battery voltage is above the maximum of the inverter.',
  fault_error_hx_110: 'Switch off the system and wait one hour.',
  fault_error_hx_111: 'Restart the system. If the alarm remains, contact your installer.',
  fault_error_hx_112:
    'Read the battery voltage with the after-sales software on the COM2 port. If it is too high, stop charging and wait one hour for it to fall.',
  fault_error_hx_113:
    'If the measured value exceeds 58.4 V times N (N is the number of packs in series), the battery voltage is too high. If the measured value differs from the BMS value by less than 1 V, the BMS hardware is sound.',
  fault_error_hx_114:
    'If the measured value differs from the BMS value by 1 V or more, the BMS hardware is faulty and must be replaced.',
  fault_error_hx_115:
    'Wait until the grid voltage has risen. If the alarm remains, contact your grid operator.',
  fault_error_hx_116:
    'Measure the grid voltage at the grid terminals of the inverter. If it is too low, contact the grid operator.',
  fault_error_hx_117: 'The grid voltage is outside the permitted range.',
  fault_error_hx_118:
    'Wait until the grid voltage has fallen. If the alarm remains, contact your grid operator.',
  fault_error_hx_119:
    '\nMeasure the grid voltage at the grid terminals of the inverter. If it is too high, contact the grid operator.',
  fault_error_hx_120: 'The grid frequency is outside the permitted range.',
  fault_error_hx_121:
    'Wait until the grid frequency is normal again. If the alarm remains, contact your grid operator.',
  fault_error_hx_122:
    'Measure the grid frequency at the grid terminals of the inverter. If it is abnormal, contact the grid operator.',
  fault_error_hx_123: 'The residual current to ground is too high.',
  fault_error_hx_124: 'Do not touch the PV modules, the inverter or their cables. Contact your installer.',
  fault_error_hx_125:
    'Switch off the system and measure the insulation resistance of the PV poles to ground, which must be at least 10 megohms；',
  fault_error_hx_126:
    'If the insulation resistance is high enough and the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_127: 'The external CT is wired incorrectly.',
  fault_error_hx_128:
    'Have an electrician check the wiring of the external CT. The fault shows within half an hour of use after installation.',
  fault_error_hx_129:
    'Check the wiring of the external CT. The fault shows within half an hour of use after installation.',
  fault_error_hx_130: 'The DC bus voltage of the inverter is too low.',
  fault_error_hx_131:
    'The inverter recovers by itself within five minutes. If the alarm remains, contact your installer.',
  fault_error_hx_132:
    'Restart the inverter. If the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_133: 'The DC bus voltage of the inverter is too high.',
  fault_error_hx_134: 'The current of the inverter is too high.',
  fault_error_hx_135:
    'Switch the inverter off and on again, and contact your installer if the alarm remains；',
  fault_error_hx_136: 'Do not run several high-power loads at the same time.',
  fault_error_hx_137: 'Switch off loads with a high starting current, such as pumps and air conditioners.',
  fault_error_hx_138: 'Switch off the inverter and check the load cables for a short circuit.',
  fault_error_hx_139:
    'Read the DSP software version of the inverter in Vantrelo and compare it with the version table of the headquarters. If it is not the latest, ask the headquarters for a remote firmware update.',
  fault_error_hx_140: 'The charging current of the battery is too high.',
  fault_error_hx_141:
    'Check that the charging current set on the inverter does not exceed the limit of the battery.',
  fault_error_hx_142: 'The output voltage of the inverter is outside the permitted range.',
  fault_error_hx_143:
    'Switch off all loads and restart the inverter. If the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_144: 'The output frequency of the inverter is outside the permitted range.',
  fault_error_hx_145: 'The inverter is too hot.',
  fault_error_hx_146:
    'Switch off the inverter and wait one hour. Make sure that it is well ventilated before you restart it.',
  fault_error_hx_147: 'Switch off the inverter and wait one hour；',
  fault_error_hx_148: 'Clean the fan and the air vents, and restart the inverter.',
  fault_error_hx_149: 'The communication inside the battery is interrupted.',
  fault_error_hx_150: 'Restart the system.',
  fault_error_hx_151: 'If the alarm remains, contact your installer.',
  fault_error_hx_152:
    'Check that the communication cables between the battery packs are undamaged and connected firmly.',
  fault_error_hx_153:
    'Restart the system. If the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_154: 'The battery is too hot.',
  fault_error_hx_155: 'Switch off the system and wait one hour.',
  fault_error_hx_156: 'Make sure that the battery is well ventilated, and restart the system.',
  fault_error_hx_157: 'If the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_158: 'The battery is too cold.',
  fault_error_hx_159: 'Warm up the room in which the battery stands.',
  fault_error_hx_160: 'If the alarm remains, contact your installer.',
  fault_error_hx_161: 'Restart the system.',
  fault_error_hx_162: 'If the alarm remains, contact your installer.',
  fault_error_hx_163:
    'Check that the communication cable between the battery and the inverter is undamaged and connected to the right ports.',
  fault_error_hx_164:
    'Connect a computer with CAN test software to the COM1 port of the combiner box. If no data arrives, the fault is on the battery side.',
  fault_error_hx_165:
    'Connect the computer with the CAN test software to the BMS port of the inverter. If no data arrives, the fault is on the inverter side.',
  fault_error_hx_166: 'The fan of the inverter is blocked or faulty.',
  fault_error_hx_167:
    'Switch off the inverter and check whether something blocks the fan. If the alarm remains after a restart, have the fan replaced.',
  fault_error_hx_168: 'The phases of the grid are connected in the wrong order.',
  fault_error_hx_169: 'Contact your installer to have the grid phases A and C swapped.',
  fault_error_hx_170:
    'Switch off the system and disconnect it from the grid. Check that the grid terminals of the inverter carry no voltage, and then swap the grid phases A and C.',
  fault_error_hx_171: 'An electric arc has occurred at a PV cable or connector.',
  fault_error_hx_172: 'Do not touch the PV modules or their cables. Contact your installer at once.',
  fault_error_hx_173:
    'Switch off the system, check all PV cables and connectors for loose contacts and burn marks, and replace the damaged parts before you restart.',
  fault_error_hx_174: 'A part inside the inverter is faulty.',
  fault_error_hx_175: 'If the alarm remains, contact your installer.',
  fault_error_hx_176:
    'Restart the inverter. If the alarm remains, contact the after-sales service of the manufacturer.',
  fault_error_hx_177: 'The insulation resistance of the PV modules or their cables to ground is too low.',
  fault_error_hx_178: 'Switch the inverter off and on again.',
  fault_error_hx_179:
    'Have an electrician measure the insulation resistance of the PV poles to ground. It must exceed 10 megohms.',
  fault_error_hx_180:
    'Switch off the system and measure the insulation resistance of the PV poles to ground. It must exceed 10 megohms.',
  fault_error_hx_181: 'Switch off the inverter and contact the after-sales service of the manufacturer.',
  fault_error_hx_182: 'The current transformer is faulty or wired incorrectly.',
  fault_error_hx_183: 'Contact your installer to have the current transformer checked.',
  fault_error_hx_184:
    'Check the wiring and the ratio of the current transformer. If it is faulty, switch off the power and replace it.',
  fault_error_hx_185: 'The WiFi stick has no power or no network connection.',
  fault_error_hx_186:
    'Unplug the WiFi stick, plug it in again and check your WiFi network. If the alarm remains, contact your installer.',
  fault_error_hx_187:
    'Unplug the WiFi stick and measure the voltage between pins 1 and 4 of its base. If it is 5 V DC, replace the WiFi stick. If not, the inverter is faulty.',
  fault_error_hx_188: 'The meter is faulty or wired incorrectly.',
  fault_error_hx_189: 'Contact your installer to have the meter checked.',
  fault_error_hx_190:
    'Check the wiring and the settings of the meter. If it is faulty, switch off the power and replace it.',
  fault_error_hx_191: 'The time periods are set incorrectly.',
  fault_error_hx_192:
    'The first time period must start at 00:00 and the last must end at 23:59. The time periods must cover 24 hours without a gap, and must not overlap or nest.',
  fault_error_hx_193:
    'Set the time periods again. The first time period must start at 00:00 and the last must end at 23:59. The time periods must cover 24 hours without a gap, and must not overlap or nest.',
  fault_error_hx_194: 'The current transformer is installed in the wrong position.',
  fault_error_hx_195: 'Contact your installer to have the position of the current transformer checked.',
  fault_error_hx_196:
    'Check the position of the current transformer. The fault shows within half an hour of use after installation.',
  fault_error_hx_197: 'The communication between the lithium battery and the inverter is interrupted.',
};
