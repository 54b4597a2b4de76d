/*
 * Flattens the sections into rows, a heading and then its questions, below a strip of titles. The
 * selection works both ways: a pressed title jumps to the heading row of its section, and
 * scrolling selects the section of the first visible row. With scores on, a heading row shows the
 * sums of its section.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, type ViewToken } from 'react-native';
import { colors } from '@/core/theme';
import { questionsOf } from '../../document';
import { type JumpControl, JumpList } from '../../forms/JumpList';
import { CheckIdentifier } from '../../forms/questions/CheckIdentifier';
import { TitleStrip } from '../../forms/sections/TitleStrip';
import type { Question, ScoreDetails, Section } from '../../records';
import { Speedometer } from './Speedometer';

interface Row {
  section: number;
  /** Unset for the heading of a section. */
  question?: Question;
}

interface Props {
  sections: Section[];
  /** Shows the scores of questions and sections. */
  isFromCompliance?: boolean;
}

/**
 * A missing score or a text that is no number counts as 0. The rounding removes binary remains:
 * '0.1' and '0.2' add up to 0.30000000000000004 and give 0.3.
 */
const add = (scores: (string | null | undefined)[]) =>
  Number(scores.reduce((sum, score) => sum + (Number(score) || 0), 0).toFixed(2));

const getScore = (section: Section): ScoreDetails => {
  const questions = questionsOf(section);
  return {
    overallScore: add(questions.map(({ inputScore }) => inputScore)),
    totalScore: add(questions.map(({ scoring }) => scoring)),
  };
};

/** All sections in one list. A tab for each scrolls to its first question. */
export const MemorizedSectionList = memo(({ sections, isFromCompliance = false }: Props) => {
  const [selected, setSelected] = useState(0);
  const list = useRef<JumpControl>(null);
  // Sections with two and one questions give rows of the sections 0, 0, 0, 1, 1, so a press on the
  // second title jumps to row 3, its heading.
  const rows = sections.flatMap<Row>((section, index) => [
    { section: index },
    ...questionsOf(section).map((question) => ({ section: index, question })),
  ]);
  // Stays the same function for the life of the component, because React Native's virtualized
  // lists reject a changed onViewableItemsChanged. It uses nothing but setSelected, which is
  // stable, so it cannot go stale.
  const follow = useRef(({ viewableItems: [first] }: { viewableItems: ViewToken<Row>[] }) => {
    // With no row visible enough, the last selection stays.
    if (first) setSelected(first.item.section);
  });

  const renderRow = ({ section, question }: Row) => {
    if (question) {
      return <CheckIdentifier isFromReport isAuditType={isFromCompliance} item={question} />;
    }
    // Without scores the total is undefined, and the heading row draws nothing; a total of 0 has
    // the same effect.
    const score = isFromCompliance ? getScore(sections[section]) : {};
    return score.totalScore ? <Speedometer scoreDetails={score} /> : null;
  };

  return (
    <>
      <TitleStrip
        titles={sections.map(({ sectionName }) => ({ text: sectionName }))}
        selected={selected}
        selectedColor={colors.charcoal}
        onPress={(index) => list.current?.jump(rows.findIndex(({ section }) => section === index))}
      />
      <JumpList
        ref={list}
        testID="isFireInnerFun"
        data={rows}
        keyExtractor={(_, index) => String(index)}
        renderRow={renderRow}
        viewabilityConfig={VIEWABLE}
        onViewableItemsChanged={follow.current}
        style={styles.list}
        contentContainerStyle={styles.questions}
      />
    </>
  );
});

/**
 * A row counts as visible when at least half of it shows.
 */
const VIEWABLE = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // Space at the end, so that the last section can be scrolled to the top.
  questions: { paddingTop: 15, paddingBottom: 550 },
});
