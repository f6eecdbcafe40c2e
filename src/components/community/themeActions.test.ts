/*
 * Checks which menu entries are offered, and in what order, as ownership, posts, anonymity and the
 * surrounding app vary.
 */
import { expect, test } from 'vitest'
import { themeActions } from './themeActions'

/**
 * Each row overrides only the flags it names; as `isEmpty` is true here, `isOwner` alone brings
 * edit and delete.
 */
const guest = { isOwner: false, isEmpty: true, isAnonymous: false, inMiniProgram: false, inFeishu: false }

test.each([
  ['somebody else', {}, ['share', 'invite']],
  ['who started it', { isOwner: true }, ['edit', 'delete', 'share', 'invite']],
  ['who started it, once others have posted', { isOwner: true, isEmpty: false }, ['share', 'invite']],
  ['an anonymous topic', { isAnonymous: true }, []],
  ['an anonymous topic in Feishu', { isAnonymous: true, inFeishu: true }, ['groupChat']],
  ['the mini program shares by itself', { inMiniProgram: true }, ['invite']],
])('%s', (_, view, actions) => expect(themeActions({ ...guest, ...view })).toEqual(actions))
