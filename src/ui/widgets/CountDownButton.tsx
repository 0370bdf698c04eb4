/**
 * A button that has to wait after each use, such as the one that sends a verification code. A countdown that
 * was recorded goes on while its screen is closed, and is taken up again by the next button with the same id.
 */
import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';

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

type CountDown = {startTime: number};
const recordedCountDowns = new Map<string, CountDown & {deathCount: number}>();

/** In milliseconds. One that would begin later begins anew: the clock has been set back meanwhile. */
function timeSince(countDown: CountDown): number {
  const now = Date.now();
  countDown.startTime = Math.min(countDown.startTime, now);
  return now - countDown.startTime;
}
const secondsSince = (countDown: CountDown) => Math.round(timeSince(countDown) / 1000);

/** The countdown recorded for this id, with the seconds that are left of it now. */
function findRunning(id: string) {
  const recorded = recordedCountDowns.get(id);
  if (!recorded || timeSince(recorded) >= recorded.deathCount * 1000) return undefined;
  return {countDown: recorded, secondsLeft: recorded.deathCount - secondsSince(recorded)};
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
  const runTimer = (countDown: CountDown) => {
    clearTime();
    timer.current = setInterval(() => {
      const now = latest.current;
      const passed = secondsSince(countDown);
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
  const begin = (countDown: CountDown) => {
    setCounting(true);
    runTimer(countDown);
  };
  const record = () => {
    const countDown = {deathCount: count, startTime: Date.now()};
    recordedCountDowns.set(id, countDown);
    return countDown;
  };
  useImperativeHandle(ref, () => ({
    startCountDown: () => begin(record()),
    startCountDownWithCount: startTime => begin({startTime}),
    recordButtonInfo: () => void record(),
    clearTime,
  }));

  const appear = useEffectEvent(() => {
    if (startLaunch) runTimer({startTime: Date.now()});
    else if (resumed) runTimer(resumed.countDown);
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
    <SubTouchableOpacity
      isReadySoon
      disabled={isDisabled}
      onPress={() => pressAction?.()}
      style={[look.frameStyle, isDisabled ? look.disableStyle : look.activeStyle]}
    >
      <SubText style={[look.textStyle, isDisabled ? look.disableTextStyle : look.activeTextStyle]}>
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}
