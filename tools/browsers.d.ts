// `npm test` also checks the app with the types of browsers from March 2023, the oldest that the build is for: a younger
// function would compile, pass every test, and stop the app on their phones. Only this was typed less exactly then.
interface Element {
  textContent: string
}
