# over the defender
use dunk_farBasic
