# Sourced by play and test: installs what this machine lacks, where it may, and names the rest in one line.

missing=()

# need PACKAGE CHECK…: notes a Debian package when the check fails.
need() {
    local package=$1
    shift
    "$@" >/dev/null 2>&1 || missing+=("$package")
}

# Only root has ldconfig on the path.
has_library() { [[ $(PATH=$PATH:/sbin:/usr/sbin ldconfig -p) == *"$1"* ]]; }
has_japanese_font() { [ -n "$(fc-list :lang=ja)" ]; }

install_missing() {
    [ ${#missing[@]} -eq 0 ] && return
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing ${missing[*]} …"
        { apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"; } >/dev/null 2>&1 && { missing=(); return; }
    fi
    echo "Please install first: ${missing[*]}" >&2
    exit 1
}

command -v dotnet >/dev/null || { echo "Please install first: the .NET 10 SDK" >&2; exit 1; }
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

if [ "$(uname)" = Linux ]; then
    need libfontconfig1 has_library libfontconfig.so.1
    need fontconfig command -v fc-list
    need fonts-noto-cjk has_japanese_font
    need libgl1 has_library libGL.so.1
    need libegl1 has_library libEGL.so.1
    if [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; then
        need libgl1-mesa-dri compgen -G '/usr/lib*/**/dri/swrast_dri.so'
        need xvfb command -v Xvfb
        need xauth command -v xauth
    fi
    install_missing
fi
