/** The editor's toolbar, in its order. */
import {
  AlignCenter,
  AlignJustify,
  AlignLeft,
  AlignRight,
  ALargeSmall,
  ArrowDownToLine,
  ArrowUpToLine,
  Baseline,
  Bold,
  CalendarDays,
  Heading1,
  Highlighter,
  ImagePlus,
  IndentDecrease,
  IndentIncrease,
  Italic,
  List,
  ListChecks,
  ListOrdered,
  MoveHorizontal,
  PilcrowLeft,
  Redo2,
  RemoveFormatting,
  SeparatorHorizontal,
  Strikethrough,
  Subscript,
  Superscript,
  Trash2,
  Type,
  Underline,
  Undo2,
  UnfoldVertical,
} from 'lucide-vue-next'
import type { Component } from 'vue'

/**
 * A tool in the list below carries either a format in "name" or an operation in "run", not both.
 * The type doesn't enforce this: isLit answers false without a name, while nextValue takes the
 * name for granted.
 */
export interface Tool {
  icon: Component
  label: string
  /** The format that a tap applies, with its value. */
  name?: string
  /**
   * Left out, it stands for true when nextValue applies it. isLit doesn't fill it in, so such a
   * tool needs a "lit" of its own: compared with undefined, it would be lit just where its format
   * is absent.
   */
  value?: string | number
  /** Lit by any value of its format, or by none; otherwise by its own. */
  lit?: 'any' | 'never'
  /** The operation that a tap runs instead. */
  run?: 'removeFormat' | 'insertDate' | 'undo' | 'redo' | 'insertDivider' | 'insertImage' | 'clear'
}

/**
 * Values are compared strictly with the current formats, so their type matters: a header of '1'
 * would not match the number 1. 'check', '-1' and '+1' ask for a change and aren't compared with
 * what a line holds, hence "never".
 */
export const tools: Tool[] = [
  { icon: Bold, label: '加粗', name: 'bold', lit: 'any' },
  { icon: Italic, label: '斜体', name: 'italic', lit: 'any' },
  { icon: Underline, label: '下划线', name: 'underline', lit: 'any' },
  { icon: Strikethrough, label: '删除线', name: 'strike', lit: 'any' },
  { icon: AlignLeft, label: '左对齐', name: 'align', value: 'left' },
  { icon: AlignCenter, label: '居中对齐', name: 'align', value: 'center' },
  { icon: AlignRight, label: '右对齐', name: 'align', value: 'right' },
  { icon: AlignJustify, label: '两端对齐', name: 'align', value: 'justify' },
  { icon: UnfoldVertical, label: '行高', name: 'lineHeight', value: '2', lit: 'any' },
  { icon: MoveHorizontal, label: '字间距', name: 'letterSpacing', value: '2em', lit: 'any' },
  { icon: ArrowUpToLine, label: '段前距', name: 'marginTop', value: '20px', lit: 'any' },
  { icon: ArrowDownToLine, label: '段后距', name: 'marginBottom', value: '20px', lit: 'any' },
  { icon: RemoveFormatting, label: '清除格式', run: 'removeFormat' },
  { icon: Type, label: '字体', name: 'fontFamily', value: 'Pacifico', lit: 'any' },
  { icon: ALargeSmall, label: '字号', name: 'fontSize', value: '24px' },
  { icon: Baseline, label: '文字颜色', name: 'color', value: '#0000ff' },
  { icon: Highlighter, label: '背景颜色', name: 'backgroundColor', value: '#00ff00' },
  { icon: CalendarDays, label: '插入日期', run: 'insertDate' },
  { icon: ListChecks, label: '待办列表', name: 'list', value: 'check', lit: 'never' },
  { icon: ListOrdered, label: '有序列表', name: 'list', value: 'ordered' },
  { icon: List, label: '无序列表', name: 'list', value: 'bullet' },
  { icon: Undo2, label: '撤销', run: 'undo' },
  { icon: Redo2, label: '重做', run: 'redo' },
  { icon: IndentDecrease, label: '减少缩进', name: 'indent', value: '-1', lit: 'never' },
  { icon: IndentIncrease, label: '增加缩进', name: 'indent', value: '+1', lit: 'never' },
  { icon: SeparatorHorizontal, label: '分割线', run: 'insertDivider' },
  { icon: ImagePlus, label: '插入图片', run: 'insertImage' },
  { icon: Heading1, label: '标题', name: 'header', value: 1 },
  { icon: Subscript, label: '下标', name: 'script', value: 'sub' },
  { icon: Superscript, label: '上标', name: 'script', value: 'super' },
  { icon: Trash2, label: '清空', run: 'clear' },
  { icon: PilcrowLeft, label: '从右到左', name: 'direction', value: 'rtl' },
]

export type Formats = Record<string, unknown>

/** A line without a gap has a margin too, of 0px. */
export const isLit = ({ name, value, lit }: Tool, formats: Formats) =>
  !!name && lit !== 'never' && (lit === 'any' ? !!formats[name] && formats[name] !== '0px' : formats[name] === value)

/** The value that a tap gives the format: a second tap takes it back. */
export function nextValue({ name, value }: Tool, formats: Formats) {
  // Only for tools with a name: one with "run" would get true back, and no format to put it on.
  const now = formats[name!]
  // A step, not a state: a second tap sends the same step again instead of taking the first back.
  if (name === 'indent') return value
  // A line holds 'checked' or 'unchecked', not 'check', so the comparison below would never take
  // the list back. Ticked or not, it ends with false; a 'bullet' line becomes 'unchecked'.
  if (value === 'check') return now === 'checked' || now === 'unchecked' ? false : 'unchecked'
  // False takes the format away. Bold goes from undefined to true, then to false. A line height of
  // '1.5' lights its tool, yet the first tap sets '2' and only the next one gives false.
  return now === (value ?? true) ? false : value ?? true
}
