import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { IconLine, type IconLineProps } from './IconLine';
import { LabelledValue } from './LabelledValue';

interface Props {
  /** What the request is about, such as its store. */
  title?: string;
  /** In place of the title: a banner from edge to edge. */
  header?: ReactNode;
  /** How the request stands, then who asked for it and the like. */
  lines?: IconLineProps[];
  /** What was asked for, side by side on a tinted ground. */
  details?: { label: string; value: string }[];
  /** Opens the request; its buttons stand for themselves. */
  onPress?: () => void;
  /** The buttons. */
  children?: ReactNode;
}

/** A request in a list, with what can be done about it. */
export const RequestCard = ({ title, header, lines = [], details = [], ...rest }: Props) => {
  const { onPress, children } = rest;
  const Content = onPress ? Touchable : View;
  return (
    <Card testID="requestCard" style={styles.card}>
      {header}
      <View style={styles.body}>
        <Content onPress={onPress} style={styles.content}>
          {title ? <CText look="subtitle" textMessage={title} numberOfLines={1} /> : null}
          {lines.map((line, index) => (
            <IconLine key={index} {...line} />
          ))}
          {details.length > 0 ? (
            <View style={styles.details}>
              {details.map((detail) => (
                <LabelledValue key={detail.label} small {...detail} style={styles.detail} />
              ))}
            </View>
          ) : null}
        </Content>
        {children}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { marginTop: 14, padding: 0 },
  body: { gap: 12, padding: 14 },
  content: { gap: 8 },
  details: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 4,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  detail: { flex: 1 },
});
