import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';

type EventSectionProps = {title: string; children: ReactNode};

export const EventSection = ({title, children}: EventSectionProps) => (
  <View>
    <SectionTitle title={title} />
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({content: {paddingHorizontal: 16, gap: 4}});
