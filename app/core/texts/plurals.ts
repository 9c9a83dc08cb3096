// Hermes lacks the plural rules that texts with counts need; this adds them where they are missing.
import 'intl-pluralrules'
