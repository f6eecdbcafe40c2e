import { shallowReactive, type Component } from 'vue'
import type { LessonItem } from '@/components/lesson/types'

type PropsOf<Block> = Block extends abstract new (...args: never[]) => { $props: infer Props } ? Props : never

/** The names of the block's props that take an item. */
type ItemProp<Props> = {
  [Name in keyof Props]-?: [Extract<Props[Name], LessonItem>] extends [never] ? never : Name
}[keyof Props]

interface BlockOptions<Props, Item> {
  /** Further props, for kinds that share a component. */
  props?: Partial<Props>
  /** Set in full lines in Chinese lessons. */
  isJustified?: boolean
  /**
   * For blocks that cost much, such as editors and players: they start when the reader comes near. Until then,
   * so much room is kept for them, in px on a phone 375 px wide. Without it, what stands below waits for the
   * block's code, so that nothing moves when that comes.
   */
  height?: (item: Item) => number
}

/** How the items of one kind are drawn. */
export interface LessonBlock {
  /** Missing until its code has come. */
  component?: Component
  /** Its code didn't come; `load` tries again. */
  hasFailed: boolean
  /** Settles always. */
  readonly load: () => Promise<void>
  readonly itemProp: string
  readonly props?: object
  readonly isJustified: boolean
  readonly height?: (item: LessonItem) => number
}

/** `itemProp` is the prop through which the block takes its item. */
export function defineBlock<Block extends Component, Name extends ItemProp<PropsOf<Block>> & string>(
  source: Block | (() => Promise<{ default: Block }>),
  itemProp: Name,
  options: BlockOptions<PropsOf<Block>, Extract<PropsOf<Block>[Name], LessonItem>> = {},
): LessonBlock {
  let loading: Promise<void> | undefined

  async function loadCode(getBlock: () => Promise<{ default: Block }>) {
    try {
      block.component = (await getBlock()).default
      block.hasFailed = false
    } catch {
      block.hasFailed = true
      loading = undefined
    }
  }

  const isLazy = typeof source === 'function'
  const block: LessonBlock = shallowReactive({
    component: isLazy ? undefined : source,
    hasFailed: false,
    load: () =>
      (loading ??= isLazy ? loadCode(source as () => Promise<{ default: Block }>) : Promise.resolve()),
    itemProp,
    props: options.props,
    isJustified: options.isJustified ?? false,
    height: options.height as LessonBlock['height'],
  })
  return block
}
