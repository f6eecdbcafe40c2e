// Tests of components on pages of their own (tests/pages), which take the app's place in the sample service.
import { test as base } from './fixtures'

/** Where pages.setup.ts leaves the built pages. */
export const builtPages = process.env.COMPONENT_PAGES!

export const test = base.extend({ pages: process.env.PAGES ?? builtPages })
