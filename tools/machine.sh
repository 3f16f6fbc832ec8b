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
has_emoji_font() { [ -n "$(fc-list :charset=1f389)" ]; }

# Brings what is noted, where it may; fails as long as something stays missing.
try_install() {
    [ ${#missing[@]} -eq 0 ] && return
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing ${missing[*]} …"
        { apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"; } >/dev/null 2>&1 && { missing=(); return; }
    fi
    return 1
}

install_missing() {
    try_install || { echo "Please install first: ${missing[*]}" >&2; exit 1; }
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

    # The game goes on without it.
    need fonts-noto-color-emoji has_emoji_font
    try_install || { echo "Emoji show as boxes without the package ${missing[*]}." >&2; missing=(); }
fi
