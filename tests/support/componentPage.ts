// Tests of components that no screen shows yet. Their page, a folder of tests/ with an index.html, takes the
// app's place in the sample service.
import { test } from './fixtures'

/** Where pages.setup.ts leaves the built page. */
export const builtPage = (folder: string) => `${process.env.COMPONENT_PAGES}/${folder}`

export const testOnPage = (folder: string) => test.extend({ pages: process.env.PAGES ?? builtPage(folder) })
