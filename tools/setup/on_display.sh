#!/usr/bin/env bash
# on_display.sh SIZE COMMAND...: runs a command on a display of that size, such as 1280x720, which nobody sees. It picks its
# own number, so that several can start at the same moment.
set -uo pipefail
exec {said}< <(exec Xvfb -displayfd 1 -screen 0 "$1x24" -noreset -nolisten tcp 2>/dev/null)
display=$!
trap 'kill "$display" 2>/dev/null' EXIT
if ! read -r number <&"$said"; then
  echo "The display did not start." >&2
  exit 1
fi

DISPLAY=:$number "${@:2}"
