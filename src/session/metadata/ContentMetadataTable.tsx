/*
 * Draws the loaded metadata as a table with a coloured header and a leading number column. The
 * cells arrive as text, and paging, loading and retry are handed on to TableContainer. What is
 * decided here is the look, with shades derived from the theme's primary colour.
 */
import Color from 'color';
import {StyleSheet} from 'react-native';
import TableContainer, {TableCell, TableRow} from '@/forms/table';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import type {MetadataRow} from './metadataMappers';
import {NO_METADATA_MESSAGE} from './metadataTexts';

type ContentMetadataTableProps = {
  selectedMetadata: {columns: string[]; data: MetadataRow[]};
  isLoading: boolean;
  onScrollToEnd: () => void;
  /**
   * Undefined unless the last load failed.
   */
  onRetry?: () => void;
};

/** Numbered rows in two shades of the tenant's colour. */
export const ContentMetadataTable = ({
  selectedMetadata: {columns, data},
  isLoading,
  onScrollToEnd,
  onRetry,
}: ContentMetadataTableProps) => {
  const {primary} = useTheme().colors;
  const shade = (alpha: number) => Color(primary).alpha(alpha).string();
  const cell = [styles.cell, {borderColor: shade(0.1)}];
  const number = [styles.cell, styles.number, {borderColor: shade(0.1)}];
  // Computed from the background, since one fixed colour wouldn't stand out on both a light and a
  // dark primary.
  const headText = [styles.headText, {color: readableOn(primary)}];
  const header = (
    <TableRow
      data={columns}
      rowStyle={[styles.head, {backgroundColor: primary}]}
      cellStyle={cell}
      textStyle={headText}
      rowFirstElement={<TableCell data="#" cellStyle={number} textStyle={headText} />}
    />
  );
  // Without columns, as before the first page, there is no header. Index 0 shows number 1 in shade
  // 0.1, index 1 shows number 2 in shade 0.2.
  return (
    <TableContainer
      data={data}
      tableHeader={columns.length > 0 ? header : undefined}
      rowKeyExtractor={({rowId}) => String(rowId)}
      renderRow={({item, index}) => (
        <TableRow
          data={item.values}
          rowStyle={[styles.row, {backgroundColor: shade(index % 2 ? 0.2 : 0.1)}]}
          cellStyle={cell}
          textStyle={styles.text}
          rowFirstElement={
            <TableCell data={index + 1} cellStyle={number} textStyle={styles.text} />
          }
        />
      )}
      isLoading={isLoading}
      emptyTableText={NO_METADATA_MESSAGE}
      onScrollToEnd={onScrollToEnd}
      onRetry={onRetry}
    />
  );
};

/**
 * Header and rows share these widths, which keeps the columns in line. The number style comes
 * after the cell style and so replaces its 150: three columns ask for 65 + 3 × 150 = 515.
 */
const styles = StyleSheet.create({
  head: {minHeight: 50},
  row: {minHeight: 40},
  cell: {width: 150, paddingHorizontal: 4, borderWidth: StyleSheet.hairlineWidth},
  number: {width: 65},
  headText: {fontWeight: '600'},
  text: {color: '#000', fontWeight: '400'},
});
