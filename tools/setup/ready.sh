# Sourced by whatever builds: makes sure that this machine has what the game needs, or says in one line what is missing.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
mkdir -p build/logs

# Folders that the first build adds beside the code would count as a change of it, and have it built again.
find src tools tests bench -name '*.csproj' -printf '%h/bin\n%h/obj\n' | xargs -d '\n' mkdir -p

if ! command -v dotnet >/dev/null || ! dotnet --list-sdks | grep -q '^10\.'; then
  echo "This game is built with the .NET 10 SDK: install it first (https://dotnet.microsoft.com/download)." >&2
  exit 1
fi

packages=(xvfb libgl1-mesa-dri libglx-mesa0 fonts-noto-cjk fonts-smiley-sans libluajit-5.1-2 lua-cjson libenet7 libxtst6 flite)
missing=()
for package in "${packages[@]}"; do
  dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
done

if [ ${#missing[@]} -gt 0 ] && command -v apt-get >/dev/null; then
  echo "Installing ${missing[*]} ..."
  # Without questions, which nobody would see. sudo keeps that word only if env says it.
  as_root=(env DEBIAN_FRONTEND=noninteractive)
  [ "$(id -u)" = 0 ] || as_root=(sudo "${as_root[@]}")
  # A source that is out of order keeps nobody from the others, and a new machine may just be updating itself.
  if ! { "${as_root[@]}" apt-get update -qq
         "${as_root[@]}" apt-get install -y -qq -o DPkg::Lock::Timeout=300 "${missing[@]}"; } >build/logs/packages.log 2>&1; then
    echo "Could not install them: see build/logs/packages.log. Going on without; whoever may can add them with this:" >&2
    echo "  apt-get install ${missing[*]}" >&2
  fi
elif [ ${#missing[@]} -gt 0 ] && [ ! -d build/bundles ]; then
  echo "This system has no apt-get. See that it has what Debian calls ${missing[*]}." >&2
fi
