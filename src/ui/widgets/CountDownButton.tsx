import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from './SubTouchableOpacity';

export type CountDownButtonHandle = {
  /** Starts a countdown, and saves it for the next button with the same `id`. */
  startCountDown(): void;
  /** Starts a countdown as if it had begun at `startTime`, in epoch milliseconds. Does not save it. */
  startCountDownWithCount(startTime: number): void;
  /** Saves a countdown that begins now, but does not start it in this button. */
  recordButtonInfo(): void;
  /** Stops the countdown. The text and the disabled state stay, and `end` is not called. */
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
  /** Starts a countdown as soon as the button is shown. */
  startLaunch?: boolean;
  /** Accepts presses during the countdown, so that the user can skip it. */
  isSkippable?: boolean;
  /** If false, a saved countdown is deleted when the button is unmounted. */
  reusable?: boolean;
  frameStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  disableStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  disableTextStyle?: StyleProp<TextStyle>;
};

type CountDown = {startTime: number};
const savedCountDowns = new Map<string, CountDown & {deathCount: number}>();

/**
 * Returns the milliseconds since the countdown began. If the clock has been set back since then, the countdown begins
 * again.
 */
function getElapsedTime(countDown: CountDown): number {
  const now = Date.now();
  countDown.startTime = Math.min(countDown.startTime, now);
  return now - countDown.startTime;
}
const getElapsedSeconds = (countDown: CountDown) => Math.round(getElapsedTime(countDown) / 1000);

/** Returns the saved countdown with this id and its remaining seconds, unless it is over. */
function findRunningCountDown(id: string) {
  const saved = savedCountDowns.get(id);
  if (!saved || getElapsedTime(saved) >= saved.deathCount * 1000) return undefined;
  return {countDown: saved, secondsLeft: saved.deathCount - getElapsedSeconds(saved)};
}

const TICK_INTERVAL = 100;

/**
 * A button with a countdown, during which it is disabled, such as the one that sends a verification code. The
 * countdown continues while its screen is closed: the next button with the same `id` resumes it.
 */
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
  ...styleProps
}: CountDownButtonProps) {
  const [resumed] = useState(() => findRunningCountDown(id));
  const [title, setTitle] = useState(() => (resumed ? changeWithCount(resumed.secondsLeft) : beginText));
  const [isCounting, setCounting] = useState(startLaunch || resumed !== undefined);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  // The interval outlives the render that started it, so it reads the current props from here.
  const latest = useRef({count, endText, changeWithCount, end});
  useEffect(() => {
    latest.current = {count, endText, changeWithCount, end};
  });

  const clearTime = () => clearInterval(timer.current);
  const runTimer = (countDown: CountDown) => {
    clearTime();
    timer.current = setInterval(() => {
      const now = latest.current;
      const passed = getElapsedSeconds(countDown);
      if (passed < now.count) {
        setTitle(now.changeWithCount(now.count - passed));
        return;
      }
      clearTime();
      setTitle(now.endText);
      setCounting(false);
      now.end?.();
    }, TICK_INTERVAL);
  };
  const begin = (countDown: CountDown) => {
    setCounting(true);
    runTimer(countDown);
  };
  const save = () => {
    const countDown = {deathCount: count, startTime: Date.now()};
    savedCountDowns.set(id, countDown);
    return countDown;
  };
  useImperativeHandle(ref, () => ({
    startCountDown: () => begin(save()),
    startCountDownWithCount: startTime => begin({startTime}),
    recordButtonInfo: () => void save(),
    clearTime,
  }));

  const onMount = useEffectEvent(() => {
    if (startLaunch) runTimer({startTime: Date.now()});
    else if (resumed) runTimer(resumed.countDown);
  });
  const onUnmount = useEffectEvent(() => {
    clearTime();
    if (reusable === false) savedCountDowns.delete(id);
  });
  useEffect(() => {
    onMount();
    return () => onUnmount();
  }, []);

  const isDisabled = (isCounting && !isSkippable) || !isPressEnable;
  return (
    <SubTouchableOpacity
      acceptsQuickRetry
      disabled={isDisabled}
      onPress={() => pressAction?.()}
      style={[styleProps.frameStyle, isDisabled ? styleProps.disableStyle : styleProps.activeStyle]}
    >
      <SubText
        style={[styleProps.textStyle, isDisabled ? styleProps.disableTextStyle : styleProps.activeTextStyle]}
      >
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}
