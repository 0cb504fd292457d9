# once around, then softly off the glass
use spin_layup
