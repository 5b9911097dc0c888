/*
 * Turns a list of attribute records into rows, one cell to a record.
 */
import { rowOf, rows } from '../../core/screens/rows';
import { showAttributes } from '../../core/screens/show';
import type { List } from '../../engine/controls/List';
import { totalCellUI } from '../../layouts/modules/roleUI/totals';
import type { StruckNatureVo } from '../../protocol/records';

/**
 * showAttributes takes a list, so each cell wraps its single record in one.
 */
const TotalCell = rowOf(totalCellUI, (cell, nature: StruckNatureVo) => showAttributes(cell, [nature]));

/** Fills a list of `totals`. */
export function showTotals(list: List, natures: StruckNatureVo[]) {
  // Setting the array replaces the rows of an earlier call.
  rows(list, TotalCell).array = natures;
}
