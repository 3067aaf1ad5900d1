import {useMemo} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import Table, {TableCell, TableRow} from '@/forms/table';
import Icon from '@/ui/components/display/Icon';
import {Modal} from '@/ui/components/sheets';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {getCellColor, getCellText, getColumns, getRow, type ReplyRecord} from './replyTable';

type ActionResponseViewProps = {responseData: ReplyRecord[]; onClose: () => void};

/** Above and below the card. */
const MARGIN = 100;

const renderCell = ({item}: {item: unknown}) => {
  const backgroundColor = getCellColor(item);
  return (
    <TableCell
      data={backgroundColor ? '' : getCellText(item)}
      cellStyle={[styles.cell, {backgroundColor}]}
    />
  );
};

/** What an outside service has answered, as a table over everything else. */
export const ActionResponseView = ({responseData, onClose}: ActionResponseViewProps) => {
  const {primary} = useTheme().colors;
  const {height} = useWindowDimensions();
  const columns = useMemo(() => getColumns(responseData), [responseData]);
  return (
    <Modal aria-label="Answer" isVisible statusBarTranslucent style={styles.area}>
      <View style={[styles.card, {height: height - 2 * MARGIN}]}>
        <Icon
          name="close"
          color={toInk(primary)}
          size={28}
          containerStyle={styles.close}
          accessibilityLabel="Close"
          onPress={onClose}
        />
        <Table
          data={responseData}
          formatRowData={getRow(columns)}
          renderCell={renderCell}
          rowStyle={styles.row}
          tableHeader={
            <TableRow
              data={columns}
              rowStyle={styles.header}
              cellStyle={styles.cell}
              textStyle={styles.headerText}
            />
          }
        />
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  area: {alignItems: 'stretch', paddingHorizontal: 30},
  card: {
    width: '100%',
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: palette.surface,
  },
  close: {alignSelf: 'flex-end', width: 44, height: 44},
  header: {borderBottomWidth: 1, borderBottomColor: '#000'},
  headerText: {fontWeight: 'bold'},
  row: {borderBottomWidth: 1, borderBottomColor: 'rgba(0, 0, 0, 0.3)'},
  cell: {flex: 1, minWidth: 160, margin: 5, alignSelf: 'stretch', minHeight: 34},
});
