import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { IconLine, type IconLineProps } from './IconLine';
import { LabelledValue } from './LabelledValue';

interface Props {
  /** Mostly the store. */
  title?: string;
  /** A banner that replaces the title. */
  header?: ReactNode;
  /** The status, then the requester and so on. */
  lines?: IconLineProps[];
  /** The requested values, side by side. */
  details?: { label: string; value: string }[];
  /** Opens the request. The buttons have actions of their own. */
  onPress?: () => void;
  /** The buttons. */
  children?: ReactNode;
}

/** A request in a list. */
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
