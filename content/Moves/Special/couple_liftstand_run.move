# hurries to his place under the dunker
use fakepass_dash
