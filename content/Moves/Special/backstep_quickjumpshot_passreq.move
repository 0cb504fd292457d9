# calls for the ball before the step back
use move_passreq
