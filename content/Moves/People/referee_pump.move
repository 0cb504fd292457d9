# loses his composure
use celebrate_flex
