/*
 * Checks which changes to a form outlive being led away, and that they go to a form of the same
 * name, once. `openForm` begins a form in an effect scope of its own; `lose` ends it the way the
 * app does.
 */
import { effectScope, ref } from 'vue'
import { expect, test } from 'vitest'
import { keepWritings } from '@/core/session/unsent'
import { useUnsentForm } from './useUnsentForm'

function openForm(name: string, start: { title: string; intro: string }) {
  const form = ref({ title: '', intro: '' })
  const isOpen = ref(true)
  const scope = effectScope()
  scope.run(() => useUnsentForm(form, () => name, isOpen)(start))
  /** The app itself leads away. */
  const lose = () => {
    // Has to come before the stop: disposing of the scope ends the tracking.
    keepWritings()
    scope.stop()
  }
  return { form, isOpen, lose }
}

test('only what is changed in an open form comes back, once, for the same thing', () => {
  const written = openForm('team', { title: '', intro: '' })
  written.form.value.title = 'Early birds'
  written.lose()
  expect(openForm('plan', { title: '', intro: '' }).form.value.title).toBe('')

  const again = openForm('team', { title: '', intro: '' })
  expect(again.form.value.title).toBe('Early birds')
  // Closed, the form has nothing to keep, though `Early birds` is still in it.
  again.isOpen.value = false
  again.lose()
  const third = openForm('team', { title: 'Saved', intro: '' })
  expect(third.form.value.title).toBe('Saved')

  third.lose()
  expect(openForm('team', { title: 'Renamed', intro: '' }).form.value.title).toBe('Renamed')
})
