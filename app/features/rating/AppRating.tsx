import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { ErrorToast } from '@/components/messages/ErrorToast';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { navigateBack } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { Stars } from './Stars';
import { submitAppRatingDetails } from './state';

/** Fewer stars than this need a word of explanation. */
const GOOD_RATING = 4;

/** Leaving the screen without a rating counts as a skip. */
const useAnswer = () => {
  const { ratingSuccessResponse, isAppRatingSubmitLoading } = useAppState(
    (state) => state.appRating,
  );
  const before = useRef(ratingSuccessResponse);
  const isAnswered = ratingSuccessResponse !== before.current;
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isAnswered && isFocused) navigateBack();
  }, [isAnswered, isFocused]);

  useEffect(() => {
    const employeeCode = getLoggedInEmpId();
    return () => {
      const { appRating } = getStore().getState();
      const isRated =
        appRating.isAppRatingSubmitLoading || appRating.ratingSuccessResponse !== before.current;
      // The screen also goes away with the session.
      if (isRated || getLoggedInEmpId() !== employeeCode) return;
      getStore().dispatch(
        submitAppRatingDetails({
          employeeCode,
          rating: null,
          feedback: '',
          isFeedBackSkipped: true,
        }),
      );
    };
  }, []);

  return isAppRatingSubmitLoading;
};

export const AppRating = () => {
  const dispatch = useDispatch();
  const isSubmitting = useAnswer();
  const [rating, setRating] = useState(1);
  const [comment, setComment] = useState('');
  const [error, setError] = useState('');
  const needsComment = rating < GOOD_RATING;

  const choose = (stars: number) => {
    setRating(stars);
    if (stars < GOOD_RATING) return;
    setComment('');
    setError('');
  };
  const submit = () => {
    if (needsComment && !comment) return setError('Comment is required!');
    setError('');
    dispatch(
      submitAppRatingDetails({
        employeeCode: getLoggedInEmpId(),
        rating,
        feedback: comment,
        isFeedBackSkipped: false,
      }),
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
        <CText look="body" testID="headerTestId" textMessage="Help us improve the app by rating " />
        <Stars rating={rating} onChange={choose} />
        {needsComment ? (
          <CTextInput
            testID="commentInputTestId"
            title="Comments"
            placeholder="Please enter a comment"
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
  // The band stands above its parent, and is narrower.
  error: { marginTop: 36, marginHorizontal: '-4%' },
  button: { marginTop: 10 },
});
