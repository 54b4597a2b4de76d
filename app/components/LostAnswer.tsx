import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { useJump } from '@/components/useJump';
import { ignoreSecondTap } from '@/core/doubleTaps';
import type { AppAction, AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { isRecent } from '@/state/drafts';
import {
  type Doubt,
  dropWrite,
  lookAgain,
  recogniseWrite,
  seeWrite,
  sendAgain,
} from '@/state/formActions';
import { useAppState, useDispatch } from '@/state/hooks';
import { useWhenOnline } from '@/state/useWhenOnline';

/** Whether people should know that a form's answer was lost. */
export const isInDoubt = ({ draftState }: AppState, form: string) => {
  const { awaited, doubts, sending } = draftState;
  const write = awaited[form];
  return write !== undefined && (doubts[form] !== undefined || !(sending[form] || isRecent(write)));
};

const showTime = (time: number) => {
  const isToday = new Date(time).toDateString() === new Date().toDateString();
  return formattedDateTime(time, isToday ? 'h:mm A' : 'D MMM, h:mm A');
};

/** What the look-ups have told. */
const TOLD = {
  missing: 'notOnServerYet',
  alike: 'isThisYours',
  unknown: 'notKnownIfArrived',
  untold: 'notKnownIfArrived',
} as const;

/** Closes the sheet. */
const useDecide = () => {
  const dispatch = useDispatch();
  return (decision: AppAction) => {
    ignoreSecondTap();
    dispatch(decision);
  };
};

interface Props {
  form: string;
  sentAt: number;
  doubt: Doubt;
}

/** The app is searching the server for the write, but people needn't wait for that. */
const Searching = ({ form, sentAt, doubt }: Props) => {
  const dispatch = useDispatch();
  const decide = useDecide();
  const { isLooking, outcome, words, record } = doubt;
  const look = () => dispatch(lookAgain(form));
  useWhenOnline(!isLooking, look, true);
  useJump(`${outcome} ${words}`);
  return (
    <>
      <CText
        look="strong"
        testID="lostAnswer"
        textMessage={getText(outcome ? TOLD[outcome] : 'searchingServer')}
      />
      {words ? <CText look="body" textMessage={words} numberOfLines={3} /> : null}
      <CText
        look="body"
        textMessage={`${getText('sentAt')} ${showTime(sentAt)}. ${getText('mayArriveTwice')}`}
      />
      <CardButtons
        buttons={[
          outcome === 'alike' && {
            testID: 'isMine',
            text: getText('yesMine'),
            onPress: () => decide(recogniseWrite(form, record)),
          },
          outcome !== 'alike' &&
            outcome !== 'untold' && {
              testID: 'checkNow',
              text: getText('checkAgain'),
              isOutLined: true,
              loading: isLooking,
              onPress: look,
            },
          {
            testID: 'sendAgain',
            text: getText('sendAgain'),
            isOutLined: outcome === 'alike',
            isOfflineModeEnabled: false,
            onPress: () => decide(sendAgain(form)),
          },
        ]}
      />
    </>
  );
};

/**
 * Lies above the buttons of a form or a list after an answer was lost: tells what is known, and lets
 * people decide.
 */
export const LostAnswer = ({ form }: { form: string }) => {
  const decide = useDecide();
  const sentAt = useAppState(({ draftState }) => draftState.awaited[form]?.sentAt ?? 0);
  const doubt = useAppState(({ draftState }) => draftState.doubts[form]);
  const dispatch = useDispatch();
  const isTold = !doubt || doubt.outcome !== undefined;
  useLayoutEffect(() => {
    if (isTold) dispatch(seeWrite(form));
  }, [isTold, form, dispatch]);
  return (
    <View style={styles.sheet} role="alert">
      {doubt ? (
        <Searching form={form} sentAt={sentAt} doubt={doubt} />
      ) : (
        <CText
          look="strong"
          testID="lostAnswer"
          textMessage={`${getText('sentAt')} ${showTime(sentAt)}. ${getText('neverLearned')}`}
        />
      )}
      <Touchable testID="dropWrite" style={styles.drop} onPress={() => decide(dropWrite(form))}>
        <CText look="strong" textMessage={getText(doubt ? 'dontSendAgain' : 'okay')} />
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    gap: 10,
    paddingTop: 20,
    paddingHorizontal: 20,
    paddingBottom: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.whiteColor,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.2)',
    // Android draws whatever has a higher one on top, such as the home's tabs.
    elevation: 31,
  },
  drop: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
});
