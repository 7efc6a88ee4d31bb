/** Rows under headings, in the order in which these first occur. */
export const groupedBy = <Row>(rows: Row[], titleOf: (row: Row) => string, view: (row: Row) => object) =>
  [...new Set(rows.map(titleOf))].map(title => ({ title, list: rows.filter(row => titleOf(row) === title).map(view) }))
