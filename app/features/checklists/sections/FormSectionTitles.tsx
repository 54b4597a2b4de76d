/*
 * Draws a strip of section titles above a form and keeps the selected one in view. Completeness
 * comes from validating each section with the answers of the draft merged in. The titles report
 * their positions on layout, and the scrolling reads these from a ref. A press on a title does not
 * navigate but shows a hint.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ShowToastMessage } from '@/components/messages/toast';
import { Touchable } from '@/components/Touchable';
import { colors, fonts, readable } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { withAnswers } from '../document';
import type { Filling } from '../filling';
import type { Section } from '../records';
import { validateSingleSection } from '../validation';

const showHint = () => ShowToastMessage('Please use < & > for section navigation.');

/**
 * A validation that throws counts as incomplete, just like one that returns false, so the strip is
 * drawn either way.
 */
const isComplete = (section: Section) => {
  try {
    return validateSingleSection(section);
  } catch {
    return false;
  }
};

interface Props {
  filling: Filling;
  selected: number;
}

/** Which sections there are, where people are, and in green what is complete. */
export const FormSectionTitles = ({ filling: { document, draft }, selected }: Props) => {
  const strip = useRef<ScrollView>(null);
  // The x of each title by section index. A ref is enough, since a new position needs no new
  // drawing.
  const places = useRef<number[]>([]);
  const { sections = [] } = document.ChecklistDetails;
  // One flag for each section, in the order of the sections, so the same index fits both.
  const complete = useAppState(() => {
    const answers = draft.read();
    return sections.map((section) => isComplete(withAnswers(section, answers)));
  });

  // Does nothing until the title has been laid out. A title at x 150 scrolls the strip to 130; the
  // first one, at 20, scrolls it to 0.
  const showSelected = () => {
    const x = places.current[selected];
    if (x !== undefined) strip.current?.scrollTo({ x: Math.max(0, x - MARGIN) });
  };
  // Handles a change of selection. At the first drawing the position may not be known yet, so
  // onLayout scrolls as well.
  useEffect(showSelected, [selected]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="list"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.titles}
    >
      {sections.map(({ sectionName }, index) => {
        const isSelected = index === selected;
        // Green goes before the theme colour, so a complete section that is selected stays green
        // and only its bar marks the selection. With neither, the value is false and the title is
        // grey.
        const color = complete[index] ? colors.checklist_green : isSelected && colors.themeColor;
        return (
          <Touchable
            key={sectionName}
            testID={`section${index}`}
            role="listitem"
            aria-current={isSelected ? 'step' : undefined}
            aria-label={complete[index] ? `${sectionName}, complete` : sectionName}
            onPress={showHint}
            onLayout={({ nativeEvent }) => {
              // Positions can change later, for instance when an earlier title turns bold and
              // takes more room.
              places.current[index] = nativeEvent.layout.x;
              if (isSelected) showSelected();
            }}
            style={styles.title}
          >
            <CText
              look="strong"
              color={color ? readable(color) : colors.grayVariant}
              textMessage={sectionName}
              numberOfLines={1}
              style={Boolean(color) && styles.bold}
            />
            <View style={[styles.bar, isSelected && styles.selectedBar]} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
};

const MARGIN = 20;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: colors.dividerColor },
  titles: { gap: 20, paddingHorizontal: MARGIN },
  title: { minHeight: 44, justifyContent: 'center' },
  bold: { fontFamily: fonts.families2.bold },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, borderRadius: 2 },
  selectedBar: { backgroundColor: colors.themeColor },
});
