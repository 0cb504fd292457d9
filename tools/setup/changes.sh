# Sourced by ./play and ./test: remembers when a step last went well, to tell by the files' dates whether it is due.

# begin_step NAME, end_step NAME: a step counts from its beginning, so that what is edited meanwhile is not missed.
begin_step() { mkdir -p build/steps && touch "build/steps/$1.begun"; }
end_step() { mv "build/steps/$1.begun" "build/steps/$1"; }
forget_step() { rm -f "build/steps/$1"; }

# changed_since NAME PATH...: lists what changed since the step, or everything. A deleted file shows in its folder.
changed_since() {
  local stamp=build/steps/$1 since=()
  shift
  [ ! -e "$stamp" ] || since=(-cnewer "$stamp")
  find "$@" \( -name bin -o -name obj \) -prune -o "${since[@]}" -print 2>/dev/null
}

has_changed() { [ -n "$(changed_since "$@")" ]; }

# with_seconds WORDS LOG COMMAND...: runs a command into a log, and shows meanwhile that it is at work.
with_seconds() {
  local words=$1 log=$2 start=$SECONDS status=0 counter
  shift 2
  if [ ! -t 2 ]; then
    echo "$words ..." >&2
    "$@" >"$log" 2>&1
    return
  fi

  while kill -0 $$ 2>/dev/null; do
    printf '\r%s: %d s' "$words" $((SECONDS - start)) >&2
    sleep 1
  done &
  counter=$!
  "$@" >"$log" 2>&1 || status=$?
  kill $counter
  printf '\r\e[K' >&2
  return $status
}
