/*
 * Lets an employee give one to five stars, asks for a comment when there are fewer than four, and
 * sends the answer. The stars and the comment live in a draft form, and the error text in local
 * state. A rating and a skip are built by the same helper and differ only in whether the rating is
 * null. A skip is dispatched by an effect cleanup when the screen unmounts, so a ref shared by
 * that cleanup and the submit handler has to tell a finished rating from a plain exit.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { ErrorToast } from '@/components/messages/ErrorToast';
import { ShowToastMessage } from '@/components/messages/toast';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { navigateBack } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useField } from '@/state/drafts';
import { Stars } from './Stars';
import { submitAppRatingDetails } from './state';

/**
 * One star is below the good rating, so an untouched form shows the comment field at once and
 * can't be sent without a comment.
 */
const EMPTY = { rating: 1, comment: '' };

/** Lower ratings need a comment. */
const GOOD_RATING = 4;

/**
 * A null rating is what makes the record a skip: null gives an empty feedback and
 * isFeedBackSkipped true, while 5 with an empty comment gives false.
 */
const answerOf = (employeeCode: string | null, rating: number | null, feedback = '') =>
  submitAppRatingDetails({ employeeCode, rating, feedback, isFeedBackSkipped: rating === null });

/** Leaving the screen without a rating counts as a skip. */
const useSkip = (isSubmitting: boolean) => {
  // These are refs because the cleanup below belongs to the first render and would see only that
  // render's values of state or props.
  const isRated = useRef(false);
  const isBusy = useRef(isSubmitting);
  // Copied on each render, so that leaving while a rating is still on its way doesn't send a skip
  // after it.
  isBusy.current = isSubmitting;
  useEffect(() => {
    // Remembered at mount for the comparison in the cleanup. If the session has ended or belongs
    // to someone else by then, the ids differ and no skip is sent.
    const employeeCode = getLoggedInEmpId();
    return () => {
      // The screen also closes when the session ends.
      if (isRated.current || isBusy.current || getLoggedInEmpId() !== employeeCode) return;
      getStore().dispatch(answerOf(employeeCode, null));
    };
  }, []);
  // The caller has to set this to true before it leaves the screen with a rating.
  return isRated;
};

export const AppRating = () => {
  const [send, isSubmitting] = useWrite();
  const isRated = useSkip(isSubmitting);
  const draft = useForm('app rating', EMPTY);
  const [rating, setRating] = useField(draft, 'rating');
  const [comment, setComment] = useField(draft, 'comment');
  const [error, setError] = useState('');
  const needsComment = rating < GOOD_RATING;

  // Four or five stars hide the comment field, so its text is cleared too. Otherwise a complaint
  // typed at two stars would be sent unseen along with a five. Moving between one and three stars
  // keeps the text.
  const choose = (stars: number) => {
    setRating(stars);
    if (stars < GOOD_RATING) return;
    setComment('');
    setError('');
  };
  // An empty comment stops the submission only below four stars: 3 without a comment shows the
  // error and sends nothing, 4 without one is sent.
  const submit = () => {
    if (needsComment && !comment) return setError(getText('commentRequired'));
    setError('');
    const thanks = getText('shareFeedbackSuccess');
    const leave = () => {
      // Must come before navigateBack, because the unmount cleanup reads it and could otherwise
      // send a skip right behind the rating.
      isRated.current = true;
      ShowToastMessage(thanks);
      navigateBack();
    };
    send(
      answerOf(getLoggedInEmpId(), rating, comment),
      leave,
      () => ShowToastMessage(getText('notAbleToProcessRequest')),
      thanks,
    );
  };

  return (
    <ScreenContainerHOC flexValue={needsComment ? 1 : 2.2}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Touchable
          testID="backButtonTestId"
          aria-label={getText('back')}
          onPress={() => navigateBack()}
          style={styles.header}
        >
          <Image source={Images.images.arrow.leftArrow} style={styles.arrow} />
          <CText
            look="title"
            testID="headerTestId"
            role="heading"
            textMessage={getText('shareFeedback')}
          />
        </Touchable>
        <CText look="body" testID="headerTestId" textMessage={getText('helpUsImprove')} />
        <Stars rating={rating} onChange={choose} />
        {needsComment ? (
          <CTextInput
            testID="commentInputTestId"
            title={getText('comments')}
            placeholder={getText('enterComment')}
            placeholderTextColor={colors.placeHolder_color}
            multiline
            maxLength={100}
            value={comment}
            onChangeText={setComment}
          />
        ) : null}
        {error ? (
          <View style={styles.error}>
            <ErrorToast testID="loginErrorID" errorMessage={error} />
          </View>
        ) : null}
        <CButton
          testID="submitButtonTestId"
          buttonText={getText('Submit')}
          loading={isSubmitting}
          onButtonClick={submit}
          buttonStyle={styles.button}
        />
      </ScrollView>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 8 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  // The error is placed above its parent and is narrower.
  error: { marginTop: 36, marginHorizontal: '-4%' },
  button: { marginTop: 10 },
});
