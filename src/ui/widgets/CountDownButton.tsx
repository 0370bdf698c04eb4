/**
 * A button that has to wait after each use, such as the one that sends a verification code. A countdown that
 * was recorded goes on while its screen is closed, and is taken up again by the next button with the same id.
 */
import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {SubText} from '@/ui/text/SubText';

export type CountDownButtonHandle = {
  /** Counts from now on, also beyond the life of this button. */
  startCountDown(): void;
  /** Counts as if it had begun at `startTime`, in epoch milliseconds, and records nothing. */
  startCountDownWithCount(startTime: number): void;
  recordButtonInfo(): void;
  /** Stops counting without an end: the text stays and `end` is not called. */
  clearTime(): void;
};

type CountDownButtonProps = {
  ref?: Ref<CountDownButtonHandle>;
  id?: string;
  beginText?: string;
  endText?: string;
  /** Seconds. */
  count?: number;
  isPressEnable?: boolean;
  pressAction?: () => void;
  changeWithCount?: (secondsLeft: number) => string;
  end?: () => void;
  startLaunch?: boolean;
  /** Takes presses while it counts, for a countdown that can be cut short. */
  isSkippable?: boolean;
  /** False forgets a recorded countdown when the button goes away. */
  reusable?: boolean;
  frameStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  disableStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  disableTextStyle?: StyleProp<TextStyle>;
};

type RecordedCountDown = {deathCount: number; startTime: number};
const recordedCountDowns = new Map<string, RecordedCountDown>();

const secondsSince = (startTime: number) => Math.round((Date.now() - startTime) / 1000);

/** The countdown recorded for this id, with the seconds that are left of it now. */
function findRunning(id: string) {
  const recorded = recordedCountDowns.get(id);
  if (!recorded || Date.now() - recorded.startTime >= recorded.deathCount * 1000) return undefined;
  return {...recorded, secondsLeft: recorded.deathCount - secondsSince(recorded.startTime)};
}

const TICK = 100;

export function CountDownButton({
  ref,
  id = 'id',
  beginText = '',
  endText = '',
  count = 10,
  isPressEnable = true,
  pressAction,
  changeWithCount = () => '',
  end,
  startLaunch = false,
  isSkippable = false,
  reusable,
  ...look
}: CountDownButtonProps) {
  const [resumed] = useState(() => findRunning(id));
  const [title, setTitle] = useState(() => (resumed ? changeWithCount(resumed.secondsLeft) : beginText));
  const [isCounting, setCounting] = useState(startLaunch || resumed !== undefined);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  // The timer outlives the drawing in which it was started, so it asks here for what holds now.
  const latest = useRef({count, endText, changeWithCount, end});
  useEffect(() => {
    latest.current = {count, endText, changeWithCount, end};
  });

  const clearTime = () => clearInterval(timer.current);
  const runTimer = (startTime: number) => {
    clearTime();
    timer.current = setInterval(() => {
      const now = latest.current;
      const passed = secondsSince(startTime);
      if (passed < now.count) {
        setTitle(now.changeWithCount(now.count - passed));
        return;
      }
      clearTime();
      setTitle(now.endText);
      setCounting(false);
      now.end?.();
    }, TICK);
  };
  const startCountDownWithCount = (startTime: number) => {
    setCounting(true);
    runTimer(startTime);
  };
  const recordButtonInfo = () => {
    recordedCountDowns.set(id, {deathCount: count, startTime: Date.now()});
  };
  const startCountDown = () => {
    recordButtonInfo();
    startCountDownWithCount(Date.now());
  };
  useImperativeHandle(ref, () => ({startCountDown, startCountDownWithCount, recordButtonInfo, clearTime}));

  const appear = useEffectEvent(() => {
    if (startLaunch) runTimer(Date.now());
    else if (resumed) runTimer(resumed.startTime);
  });
  const leave = useEffectEvent(() => {
    clearTime();
    if (reusable === false) recordedCountDowns.delete(id);
  });
  useEffect(() => {
    appear();
    return () => leave();
  }, []);

  const isDisabled = (isCounting && !isSkippable) || !isPressEnable;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={() => pressAction?.()}
      style={[look.frameStyle, isDisabled ? look.disableStyle : look.activeStyle]}
    >
      <SubText style={[look.textStyle, isDisabled ? look.disableTextStyle : look.activeTextStyle]}>
        {title}
      </SubText>
    </TouchableOpacity>
  );
}
